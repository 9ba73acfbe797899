/*
 * Checks the arena operations against a game whose server replies are given by request name, so
 * each test picks the replies, runs an operation and reads the resulting state. The clock is
 * expected to stand at the start of `today`, and all the times of records, races and refills are
 * counted from there. Work that an operation starts without handing back its promise shows only
 * after the timers have been advanced. The state carries over between calls within one test, and
 * some tests use that to check that a second call does nothing more.
 */
import { sentTo, testGame } from '../../app/testGame'
import type { AnswerRecord, MatchRecord } from '../../rules/battles/battleRecords'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { DAY, endOfDay, HOUR, SECOND } from '../../rules/clock'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'
import { ScheduleNotification } from '../reminders'

// Reminders are mocked so that a test can tell whether one was set and for which time; the fixed
// token turns up again in the request body checked further down.
jest.mock('../reminders', () => ({ CancelNotification: jest.fn(), ScheduleNotification: jest.fn() }))
jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))
// `fetch` and `ScheduleNotification` are shared by the tests, which count their calls, so calls
// left from an earlier test would spoil the counts.
beforeEach(() => jest.clearAllMocks())

const today = Date.UTC(2026, 0, 1)
/**
 * `saveGame` is replaced on the game itself, because the operations call it there; spending an
 * attack or refilling then saves nothing.
 */
const play = (state?: Partial<State>, answers?: Record<string, unknown>) =>
  Object.assign(testGame({ username: 'Ann', ...state }, answers), { saveGame: jest.fn(async () => true) })
/**
 * The timestamp is in seconds while `today` and `HOUR` are in milliseconds. The id follows from
 * the age, so `attacked(2)` called twice gives equal records, which `toEqual` relies on.
 */
const attacked = (hoursAgo: number, more?: Partial<MatchRecord>) =>
  ({ id: `${hoursAgo} h`, timestamp: (today - hoursAgo * HOUR) / SECOND, expiration: null, ...more }) as MatchRecord

describe('the refill', () => {
  // The fill was due one millisecond before `today`, so a server time counts as a new day only if
  // it is later than that.
  const used = { arenaAttacks: 0, classArenaAttacks: 0, arenaAttacksExtra: 2, dailyExtraAttacksUsed: 6, arenaAttacksNextFill: today - 1 }

  it('comes once the server has begun a new day', async () => {
    const game = play(used, { 'get-server-time': today + 1 })
    jest.setSystemTime(today + 1)
    game.checkArenaAttacksRefill()
    // `checkArenaAttacksRefill` doesn't return the promise of the refill, so the pending replies
    // are let through here before the state is read.
    await jest.advanceTimersByTimeAsync(0)
    // The two extra attacks stay as they were; only the count of those used today goes back to 0.
    const full = { arenaAttacks: 8, evenArenaAttacks: 8, classArenaAttacks: 3, arenaAttacksExtra: 2, dailyExtraAttacksUsed: 0 }
    expect(game.state).toMatchObject({ ...full, arenaAttacksNextFill: endOfDay(today) })
  })

  // A time of `today - 5` isn't past the fill at `today - 1`, so nothing happens and nothing is
  // logged. Without a reply the request fails, and that is reported once.
  it.each([
    { name: 'the server is still in the old day', answers: { 'get-server-time': today - 5 }, logged: 0 },
    { name: 'the server is silent', answers: {}, logged: 1 },
  ])('waits while $name', async ({ answers, logged }) => {
    const game = play(used, answers)
    await game.refillArenaAttacks()
    // The error report isn't awaited by the refill, so it gets its turn here before the requests
    // are counted.
    await jest.advanceTimersByTimeAsync(0)
    expect(game.state.arenaAttacks).toBe(0)
    expect(jest.mocked(fetch).mock.calls.filter(([address]) => String(address).includes('log-error-event'))).toHaveLength(logged)
  })
})

// With no daily attacks left, an extra one is needed. The arena stops at 6 used (6 < 6 fails) and
// still starts at 5. The even arena stops at 4 of the same shared count, and the class arena
// neither checks nor raises it.
it.each([
  { kind: 'arena', used: 6, starts: false, alert: 'You can only use 6 extra arena attacks per day, you are at your maximum', left: 10 },
  { kind: 'arena', used: 5, starts: true, alert: '', left: 9 },
  { kind: 'arenaClass', used: 6, starts: true, alert: '', left: 9 },
  {
    kind: 'evenArena',
    used: 4,
    starts: false,
    alert: 'You can only use 4 extra arena attacks per day for Even Arena, you are at your maximum',
    left: 10,
  },
] as const)('after $used extra attacks $kind starts: $starts', ({ kind, used, starts, alert, left }) => {
  const game = play({ arenaAttacks: 0, classArenaAttacks: 0, evenArenaAttacks: 0, arenaAttacksExtra: 10, dailyExtraAttacksUsed: used })
  expect(game.useArenaAttack(kind)).toBe(starts)
  expect(game.state).toMatchObject({ showAlert: alert, arenaAttacksExtra: left })
})

