import { screen } from '@testing-library/react-native'
import { sentTo } from '../../app/testGame'
import { openModal, press } from '../../app/testModal'
import { now } from '../../rules/clock'
import type { CommentRecord } from '../../rules/social/messageRecords'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual('../../platform/identity'), getToken: async () => 'token' }))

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
const isShown = (text: string) => screen.queryByText(text) !== null

it('leads on through all comments, and keeps each list once it is read', async () => {
  const pages = [
    [comment(9, { count: 10, timestamp_last: 4, vocab_id: 'n-dos', spanish: 'dos' }), comment(8)],
    [comment(8), comment(3, { count: 2, timestamp_last: 3 })],
    [comment(3, { count: 20, timestamp_last: 3, likes: 6 })],
  ]
  await openModal('recentComments', {}, {}, { 'get-recent-comments': () => pages.shift() })
  expect(isShown('dos')).toBe(true)
  await press('Read More Comments')
  expect(screen.getAllByText(/^Comment \d/).map(({ children }) => children[0])).toEqual(['Comment 3', 'Comment 8', 'Comment 9'])
  expect(screen.queryByRole('button', { name: 'Read More Comments' })).toBeNull()
  await press('Top / Recent', 'switch')
  expect(isShown('1. Title 3')).toBe(true)
  await press('Top / Recent', 'switch')
  expect(sentTo('get-recent-comments')).toMatchObject([
    { isTop: false, afterTimestamp: null },
    { isTop: false, afterTimestamp: 4, afterLikes: null },
    { isTop: true, afterTimestamp: null },
  ])
})

it('leads from an empty list to the words that can be commented on', async () => {
  const game = await openModal('recentComments', {}, {}, { 'get-recent-comments': [] })
  await press('Vocab')
  expect(game.state).toMatchObject({ gameScreen: 'commonWords', isModalVisible: false })
})
