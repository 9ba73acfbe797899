import type { CommentRecord } from '../../rules/social/messageRecords'
import { sortComments } from './commentOrder'

describe('comments', () => {
  const comment = (id: number, likes: number, timestamp: number, parent_id?: number, author = 'ann'): CommentRecord => ({
    id,
    likes,
    timestamp,
    parent_id,
    author,
    comment: '',
    users_liked: '',
  })
  const comments = [
    comment(1, 3, 10),
    comment(2, 5, 20),
    comment(3, 0, 30, 1),
    comment(4, 0, 40, 1),
    comment(5, 9, 50, 99),
    comment(1, 3, 10),
  ]
  const ids = (rows: readonly CommentRecord[]) => rows.map(({ id }) => id)

  it('stand by likes or date, replies under theirs', () => {
    expect(ids(sortComments(comments))).toEqual([2, 1, 4, 3])
    expect(ids(sortComments(comments, true))).toEqual([2, 1, 3, 4])
  })

  it('rise with an own answer', () => {
    expect(ids(sortComments([...comments, comment(6, 8, 60, 1, 'Bob')], false, 'bob'))).toEqual([1, 6, 4, 3, 2])
  })
})
