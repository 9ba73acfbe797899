import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { now } from '../../rules/clock'
import type { CommentRecord } from '../../rules/social/messageRecords'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

const settle = async () => {
  for (let reply = 0; reply < 6; reply++) await act(async () => {})
}
const refuse = (status: number) => () => new Response('', { status })

const comment = (id: number, more: Partial<CommentRecord> = {}): CommentRecord => ({
  id,
  author: 'Bo',
  beast: 'bull',
  title: `Title ${id}`,
  comment: `Comment ${id}`,
  class_name: '',
  likes: 0,
  users_liked: ',',
  timestamp: now() - id * 60_000,
  ...more,
})

async function open(comments: unknown, answers: Answers = {}) {
  const { game } = showGame({ username: 'Ada', gameScreen: 'banned', showHelp: {} }, { 'get-comments': comments, ...answers })
  const item = { id: 'cw-llave', spanish: 'la llave', english: 'the key', type: 'commonWords' }
  await act(async () => game.showModal('vocabInfo', item))
  await settle()
  const press = async (name: string) => {
    await act(async () => fireEvent.press(screen.getAllByRole('button', { name })[0]!))
    await settle()
  }
  const write = (label: string, text: string) => act(async () => fireEvent.changeText(screen.getByLabelText(label), text))
  return { game, press, write }
}
const isShown = (text: string) => screen.queryByText(text) !== null

it('posts a comment once it is complete, and keeps it when it was not sent', async () => {
  let id: unknown = null
  const { press, write } = await open([], { 'create-comment': () => id })
  expect(isShown('No comment has been created, be the first!')).toBe(true)
  const steps = [
    { title: '', text: 'Tips', alert: 'You must enter a title.' },
    { title: 'x'.repeat(256), text: 'Tips', alert: 'Title too long.' },
    { title: 'x'.repeat(255), text: 'Tips', alert: 'Comment must be at least 5 characters long.' },
    { title: 'Sing it', text: 'La la', alert: 'Server error, check your internet and try again.' },
  ]
  for (const { title, text, alert } of steps) {
    await write('Title', title)
    await write('Comment', text)
    await press('Submit')
    expect(isShown(alert)).toBe(true)
    await press('OK')
  }
  await press('OK')
  expect(sentTo('create-comment')).toMatchObject([{ id: 'cw-llave', english: 'the key', title: 'Sing it', username: 'Ada' }])
  id = 7
  await press('Submit')
  expect([isShown('Comment added.'), isShown('La la'), screen.getByLabelText('Title').props.value]).toEqual([true, true, ''])
  await press('OK')
})

it.each([
  { answer: true, likes: 'Like: 3', isLiked: true, alert: undefined },
  { answer: refuse(401), likes: 'Like: 2', isLiked: true, alert: 'You already liked this comment.' },
  { answer: refuse(500), likes: 'Like: 2', isLiked: false, alert: 'Unable to like comment. Check internet and try again.' },
])('shows $likes after a like', async ({ answer, likes, isLiked, alert }) => {
  const { press } = await open([comment(1, { likes: 2, users_liked: ',cy,di,' })], { 'like-comment': answer })
  await press('Like: 2')
  if (alert) {
    expect(isShown(alert)).toBe(true)
    await press('OK')
  }
  expect(screen.getByRole('button', { name: likes, selected: isLiked })).toBeTruthy()
})

it('answers comments, and edits only the player’s own words', async () => {
  const { press, write } = await open([comment(1), comment(2, { author: 'ADA' })], { 'create-comment-response': 9, 'edit-comment': true })
  expect(screen.getAllByRole('button', { name: 'Edit' })).toHaveLength(1)
  await press('Edit')
  await write('Edit', 'Changed')
  await press('Submit')
  expect([isShown('Changed'), isShown('Comment 2')]).toEqual([true, false])
  await press('Reply')
  await write('Reply', 'Hello, Bo')
  await press('Reply')
  expect(sentTo('create-comment-response')).toMatchObject([{ parent_id: 1, vocab_id: 'cw-llave', comment: 'Hello, Bo' }])
  expect(isShown('Hello, Bo')).toBe(true)
})
