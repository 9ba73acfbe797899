import { TOP_LEVEL } from '../rules/beasts/beastGrowth'
import { now, SECOND } from '../rules/clock'
import { countBookQuestions } from '../rules/course/bookQuestions'
import {
  ARENA_LVL,
  BATTLE_ONLINE_LVL,
  CLAN_WARS_LVL,
  EXAMS_LVL,
  LEAGUE_LVL,
  MINIMUM_NOTIFICATION_LVL,
  TOURNAMENTS_LVL,
  WEEKLY_EVENTS_LVL,
} from '../rules/levelGates'
import { allAreasExplored } from '../rules/rewards/achievementProgress'
import { isShopFull } from '../rules/rewards/shopHours'
import { checkWhichInstitute } from '../rules/school/institution'
import { mayRead } from '../rules/social/chatMessages'
import { isClass } from '../rules/social/classNames'
import { isAllNumbers } from '../rules/texts/numberTexts'
import { returnSecondsFromTime } from '../rules/texts/timeTexts'
import type { State } from './state'

/** A class that the game has assigned is a number; one that players have made has letters, and opens the online modes to all. */
export const isInNamedClass = ({ class: name }: Pick<State, 'class'>): boolean => !isAllNumbers(name)

export const isEvenArenaOn = ({ weeklyEvent }: Pick<State, 'weeklyEvent'>): boolean =>
  weeklyEvent !== '' && weeklyEvent.type === 'evenArena'

/** The race is under way, or about to begin. */
export const isRaceOpen = ({ nextVerbathlonTimestamp }: Pick<State, 'nextVerbathlonTimestamp'>): boolean =>
  nextVerbathlonTimestamp === Number.POSITIVE_INFINITY

/** What waits for the player in the online modes: red for what happened there, yellow for attacks that are left. */
export function countOnline(state: State): { redBadges: number; yellowBadges: number } {
  const { level } = state.curBeast
  const from = (gate: number, amount: number | boolean | undefined) => (level >= gate ? Number(amount || 0) : 0)
  const evenArena = isEvenArenaOn(state)
  return {
    redBadges:
      from(WEEKLY_EVENTS_LVL, state.animateWeeklyEvents || state.animateMonthlyEvents) +
      from(LEAGUE_LVL, state.animateTheLeague) +
      from(EXAMS_LVL, state.animateExams) +
      from(CLAN_WARS_LVL, state.animateClanWars || (!!state.clan && !state.usedBossesTry)) +
      from(TOURNAMENTS_LVL, state.animateTournaments) +
      from(ARENA_LVL, state.arenaDefenses.length) +
      from(WEEKLY_EVENTS_LVL, evenArena && state.evenArenaDefenses.length) +
      from(0, isRaceOpen(state)),
    yellowBadges:
      from(ARENA_LVL, state.arenaAttacks) +
      from(ARENA_LVL, isInNamedClass(state) && state.classArenaAttacks) +
      from(WEEKLY_EVENTS_LVL, evenArena && state.evenArenaAttacks),
  }
}

export const isOnlineLocked = (state: Pick<State, 'curBeast' | 'class'>): boolean =>
  state.curBeast.level < BATTLE_ONLINE_LVL && !isInNamedClass(state)

/** By button of the main menu: something there is new, ready or left to do. */
export const notices = {
  books: ({ bookQuestions }: State, bookGrade: number) => {
    const { total, current } = countBookQuestions(bookQuestions, bookGrade)
    return current < total
  },
  // A room that the player has left since can't be looked into.
  chat: (state: State) =>
    state.curBeast.level >= ARENA_LVL + 10 &&
    mayRead(state, 'chat') &&
    ((state.animateChat && isClass(state.class)) || (state.animateClanChat && !!state.clan) || !!state.animateNewsChat),
  town: ({ curBeast, treasureTime, chestMatchesWon, chestMatchesNeeded, currentShop }: State) =>
    curBeast.level >= MINIMUM_NOTIFICATION_LVL &&
    (returnSecondsFromTime(treasureTime) === 0 ||
      chestMatchesWon >= chestMatchesNeeded ||
      (currentShop.name !== '' && isShopFull(currentShop))),
  map: ({ curBeast, grade, exploreMatchesWon, exploreMatchesNeeded, explores, mapExplored }: State) =>
    curBeast.level >= MINIMUM_NOTIFICATION_LVL &&
    checkWhichInstitute(grade, curBeast.level, exploreMatchesWon, exploreMatchesNeeded, explores).trapBeast &&
    !allAreasExplored(mapExplored),
  store: ({ curBeast, animateStore }: State) => curBeast.level >= MINIMUM_NOTIFICATION_LVL && animateStore,
  rankings: ({ animateRankings, class: name }: State) => animateRankings && isClass(name),
  messages: (state: State) => state.curBeast.level >= 9 && state.animateMessages && mayRead(state, 'letters'),
}

/** By control: the tutorial's hand points at it. */
export const pointers = {
  playAndLearn: ({ tutorialFirst, curBeast, showWalkthrough }: State) =>
    (tutorialFirst === 0 && curBeast.level < 5) || (tutorialFirst === 11 && curBeast.level < 6 && !showWalkthrough),
  battleOnline: ({ tutorialArena, curBeast }: State) => tutorialArena === 0 && curBeast.level >= ARENA_LVL,
  cabin: ({ tutorialFirst, curBeast, points, xp, collarSelected, collars }: State) =>
    (tutorialFirst === 2 && curBeast.level < 5) ||
    (points >= 10 && xp < 2000 && curBeast.level < TOP_LEVEL) ||
    (points >= 3 && xp < 150) ||
    (!!collarSelected && !collarSelected.name && collars.length > 0),
  books: ({ tutorialFirst, curBeast }: State) => tutorialFirst === 6 && curBeast.level < 20,
  rankings: ({ tutorialFirst }: State) => tutorialFirst === 10.5,
}

/** `foodTimer` is in seconds. */
export const isHungry = ({ foodTimer }: Pick<State, 'foodTimer'>): boolean => now() / SECOND > foodTimer
