import { act, fireEvent, screen } from '@testing-library/react-native'
import { io } from 'socket.io-client'
import { showGame } from '../../app/testGame'
import { getToken, heldToken } from '../../platform/identity'
import type { JoinedRace, RacePlayer, RaceQuestion } from '../../rules/contests/raceRecords'
import { racer } from '../../rules/contests/testRacer'

jest.mock('socket.io-client')
jest.mock('../../platform/identity')

/** The server's side of the line: hears what the game sends, and answers. */
function fakeServer() {
  const listeners = new Map<string, Set<(...values: never[]) => void>>()
  const on = (event: string, listen: (...values: never[]) => void) => {
    listeners.set(event, new Set([...(listeners.get(event) ?? []), listen]))
    return socket
  }
  const off = (event?: string, listen?: (...values: never[]) => void) => {
    if (!event) listeners.clear()
    else if (listen) listeners.get(event)?.delete(listen)
    else listeners.delete(event)
    return socket
  }
  const once = (event: string, listen: (...values: never[]) => void) => {
    const first = (...values: never[]) => {
      off(event, first)
      listen(...values)
    }
    return on(event, first)
  }
  const emit = jest.fn()
  const socket = { on, once, off, emit, connected: true, connect: jest.fn(), close: jest.fn(), io: { on: jest.fn(), off: jest.fn() } }
  jest.mocked(io).mockReturnValue(socket as never)
  return {
    sent: (event: string) => emit.mock.calls.filter(([name]) => name === event).map(([, ...values]) => values),
    say: (event: string, ...values: unknown[]) =>
      act(async () => {
        for (const listen of [...(listeners.get(event) ?? [])]) listen(...(values as never[]))
      }),
  }
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }))
  await wait(0)
}

const word = (english: string, spanish: string): RaceQuestion[number] => ({ type: 'questions', which: 'verbs', english, spanish, grade: 0 })
const questions: RaceQuestion[] = Array.from({ length: 12 }, (_, place) => [
  word(`to do ${place}`, `hacer ${place}`),
  word('to go', 'ir'),
  word('to see', 'ver'),
])
const race: JoinedRace = {
  vocab: JSON.stringify(questions),
  total: 10,
  players: 4,
  type: 'verbs',
  grade: 3,
  showFlags: false,
  coinsRequired: 0,
}

async function openRaces(state = {}, answers = {}) {
  const server = fakeServer()
  jest.mocked(getToken).mockResolvedValue('fresh')
  jest.mocked(heldToken).mockReturnValue('last')
  const { game, unmount } = showGame(
    { username: 'Ann', language: 'Spanish', gameScreen: 'verbathlon', country: { flag: '🇪🇸', name: 'Spain' }, ...state },
    { 'get-tournament-result-list': [], ...answers },
  )
  await wait(100)
  const ann = (more?: Partial<RacePlayer>) => racer('Ann', { id: String(server.sent('join-race')[0]?.[1]), ...more })
  const positions = (more?: Partial<RacePlayer>, ...start: number[]) =>
    server.say('update-positions', { Ann: ann(more) }, { Ann: true }, ...start)
  return { ...server, game, unmount, positions }
}