it('spends the attacks of the day first', () => {
  const game = play({ arenaAttacks: 1, arenaAttacksExtra: 1 })
  // The first call takes the daily attack, the second the extra one, and the third finds neither.
  expect([1, 2, 3].map(() => game.useArenaAttack('arena'))).toEqual([true, true, false])
  expect(game.state).toMatchObject({ arenaAttacks: 0, arenaAttacksExtra: 0 })
})

describe('the defences', () => {
  // At 30 hours this attack has expired for the arena list, but `warDefenses` isn't filtered by
  // age and keeps it.
  const war = attacked(30, { clan_war: '{}' })
  const open = attacked(1)
  // `today` lies strictly between start and end of the badge, so this race is under way.
  const schedule = { phase: 'waiting', badge_start: today - 5, badge_end: today + 5, next_run_timestamp: today + HOUR }
  // Level 69 is the lowest that gets reminders of races.
  const strong: BeastRecord = { ...starterBeast(), level: 69 }

  it('come with the titles and the next race', async () => {
    // With the badge already over, the next race is the coming run instead of the present one.
    const later = { ...schedule, badge_end: today - 1 }
    // The reply is read by position: arena defences, even arena defences, leader rows, schedule.
    // The even list is there only when it was asked for.
    const game = play({ beasts: [strong] }, { 'get-arena-defenses': [[open, war], [attacked(2)], [{ key: 'likes', rank: 2 }], later] })
    await game.getArenaDefenses(true)
    expect(game.state).toMatchObject({ arenaDefenses: [open], warDefenses: [war], evenArenaDefenses: [attacked(2)] })
    expect(game.state.nextVerbathlonTimestamp).toBe(today + HOUR)
    // The reminder is set one second ahead of the run.
    expect(ScheduleNotification).toHaveBeenCalledWith(today + HOUR - SECOND, 'verbathlon', 'Spanish')
  })

  it('tell that a race is under way, without a reminder', async () => {
    const game = play({ beasts: [strong], evenArenaDefenses: [open] }, { 'get-arena-defenses': [[], [], schedule] })
    await game.getArenaDefenses()
    // Those of the even arena weren't asked for.
    expect(game.state.evenArenaDefenses).toEqual([open])
    // Infinity stands for a race under way, and `remindOfRaces` reads it from the state just
    // updated, so it stops before setting a reminder.
    expect(game.state.nextVerbathlonTimestamp).toBe(Number.POSITIVE_INFINITY)
    expect(ScheduleNotification).not.toHaveBeenCalled()
  })

  // A reply of another form empties `arenaDefenses` alone, while a failed request returns before
  // any update.
  it.each([
    { name: 'an answer of another form', answers: { 'get-arena-defenses': [] }, arenaDefenses: [] },
    { name: 'a refusal', answers: {}, arenaDefenses: [open] },
  ])('keep the rest after $name', async ({ answers, arenaDefenses }) => {
    const game = play({ arenaDefenses: [open], warDefenses: [war], nextVerbathlonTimestamp: 7 }, answers)
    await game.getArenaDefenses()
    expect(game.state).toMatchObject({ arenaDefenses, warDefenses: [war], nextVerbathlonTimestamp: 7 })
  })

  // Without an expiration of its own an attack can be answered for 24 hours: 13 hours old leaves
  // 11, below the limit of 12, and 11 hours old leaves 13. In the last case the oldest attack
  // decides, with 22 hours left, although the newer one ends in an hour.
  it.each([
    { name: '11 hours are left', defenses: [attacked(13)], reminds: '13 h' },
    { name: '13 hours are left', defenses: [attacked(11)], reminds: undefined },
    { name: 'its own end is near', defenses: [attacked(1, { expiration: String(today + 11 * HOUR) })], reminds: '1 h' },
    {
      name: 'only a newer one is near its end',
      defenses: [attacked(1, { expiration: String(today + HOUR) }), attacked(2)],
      reminds: undefined,
    },
  ])('remind when $name: $reminds', ({ defenses, reminds }) => {
    const game = play({ gameScreen: 'mainMenu', arenaDefenses: defenses, modalClear: true })
    game.showArenaDefenseModal()
    expect(game.state.modalProps).toEqual(reminds ? { defense: defenses[0] } : '')
    game.update({ isModalVisible: false, modalProps: '', modalClear: true })
    // The modal is closed and clear again, yet it doesn't return, because `nextArenaDefenseModal`
    // now holds the deadline of the defence shown.
    game.showArenaDefenseModal()
    expect(game.state.modalProps).toBe('')
  })

  it('leave their lists one by one', () => {
    const lists = { arenaDefenses: [open, war], evenArenaDefenses: [open], warDefenses: [war], tournamentDefenses: [open, war] }
    const game = play(lists)
    // The war's record stands in the tournament list too, and must stay there: these calls touch
    // one list each, whereas `removeDefense` goes through all four.
    game.removeArenaDefense(war.id)
    game.removeWarDefense(war.id)
    expect(game.state).toMatchObject({ ...lists, arenaDefenses: [open], warDefenses: [] })
    game.removeDefense(open.id)
    expect(game.state).toMatchObject({ arenaDefenses: [], evenArenaDefenses: [], tournamentDefenses: [war] })
    game.removeTournamentDefense(war.id)
    expect(game.state.tournamentDefenses).toEqual([])
  })
})

