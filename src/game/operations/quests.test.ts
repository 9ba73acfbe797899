/*
 * Checks the login streak, the daily reset, the counting of deeds and the collecting of rewards. A
 * deed goes in through `setAchievements`, which passes it on to achievements, daily quests, and
 * the weekly and monthly events; the tests read the result from the state or from the mocks that
 * `play` puts in. Many of them make the same call twice, because a day, a login or a reward may
 * count only once.
 */
import { sentTo, testGame } from '../../app/testGame'
import type { CollarRecord } from '../../rules/beasts/beastRecords'
import { DAY, endOfDay, HOUR, now } from '../../rules/clock'
import { achievementTable } from '../../rules/rewards/achievements'
import { chestRewards } from '../../rules/rewards/chestRewards'
import type { Counter } from '../../rules/rewards/counters'
import { questsOfDay } from '../../state/questsOfDay'
import type { State } from '../../state/state'
import { CancelNotification, ScheduleNotification } from '../reminders'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))
jest.mock('../reminders', () => ({ CancelNotification: jest.fn(), ScheduleNotification: jest.fn() }))
// The reminder mocks are shared by the whole file, so calls left over from one test would spoil
// the counts of the next.
beforeEach(() => jest.clearAllMocks())

/**
 * Saving and the weekly and monthly events are replaced on the game itself. Their calls can be
 * counted, but they change nothing in the state.
 */
const play = (state?: Partial<State>, answers?: Record<string, unknown>) =>
  Object.assign(testGame(state, answers), {
    saveGame: jest.fn(async () => true),
    setWeeklyAchievement: jest.fn(),
    setMonthlyEventAmount: jest.fn(),
  })
const progressOf = ({ state }: ReturnType<typeof play>, id: number) => state.dailyQuests.find(quest => quest.id === id)?.completed
const today = Date.UTC(2026, 0, 1)

describe('the login streak', () => {
  it.each([
    { name: 'first login ever', missed: undefined, before: 0, streak: 1, reminded: 1 },
    { name: 'next day', missed: 0, before: 2, streak: 3, reminded: undefined },
    { name: 'fourth day', missed: 0, before: 3, streak: 4, reminded: 4 },
    { name: 'after two missed days', missed: 2, before: 10, streak: 1, reminded: 1 },
  ])('$name: $streak', ({ missed, before, streak, reminded }) => {
    // The last login is stored as the end of its day. With none missed that is the last
    // millisecond of yesterday; with two missed it lies two days earlier, and the streak starts
    // again at 1.
    const dailyLogin = missed === undefined ? 0 : today - 1 - missed * DAY
    const game = play({ dailyLogin, dailyLoginStreak: before })
    game.setDailyLogin()
    // The second login of the same day must neither raise the streak nor touch the reminder again.
    game.setDailyLogin()
    expect(game.state).toMatchObject({ dailyLogin: endOfDay(now()), dailyLoginStreak: streak })
    expect(CancelNotification).toHaveBeenCalledTimes(1)
    const reminder = [endOfDay(now()) + 16 * HOUR, 'dailyLogin', 'Spanish', reminded]
    expect(jest.mocked(ScheduleNotification).mock.calls).toEqual(reminded ? [reminder] : [])
  })

  it('goes on where a clock that was ahead has counted a day that is still to come', () => {
    // The stored day lies a year ahead. The login moves it back to today and still counts, from 5
    // to 6, and the repeated call finds today already counted.
    const game = play({ dailyLogin: endOfDay(today + 365 * DAY), dailyLoginStreak: 5 })
    game.setDailyLogin()
    game.setDailyLogin()
    expect(game.state).toMatchObject({ dailyLogin: endOfDay(today), dailyLoginStreak: 6 })
  })

  it('reminds nobody who has switched it off', () => {
    play({ loginStreakNotifications: false }).setDailyLogin()
    expect(ScheduleNotification).not.toHaveBeenCalled()
  })
})

describe('the daily reset', () => {
  const ended = { nextDay: today - 1, dailyStoreRewardCollected: true, dailyCoinsSent: 5, isInTournament: true }

  it('begins the new day once, by the time of the server', async () => {
    const game = play(ended, { 'get-server-time': today + 5 })
    game.setDailyQuests(13, false, 7)
    const first = game.resetDailies()
    // Both resets start while the old day is still in the state. Only one may clear it: the 4
    // answers added after the first must survive the second, and a third that starts later.
    const second = game.resetDailies()
    await first
    expect(progressOf(game, 13)).toBe(0)
    expect(game.state).toMatchObject({
      nextDay: endOfDay(today),
      dailyStoreRewardCollected: false,
      dailyCoinsSent: 0,
      phoenixTrapIndex: 18,
    })
    expect(game.state).toMatchObject({ animateQuests: true, animateTournaments: true })
    game.setDailyQuests(13, false, 4)
    await second
    await game.resetDailies()
    expect(progressOf(game, 13)).toBe(4)
  })

  // The old day's last millisecond is `today - 1`, so a server that answers with it has not
  // reached the new one. Without any answer the device's own clock isn't enough to begin a day
  // either.
  it.each([
    { name: 'the server still has the old day', answers: { 'get-server-time': today - 1 } },
    { name: 'the server gives no time', answers: {} },
  ])('waits while $name', async ({ answers }) => {
    const game = play(ended, answers)
    await game.resetDailies()
    expect(game.state).toMatchObject(ended)
  })
})

