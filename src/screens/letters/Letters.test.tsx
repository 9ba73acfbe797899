/*
 * Tests the letters window inside a test game, with server answers set per request. Each test
 * opens the window through open, presses and writes as a player would, then compares the screen,
 * the game state and the requests sent. Coins are the thread through most cases: a gift must be
 * paid for or collected exactly once, even if answers get lost. Timers are moved by hand, so
 * retries run without real waiting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame, testGame } from '../../app/testGame'
import { settlePurchases } from '../../game/purchases'
import { now } from '../../rules/clock'
import type { PrivateMessage } from '../../rules/social/messageRecords'

// Only getToken is replaced; the rest of the module stays real.
jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

/**
 * The 60,000 coins are the base of the sums below, except where a test sets its own.
 */
const sender = { username: 'Ada', class: null, clan: 'Hawks', coins: 60_000, xp: 10_000, dailyCoinsSent: 0 }

/**
 * One reply may start another request, so ten empty rounds let such chains run out before anything
 * is checked.
 */
const settle = async () => {
  for (let reply = 0; reply < 10; reply++) await act(async () => {})
}
/**
 * The timestamp falls as the id grows, so letter(7) is one unit older than letter(6). Fields in
 * more come last and win.
 */
const letter = (id: number, more: Partial<PrivateMessage> = {}): PrivateMessage => ({
  id,
  from_username: 'Bob',
  to_username: 'Ada',
  message: `Letter ${id}`,
  timestamp: now() - id,
  language: 'Spanish',
  ...more,
})

/**
 * The letters given here decide how the window starts: with some it shows them at once, with none
 * it asks the server for the inbox.
 */
async function open(letters: PrivateMessage[], answers: Answers = {}, props: Record<string, unknown> = {}) {
  const state = { ...sender, privateMessages: letters, gameScreen: 'banned' as const, showHelp: {}, animateMessages: true }
  const { game } = showGame(state, answers)
  await act(async () => game.showModal('messages', props))
  await settle()
  const press = async (name: string, role: 'button' | 'tab' = 'button') => {
    // Takes the first match on the screen, which matters where several letters have a button of
    // the same name. If there is none, getAllByRole throws.
    await act(async () => fireEvent.press(screen.getAllByRole(role, { name })[0]!))
    await settle()
  }
  const write = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text))
  return { game, press, write }
}
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null

it('calls no inbox empty before the server has answered', async () => {
  // The answers are used up in order: the 500 meets the request at opening, the letter meets 'Try
  // again'.
  const answers = [new Response('', { status: 500 }), [letter(7)]]
  const { game, press } = await open([], { 'get-private-messages': () => answers.shift() })
  expect([isShown('No letters yet.'), isShown('Please check your internet connection and try again.')]).toEqual([false, true])
  await press('Try again')
  expect([isShown('Letter 7'), game.state.lastPrivateMessageId, game.state.animateMessages]).toEqual([true, 7, false])
})

it('takes what lies in a letter once, also when the first answer was lost', async () => {
  const gift = JSON.stringify({ which: 'add', type: 'coins', amount: 500 })
  const answers = [new Response('', { status: 502 }), true]
  const { game, press } = await open([letter(7, { reward: gift }), letter(6, { reward: gift, language: 'French' })], {
    'collect-message-reward': () => answers.shift(),
  })
  expect([game.state.lastPrivateMessageId, game.state.animateMessages]).toEqual([7, false])
  // Two letters hold a gift, but the one in French offers no button, as the game is in another
  // language.
  expect(screen.getAllByRole('button', { name: 'Collect' })).toHaveLength(1)
  await press('Collect')
  expect([isShown('Error collecting rewards, check internet and try again.'), game.state.coins]).toEqual([true, 60_000])
  await press('OK')
  await press('Collect')
  // The first try failed and left 60,000; the second adds 500 once.
  expect([game.state.coins, isShown('REWARD COLLECTED')]).toEqual([60_500, true])
  const [first, second] = sentTo('collect-message-reward')
  // Both tries carry the same claim, so they can be told to be one collection.
  expect(second!.claim).toBe(first!.claim)
})

