import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal } from 'react-native'
import { testGame } from '../../app/testGame'
import { GameContext } from '../../game/withGame'
import { soundPlayer } from '../../kit'
import { Remote, RemoteContext } from '../../platform/remote'
import { spanishStory } from '../../rules/texts/spanish/story'
import type { State } from '../../state/state'
import Story from './Story'
import { storyScenes } from './storyScenes'

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

async function open(state: Partial<State>, store = {}) {
  const game = testGame({ username: 'Ada', language: 'French', gameScreen: 'story', ...state })
  const giggle = jest.spyOn(soundPlayer, 'playGiggle').mockClear()
  const remote = new Remote()
  remote.update({ store })
  const setScreen = jest.spyOn(game, 'setScreen').mockImplementation()
  render(
    <RemoteContext value={remote}>
      <GameContext value={game}>
        <Story />
      </GameContext>
    </RemoteContext>,
  )
  await wait(1700)
  return { game, setScreen, giggle }
}
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }))

it('gives one starter, however often it is pressed, and then opens the main menu', async () => {
  const { game, setScreen } = await open({ grade: 0, xp: 0 })
  const tiger = screen.getByRole('button', { name: /Tiger/ })
  await act(async () => {
    fireEvent.press(tiger)
    fireEvent.press(tiger)
  })
  expect(game.state.beasts.filter(({ isFirst }) => isFirst)).toMatchObject([{ name: 'Infant Tiger', img: 'tiger' }])
  expect(game.state.curBeast.img).toBe('tiger')
  press('OK!')
  await wait(1000)
  expect(setScreen.mock.calls).toEqual([['mainMenu']])
  expect(game.state.onboardingStage).toBe(4)
})

it.each([
  { grade: 3, to: ['playAndLearn'] },
  { grade: 'L11', to: ['mainMenu'] },
  { grade: 'L100', to: ['legendaryBeasts', { battle: true }] },
] as const)('leads from scene $grade to $to.0, also when it is skipped', async ({ grade, to }) => {
  const { setScreen } = await open({ grade, xp: 500 })
  press('Skip')
  press('Skip')
  await wait(1000)
  expect(setScreen.mock.calls).toEqual([to])
})

it('lets Lyss giggle on her pages, but nobody in her place', async () => {
  const lyss = await open({ grade: 1, xp: 500 })
  press(/first one/)
  expect(lyss.giggle).toHaveBeenCalledTimes(1)
  press(/will graduate/)
  expect(lyss.giggle).toHaveBeenCalledTimes(2)
  lyss.giggle.mockClear()
  screen.unmount()
  const man = await open({ grade: 0, xp: 0 }, { show_alternate_starting_character: 'true' })
  expect(screen.getByText('MAN')).toBeTruthy()
  expect(man.giggle).not.toHaveBeenCalled()
})

it('isn’t skipped by Back or Escape', async () => {
  const { setScreen } = await open({ grade: 3, xp: 500 })
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')
  await wait(1000)
  expect(setScreen).not.toHaveBeenCalled()
})

it('turns a line that is held to Spanish for those who speak it', async () => {
  await open({ grade: 'L1', xp: 500, language: 'English-es' })
  const line = screen.getAllByText(/You did it/)[0]!
  await act(async () => fireEvent(line, 'pressIn'))
  expect(screen.getByText(/¡Lo lograste!/)).toBeTruthy()
  await act(async () => fireEvent(line, 'pressOut'))
  expect(screen.queryByText(/¡Lo lograste!/)).toBeNull()
})

it('has every line of the story in Spanish', () => {
  const lines = Object.values(storyScenes).flatMap(({ pages }) => pages.map(({ line }) => line))
  expect(Object.keys(spanishStory).sort()).toEqual(lines.sort())
})