describe('counting', () => {
  it('counts right answers of a training everywhere', () => {
    const game = play({ isTraining: true })
    game.setAchievements('questionsAnsweredCorrectly', 3)
    expect(progressOf(game, 13)).toBe(3)
    expect(game.state.achievements).toMatchObject({ questionsAnsweredCorrectly: 3, trainingModeCorrect: 3 })
    // A single call feeds two counters in training, and the monthly event hears of both.
    expect(game.setMonthlyEventAmount.mock.calls).toEqual([
      ['questionsAnsweredCorrectly', 3],
      ['trainingModeCorrect', 3],
    ])
    expect(game.setWeeklyAchievement).toHaveBeenCalledWith('questionsAnsweredCorrectly', 3, false)
    // Saving is put off for a moment, so the call returns before anything is stored.
    expect(game.saveGame).not.toHaveBeenCalled()
    jest.advanceTimersByTime(500)
    expect(game.saveGame).toHaveBeenCalled()
  })

  // Quest 17 exists in two forms. With speech it counts spoken answers; without it, it counts
  // plain answers, and these only in the battle mode it asks for. Answers that belong to the other
  // form leave it at 0.
  it.each<{ speech: boolean; battleMode: State['battleMode']; key: Counter; counted: number }>([
    { speech: true, battleMode: 'Last Seen', key: 'questionsAnsweredCorrectly', counted: 0 },
    { speech: false, battleMode: 'Last Seen', key: 'questionsAnsweredCorrectly', counted: 2 },
    { speech: false, battleMode: null, key: 'questionsAnsweredCorrectly', counted: 0 },
    { speech: true, battleMode: null, key: 'voiceQuestionsAnsweredCorrectly', counted: 2 },
    { speech: false, battleMode: null, key: 'voiceQuestionsAnsweredCorrectly', counted: 0 },
  ])('speech quest $speech, $battleMode: two $key count as $counted', ({ speech, battleMode, key, counted }) => {
    const game = play({ useSpeechInDailyQuest: speech, battleMode })
    game.setAchievements(key, 2)
    expect(progressOf(game, 17)).toBe(counted)
  })

  it('keeps the scopes apart', () => {
    const game = play()
    game.setAchievements('theLeagueTopRank', 4, true, 'weekly')
    expect(game.setWeeklyAchievement).toHaveBeenCalledWith('theLeagueTopRank', 4, true)
    expect(game.state.achievements.theLeagueTopRank).toBe(0)
    game.setAchievements('theLeagueTopRank', 4, true, 'normal')
    // With `true` the value is set and not added: 4 and then 3 leave 3, where adding would give 7
    // and keeping the best would give 4.
    game.setAchievements('theLeagueTopRank', 3, true, 'normal')
    expect(game.state.achievements.theLeagueTopRank).toBe(3)
    expect(game.setWeeklyAchievement).toHaveBeenCalledTimes(1)
  })

  it('counts a battle with the worst words as a study battle too', () => {
    const game = play()
    game.setAchievements('worstVocabBattlesWon')
    expect(game.state.achievements).toMatchObject({ worstVocabBattlesWon: 1, studyAndBattleWon: 1 })
    // Quest 14 moves with this deed, while quest 1 must not.
    expect([progressOf(game, 14), progressOf(game, 1)]).toEqual([1, 0])
  })

  it.each([
    { grade: 3, explores: 1 },
    { grade: 'L12' as const, explores: 0 },
    { grade: 'L20' as const, explores: 1 },
  ])('gives $explores explores for a win in $grade', ({ grade, explores }) => {
    const game = play({ grade, explores: 0 })
    game.setAchievements('teachersDefeated')
    expect(game.state.explores).toBe(explores)
    // The quest for defeated teachers moves in each of these grades, also where the win brings no
    // explore.
    expect(progressOf(game, 12)).toBe(1)
  })
})

it('pays for the steps of a quest of the season until it is complete', () => {
  const game = play()
  // One win more than the quest needs. The 51st must neither push the progress beyond 50 nor pay
  // again.
  for (let wins = 0; wins < 51; wins++) game.setAchievements('allBattlesWon')
  expect(game.state.brightwayPoints).toBe(250)
  expect(game.state.brightwayQuests[1]?.completed).toBe(50)
})

it('counts a finished day once', () => {
  const game = play()
  game.allDailyQuestsCompleted()
  // The second call finds the day finished, so the 200 points and the achievement are not given
  // twice.
  game.allDailyQuestsCompleted()
  expect(game.state).toMatchObject({ dailyQuestsCompleted: true, brightwayPoints: 200 })
  expect(game.state.achievements.dailyQuestsFinished).toBe(1)
})

