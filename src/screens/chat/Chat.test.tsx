import { act, fireEvent, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { now } from '../../rules/clock'
import type { ChatMessage } from '../../rules/social/messageRecords'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const settle = async () => {
  for (let reply = 0; reply < 8; reply++) await act(async () => {})
}
const message = (id: number, more: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  username: 'Bob',
  message: `Words ${id}`,
  timestamp: now() - id,
  likes: 3,
  users_liked: false,
  language: 'Spanish',
  current_beast: '{"img":"bull","level":7}',
  ...more,
})

async function open(lists: unknown, answers: Answers = {}, props: Record<string, unknown> = {}, state: object = {}) {
  const { game } = showGame(
    { username: 'Ada', class: 'owls', gameScreen: 'banned', showHelp: {}, ...state },
    { 'get-messages-with-clan': lists, ...answers },
  )
  await act(async () => game.showModal('chat', props))
  await settle()
  const press = async (name: string | RegExp, role: 'button' | 'tab' = 'button') => {
    await act(async () => fireEvent.press(screen.getAllByRole(role, { name })[0]!))
    await settle()
  }
  const write = (text: string) => act(async () => fireEvent.changeText(screen.getByLabelText('Message'), text))
  const field = () => screen.getByLabelText('Message').props.value
  return { game, press, write, field }
}
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null

it('says something in the room that is open, not too often, and keeps what was not sent', async () => {
  let stored: unknown = null
  const { game, press, write, field } = await open([[], [], [message(1)], [], []], { 'post-message': () => stored })
  await press('Send')
  expect(isShown('Message is not long enough.')).toBe(true)
  await press('OK')
  await write('x'.repeat(252))
  await write('x'.repeat(253))
  expect([isShown('You cannot write anymore.'), field()]).toEqual([true, 'x'.repeat(252)])
  await press('OK')
  await write('Hola')
  await press('Send')
  expect([isShown('Error sending message'), field()]).toEqual([true, 'Hola'])
  await press('OK')
  stored = 'Hola'
  await press('Class', 'tab')
  await press('Send')
  expect([field(), isShown('Hola')]).toEqual(['', true])
  expect(sentTo('post-message').at(-1)).toMatchObject({ class: 'owls', class_name: 'owls', message: 'Hola', clan: null })
  expect(game.state.classMessages).toMatchObject([{ message: 'Hola', username: 'Ada' }])

  await act(async () => jest.advanceTimersByTime(9_000))
  await write('Otra vez')
  await press('Send')
  expect(isShown('You can send a message every 15 seconds. You must wait 6 seconds.')).toBe(true)
  expect(sentTo('post-message')).toHaveLength(2)
  await press('OK')
})

it.each([
  { status: 200, alert: undefined, likes: 4 },
  { status: 401, alert: 'You have already liked this post.', likes: 3 },
  { status: 500, alert: 'Error liking message, please check internet connection and try again.', likes: 3 },
])('counts a like that is answered with $status', async ({ status, alert, likes }) => {
  const { game, press } = await open([[], [], [message(1)], [], []], {
    'like-chat-message': () => new Response(status === 200 ? 'true' : '', { status }),
  })
  await press('Like: 3')
  if (alert) {
    expect(isShown(alert)).toBe(true)
    await press('OK')
  }
  expect(game.state.globalMessages).toMatchObject([{ likes, users_liked: status === 200 }])
  expect(screen.getAllByLabelText(`Like: ${likes}`).length).toBeGreaterThan(0)
})

it('opens in spite of messages that nobody can read, and without those of blocked players', async () => {
  const broken = { id: 9, username: 'Eve', message: null, current_beast: '[', timestamp: 'x' } as unknown as ChatMessage
  const { press } = await open(
    [[], [], [message(1), broken, message(2, { username: 'Troll' }), { id: 4 }], [], []],
    {},
    {},
    { blockedUsers: { troll: true } },
  )
  expect([isShown('Words 1'), isShown('Eve'), isShown('Words 2')]).toEqual([true, true, false])
  await press('Practice', 'tab')
  expect(isShown('This chat is empty.')).toBe(true)
})

it.each([
  { room: 'Practice', empty: 'This chat is empty.' },
  { room: 'News', empty: 'No news has been added' },
])('calls $room empty only once the server has answered', async ({ room, empty }) => {
  const answers = [new Response('', { status: 500 }), [[], [], [], [], []]]
  const { press } = await open(() => answers.shift())
  await press(room, 'tab')
  expect([isShown(empty), isShown('Please check your internet connection and try again.')]).toEqual([false, true])
  await press('Try again')
  expect(isShown(empty)).toBe(true)
})

it('says so when nobody has the name that was mentioned', async () => {
  const { game, press } = await open([[], [], [message(1, { message: 'Hi @everybody' })], [], []], { 'get-user-profile': null })
  await act(async () => fireEvent.press(screen.getByText(/@everybody/)))
  await settle()
  expect(isShown('Username not found in this language. (Spanish)')).toBe(true)
  await press('Back')
  expect(game.state.whichModal).toBe('chat')
})

it('remembers what was seen, and opens a clan’s room alone', async () => {
  const news = [[], [message(5, { message: 'Ann promoted Bob to clan admin today', is_clan_action: true })], [], [], []]
  const { game } = await open(news, {}, { clan: 'Hawks' })
  expect([screen.getAllByRole('tab').length, isShown('Clan Chat')]).toEqual([1, true])
  await act(async () => fireEvent.press(screen.getByText('Bob')))
  expect(game.state).toMatchObject({
    whichModal: 'userProfile',
    modalProps: { username: 'Bob', back: 'chat', tabSelected: 2, clan: 'Hawks' },
  })
  await act(async () => game.setRoomSeen(2))
  expect([game.state.lastSeenClanChatId, game.state.animateClanChat]).toEqual([5, false])
})

it('tells in Spanish what happens in a clan, and leaves the names', async () => {
  const notice = (id: number, words: string) => message(id, { message: words, is_clan_action: true })
  const news = [[], [notice(5, 'lion joined the clan'), notice(6, 'Tiger defeated Bob 80% to 20% in the clan war')], [], [], []]
  await open(news, {}, { clan: 'Hawks' }, { language: 'English-es' })
  expect(isShown('lion se unió al clan')).toBe(true)
  expect(isShown(/^Tiger venció a Bob 80% a 20% en la guerra de clanes$/)).toBe(true)
})

it('shows the pictures of the news that can be reached, one of them as large as the screen', async () => {
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((address: string, found: (width: number, height: number) => void, failed: () => void) =>
      address.includes('lost') ? failed() : found(400, 200)) as never)
  const post = (id: number, image_url: string) => ({
    id,
    message: `See news.com/${id}`,
    image_url,
    category: 'Town',
    posted_by: 'Bob',
    timestamp: 0,
  })
  const news = [post(1, 'https://pictures.com/town.png'), post(2, 'https://lost.com/town.png'), post(3, '')]
  const { game, press } = await open([[], [], [], news, []])
  await press('News', 'tab')
  expect(screen.getAllByText(/news.com/)).toHaveLength(3)
  expect(screen.getAllByRole('button', { name: 'Picture' })).toHaveLength(1)
  await press('Picture')
  expect(game.state.showFullScreenImage).toBeTruthy()
})
