import type { PictureName } from '../assets/pictures'
import type { ButtonKind } from '../kit'
import { ARENA_LVL, CLAN_WARS_LVL, EXAMS_LVL, LEAGUE_LVL, TOURNAMENTS_LVL, WEEKLY_EVENTS_LVL } from '../rules/levelGates'
import { isEvenArenaOn, isInNamedClass, isRaceOpen } from './notices'
import type { State } from './state'

export type ModeScreen = 'exams' | 'arena' | 'theLeague' | 'weeklyEvents' | 'clanWars' | 'tournaments' | 'verbathlon'

/** A way to play against others. */
type OnlineMode = {
  title: string
  text: string | ((state: Pick<State, 'weeklyEvent' | 'monthlyEvent'>) => string)
  picture: PictureName
  kind: ButtonKind
  /** The level of the beast from which it is open. */
  gate?: number
  /** Its screen explains by itself who may not enter. */
  alwaysOpens?: true
  /** The news that a visit settles. */
  seen?: 'animateWeeklyEvents' | 'animateClanWars' | 'animateTournaments'
}

export const onlineModes: Record<ModeScreen, OnlineMode> = {
  exams: { title: 'EXAMS', text: 'Compete online in exams', picture: 'ui/home_page/exam', kind: 'deepBlue', gate: EXAMS_LVL },
  arena: {
    title: 'PvP ARENA',
    text: '1v1 Online Battles',
    picture: 'ui/home_page/battle-online-icon',
    kind: 'deepBlue',
    gate: ARENA_LVL,
    alwaysOpens: true,
  },
  theLeague: { title: 'THE LEAGUE', text: 'Online Boss Battles', picture: 'ui/home_page/league', kind: 'deepBlue', gate: LEAGUE_LVL },
  weeklyEvents: {
    title: 'EVENTS',
    text: ({ weeklyEvent, monthlyEvent }) =>
      (weeklyEvent ? weeklyEvent.title : '') + (monthlyEvent.title ? ` & ${monthlyEvent.title}` : ''),
    picture: 'ui/home_page/weekly-events',
    kind: 'deepBlue',
    gate: WEEKLY_EVENTS_LVL,
    seen: 'animateWeeklyEvents',
  },
  clanWars: {
    title: 'CLANS',
    text: 'Battle with friends',
    picture: 'ui/home_page/clan-wars',
    kind: 'deepBlue',
    gate: CLAN_WARS_LVL,
    seen: 'animateClanWars',
  },
  tournaments: {
    title: 'TOURNAMENTS',
    text: 'Become a Champion',
    picture: 'ui/home_page/rankings-icon-2',
    kind: 'deepBlue',
    gate: TOURNAMENTS_LVL,
    seen: 'animateTournaments',
  },
  verbathlon: { title: 'VERBATHLON', text: 'Win Medals & Play with Friends', picture: 'icons/medal', kind: 'purple' },
}

type View = Pick<State, 'curBeast' | 'class'>
const hasLevel = ({ curBeast }: View, gate: number) => curBeast.level >= gate

/** A named class opens everything to its players, whatever their beasts. */
export const isModeOpen = (state: View, gate = 0): boolean => hasLevel(state, gate) || isInNamedClass(state)

/** The level at which the next mode opens. */
export const nextGate = (state: View): number =>
  Math.min(...Object.values(onlineModes).flatMap(({ gate = 0 }) => (isModeOpen(state, gate) ? [] : gate)))

/** It calls for what was attacked; news and attacks that are left can wait. */
type ModeBadge = { kind: 'red' | 'gold'; text: string | number; calls?: boolean }
const news: ModeBadge = { kind: 'red', text: '!' }
const left = (text: number): ModeBadge => ({ kind: 'gold', text })
const received = (text: string | number): ModeBadge => ({ kind: 'red', text, calls: true })

/** The one badge of a mode: attacks received come before attacks left, and these before news. */
export const modeBadges: Record<ModeScreen, (state: State) => ModeBadge | false | undefined> = {
  exams: state => !!state.animateExams && isModeOpen(state, EXAMS_LVL) && news,
  arena: state => {
    const attacks = (state.arenaAttacks || 0) + ((isInNamedClass(state) && state.classArenaAttacks) || 0)
    if (state.arenaDefenses.length > 0 && hasLevel(state, ARENA_LVL)) return received(state.arenaDefenses.length)
    return attacks !== 0 && isModeOpen(state, ARENA_LVL) && left(attacks)
  },
  theLeague: state => state.animateTheLeague && isModeOpen(state, LEAGUE_LVL) && news,
  weeklyEvents: state => {
    if (!isModeOpen(state, WEEKLY_EVENTS_LVL)) return false
    if (isEvenArenaOn(state) && state.evenArenaDefenses.length > 0) return received(state.evenArenaDefenses.length)
    if (isEvenArenaOn(state) && state.evenArenaAttacks) return left(state.evenArenaAttacks)
    return (state.animateWeeklyEvents || (!!state.animateMonthlyEvents && hasLevel(state, WEEKLY_EVENTS_LVL))) && news
  },
  clanWars: state => {
    const hasNews = state.animateClanWars || (!state.usedBossesTry && !!state.clan)
    if (state.arenaDefenses.some(({ clan_war }) => clan_war)) return received('!')
    return hasNews && hasLevel(state, CLAN_WARS_LVL) && news
  },
  tournaments: state =>
    state.tournamentDefenses.length > 0 ? received('!') : state.animateTournaments && hasLevel(state, TOURNAMENTS_LVL) && news,
  verbathlon: state => isRaceOpen(state) && news,
}
