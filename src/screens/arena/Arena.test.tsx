import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { alerts } from '../../kit/frames/alerts'
import type { MatchRecord } from '../../rules/battles/battleRecords'
import { DAY, SECOND } from '../../rules/clock'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))

const today = Date.UTC(2026, 0, 1)
const beast = JSON.stringify({ ...starterBeast(), img: 'lion', level: 12 })
const row = (username: string, rank: number): ArenaRow => ({
  username,
  rank,
  rating: 1300 - rank,
  mmr: 1300 - rank,
  wins: 3,
  losses: 1,
  xp: 900,
  beast,
  last_login_seconds: today / SECOND - 60,
  season: 14,
  season_ends: today + 5 * DAY,
})
const table = [row('Zoe', 1), ...Array.from({ length: 58 }, (_, place) => row(`P${place + 2}`, place + 2)), row('Ann', 60)]
const player = { username: 'Ann', xp: 900, curBeast: { ...starterBeast(), level: 12 }, achievements: { arenaAttacks: 1 }, showHelp: {} }
const attacked = { id: '5-Bob>Ann', a_username: 'Bob', a_rating: 1234, timestamp: today / SECOND - 60, expiration: null } as MatchRecord

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
async function enter(state: Partial<State> = {}, answers: Answers = {}, launch: Record<string, unknown> = {}) {
  const server = {
    'get-arena-rankings': [null, table],
    'get-arena-defenses': [[], []],
    'get-unseen-attacks': [],
    'get-attacks': [],
    'submit-start-attack': true,
    'get-server-time': today,
  }
  const { game } = showGame({ ...player, ...state }, { ...server, ...answers })
  game.saveGame = async () => true
  await act(async () => game.setScreen('arena', launch))
  await pass(500)
  return game
}
const press = async (name: string | RegExp) => {
  fireEvent.press(screen.getByRole('button', { name }))
  await pass(100)
}

it('opens the player’s league, and what the table brings', async () => {
  const game = await enter()
  expect(screen.getByRole('tab', { name: /A League/ })).toBeSelected()
  expect(screen.queryByText('Zoe')).toBeNull()
  expect(game.state).toMatchObject({ arenaRank: 60, nextArenaSeasonEnd: today + 5 * DAY, difficulty: 3 })
  expect(game.state.weeklyEventsAchievements.arenaTopRank).toBe(60)
  expect(game.state.arenaReward).toMatchObject({ rank: '60th', reward: { name: 'B League' } })
  fireEvent.press(screen.getByRole('tab', { name: /S League/ }))
  screen.getByText('Zoe')
})

it('asks for a grown beast, unless the player is in a class of friends', async () => {
  const weak = { curBeast: { ...starterBeast(), level: 3 } }
  expect((await enter({ ...weak, class: 'Owls' })).state.gameScreen).toBe('arena')
  expect((await enter({ ...weak, class: '12' })).state.gameScreen).toBe('battleOnline')
  await pass(400)
  expect(alerts.first()).toMatchObject({ title: 'Requires a level 4 beast to enter.' })
  await act(async () => alerts.close(alerts.first()!.id))
})

it('lets the player in who has not joined yet', async () => {
  let rows = table.slice(0, -1)
  const join = () => {
    rows = table
    return true
  }
  await enter({}, { 'get-arena-rankings': () => [null, rows], 'join-arena': join })
  await press('Join Arena')
  expect(sentTo('join-arena')).toMatchObject([{ username: 'Ann', evenArena: false, isClass: false, id_token: 'token' }])
  screen.getByText('Match List')
})