it('tells whether a reward is still to be collected', () => {
  const challenge = { key: 'secondsRead', title: 'Read', neededToComplete: 1, reward: 'coins' as const, amount: 1, collected: false }
  const ladder = achievementTable.find(({ collected }) => collected.length > 2)!
  const game = play({ weeklyEventsAchievementsArray: [challenge] })
  // Collecting returns whether there was something to collect, so the first call gives true and
  // the repeated one false.
  const twice = (collect: () => boolean) => [collect(), collect()]
  expect(twice(() => game.setDailyQuests(13, true))).toEqual([true, false])
  expect(twice(() => game.setAchievementCollected('Read', true))).toEqual([true, false])
  expect(twice(() => game.setAchievementCollected(ladder.id, false, 0))).toEqual([true, false])
  // Without a step the next open one is taken. Step 0 is gone already, so this collects step 1 and
  // leaves step 2 open.
  expect(game.setAchievementCollected(ladder.id)).toBe(true)
  expect(game.state.achievementsArray.find(({ id }) => id === ladder.id)?.collected.slice(0, 3)).toEqual([true, true, false])
  // The table is shared by all games. Collecting has to work on the game's own copy, or a new game
  // would start with steps already taken.
  expect(ladder.collected[0]).toBe(false)
})

it('points to quests that wait to be collected', () => {
  const game = play()
  expect(game.questsPending()).toBe(false)
  // Enough answers to finish quest 13, which then counts as pending until its reward is collected.
  game.setDailyQuests(13, false, 250)
  expect(game.questsPending()).toBe(true)
  game.setDailyQuests(13, true)
  expect(game.questsPending()).toBe(false)
})

it.each([
  { deed: 'pointsUsed', amount: 3, id: 7, from: 'L11', to: 'L12' },
  { deed: 'legendaryBeastsDefeated', amount: 1, id: 12, from: 'L142', to: 'L143' },
  // A full day, to which the road adds a quest before the last one.
  { deed: 'beastsTrapped', amount: 1, id: 9, from: 'L21', to: 'L22' },
] as const)('keeps a quest that was done on $from until it is collected on $to', ({ deed, amount, id, from, to }) => {
  const [shop, collar] = [{ name: 'a', perHour: 1, maxHours: 1, price: 1, level: 1, timeStarted: 0 }, chestRewards[0] as CollarRecord]
  const owned = { mapExplored: Array(36).fill(true), currentShop: shop, collars: [collar], traps: 1 }
  const game = play({ grade: from, ...owned, advanceInDailyQuest: id === 12 ? 2 : 0 })
  game.update({ curBeast: { ...game.state.curBeast, level: 60 } })
  const isListed = () => questsOfDay(game.state).quests.some(quest => quest.id === id)
  expect(isListed()).toBe(true)
  game.setAchievements(deed, amount)
  // The list of quests depends on the grade, and the new grade alone would drop this one. Having
  // been done while it was listed keeps it there, even after it is collected, so that the day's
  // list doesn't change under the player.
  game.update({ grade: to })
  expect(isListed()).toBe(true)
  expect(game.setDailyQuests(id, true)).toBe(true)
  expect(isListed()).toBe(true)
})

it('takes no quest onto the list because it was done by the way', () => {
  const game = play({ grade: 'L50' })
  // The same deed finishes quest 7 on L11 in the test above. Here the quest was not on the list
  // when it was done, so it must not appear.
  game.setAchievements('pointsUsed', 3)
  expect(questsOfDay(game.state).quests.map(({ id }) => id)).not.toContain(7)
})

it.each([
  { name: 'leads to the chests', meanwhile: {}, collected: true, leadsTo: 'superChest' },
  { name: 'leaves the new day its own', meanwhile: { nextDay: today + 2 * DAY - 1 }, collected: false, leadsTo: 'superChest' },
  { name: 'leads nobody out of an exam', meanwhile: { gameScreen: 'exams', examStarted: true }, collected: true, leadsTo: 'exams' },
  { name: 'closes no open book', meanwhile: { gameScreen: 'libraryBook' }, collected: true, leadsTo: 'libraryBook' },
] as const)('a late bonus for all quests $name', async ({ meanwhile, collected, leadsTo }) => {
  const game = play({ gameScreen: 'mainMenu', username: 'Ada', nextDay: today + DAY - 1 }, { 'get-nft-rewards': 3 })
  // Two requests are under way at once, and both are answered with 3 chests. The total has to be 3
  // and not 6.
  const answers = [1, 2].map(() => game.collectDailySuperChests(3))
  // This change comes after the requests have started and before their answers are used, as when
  // the player moves on or midnight passes in between.
  game.update(meanwhile)
  await Promise.all(answers)
  jest.advanceTimersByTime(1000)
  // The request names the day it was made for, even in the case where `nextDay` has moved on
  // since. There the chests still arrive, but the new day's first quest stays uncollected.
  expect(sentTo('get-nft-rewards')[0]).toMatchObject({ day: today + DAY - 1 })
  expect(game.state).toMatchObject({ superChests: 3, gameScreen: leadsTo, ignoreSuperChests: false })
  expect(game.state.dailyQuests[0]?.collected).toBe(collected)
})
