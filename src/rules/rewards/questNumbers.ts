/** Games are saved with these numbers, so they stay. Sets first: the places of a quest's values. */
export const LONG = 0
export const SHORT = 1
export const OFFLINE = 2
export const CLAN_SPECIAL = 3
export const CLAN_SMALL = 4
export type QuestSet = typeof LONG | typeof SHORT | typeof OFFLINE | typeof CLAN_SPECIAL | typeof CLAN_SMALL

/** The quests that the game knows by name. */
export const EXAM = 4
export const LEAGUE = 5
export const READING = 6
export const EXPLORING = 10
export const TEACHER = 12
export const CORRECT_ANSWERS = 13
/** The first of the three of which each day has one: worst, suggested and slowest vocabulary. */
export const FIRST_VOCABULARY = 14
export const CLAN_BOSS = 18