describe('"Attack"', () => {
  it('finds an opponent, and leaves the table as it is', async () => {
    const game = await enter({ arenaAttacks: 2 })
    const before = structuredClone(game.state.arenaRankings)
    await press(/^Attack \(/)
    expect(game.state).toMatchObject({ gameScreen: 'arenaBattleAttack', arenaAttacks: 1, arenaRankings: before })
    expect(game.state.gameScreenProps).toMatchObject({ username: 'P59', evenArena: false, classArena: false })
  })

  it.each([
    { name: 'no answer', answers: { 'get-attacks': { error: 'no' } }, says: 'Server not responsing, please connect to internet.' },
    { name: 'nobody there', answers: { 'get-arena-rankings': [null, [row('Ann', 1)]] }, says: 'Wait for more players before attacking.' },
    { name: 'no attack left', state: { arenaAttacks: 0 }, says: 'Your arena attacks will refill in 23 hours, 59 minutes, 59 seconds' },
  ])('says so with $name, and spends nothing', async ({ answers, state, says }) => {
    const game = await enter({ arenaAttacksNextFill: today + DAY, ...state }, answers)
    const { arenaAttacks } = game.state
    await press(/^Attack \(/)
    await pass(SECOND)
    expect(game.state).toMatchObject({ gameScreen: 'arena', showAlert: says, arenaAttacks })
  })
})

it('starts a defence at once, but asks about a challenge', async () => {
  const challenge = { ...attacked, id: '6-Cyd>Ann', a_username: 'Cyd', challenge: 'clan', practice: 'even' } as MatchRecord
  const game = await enter(
    {},
    { 'get-arena-defenses': [[attacked, challenge], []], 'remove-challenge': true, 'submit-start-defense': true },
  )
  fireEvent.press(screen.getAllByText('Go')[1]!)
  const { title, buttons } = alerts.first()!
  expect([title, ...buttons.map(({ text }) => text)]).toEqual([
    'You have been challenged by Cyd!',
    'Accept Challenge',
    'Deny Challenge',
    'Cancel',
  ])
  await press('Deny Challenge')
  expect(game.state.arenaDefenses).toEqual([attacked])
  expect(sentTo('remove-challenge')).toMatchObject([{ id: challenge.id }])
  await act(async () => fireEvent.press(screen.getByText('Go')))
  expect(game.state).toMatchObject({ gameScreen: 'arenaBattleDefend', gameScreenProps: { id: attacked.id, evenArena: false } })
})

it('denies a challenge without a line as soon as there is one', async () => {
  const challenge = { ...attacked, challenge: 'clan', practice: 'even' } as MatchRecord
  let isOnline = false
  const hear = () => isOnline || Promise.reject(new Error('offline'))
  const game = await enter({}, { 'get-arena-defenses': [[challenge], []], 'remove-challenge': hear })
  fireEvent.press(screen.getByText('Go'))
  await press('Deny Challenge')
  await act(async () => game.getArenaDefenses())
  expect(game.state.arenaDefenses).toEqual([])
  isOnline = true
  sentTo('remove-challenge')
  await act(async () => game.sendResults())
  expect(sentTo('remove-challenge').at(-1)).toMatchObject({ id: challenge.id })
  expect(game.state.unsentResults).toEqual([])
})

it('lists battles, and shows one question by question', async () => {
  const results = JSON.stringify([
    { answer: 'dog', a_speed: 1500, a_attack: 214.4, d_speed: 2000, d_attack: 180 },
    { answer: 'cat', a_speed: 999_999_999_999, d_speed: 999_999_999_999 },
  ])
  const won = {
    ...attacked,
    a_username: 'Ann',
    d_username: 'Bob',
    winner: 'Ann',
    status: 'defended',
    w_points: 12,
    updated: today / SECOND - 60,
  }
  const said = { a_won: 1, d_won: 0, a_percent: 62.5, d_percent: 0, a_message: 'Hi', d_message: 'Wow!', results }
  const later = { ...won, id: 'later', timestamp: today / SECOND + 60 }
  const lost = { ...won, id: 'lost', winner: 'Bob', l_points: 0 }
  const game = await enter({}, { 'get-match-list': [{ ...won, ...said }, later, lost] })
  await act(async () => game.showModal('arenaMatchList'))
  await pass(500)
  expect([screen.getAllByText('+12').length, screen.getAllByText('Finished').length]).toEqual([1, 2])
  fireEvent.press(screen.getByText('"Wow!"'))
  for (const text of ['1.100', '214', '1.600', 'dog']) screen.getByText(text)
  expect([screen.queryByText('180'), screen.getAllByText('Incorrect').length]).toEqual([null, 2])
})
