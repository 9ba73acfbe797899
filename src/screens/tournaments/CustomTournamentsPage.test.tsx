import { act, fireEvent, screen } from '@testing-library/react-native'
import { sentTo, showGame } from '../../app/testGame'
import type { TournamentRecord, TournamentUser } from '../../rules/contests/tournamentRecords'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token', heldToken: () => 'token' }))

const cup: TournamentRecord = {
  id: 7,
  tournament: 'Owls',
  league: 'Custom',
  timestamp: 5,
  user_count: 0,
  best_of: 3,
  stage: 'signup',
  admin: 'Bob',
  private_password: 'yes',
  show_flags: true,
  type: 'all',
  grade: 14,
  question_total: 20,
}
const cycleObj = { cycle: 1, next_run: Date.UTC(2026, 0, 2), start_date: 0, tourny_league: 'Gold' }
const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1500)))
const press = async (text: string) => {
  fireEvent.press(screen.getAllByText(text).at(-1)!)
  await settle()
}
async function open(answers: object) {
  const tournaments = { 'get-tournaments-data': { cycleObj, tournaments: [], currentTournament: undefined } }
  const shown = showGame({ username: 'Ann', gameScreen: 'tournaments', showHelp: {} }, { ...tournaments, ...answers })
  await settle()
  return shown
}

it('makes a tournament once it has a name that nobody uses', async () => {
  let isTaken = true
  await open({ 'get-custom-tournaments': [], 'create-custom-tournament': () => !isTaken && { ...cup, admin: 'Ann', private_password: '' } })
  await press('CREATE')
  expect(screen.getByText('You must put a tournament name.')).toBeOnTheScreen()
  await press('OK')
  fireEvent.changeText(screen.getByLabelText('Tournament Name'), 'Owls')
  await press('CREATE')
  expect(screen.getByText('Tournament name is already taken.')).toBeOnTheScreen()
  await press('OK')
  isTaken = false
  await press('CREATE')
  expect(sentTo('create-custom-tournament')[1]).toMatchObject({
    tournamentName: 'Owls',
    tournamentSize: 8,
    bestOfNumber: 3,
    selectedGrade: 14,
    password: '',
  })
  expect(screen.getAllByText('Start Tournament').length).toBeGreaterThan(0)
})

it('asks for the password, and tells a wrong one from other failures', async () => {
  let users: TournamentUser[] = []
  const join = ({ password }: { password: string }) => {
    if (password !== 'hoo') return new Response('', { status: 403 })
    users = [{ id: 1, username: 'Ann', beast: 'wolf', tournament: 'Owls', league: 'Custom' }]
    return true
  }
  await open({ 'get-custom-tournaments': [cup], 'get-tournament-users': () => users, 'join-custom-tournament': join })
  await press('VIEW')
  await press('Join Tournament')
  expect(screen.getByText('You must enter a password to join this tournament.')).toBeOnTheScreen()
  await press('OK')
  for (const [password, text] of [
    ['fox', 'The password you entered is not correct.'],
    ['hoo', 'Joined: 1'],
  ] as const) {
    fireEvent.changeText(screen.getByLabelText('Tourny Password'), password)
    await press('Join Tournament')
    expect(screen.getByText(text)).toBeOnTheScreen()
    if (password === 'fox') await press('OK')
  }
  expect(screen.queryByText('Join Tournament')).toBeNull()
})

it('follows from the sign-up into the bracket as soon as it starts', async () => {
  const users = Array.from({ length: 8 }, (_, id) => ({ id, username: `User${id}`, beast: 'wolf', tournament: 'Owls', league: 'Custom' }))
  let [joined, stage]: [number, TournamentRecord['stage']] = [1, 'signup']
  await open({ 'get-custom-tournaments': () => [{ ...cup, stage }], 'get-tournament-users': () => users.slice(0, joined) })
  await press('VIEW')
  const wait = () => act(async () => void (await jest.advanceTimersByTimeAsync(11_000)))
  joined = 8
  await wait()
  expect(screen.getByText('Joined: 8')).toBeOnTheScreen()
  stage = 'active'
  await wait()
  expect(screen.getByText('Semi Final')).toBeOnTheScreen()
})
