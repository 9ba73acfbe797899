import { act } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import type { ScreenKey } from '../../rules/screenKeys'

it.each<{ to: ScreenKey; isSpoken: boolean }>([
  { to: 'speechInstitution', isSpoken: true },
  { to: 'playAndLearn', isSpoken: false },
])('whoever goes from the Speech Institute to $to speaks there: $isSpoken', async ({ to, isSpoken }) => {
  const { game } = showGame({ username: 'Ada', gameScreen: 'speechRoad', grade: 'L5' })
  await act(async () => void (await jest.advanceTimersByTimeAsync(100)))
  expect(game.state.voiceSwitch).toBe(true)
  await act(async () => game.setScreen(to))
  await act(async () => void (await jest.advanceTimersByTimeAsync(100)))
  expect(game.state.voiceSwitch).toBe(isSpoken)
})