it('pays for a gift once it has gone off, and takes it back when another device has gone on', async () => {
  // The handler reads this variable at each request, so the test can change the answer midway.
  let withdrawn: unknown = true
  const uploads: unknown[] = [{ success: true, upload_date: 5 }]
  const { game, press, write } = await open(
    [],
    { 'post-private-message': 12, 'set-deleted-for-user': () => withdrawn, 'update-user': () => uploads.shift() },
    { messageUser: 'Bob', alreadyInClan: 'Owls' },
  )
  const send = async () => {
    await write('Message', 'For you')
    await write('Coins', '500')
    await press('Send Message')
    await act(async () => jest.advanceTimersByTime(300))
    await settle()
  }
  // press is typed for buttons and tabs only, and the cast lets the checkbox role through.
  await press('Invite to clan?', 'checkbox' as never)
  expect(isShown('User is already in clan')).toBe(true)
  await press('OK')
  await send()
  expect(isShown('Message sent!')).toBe(true)
  // 60,000 less 500 leaves 59,500, and the 500 also counts towards the day's gifts.
  expect([game.state.coins, game.state.dailyCoinsSent]).toEqual([59_500, 500])
  expect(sentTo('post-private-message')).toMatchObject([
    { to_username: 'Bob', to_clan: null, to_all: false, reply_id: null, reward: '{"which":"add","amount":500,"type":"coins"}' },
  ])
  await press('OK')

  // From here the upload answers 1 instead of going through, and the letter with id 12, just
  // posted, has to be withdrawn.
  jest.spyOn(game, 'updateAllData').mockResolvedValue(1)
  await write('User', 'Bob')
  await send()
  expect(isShown('Error sending reward.')).toBe(true)
  expect(sentTo('set-deleted-for-user')).toMatchObject([{ id: 12, forSender: null, realDelete: 'realDelete' }])
  await press('OK')

  // The gift has been taken before it could be taken back: it is paid for.
  withdrawn = new Response('', { status: 409 })
  game.update({ coins: 900 })
  // Plays the other device. Paying 500 of 900 leaves 400, which the mock replaces with 800. As the
  // withdrawal is refused, the 500 is taken from that new sum, and 300 remain. The check for 400
  // keeps the swap to that one moment.
  jest.spyOn(game, 'updateAllData').mockImplementation(async () => {
    if (game.state.coins === 400) game.update({ coins: 800 })
    return 1
  })
  await send()
  expect([isShown('Message sent!'), game.state.coins]).toEqual([true, 300])
  await press('OK')
})

it('tells the server of the player’s progress before a gift that needs it, and answers no letter of the game', async () => {
  const { game, press, write } = await open([letter(7, { from_username: 'Quillmere' })], { 'post-private-message': 12 })
  expect(screen.queryAllByRole('button', { name: 'Reply' })).toEqual([])
  await press('COMPOSE', 'tab')
  await write('User', 'Bob')
  await write('Message', 'For you')
  await write('Coins', '4000')
  // Checks the order at each upload: at the first call no letter has been posted, at the second
  // exactly one. So one upload runs before the gift and one after it.
  const upload = jest.spyOn(game, 'updateAllData').mockImplementation(async () => {
    expect(sentTo('post-private-message')).toHaveLength(upload.mock.calls.length - 1)
    return undefined
  })
  await press('Send Message')
  expect([upload.mock.calls.length, isShown('Message sent!')]).toEqual([2, true])
  await press('OK')
})

it.each([
  { name: 'had arrived', written: 1, left: 59_500 },
  { name: 'had arrived, though no more tries were taken', written: 1, left: 59_500, isRefused: true },
  { name: 'had not', written: 0, left: 60_000 },
])('asks what became of a gift without an answer, and pays it if it $name', async ({ written, left, isRefused }) => {
  const lost = () => Promise.reject(new Error('offline'))
  // These are functions, so a rejection arises only when its request is made. A 429 at the second
  // try ends the trying, which leaves two posts instead of three.
  const answers = [lost, () => (isRefused ? new Response('', { status: 429 }) : lost()), lost]
  const { game, press, write } = await open([], { 'post-private-message': () => answers.shift()!() }, { messageUser: 'Bob' })
  await write('Message', 'For you')
  await write('Coins', '500')
  await press('Send Message')
  await act(async () => void (await jest.advanceTimersByTimeAsync(4_000)))
  // Nothing is paid yet, because it is still open whether the gift arrived.
  expect([isShown(isRefused ? /^You have written too many/ : 'Server error.'), game.state.coins]).toEqual([true, 60_000])
  await press('OK')
  // All tries are one for the server.
  const times = sentTo('post-private-message').map(({ timestamp }) => timestamp as number)
  expect([times.length, new Set(times).size]).toEqual([isRefused ? 2 : 3, 1])

  // A second game starts from the state of the first, as after a restart. The sent letters hold
  // one whose written equals the timestamp of the tries only in the cases where the gift arrived.
  const next = testGame({ ...game.state }, { 'get-sent-messages': written ? [letter(4, { written: times[0] })] : [] })
  await act(async () => void (await jest.advanceTimersByTimeAsync(60_000)))
  // Settled twice on purpose: the second run must find nothing open and must not take another 500,
  // so 59,500 stays 59,500.
  await settlePurchases(next)
  await settlePurchases(next)
  expect(next.state).toMatchObject({ coins: left, openPurchases: [] })
})

it('throws a letter away on this side only', async () => {
  const { game, press } = await open([letter(3), letter(2, { to_all: true })], { 'set-deleted-for-user': true })
  await press('Delete')
  expect(isShown('Are you sure you want to delete this message?')).toBe(true)
  // The last 'Delete' belongs to the question, the ones before it to the letters behind.
  await act(async () => fireEvent.press(screen.getAllByRole('button', { name: 'Delete' }).at(-1)!))
  await settle()
  expect(game.state.privateMessages).toMatchObject([{ id: 2 }])
  expect(sentTo('set-deleted-for-user')).toMatchObject([{ id: 3, forSender: false }])
  await press('Delete')
  await act(async () => fireEvent.press(screen.getAllByRole('button', { name: 'Delete' }).at(-1)!))
  await settle()
  // The letter to all is only noted by its id, so the number of requests stays at the 1 from
  // before.
  expect([game.state.deletedBulkMessages, sentTo('set-deleted-for-user').length]).toEqual([{ 2: true }, 1])
})
