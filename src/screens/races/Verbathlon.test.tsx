import { act, fireEvent, screen } from '@testing-library/react-native'
import { io } from 'socket.io-client'
import { sentTo, showGame } from '../../app/testGame'
import type { EventTrack } from '../../rules/contests/verbathlonRecords'
import { starterBeast } from '../../state/player'

jest.mock('socket.io-client')
jest.mock('../../platform/identity', () => ({ getToken: async () => 'token', heldToken: () => 'token' }))

const emit = jest.fn()
const line = {
  on: jest.fn(),
  once: jest.fn(),
  off: jest.fn(),
  emit,
  connect: jest.fn(),
  close: jest.fn(),
  io: { on: jest.fn(), off: jest.fn() },
}
for (const hear of [line.on, line.once, line.off]) hear.mockReturnValue(line)

const now = Date.UTC(2026, 0, 1)
const track = (title: string, nid: number, phase: string, last_qualifier: number | false = false): EventTrack => ({
  title,
  nid,
  type: 'verbs',
  questions: 25,
  cycle: { cycle: 3, phase, next_run_timestamp: now + 3 * 3_600_000 },
  players: [{ username: 'ANN', icon: 'wolf', wins: 1, points: 15, last_qualifier }],
  rewards: { '1st': 20, '2nd': 12 },
})
const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1500)))

async function pressJoin(events: object, level = 70, joined: unknown = new Response('', { status: 402 })) {
  jest.mocked(io).mockReturnValue(line as never)
  emit.mockClear()
  const curBeast = { ...starterBeast(), level }
  const answers = { 'get-cycle-events-and-players': events, 'insert-qualifier-player': joined }
  showGame({ username: 'Ann', gameScreen: 'verbathlon', showHelp: {}, curBeast }, answers)
  await settle()
  fireEvent.press(screen.getAllByText('JOIN').at(-1)!)
  await settle()
}
const closed = track('Number Relay', 2, 'started')

it.each([
  {
    why: 'a weak beast',
    level: 69,
    own: track('Verb Dash', 1, 'waiting'),
    text: 'You must have a level 70 beast to compete in this event.',
  },
  { why: 'a closed run', own: track('Verb Dash', 1, 'started', 2), text: 'You can join in 3 hours' },
  { why: 'a run that was raced', own: track('Verb Dash', 1, 'started', 3), text: 'You have already joined today.' },
  { why: 'a second try', own: track('Verb Dash', 1, 'waiting', 3), text: 'You have already joined this preliminary.' },
])('says why $why keeps the player out', async ({ level, own, text }) => {
  await pressJoin({ bw: own, reg: closed }, level)
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(emit.mock.calls.some(([event]) => event === 'join-race')).toBe(false)
  fireEvent.press(screen.getAllByText('OK').at(-1)!)
  await settle()
})

it('opens the track that can be joined, and goes on into its room', async () => {
  await pressJoin({ bw: closed, reg: track('Verb Dash', 12, 'waiting') }, 70, { username: 'Ann', wins: 0, points: 0, last_qualifier: 3 })
  expect(sentTo('insert-qualifier-player')).toMatchObject([{ nid: 12, cycle: 3, icon: starterBeast().img }])
  const [, ...values] = emit.mock.calls.find(([event]) => event === 'join-race')!
  expect([values[3], values[12], values[18]]).toEqual(['Verbathlon', 'QX', '12'])
})

it('tells when a course has too few players', async () => {
  jest.mocked(io).mockReturnValue(line as never)
  showGame({ username: 'Ann', gameScreen: 'verbathlon', showHelp: {} }, { 'get-cycle-events-and-players': null })
  await settle()
  expect(screen.getByText('Spanish does not have enough users to start the Verbathlon.')).toBeOnTheScreen()
})
