import { act, fireEvent, screen } from '@testing-library/react-native'
import { showGame } from '../../app/testGame'
import { captureView, shareImage } from '../../platform/shareImage'
import { cardParts } from './ProgressCard'

jest.mock('../../platform/shareImage', () => ({ captureView: jest.fn(async () => 'card.png'), shareImage: jest.fn(async () => 'shared') }))

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

it('shows on the shared card only what the player leaves on it', async () => {
  showGame({ username: 'Ada', gameScreen: 'shareImage', showHelp: {}, grade: 3, arenaRank: 1204, classRank: undefined })
  await wait(300)
  const count = (text: string) => screen.queryAllByText(text).length
  // Each has its switch, and what isn't held an empty plate.
  expect(['1,204', 'Arena Rank', 'Class Rank', 'Weekly Wins'].map(count)).toEqual([1, 2, 2, 1])
  for (const part of cardParts.flat()) fireEvent(screen.getByRole('switch', { name: part }), 'press')
  await wait(300)
  expect(['Ada', '1,204', 'Arena Rank', 'Class Rank', 'Weekly Wins'].map(count)).toEqual([1, 0, 1, 1, 0])
  expect(screen.getByLabelText('Quillmere')).toBeTruthy()
  fireEvent.press(screen.getByText('Share Image'))
  await wait(300)
  expect(captureView).toHaveBeenCalledTimes(1)
  expect(shareImage).toHaveBeenCalledWith('card.png')
  expect(screen.getByText('Shared')).toBeTruthy()
})
