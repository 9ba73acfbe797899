/*
 * Checks chat rooms, private letters and the gifts inside them against a test game whose server
 * answers are given by request name. Each test sets up a state, lets the game fetch or change its
 * messages, and compares lists, badges and claims afterwards. The order of chat lists depends on
 * the platform, so those tests run once for each and the real platform is put back after every
 * test.
 */
import { Platform } from 'react-native'
import { sentTo, testGame } from '../../app/testGame'
import type { ChatMessage, PrivateMessage } from '../../rules/social/messageRecords'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))
beforeEach(() => jest.clearAllMocks())
const system = Platform.OS
afterEach(() => Object.assign(Platform, { OS: system }))

/**
 * Saving is replaced by a mock.
 */
const play = (state?: Partial<State>, answers?: Record<string, unknown>) =>
  Object.assign(testGame({ username: 'Ann', ...state }, answers), { saveGame: jest.fn(async () => true) })
const message = (id: number): ChatMessage => ({ id, username: 'Bo', message: `${id}`, timestamp: id })
const seen = { animateChat: false, animateClanChat: false, animatePracticeChat: false, animateNewsChat: false }

describe.each([
  { os: 'ios', newestFirst: true },
  { os: 'android', newestFirst: false },
])('on $os', ({ os, newestFirst }) => {
  // Takes ids newest first and turns them round for Android, where the newest message stands last.
  const inOrder = (...ids: number[]) => (newestFirst ? ids : ids.toReversed()).map(message)
  beforeEach(() => Object.assign(Platform, { OS: os }))

  it('tells new messages by the newest id', async () => {
    // The places stand for class, clan, global, news and practice. The newest class id 5 was seen
    // already, while clan has 7 after 6, so only the latter gets a badge. The null for practice
    // becomes an empty list without one. News is expected newest first on both systems.
    const lists = [[message(5), message(4)], [message(7), message(6)], [message(9), message(8)], [message(3), message(2)], null]
    const game = play({ ...seen, lastSeenClassChatId: 5, lastSeenClanChatId: 6 }, { 'get-messages-with-clan': lists })
    await game.setMessages(1, null, true)
    expect(game.state).toMatchObject({
      classMessages: inOrder(5, 4),
      clanMessages: inOrder(7, 6),
      globalMessages: inOrder(9, 8),
      newsMessages: [message(3), message(2)],
      practiceMessages: [],
      animateChat: false,
      animateClanChat: true,
      animateNewsChat: true,
      animatePracticeChat: false,
    })
  })

  it("adds the player's own message as the newest", () => {
    const game = play({ practiceMessages: inOrder(2, 1) })
    // Needs no await: without a fetch the message is added before the call returns. Tab 4 is the
    // practice room.
    game.setMessages(4, message(3))
    expect(game.state).toMatchObject({ practiceMessages: inOrder(3, 2, 1), lastMessageTimestamp: Date.now() })
  })
})

it("finds nothing new in the player's own words", async () => {
  // Both ids are new, but the class message is by Ann, the player, and so sets no badge. The three
  // rooms left out of the answer count as empty.
  const game = play({ ...seen }, { 'get-messages-with-clan': [[{ ...message(5), username: 'Ann' }], [message(6)]] })
  await game.setMessages(1, null, true)
  expect(game.state).toMatchObject({ animateChat: false, animateClanChat: true })
})

it('keeps every list and badge when the server refuses', async () => {
  // No answers are given here, so both requests fail, and each operation has to return before it
  // writes anything.
  const game = play({ ...seen, classMessages: [message(1)], privateMessages: [{ id: 1 } as PrivateMessage], animateMessages: true })
  await Promise.all([game.setMessages(1, null, true), game.setPrivateMessages()])
  expect(game.state).toMatchObject({ ...seen, classMessages: [message(1)], privateMessages: [{ id: 1 }], animateMessages: true })
})

it.each([
  { inbox: [{ id: 2 }, { id: 1 }], animateMessages: true },
  { inbox: [{ id: 1 }], animateMessages: false },
  { inbox: [], animateMessages: false },
])('shows the badge of the inbox $inbox: $animateMessages', async ({ inbox, animateMessages }) => {
  const game = play({ lastPrivateMessageId: 1, animateMessages: true }, { 'get-private-messages': inbox })
  game.addToBlockedUsers('Bo')
  game.addToBlockedUsers('Cy')
  // Unblocking keeps the name with the value false, in lower case, so CY and Cy share one entry.
  game.addToBlockedUsers('CY', true)
  // An empty name is ignored and leaves no entry.
  game.addToBlockedUsers('')
  await game.setPrivateMessages()
  // Only names whose value is true are sent, so the unblocked cy is missing.
  expect(JSON.parse(String(jest.mocked(fetch).mock.calls[0]?.[1]?.body)).blockedUsers).toEqual(['bo'])
  expect(game.state).toMatchObject({ privateMessages: inbox, animateMessages, blockedUsers: { bo: true, cy: false } })
})

it('deletes one message here, and hides one that went to many', () => {
  const game = play({ privateMessages: [{ id: 1 }, { id: 2 }] as PrivateMessage[] })
  game.deletePrivateMessage(1)
  game.addToDeletedBulkMessages(2)
  expect(game.state).toMatchObject({ privateMessages: [{ id: 2 }], deletedBulkMessages: { 2: true } })
})

it('takes no older letter for a new one when the newest is gone', async () => {
  const letters = [3, 2, 1].map(id => ({ id, from_username: id === 2 ? 'Bo' : 'Cy' })) as PrivateMessage[]
  // The server returns letter 1 alone. Deleting 3 moves the last seen id to 2, and blocking Bo,
  // who wrote 2, moves it on to 1. The newest letter then equals the last seen one, and no badge
  // appears.
  const game = play({ privateMessages: letters, lastPrivateMessageId: 3 }, { 'get-private-messages': () => letters.slice(2) })
  game.deletePrivateMessage(3)
  game.addToBlockedUsers('bo')
  await game.setPrivateMessages()
  expect(game.state.animateMessages).toBe(false)
})

it('asks again after a start for a letter’s gift whose answer was lost, and pays it once', async () => {
  const letter = { id: 7, reward: JSON.stringify({ which: 'add', type: 'coins', amount: 5 }) } as PrivateMessage
  // The lost answer is no final refusal, so the claim stays in the state for another try.
  const lost = play({ coins: 1 }, { 'collect-message-reward': () => Promise.reject(new Error('offline')) })
  await expect(lost.collectLetter(letter)).rejects.toThrow()
  const { letterClaims } = lost.state

  // The server has marked it as collected.
  const inbox = [{ ...letter, reward_collected: true }]
  // A new game starts with nothing but the coins and the saved claim. It is the claim that makes
  // it ask again, although the letter is already marked as collected.
  const game = play({ coins: 1, letterClaims }, { 'get-private-messages': inbox, 'collect-message-reward': true })
  for (const _ of ['once', 'again']) {
    await game.setPrivateMessages()
    // Fetching the letters doesn't wait for the gift, so the request gets time to finish here.
    await jest.advanceTimersByTimeAsync(100)
  }
  // One request for two rounds, with the first claim: once it is settled, the second round finds
  // nothing to ask for. The coins go from 1 to 6.
  expect(sentTo('collect-message-reward')).toMatchObject([{ id: 7, claim: letterClaims[7] }])
  expect(game.state).toMatchObject({ coins: 6, letterClaims: {} })
})
