import type { EventChallenge } from '../../src/rules/contests/rankingRecords'
import type { WeeklyCounter } from '../../src/rules/rewards/counters'

type Row = [
  key: WeeklyCounter,
  title: string,
  neededToComplete: number,
  reward: EventChallenge['reward'],
  amount: number,
  go: string,
  goType?: 'modal',
]

/**
 * Tasks for a week, by what the game counts. A key that ends in "TopRank" asks for a place in a ranking. Everybody can do them in any
 * week: nothing that runs out, as the questions about books do.
 */
const pool: readonly Row[] = [
  ['allBattlesWon', 'Win 40 battles', 40, 'coins', 150, 'forest'],
  ['questionsAnsweredCorrectly', 'Answer 500 questions correctly', 500, 'points', 3, 'playAndLearn'],
  ['arenaAttacks', 'Attack 10 times in the arena', 10, 'arenaAttacksExtra', 2, 'arena'],
  ['beastsTrapped', 'Trap 3 beasts', 3, 'traps', 1, 'trapBeast'],
  ['dailyQuestsFinished', 'Finish all daily quests on 4 days', 4, 'points', 4, 'dailyQuests', 'modal'],
  ['studyAndBattleWon', 'Win 10 battles in Play & Learn', 10, 'coins', 200, 'forest'],
  ['examsCompleted', 'Take 3 online exams', 3, 'potions', 3, 'exams'],
  ['secondsRead', 'Read for 20 minutes', 1200, 'coins', 120, 'library'],
  ['arenaDefenses', 'Defend 5 times in the arena', 5, 'coins', 180, 'arena'],
  ['theLeagueAttacksCompleted', 'Attack 6 times in The League', 6, 'points', 3, 'theLeague'],
  ['townQuestionsAnswered', 'Answer 10 questions in town', 10, 'food', 5, 'town'],
  ['chestsOpened', 'Open 5 chests', 5, 'coins', 100, 'store', 'modal'],
  ['examsTopRank', 'Reach the top 20 of an exam', 20, 'coins', 250, 'exams'],
  ['arenaTopRank', 'Reach the top 50 of the arena', 50, 'arenaAttacksExtra', 3, 'arena'],
  ['secondsRead', 'Read for 30 minutes', 1800, 'potions', 2, 'library'],
  ['theLeagueTopRank', 'Reach the top 20 of The League', 20, 'coins', 250, 'theLeague'],
]
const A_WEEK = 8

const toChallenge = ([key, title, neededToComplete, reward, amount, go, goType]: Row): EventChallenge => ({
  key,
  title,
  neededToComplete,
  reward,
  amount,
  go,
  goType: goType ?? 'screen',
  reversed: key.endsWith('TopRank'),
  collected: false,
})

/** Half of the tasks are new every week. */
export const challengesOf = (week: number): EventChallenge[] =>
  Array.from({ length: A_WEEK }, (_, place) => toChallenge(pool[(week * (A_WEEK / 2) + place) % pool.length]!))
