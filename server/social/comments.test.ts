/*
 * Tries the comment requests against one test server that is started once, so players and comments
 * carry over from test to test. Each test therefore writes under item ids of its own, and the one
 * about pages uses a course of its own. Most steps go through `write`, `answer` and `read`; rows
 * are put in or read directly where a request wouldn't do.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { CommentRecord } from '../../src/rules/social/messageRecords'
import { setClassOf } from '../classes/members'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
let ann: TestPlayer
let bo: TestPlayer
before(async () => {
  server = await startTestServer()
  ann = await server.player('Ann')
  bo = await server.player('Bob')
})
after(() => server.stop())

const item = { english: 'the key', spanish: 'la llave', type: 'commonWords' }
/**
 * `more` is spread last, so a test can replace any field, such as the language, or add ones that a
 * client shouldn't decide, such as `username`.
 */
const write = (player: TestPlayer, id: string, title: string, more = {}) =>
  player.ask('create-comment', { id, beast: 'wolf', title, comment: `${title}!`, ...item, ...more })
/**
 * The clock moves on six seconds first, so that the answer isn't refused for following another too
 * closely. The test that wants this refusal asks without the helper.
 */
const answer = (player: TestPlayer, parent_id: unknown, comment = 'Thank you') => {
  server.context.clock.advance(6_000)
  return player.ask('create-comment-response', { parent_id, vocab_id: 'x', beast: 'bull', comment })
}
const read = async (player: TestPlayer, id: string) => (await player.ask('get-comments', { id })).answer as CommentRecord[]

it('shows everybody what was written about an item, with the writer that the token names', async () => {
  // The class in the store differs from the 'Admin' that the request claims, so the '12' expected
  // below can only come from the store.
  await setClassOf(server.context.store, 'ann', 'Spanish', '12', 0)
  // The quote and the SQL in this id have to come back unchanged as `vocab_id`: the id is a value
  // and never part of a statement.
  const key = "cw-'; drop table comments; --"
  const { answer: id } = await write(ann, key, 'Sing it', { class_name: 'Admin', username: 'Ann' })
  expect((await write(ann, key, 'Sing it')).status).toBe(409)
  expect((await write(bo, key, 'Mine', { username: 'Ann' })).status).toBe(403)
  const { answer: reply } = await answer(bo, id)
  expect(await read(bo, key)).toMatchObject([
    {
      id,
      parent_id: null,
      vocab_id: key,
      author: 'Ann',
      class_name: '12',
      title: 'Sing it',
      comment: 'Sing it!',
      likes: 0,
      users_liked: ',',
    },
    { id: reply, parent_id: id, author: 'Bob', beast: 'bull', comment: 'Thank you' },
  ])
  expect(await read(bo, 'cw-other')).toEqual([])
  expect((await server.request('get-comments', { language: 'Spanish', id: key })).status).toBe(401)
})

it('lets nobody answer an answer, or twice in a moment', async () => {
  const { answer: id } = await write(ann, 'n-dos', 'Two')
  const { answer: reply } = await answer(bo, id)
  expect((await bo.ask('create-comment-response', { parent_id: id, beast: 'bull', comment: 'Thank you' })).status).toBe(409)
  // An answer has a parent itself, so it isn't found as something that can be answered: threads
  // are one level deep.
  expect((await answer(ann, reply)).status).toBe(404)
  expect(await read(ann, 'n-dos')).toHaveLength(2)
})

it('opens a thread with the last hundred answers, however many there are', async () => {
  const { answer: id } = await write(ann, 'n-cien', 'Hundred')
  // The rows go straight into the table, since the request would refuse so many answers at one
  // moment.
  await server.context.store.query(
    `insert into comments (language, vocab_id, parent, player, beast, class_name, comment, created)
     select 'Spanish', 'n-cien', $1, 'bob', 'bull', '', 'Answer ' || n, n from generate_series(1, 300) n`,
    [id],
  )
  const comments = (await read(ann, 'n-cien')).map(({ comment }) => comment)
  // Of 300 answers the last hundred are 201 to 300. The opening comment isn't counted among them
  // and stands first, which makes 101.
  expect([comments.length, comments[0], comments[1], comments.at(-1)]).toEqual([101, 'Hundred!', 'Answer 201', 'Answer 300'])
})

it('counts a like once, and lets players edit their own words only', async () => {
  const { answer: id } = await write(ann, 'v-ir', 'To go')
  expect(await bo.ask('like-comment', { id, like: true })).toMatchObject({ status: 200, answer: true })
  expect((await bo.ask('like-comment', { id, like: true })).status).toBe(401)
  expect((await bo.ask('edit-comment', { id, comment: 'Not mine' })).status).toBe(403)
  expect(await ann.ask('edit-comment', { id, comment: 'Voy, vas, va' })).toMatchObject({ status: 200, answer: true })
  // The list of keys starts with a comma and has one behind each key: ',' with no likes, ',bob,'
  // with one.
  expect(await read(ann, 'v-ir')).toMatchObject([{ likes: 1, users_liked: ',bob,', comment: 'Voy, vas, va' }])
  // The score goes to the writer of the comment, not to the player who liked it, and the refused
  // second like has added nothing.
  const liked = await server.context.store.query(
    "select score from event_scores where player = 'ann' and type = 'likes' and period like 'month%'",
  )
  expect(liked).toEqual([{ score: 1 }])
})

it('leads through the comments of a course page by page', async () => {
  const french = await server.player('Cyd', 'French')
  const ask = async (body: object) => (await french.ask('get-recent-comments', { language: 'French', ...body })).answer as CommentRecord[]
  expect(await ask({})).toEqual([])
  const ids: unknown[] = []
  // Each comment is awaited before the next is written, so the place in `ids` is also the order in
  // time that the pages are compared with.
  for (let place = 0; place < 12; place++) ids.push((await write(french, `n-${place}`, `No. ${place}`, { language: 'French' })).answer)
  await bo.ask('like-comment', { id: ids[3], like: true })

  const first = await ask({ afterTimestamp: null, afterLikes: null })
  // A page holds ten, newest first: of the places 0 to 11 it shows 11 down to 2. Its `count` is
  // that of the page, not of all twelve.
  expect(first.map(({ id }) => id)).toEqual(ids.slice(2).reverse())
  expect(first[0]).toMatchObject({ count: 10, english: 'the key', spanish: 'la llave', type: 'commonWords' })
  // `timestamp_last` on the first comment of a page is where the next page starts, which leaves
  // places 1 and 0.
  const rest = await ask({ isTop: false, afterTimestamp: first[0]!.timestamp_last })
  expect([rest.map(({ id }) => id), rest[0]!.count]).toEqual([[ids[1], ids[0]], 2])

  const best = await ask({ isTop: 'isTop' })
  // The one liked comment leads, and among those without likes the newest comes first. All twelve
  // fit into this page.
  expect([best[0]!.id, best[1]!.id, best[0]!.count]).toEqual([ids[3], ids[11], 12])
  // In this order `afterTimestamp` carries the id of the last comment seen, with its likes beside
  // it. Behind the best one eleven are left.
  expect(await ask({ isTop: true, afterTimestamp: ids[3], afterLikes: 1 })).toHaveLength(11)
  // Bob has answers in the Spanish course and a like in the French one, but neither is a French
  // comment of his.
  expect((await bo.ask('get-recent-comments', { language: 'French', onlyUser: 'Bob' })).answer).toEqual([])
})
