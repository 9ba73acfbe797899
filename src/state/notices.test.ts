import { countOnline, isOnlineLocked, notices, pointers } from './notices'
import { initialState, type State } from './state'

const evenArena = { type: 'evenArena' } as State['weeklyEvent']
const match = {} as State['arenaDefenses'][number]
const quiet: Partial<State> = {
  animateExams: false,
  animateTheLeague: false,
  animateWeeklyEvents: false,
  animateClanWars: false,
}
const at = (level: number, change: Partial<State> = {}): State => {
  const state = { ...initialState(), ...quiet, ...change }
  return { ...state, curBeast: { ...state.curBeast, level } }
}

it.each<[number, Partial<State>, red: number, yellow: number]>([
  [3, { arenaAttacks: 3, arenaDefenses: [match] }, 0, 0],
  [4, { arenaAttacks: 3, arenaDefenses: [match] }, 1, 3],
  [4, { arenaAttacks: 3, classArenaAttacks: 2, class: 'Foxes7' }, 0, 5],
  [4, { arenaAttacks: 3, classArenaAttacks: 2, class: '204' }, 0, 3],
  [1, { nextVerbathlonTimestamp: Number.POSITIVE_INFINITY }, 1, 0],
  [6, { animateExams: true, animateTheLeague: true }, 1, 3],
  [16, { weeklyEvent: evenArena, evenArenaAttacks: 5, evenArenaDefenses: [match, match] }, 2, 8],
  [16, { evenArenaAttacks: 5, evenArenaDefenses: [match, match] }, 0, 3],
  [16, { animateWeeklyEvents: true, animateMonthlyEvents: true }, 1, 3],
  [30, { clan: 'Owls' }, 1, 3],
  [30, { clan: 'Owls', usedBossesTry: true }, 0, 3],
  [40, { animateTournaments: true }, 1, 3],
])('at level %i with %j %i things wait online, and %i attacks', (level, change, redBadges, yellowBadges) => {
  expect(countOnline(at(level, change))).toEqual({ redBadges, yellowBadges })
})

it.each([
  [3, '', true],
  [3, '204', true],
  [1, 'Foxes', false],
  [4, '', false],
])('at level %i in class "%s" the online modes are locked: %s', (level, name, isLocked) => {
  expect(isOnlineLocked(at(level, { class: name }))).toBe(isLocked)
})

const later = Date.now() + 1e6
const busyTown: Partial<State> = { treasureTime: later, chestMatchesWon: 1, chestMatchesNeeded: 5 }

it.each<[keyof typeof notices, number, Partial<State>, boolean]>([
  ['books', 1, { bookQuestions: null }, true],
  ['books', 1, { bookQuestions: { fox: [{ grade: 2 }] } as unknown as State['bookQuestions'] }, false],
  ['chat', 14, { animateNewsChat: true }, true],
  ['chat', 13, { animateNewsChat: true }, false],
  ['chat', 14, { animateNewsChat: true, showChat: false }, false],
  ['town', 5, { treasureTime: 0 }, true],
  ['town', 4, { treasureTime: 0 }, false],
  ['town', 5, busyTown, false],
  ['town', 5, { ...busyTown, chestMatchesWon: 5 }, true],
  ['map', 5, { explores: 1 }, true],
  ['map', 5, { explores: 0 }, false],
  ['map', 5, { explores: 1, mapExplored: Array.from({ length: 36 }, () => true) }, false],
  ['rankings', 1, { animateRankings: true, class: '204' }, true],
  ['rankings', 1, { animateRankings: true, class: '' }, false],
  ['messages', 9, { animateMessages: true }, true],
  ['messages', 8, { animateMessages: true }, false],
])('%s at level %i with %j has news: %s', (name, level, change, isNew) => {
  expect(notices[name](at(level, change), 1)).toBe(isNew)
})

const collar = { name: 'Cloth Collar' } as State['collars'][number]

it.each<[keyof typeof pointers, number, Partial<State>, boolean]>([
  ['playAndLearn', 4, { tutorialFirst: 0 }, true],
  ['playAndLearn', 5, { tutorialFirst: 0 }, false],
  ['playAndLearn', 5, { tutorialFirst: 11 }, true],
  ['playAndLearn', 5, { tutorialFirst: 11, showWalkthrough: 'finishFirstTutorial' }, false],
  ['battleOnline', 4, { tutorialArena: 0 }, true],
  ['battleOnline', 3, { tutorialArena: 0 }, false],
  ['cabin', 4, { tutorialFirst: 2 }, true],
  ['cabin', 9, { tutorialFirst: 99, points: 3, xp: 149 }, true],
  ['cabin', 9, { tutorialFirst: 99, points: 3, xp: 150 }, false],
  ['cabin', 9, { tutorialFirst: 99, points: 10, xp: 1999 }, true],
  ['cabin', 9, { tutorialFirst: 99, collars: [collar] }, true],
  ['cabin', 9, { tutorialFirst: 99, collars: [collar], collarSelected: collar }, false],
])('the hand points at %s at level %i with %j: %s', (name, level, change, isPointed) => {
  expect(pointers[name](at(level, change))).toBe(isPointed)
})

it.each<[Partial<State>, boolean]>([
  [{ clan: 'Owls', animateClanChat: true }, true],
  [{ clan: null, animateClanChat: true }, false],
  [{ class: '007', animateChat: true }, false],
  [{ class: '12', animateChat: true }, true],
])('with %j there is something to read in the chat: %s', (change, hasNews) => {
  expect(notices.chat(at(40, { animateChat: false, animateClanChat: false, animateNewsChat: false, ...change }))).toBe(hasNews)
})