it('tells once how battles have ended, as soon as nothing else is open', async () => {
  // The winner is written in lower case while the player is `Ann`, so the count of 2 below also
  // shows that case makes no difference.
  const won = { ...attacked(3, { challenge: 'clan' }), winner: 'ann' }
  const game = play({ isModalVisible: true, achievements: {}, class: 'Owls' }, { 'get-unseen-attacks': [won, won, attacked(1)] })
  expect(await game.checkUnseenAttacks(false, true)).toBe(true)
  expect(sentTo('get-unseen-attacks')).toMatchObject([{ isClass: true, className: 'Owls', id_token: 'token' }])
  expect(game.state.achievements.bwChallengesWon).toBe(2)
  // The open modal makes the operation try again every second, so three tries pass without effect.
  // The win count above didn't wait for this.
  jest.advanceTimersByTime(3 * SECOND)
  expect(game.state.unseenAttacks).toEqual([])
  game._hideModal()
  jest.advanceTimersByTime(SECOND)
  expect(game.state).toMatchObject({ whichModal: 'arenaUnseenAttacks', isModalVisible: true, unseenAttacks: [won, won, attacked(1)] })
  expect(await play({}, { 'get-unseen-attacks': { error: 'no' } }).checkUnseenAttacks()).toBe(false)
})

it('shows the ranking tables, and the player in them', async () => {
  const rows = [{ username: 'Bo' }, { username: 'Ann', rating: 1200 }]
  // The object is kept in a variable so that the reply can be exchanged between calls on the same
  // game.
  const answers: Record<string, unknown> = { 'get-arena-rankings': [null, rows] }
  const game = play({ arenaAttacksNextFill: today + DAY }, answers)
  expect(await game.getArenaRankings()).toBe(true)
  expect(game.state).toMatchObject({ arenaRankings: rows, arenaUserData: rows[1], arenaRankingsLoaded: true })
  answers['get-arena-rankings'] = [null, []]
  await game.getArenaRankings()
  await game.getArenaRankings(false, true)
  // An empty table is stored as `[false]` for the arena but as an empty list for a class.
  expect(game.state).toMatchObject({ arenaRankings: [false], classArenaRankings: [] })
  answers['get-arena-rankings'] = null
  expect(await game.getArenaRankings()).toBe(false)
})

it('tells the arena how strong the line-up is', () => {
  // The collar adds 5 to an attack of 20 and 10% to a life of 100, which gives the 25 and 110
  // expected below.
  const collar = { id: 1, name: 'Feather', attack: 5, life: '10%' } as unknown as State['collarSelected1']
  const slot1 = { ...starterBeast(), attack: 20, life: 100 }
  const game = play({ slot1, collarSelected1: collar, class: 'Owls' })
  const player = game.getAllUserInfoToUpdate(true)
  expect(player).toMatchObject({
    slot_1: { attack: 25, life: 110 },
    slot_2: null,
    evenArena: true,
    className: 'Owls',
    currentDateSeconds: today / 1000,
  })
  // The bonus belongs to the snapshot only; if it were written back to the slot, it would be added
  // again with the next request.
  expect(game.state.slot1).toEqual(slot1)
})

it('notes answers for the opponent', () => {
  const game = play()
  const answer = { answer: 'Hund', sentenceMatches: [{}] } as unknown as AnswerRecord
  game.addQuestionToArena(answer, 800)
  game.addQuestionToArena(answer, 900, 'defense')
  // The time is stored as `attacker` and the sentence matches are emptied. The second answer went
  // to the defence list, so this one holds a single entry.
  expect(game.state.arenaQuestions).toEqual([{ answer: 'Hund', attacker: 800, sentenceMatches: [] }])
  expect(game.state.arenaDefenseQuestions).toHaveLength(1)
})
