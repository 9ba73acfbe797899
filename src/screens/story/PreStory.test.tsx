import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { testGame } from '../../app/testGame'
import { settle } from '../../app/testModal'
import { GameContext } from '../../game/withGame'
import { soundPlayer } from '../../kit'
import type { State } from '../../state/state'
import PreStory from './PreStory'

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

async function open(state: Partial<State>) {
  const game = testGame({ username: 'Ada', gameScreen: 'preStory', ...state })
  const setScreen = jest.spyOn(game, 'setScreen').mockImplementation()
  const view = render(
    <GameContext value={game}>
      <PreStory />
    </GameContext>,
  )
  await settle()
  return { game, setScreen, ...view }
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

it('silences the music without touching the player’s own switch', async () => {
  const stop = jest.spyOn(soundPlayer, 'stopMusic')
  const play = jest.spyOn(soundPlayer, 'playSong')
  const { game, unmount } = await open({ grade: 0, language: 'Spanish', muted: false, playing: 'song' })
  expect(stop).toHaveBeenCalled()
  expect(game.state.muted).toBe(false)
  game.update({ gameScreen: 'story' })
  unmount()
  expect(play).toHaveBeenCalledTimes(1)
  expect(game.state.playing).toBe('song')

  const quiet = await open({ grade: 0, language: 'Spanish', muted: true })
  quiet.unmount()
  expect(play).toHaveBeenCalledTimes(1)
  expect(quiet.game.state.muted).toBe(true)
})

it.each([
  { grade: 1, ratedApp: 1, asks: true },
  { grade: 4, ratedApp: 0, asks: true },
  { grade: 4, ratedApp: 1, asks: false },
  { grade: 5, ratedApp: 0, asks: false },
])('asks for a rating at grade $grade when rated $ratedApp: $asks, and goes on with the next press', async ({ grade, ratedApp, asks }) => {
  const { game, setScreen } = await open({ grade, language: 'French', achievements: { ratedApp } })
  press('Continue')
  expect(game.state.whichModal).toBe(asks ? 'rateApp' : '')
  if (asks) press('Continue')
  expect(setScreen.mock.calls).toEqual([['story']])
})

it('leads back to the map when the battle was met there', async () => {
  const route = { dialogue: ['Well done!'], coordsKey: '1-2', winLose: 'win' }
  const { setScreen } = await open({ grade: 2, language: 'French', gameScreenProps: route })
  press('Continue')
  expect(setScreen).toHaveBeenCalledWith('adventure', route)
})

it('celebrates the speech graduation and leads to the road', async () => {
  const { setScreen } = await open({ grade: 'L3', gameScreenProps: { speechGraduation: true } })
  await wait(8400)
  expect(screen.getByText('a Sky Phoenix!')).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled()
  await wait(200)
  press('Continue')
  expect(setScreen).toHaveBeenCalledWith('brightwayRoad')
})
