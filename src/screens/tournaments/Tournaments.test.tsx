import { act, fireEvent, screen } from '@testing-library/react-native'
import { sentTo, showGame } from '../../app/testGame'
import type { MatchRecord } from '../../rules/battles/battleRecords'
import type { TournamentUser } from '../../rules/contests/tournamentRecords'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token', heldToken: () => 'token' }))

const users = (count: number): TournamentUser[] =>
  Array.from({ length: count }, (_, place) => ({
    id: `7.Gold-1.${place}`,
    username: place === 5 ? 'Ann' : `P${place}`,
    beast: 'wolf',
    tournament: 'Gold-1',
    league: 'Gold',
    attacks: 2,
    round_one: 0,
  }))
const start_date = Date.UTC(2026, 0, 1)
const next_run = start_date + 4 * 3_600_000
const dataIn = (cycle: number, players: TournamentUser[]) => ({
  currentTournament: 'Gold-1',
  cycleObj: { cycle, next_run, start_date, tourny_league: 'Gold' },
  tournaments: [{ tournament: 'Gold-1', league: 'Gold', timestamp: start_date, users: players }],
})
const state = { username: 'Ann', gameScreen: 'tournaments', showHelp: {} } as const
const press = (name: string) => act(async () => fireEvent.press(screen.getAllByText(name).at(-1)!))
/** Screens are loaded when they are first shown. */
const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1500)))

it('sends nothing when every place is taken', async () => {
  const full = users(65).filter(({ username }) => username !== 'Ann')
  showGame(state, { 'get-tournaments-data': dataIn(1, full) })
  await settle()
  await press('Join Tournament')
  await settle()
  expect(screen.getByText('Tournament is full.')).toBeTruthy()
  expect(sentTo('add-user-to-tournament')).toEqual([])
})

it('attacks the opponent of the round with the tournament’s own beast', async () => {
  const { game } = showGame(state, { 'get-tournaments-data': dataIn(2, users(8)), 'submit-start-attack': true })
  await settle()
  await press('Attack (2)')
  const { beast, ...launch } = game.state.gameScreenProps as Record<string, string>
  expect(game.state.gameScreen).toBe('arenaBattleAttack')
  expect(launch).toMatchObject({
    username: 'P4',
    tournament_key: '7.Gold-1.4-r1',
    tournament: 'Gold-1',
    tournament_round: 1,
    back: 'tournaments',
  })
  expect(launch.expiration).toBe(next_run + 12 * 3_600_000)
  expect(beast).toBe('{"img":"wolf","level":70,"life":50000,"attack":200}')
})

it('defends what waits when no attack is left', async () => {
  const defense = { id: 'd1', timestamp: start_date / 1000 - 1, tournament_key: 'x', expiration: String(next_run) } as MatchRecord
  const tired = users(8).map(user => ({ ...user, attacks: 0 }))
  const { game } = showGame({ ...state, tournamentDefenses: [defense] }, { 'get-tournaments-data': dataIn(2, tired) })
  await settle()
  fireEvent.press(screen.getByText('Defend'))
  expect(game.state).toMatchObject({ gameScreen: 'arenaBattleDefend', tournamentDefenses: [], gameScreenProps: { id: 'd1' } })
  // The battle lacks all else, and leads back.
  await settle()
})

it('joins the league’s open tournament', async () => {
  const others = users(7).filter(({ username }) => username !== 'Ann')
  const { game } = showGame(state, { 'get-tournaments-data': dataIn(1, others), 'add-user-to-tournament': 'Gold-1' })
  await settle()
  await press('Join Tournament')
  await settle()
  expect(sentTo('add-user-to-tournament')).toMatchObject([{ username: 'Ann', league: 'Gold', tournamentTimestamp: start_date }])
  expect(game.state.isInTournament).toBe(true)
})

it('finds out that the player takes part, and what waits there, when the answer to joining was lost', async () => {
  const defense = { id: 'd1', timestamp: start_date / 1000 - 1, tournament_key: 'x', expiration: String(next_run) } as MatchRecord
  const tired = users(8).map(user => ({ ...user, attacks: 0 }))
  const { game } = showGame(state, { 'get-tournaments-data': dataIn(2, tired), 'get-arena-defenses': [[defense], []] })
  await settle()
  expect(game.state.isInTournament).toBe(true)
  screen.getByText('Defend')
})
