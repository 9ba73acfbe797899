import { act, fireEvent, screen } from '@testing-library/react-native'
import { Share } from 'react-native'
import { showGame } from '../../app/testGame'
import { referralLinkOf } from '../../game/referralLink'
import { captureView, shareImage } from '../../platform/shareImage'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))
jest.mock('../../platform/shareImage', () => ({ captureView: jest.fn(async () => 'card.png'), shareImage: jest.fn(async () => 'shared') }))

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))
const isShown = (text: string) => screen.queryAllByText(text).length > 0
const start = (state: Partial<State> = {}) =>
  showGame({ username: 'Ada', language: 'Spanish', gameScreen: 'banned', showHelp: {}, coins: 10, ...state }).game
const answerSheet = (action: string) =>
  jest
    .spyOn(Share, 'share')
    .mockClear()
    .mockResolvedValue({ action } as never)

it('shares a card by itself, and pays for the first one of the week', async () => {
  const game = start({ canShareProfile: 30 })
  const card = { userData: { username: 'Luna' }, back: 'userProfile', originalBack: 'achievements', languageSelected: 'French' } as const
  for (const coins of [40, 40]) {
    await act(async () => game.showModal('shareProfile', card))
    await wait(0)
    expect([isShown('Luna'), isShown('French')]).toEqual([true, true])
    await wait(3300)
    expect(game.state).toMatchObject({ coins, canShareProfile: 0, whichModal: 'userProfile', modalProps: { back: 'achievements' } })
  }
  expect(game.state.achievements.timesShared).toBe(2)
})

it.each([
  { what: 'the sheet is closed', error: Object.assign(new Error(), { name: 'AbortError' }), text: undefined },
  { what: 'a browser wants a press', error: Object.assign(new Error(), { name: 'NotAllowedError' }), text: 'Your picture is ready.' },
  { what: 'sharing fails', error: new Error('full'), text: 'Unable to share.' },
  { what: 'the device takes no picture', failing: captureView, error: new Error('hardware'), text: 'Unable to share.' },
])('counts nothing when $what', async ({ failing = shareImage, error, text }) => {
  jest.mocked(failing).mockRejectedValueOnce(error)
  const game = start()
  await act(async () => game.showModal('shareProfile', { userData: { username: 'Luna' }, back: 'userProfile' }))
  await wait(3300)
  expect(captureView).toHaveBeenCalled()
  expect(game.state).toMatchObject({ coins: 10, whichModal: 'shareProfile' })
  expect(game.state.achievements.timesShared ?? 0).toBe(0)
  if (!text) return
  expect(isShown(text)).toBe(true)
  await act(async () => fireEvent.press(screen.getAllByText(text === 'Unable to share.' ? 'OK' : 'Cancel').at(-1)!))
})

it('invites at once from the achievement, and counts what was sent', async () => {
  const sheet = answerSheet(Share.dismissedAction)
  const game = start()
  await act(async () => game.showModal('shareWithFriend'))
  await wait(600)
  expect(isShown('Share was not completed.')).toBe(true)
  await act(async () => fireEvent.press(screen.getByText('OK')))
  answerSheet(Share.sharedAction)
  await act(async () => fireEvent.press(screen.getAllByText('Invite Friends: ').at(-1)!))
  await wait(300)
  const link = referralLinkOf('Ada')
  expect(game.state).toMatchObject({ referralLink: link, achievements: { friendsInvited: 1 } })
  expect(sheet.mock.calls[0]![0]).toMatchObject({ url: link, message: expect.stringContaining(`with you friend Ada`) })
  expect(isShown(link)).toBe(true)
})

it('gives a point for each of the first four invitations', async () => {
  answerSheet(Share.sharedAction)
  const game = start({ gameScreen: 'FirstInviteFriend', points: 0 })
  await wait(0)
  for (const points of [1, 2, 3, 4, 4]) {
    await act(async () => fireEvent.press(screen.getAllByText('Invite Friends').at(-1)!))
    await wait(2500)
    expect([game.state.points, game.state.showAlert]).toEqual([points, 'Success!'])
    await act(async () => game.update({ showAlert: '' }))
  }
  expect(game.state.achievements.friendsInvited).toBe(5)
  await act(async () => fireEvent.press(screen.getAllByText('Cancel').at(-1)!))
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', completedFirstInviteFriend: true })
})
