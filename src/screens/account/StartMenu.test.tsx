import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { testGame } from '../../app/testGame'
import { GameContext } from '../../game/withGame'
import { alerts } from '../../kit/frames/alerts'
import { currentAccount } from '../../platform/identity'
import StartMenu from './StartMenu'

/** The server's answers by the end of the address; a number is a refusal. */
function open(answers: Record<string, unknown>) {
  const game = testGame({ gameScreen: 'startScreen' })
  const asked: string[] = []
  jest.mocked(fetch).mockImplementation(async address => {
    const name = String(address).split('/').at(-1)!
    asked.push(name)
    const answer = answers[name] ?? 404
    if (answer instanceof Response) return answer.clone()
    return typeof answer === 'number' ? Response.json({ code: 'auth/wrong-password' }, { status: answer }) : Response.json(answer)
  })
  const show = () =>
    render(
      <GameContext value={game}>
        <StartMenu />
      </GameContext>,
    )
  return { game, asked, show }
}

const settle = (ms = 0) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
/** What the dialogues said. */
function read(): string[] {
  const said: string[] = []
  for (let question = alerts.first(); question; question = alerts.first()) {
    said.push(question.title)
    alerts.close(question.id)
  }
  return said
}

async function logIn(username = 'Ada', password = 'secret1') {
  if (!screen.queryByLabelText('Password')) fireEvent.press(screen.getByText(/^Or/))
  fireEvent.changeText(screen.getByLabelText('Email or username'), username)
  fireEvent.changeText(screen.getByLabelText('Password'), password)
  fireEvent.press(screen.getByText('Enter'))
  await settle()
}

it('asks for both fields before it sends anything', async () => {
  const { asked, show } = open({})
  show()
  await logIn('Ada', '')
  expect(read()).toEqual(['You must enter a value.'])
  expect(asked).toEqual([])
})

it('leaves nobody signed in after a log-in that failed halfway', async () => {
  const { game, show } = open({
    'sign-in': { id: '1', email: 'ada@example.org', refresh: 'r' },
    token: { token: 't' },
    'get-user-with-login': 500,
  })
  show()
  await logIn('ada@example.org')
  expect(await currentAccount()).toBeUndefined()
  expect(game.state.showAlert).toBe('Unable to login.')
  expect(screen.getByText('Enter')).toBeTruthy()
})

it('allows three tries by user name within 45 seconds, also when the form is opened anew', async () => {
  const { game, asked, show } = open({ 'sign-in': 400, 'get-user-with-login': 401 })
  // The tries of the test before are over.
  jest.setSystemTime(Date.UTC(2026, 0, 2))
  const { unmount } = show()
  for (let tried = 0; tried < 2; tried++) await logIn()
  expect(game.state.showAlert).toBe('Incorrect login details.')
  unmount()
  show()
  await logIn()
  await settle(10_000)
  await logIn()
  expect(read()).toEqual(['Too many login attempts, try again in 35 seconds'])
  const sent = () => asked.filter(name => name === 'get-user-with-login').length
  expect(sent()).toBe(3)
  expect(screen.queryByText('Enter')).toBeNull()
  await settle(36_000)
  await logIn()
  expect(sent()).toBe(4)
})

it('waits as long as the server does, and then takes the right password', async () => {
  const paused = Response.json({ code: 'auth/too-many-requests', seconds: 12 }, { status: 400 })
  const { asked, show } = open({ 'sign-in': paused })
  show()
  await logIn()
  expect(read()).toEqual(['Too many login attempts, try again in 12 seconds'])
  expect(screen.queryByText('Enter')).toBeNull()
  await settle(13_000)
  await logIn()
  expect(asked.filter(name => name === 'sign-in')).toHaveLength(2)
})

it('takes over a referrer that comes with the link, and sends the name once', async () => {
  const { game, show } = open({})
  const setUsername = jest.spyOn(game, 'setUsername').mockResolvedValue()
  show()
  await act(async () => game.update({ referral: 'Bo' }))
  fireEvent.changeText(screen.getByLabelText('Username'), 'Ada!')
  fireEvent.press(screen.getByText('Create new user'))
  expect(setUsername.mock.calls).toEqual([['Ada', 'Bo', 'Spanish', 'isOriginal']])
  await act(async () => game.update({ usernameSubmitted: true }))
  fireEvent(screen.getByLabelText('Username'), 'submitEditing')
  expect(setUsername).toHaveBeenCalledTimes(1)
})
