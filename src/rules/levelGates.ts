import { GRADUATE } from './course/grades'
/** What opens at which level of the current beast: a beast exactly at the level passes. */
export const BATTLE_ONLINE_LVL = 4
export const ARENA_LVL = 4
export const INSTITUTION_LVL = 5
export const MINIMUM_NOTIFICATION_LVL = 5
export const EXAMS_LVL = 6
export const LEAGUE_LVL = 11
export const WEEKLY_EVENTS_LVL = 16
export const CLAN_WARS_LVL = 30
export const TOURNAMENTS_LVL = 40
export const CLAN_WARS_JOIN_LVL = 50

/** The beast level at which the Institution of each grade opens. */
export const INSTITUTION: Readonly<Record<number, number>> = { 0: 5, 1: 9, 2: 13, 3: 17, 4: 22, 5: 27, 6: 31, 7: 38, 8: 46 }

/** The grade that opens each slot of the line-up. */
export const slotRequirements = { slot1: 1, slot2: 4, slot3: GRADUATE, slot4: GRADUATE } as const
