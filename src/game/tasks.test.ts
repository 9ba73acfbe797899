/*
 * Checks that "Go" leads to a place where the task in question makes progress. For quests, weekly
 * challenges and monthly events alike, it starts a test game, counts once whatever `deedsAt` lists
 * for the place, and then looks at the progress of the task itself. The table is written by hand:
 * when a place starts or stops counting something, its row has to follow, or these tests say
 * nothing true about the game.
 */
import { challengesOf } from '../../server/calendar/challenges'
import { monthlyRowOf } from '../../server/calendar/events'
import { testGame } from '../app/testGame'
import { getGoLocation } from '../rules/contests/events'
import { WEEKLY_EVENTS_LVL } from '../rules/levelGates'
import { lookUp } from '../rules/lookUp'
import type { Counter } from '../rules/rewards/counters'
import { dailyQuestTable, seasonQuestTable } from '../rules/rewards/dailyQuests'
import { onlineModes } from '../state/onlineModes'

/** What the game counts of that which players do in a place. */
const battles: Counter[] = ['allBattlesWon', 'questionsAnsweredCorrectly']
/**
 * A place that has no row here counts nothing, so a task leading there fails.
 */
const deedsAt: Readonly<Record<string, readonly Counter[]>> = {
  forest: [...battles, 'studyAndBattleWon'],
  playAndLearn: [...battles, 'studyAndBattleWon'],
  worstVocab: [...battles, 'worstVocabBattlesWon'],
  suggestedVocab: [...battles, 'suggestedVocabBattlesWon'],
  slowestVocab: [...battles, 'slowestVocabBattlesWon'],
  speech: [...battles, 'studyAndBattleWon', 'voiceQuestionsAnsweredCorrectly'],
  arena: ['arenaAttacks', 'arenaDefenses', 'arenaTopRank'],
  exams: ['examsCompleted', 'examsTopRank'],
  theLeague: ['theLeagueAttacksCompleted', 'theLeagueTopRank'],
  clanWarBosses: ['clanBossesAttacksCompleted'],
  home: ['feedBeast', 'pointsUsed'],
  library: ['secondsRead', 'bookQuestionsAnswered'],
  town: ['coinsCollectedTimes', 'collarsSold', 'townQuestionsAnswered'],
  trapBeast: ['beastsTrapped', 'placesExplored'],
  advanceAGrade: ['teachersDefeated'],
  store: ['chestsOpened'],
  dailyQuests: ['dailyQuestsFinished'],
}

/** Follows "Go" and does there whatever can be done. */
function playAt(place: string, state = {}) {
  // Each call gets a game of its own, so no progress carries over from one task to the next.
  const game = testGame(state)
  for (const deed of deedsAt[place] ?? []) game.setAchievements(deed)
  return game.state
}

it.each(dailyQuestTable.filter(({ id }) => id !== 0))('leads to where it is done: quest $id', ({ id, go = '' }) => {
  expect(playAt(go).dailyQuests.find(quest => quest.id === id)?.completed).toBeGreaterThan(0)
})

// Exactly 1 is wanted here, where the daily quests above need only more than 0.
it.each(seasonQuestTable)('leads to where it is done: $title', ({ id, go }) => {
  expect(playAt(go).brightwayQuests.find(quest => quest.id === id)?.completed).toBe(1)
})

/**
 * Joins the challenges of rounds 0 to 3 and keeps one for each title, as the same task may turn up
 * in several rounds.
 */
const tasks = new Map([0, 1, 2, 3].flatMap(challengesOf).map(task => [task.title, task]))
// A place that is not among the online modes has no gate and passes the second check as 0.
it.each([...tasks.values()])('leads to where it is done: $title', ({ key, go = '' }) => {
  expect(playAt(go).weeklyEventsAchievements[key]).toBeGreaterThan(0)
  // Whoever sees the task may enter.
  expect(lookUp(onlineModes, go)?.gate ?? 0).toBeLessThanOrEqual(WEEKLY_EVENTS_LVL)
})

/** The server counts the rest by itself, and goals count when their reward is collected. */
const countedElsewhere = ['arenaWins', 'exams', 'theLeague', 'likes', 'challengesWon', 'clanWarBattlesWon', 'goalCorrect']
/**
 * Ids 0 to 12. The dates don't matter here, so both are 0.
 */
const months = Array.from({ length: 13 }, (_, id) => monthlyRowOf({ id, start: 0, end: 0 }))
// `type` is taken out of the row because it is needed three times: for the state, the place and
// the counter.
it.each(months.filter(({ type }) => !countedElsewhere.includes(type)))('leads to where it counts: $title', ({ type, ...event }) => {
  // The rewards are an empty list written as JSON text. Training is switched on only for the event
  // that counts correct answers in training.
  const state = { monthlyEvent: { ...event, type, end_time: 0, rewards: '[]' }, isTraining: type === 'trainingModeCorrect' }
  expect(playAt(String(getGoLocation(type)), state).monthlyEventsAchievements[type]).toBeGreaterThan(0)
})
