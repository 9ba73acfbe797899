import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { componentOf, WayOut } from './componentOf'

it('waits for the file, and offers to try again when it does not come', async () => {
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ default: () => <Text>{'Town'}</Text> })
  const Town = componentOf(load, <Text>{'Loading'}</Text>)
  render(<Town />)
  expect(screen.getByText('Loading')).toBeTruthy()
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getByText('Try again')))
  expect(screen.getByText('Town')).toBeTruthy()

  // The second time it is there at once.
  screen.unmount()
  const Again = componentOf(load)
  render(<Again />)
  expect(screen.getByText('Town')).toBeTruthy()
  expect(load).toHaveBeenCalledTimes(2)
})

it('lets the player leave a window whose file does not come', async () => {
  const leave = jest.fn()
  const Chat = componentOf(jest.fn().mockRejectedValue(new Error('offline')), <Text>{'Loading'}</Text>)
  render(
    <WayOut value={leave}>
      <Chat />
    </WayOut>,
  )
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getByText('Close')))
  expect(leave).toHaveBeenCalled()
})
