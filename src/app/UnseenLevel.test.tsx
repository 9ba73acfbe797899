import { act, render, screen } from '@testing-library/react-native'
import { GameContext } from '../game/withGame'
import { testGame } from './testGame'
import UnseenLevel from './UnseenLevel'

it('shows a level that nobody has seen yet, once', async () => {
  const game = testGame({ unseenLevel: { img: 'tiger', level: 3 } })
  const tree = (
    <GameContext value={game}>
      <UnseenLevel />
    </GameContext>
  )
  const { unmount } = render(tree)
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms))
  const isShown = () => screen.queryByText('Level 3!') !== null
  await pass(1400)
  expect(isShown()).toBe(false)
  await pass(200)
  expect(isShown()).toBe(true)
  await pass(2600)
  expect(isShown()).toBe(false)
  unmount()
  render(tree)
  await pass(2000)
  expect(isShown()).toBe(false)
})