it('opens a room, races, and beats the best time', async () => {
  const { sent, say, positions, game } = await openRaces({ quillmerePersonalRecordsObj: { 'verbs-10-g3': 30 } })
  fireEvent.press(screen.getByRole('tab', { name: 'Create Room' }))
  fireEvent.changeText(screen.getByLabelText('Room Number'), '4711')
  fireEvent.changeText(screen.getByLabelText('Entrance Fee'), '1001')
  await press('CREATE')
  expect(sent('join-race')).toEqual([])
  await press('OK')
  fireEvent.changeText(screen.getByLabelText('Entrance Fee'), '')
  await press('CREATE')
  const [created] = sent('join-race')
  expect(created).toHaveLength(21)
  expect(created?.slice(3, 13)).toEqual(['4711', 'isCreated', 4, 'all', 'all', 'Spanish', 20, true, '🇪🇸', null])
  expect(created?.slice(13)).toEqual([null, null, null, null, null, null, 'fresh', 0])

  await say('join-success', '4711', race, true, 'Ann')
  await positions()
  expect(game.state.isInLiveDash).toBe(true)
  await press('Begin')
  expect(sent('start-match')).toEqual([['Ann']])
  await say('start-success', race.vocab)
  await positions({}, 1)
  await wait(3600)

  // No fresh token can be had: the last one has to do.
  jest.mocked(getToken).mockRejectedValue(new Error('offline'))
  await press('hacer 0')
  await wait(1300)
  expect(sent('advance')).toEqual([[1, 1, 'last']])
  await positions({ position: 1, questionIndex: 1, correct: 1, lastAnswer: 'correct' }, 1)
  await press('ir')
  await wait(1300)
  expect(sent('goBack')).toEqual([[1, 2, 'last']])

  await positions({ position: 10, questionIndex: 2, correct: 1, incorrect: 1, time: 25 }, 1)
  await wait(600)
  expect(screen.getByText('You finished 1st!')).toBeTruthy()
  expect(screen.getByText('-5.000')).toBeTruthy()
  expect(game.state.quillmerePersonalRecordsObj).toEqual({ 'verbs-10-g3': 25 })
})

it('goes on at his question when a racer comes back, and sends a lost answer again', async () => {
  const { sent, say, positions } = await openRaces()
  fireEvent.press(screen.getByRole('tab', { name: 'Join Room' }))
  await say('update-rooms', { 12: { room: '12', whenCreated: 0, type: 'verbs', coinsRequired: 0 } })
  await press('Room 12')
  expect(sent('join-race')[0]).toHaveLength(20)
  await say('join-success', '12', race, false, 'Bob')
  await positions({ position: 3, questionIndex: 5 }, 1)
  await wait(300)
  expect(screen.getByText('to do 5')).toBeTruthy()
  await press('hacer 5')
  await wait(1300)
  expect(screen.getByText('to do 6')).toBeTruthy()
  await wait(4000)
  expect(sent('advance')).toEqual([
    [1, 6, 'fresh'],
    [1, 6, 'fresh'],
  ])
  expect(screen.getByText('to do 6')).toBeTruthy()
})

it('ends its busy marks, whatever happens', async () => {
  const { say } = await openRaces()
  fireEvent.press(screen.getByRole('tab', { name: 'Join Room' }))
  await say('update-rooms', { 12: { room: '12', whenCreated: 0, type: 'verbs', coinsRequired: 50 } })
  const isBusy = () => screen.getAllByRole('button').some(({ props }) => props.accessibilityState?.busy || props['aria-busy'])
  await press('Room 12')
  expect(isBusy()).toBe(true)
  await say('join-failure', 'Wrong password.')
  expect(isBusy()).toBe(false)
  await press('Room 12')
  expect(isBusy()).toBe(true)
  await wait(21_000)
  expect(isBusy()).toBe(false)
})

it('pays the fee and gets the pot once each, whatever the line has lost', async () => {
  const coins = { type: 'coins', hideModal: true }
  const gifts = [
    { ...coins, action: 'remove', amount: 50, gift: 'fee 7' },
    { ...coins, action: 'add', amount: 100, gift: 'pot 7' },
  ]
  const { say, positions, game } = await openRaces({ coins: 60 }, { 'get-remote-rewards': { rewards: JSON.stringify(gifts) } })
  fireEvent.press(screen.getByRole('tab', { name: 'Join Room' }))
  await say('update-rooms', { 12: { room: '12', whenCreated: 0, type: 'verbs', coinsRequired: 50 } })
  await press('Room 12')
  await say('join-success', '12', { ...race, coinsRequired: 50 }, false, 'Bob')
  await positions({ isPlaying: false })
  await press('Pay Fee: 50')
  await say('pay-fee-success', 'fee 7')
  expect(game.state.coins).toBe(10)
  // The pot isn't heard of. It comes with the other gifts, and then the line tells of it once more.
  await act(async () => game.setScreen('mainMenu'))
  await wait(1000)
  expect(game.state.coins).toBe(110)
  await say('pot-obtained', 100, 'pot 7')
  expect(game.state.coins).toBe(110)
})
