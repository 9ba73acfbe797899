/*
 * Checks how chat posts are parted, how an item is put into a list and how a mention becomes a
 * name.
 */
import { now } from '../clock'
import { getUsername, insertIntoArray, sortChatMessages } from './chatMessages'
import type { ChatMessage } from './messageRecords'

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

it('finds the place of the challenges among the messages', () => {
  const [a, b, d] = [message(1), message(2), message(5, { is_challenge: true })]
  const [c1, c2] = [message(3, { challenge_obj: '{}' }), message(4, { challenge_obj: '{}' })]
  // `d` is in neither list: it is marked as a challenge but has no result. `c1` stands second,
  // hence index 1.
  expect(sortChatMessages([a, c1, b, c2, d])).toEqual({ normal: [a, b], challenges: [c1, c2], firstIndex: 1 })
  expect(sortChatMessages(false)).toEqual({ normal: [], challenges: [] })
  expect([insertIntoArray([1, 2, 3], 9, 0), insertIntoArray([1, 2, 3], 9, 3)]).toEqual([
    [9, 1, 2, 3],
    [1, 2, 3],
  ])
  // Only unaccented letters and digits survive, so "_" and "é" are dropped.
  expect(['@Ann_Lee!', '@', '@élan'].map(getUsername)).toEqual(['AnnLee', undefined, 'lan'])
})
