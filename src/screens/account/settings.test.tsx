import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import type { ModalKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { figureOf } from './ChangingCourse'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))
// Each case draws the whole game.
jest.setTimeout(30_000)

const settle = async () => {
  for (let turn = 0; turn < 6; turn++) await act(async () => void jest.advanceTimersByTime(1))
}

async function open(key: ModalKey, state: Partial<State> = {}, answers: Answers = {}) {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', xp: 900, ...state }, answers)
  await act(async () => game.showModal(key))
  await settle()
  return game
}
const press = async (name: string, role: 'button' | 'switch' = 'button') => {
  await act(async () => fireEvent.press(screen.getAllByRole(role, { name }).at(-1)!))
  await settle()
}
const write = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text))
const hear = async (text: string | RegExp) => {
  expect(screen.getByText(text)).toBeTruthy()
  await press('OK')
}

it('keeps the one who referred the player, but neither the player nor a stranger', async () => {
  const game = await open('fullGameOptions', {}, { 'does-user-exist': ({ username }: { username: string }) => username === 'Bob' })
  for (const [name, answer] of [
    [' ', 'Please enter a referrer username.'],
    [' ADA ', 'You cannot use yourself as a referrer.'],
    ['Eve', 'User does not exist, check username and try again.'],
  ] as const) {
    await write('Referrer', name)
    await press('Set Referrer')
    await hear(answer)
    expect(game.state.referral).toBe('')
  }
  await write('Referrer', ' Bob ')
  await press('Set Referrer')
  await hear(/^Successfully set Bob/)
  expect(game.state.referral).toBe('Bob')
  expect(screen.getByRole('button', { name: 'Profile' })).toBeTruthy()
})

it('locks the chat with a password that is asked for at each opening', async () => {
  const game = await open('fullGameOptions')
  await write('Password', 'ab')
  await press('Set Password')
  await hear('Password needs to be at last 3 characters long.')
  await write('Password', 'abc')
  await press('Set Password')
  await hear('Success!')
  expect(game.state.parentalControlsPassword).not.toContain('abc')
  await press('Chat', 'switch')
  expect(game.state.showChat).toBe(false)

  await act(async () => game.showModal('fullGameOptions'))
  await settle()
  await press('Chat', 'switch')
  await hear('Use parental control password first to change setup.')
  await write('Password', 'abd')
  await press('Login')
  await hear('Incorrect Password.')
  expect(game.state.showChat).toBe(false)
  await write('Password', 'abc')
  await press('Login')
  await hear('Success!')
  await press('Chat', 'switch')
  expect(game.state.showChat).toBe(true)
})

it('finds a country by two letters or more', async () => {
  const game = await open('fullGameOptions')
  const found = () => ['Germany', 'Algeria', 'Niger'].filter(name => screen.queryByRole('button', { name }))
  await write('Change Country', 'g')
  expect(found()).toEqual([])
  await write('Change Country', 'Ger')
  await write('Change Country', 'G')
  expect(found()).toEqual(['Germany', 'Algeria', 'Niger'])
  await press('Germany')
  expect(found()).toEqual([])
  expect(game.state).toMatchObject({ countryCode: 'DE', country: { name: 'Germany' } })
})

it('lists the courses by what was learnt there, and begins none without an account', async () => {
  const accounts = { spanish: 1, spanish_questions_answered_correctly: 120_000, spanish_grade: 'L3', french: 1, korean: 1 }
  const game = await open('languages', { language: 'French' }, { 'get-languages': accounts })
  expect(screen.getByText('120,000')).toBeTruthy()
  expect(screen.getAllByText(/^(Spanish|French|German)$/).map(({ props }) => props.children)).toEqual(['Spanish', 'French', 'German'])
  expect(screen.getAllByRole('button', { name: /^(Start|Continue)$/ })).toHaveLength(8)
  expect(game.state.achievements).toMatchObject({ '100k_questions': 1, '500k_questions': 0 })
  await press('Continue')
  await hear('You must create an account before starting a new language.')
  expect(game.state).toMatchObject({ whichModal: 'createAccount', language: 'French' })
})

it.each([
  ['speech_level', 47, 'L2'],
  ['grade_number', 11, 'L3'],
  ['last_arena_wins', 1234.5, '1234.5'],
  ['words_mastered', 1284, '1,284'],
])('shows %s %s as %s', (key, value, shown) => {
  expect(figureOf({ username: 'Ada', rank: 1, percentile: 1, key, [key]: value } as Parameters<typeof figureOf>[0])).toBe(shown)
})

it('sends what an administrator has queued, and keeps it after a failure', async () => {
  let answer: unknown = new Response('', { status: 500 })
  await open('admins', {}, { 'send-rewards': () => answer })
  expect(screen.queryByLabelText('amount')).toBeNull()
  await write('Send To User', 'Bob')
  await write('Message', 'Well done')
  await write('amount', 'L12')
  await press('Add')
  await hear(/^This is no number/)
  await write('amount', '50')
  await press('Add')
  await press('string / number', 'switch')
  await press('Set / Add', 'switch')
  await write('amount', 'L12')
  await write('Type', 'grade')
  await press('Add')
  await press('Send Rewards')
  answer = 'Success'
  await press('Send Rewards')
  const comment = 'Well done'
  expect(sentTo('send-rewards').map(({ rewardString }) => JSON.parse(String(rewardString)))).toEqual(
    Array(2).fill([
      { action: 'set', type: 'grade', amount: 'L12', comment },
      { action: 'add', type: 'coins', amount: 50, comment },
    ]),
  )
  expect(screen.queryByLabelText('amount')).toBeNull()
})
