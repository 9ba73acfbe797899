/*
 * Tests on one shared server what players see of each other, how they rank, how administrators
 * send actions, and which vocabulary corrections are kept. Games reach the server through
 * `upload`, which sends them as JSON text along with summary fields. State carries over between
 * tests: what Ann uploads in the first is still there when Cleo is ranked in the second.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { loadCourse } from '../../content'
import type { RemoteAction } from '../../src/rules/rewards/rewardRecords'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { markAdmins } from './admins'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

const wolf = { img: 'wolf', level: 12 }
const summary = {
  grade: 'L3',
  grade_number: 11,
  xp: 900,
  questionsAnsweredCorrectly: 5_000_000,
  wordsMastered: 3,
  curBeast: wolf,
  email: 'ann@x.org',
}
/**
 * The fields are spread last, so they can replace the three set here. A test that passes its own
 * loses the summary unless it spreads it in.
 */
const upload = (player: TestPlayer, game: object, fields: object = summary) =>
  player.ask('update-user', { lastDataUpload: 0, isLogin: 'loggingIn', stored_data: JSON.stringify(game), ...fields })

it('shows the profile of anybody in the course, and nothing that is private', async () => {
  const ann = await server.player('Ann')
  // The false slot and the empty collar must come out as '', and the password must not come out at
  // all.
  await upload(ann, { slot1: wolf, slot2: false, collarSelected: { name: 'Fur Collar' }, collarSelected1: {}, password: 'secret' })
  const bea = await server.player('Bea')
  const { answer } = (await bea.ask('get-user-profile', { username: 'ANN' })) as { answer: Record<string, unknown> }
  expect(answer).toMatchObject({ username: 'Ann', grade: 'L3', xp: 900, words_mastered: 3, spanish: true, slot_2: '', collar_1: '' })
  expect([answer.beast, answer.slot_1].map(beast => JSON.parse(String(beast)))).toEqual([wolf, wolf])
  expect(JSON.stringify(answer)).not.toMatch(/secret|ann@x/)
  // For a course without a game of Ann's the answer is null with status 200, not an error.
  expect(await bea.ask('get-user-profile', { username: 'Ann', language: 'French' })).toEqual({ status: 200, answer: null })
  expect((await bea.ask('get-user-profile', { username: 'Marisol88' })).answer).toMatchObject({ username: 'Marisol88', spanish: true })
})

it('tells a player’s best places in a course', async () => {
  const cleo = await server.player('Cleo')
  expect((await cleo.ask('get-user-ranking-data', { amount: 1 })).answer).toEqual([])
  // 6,000,000 beats Ann's 5,000,000, and 'many' is no number, so no place for words appears in the
  // answer.
  await upload(cleo, { coins: 1 }, { ...summary, questionsAnsweredCorrectly: 6_000_000, wordsMastered: 'many' })
  const [best, ...others] = (await cleo.ask('get-user-ranking-data', { amount: 1 })).answer as Record<string, unknown>[]
  expect(best).toEqual({
    username: 'Cleo',
    key: 'questions_answered_correctly',
    questions_answered_correctly: 6_000_000,
    rank: 1,
    percentile: 1,
  })
  // toMatchObject compares the length of lists too, so this is the one other place.
  expect(others).toMatchObject([{ key: 'grade_number', grade_number: 11 }])
})

it('lets administrators alone change a game, once and in order', async () => {
  const root = await server.player('Root')
  const dan = await server.player('Dan')
  const actions = [
    { action: 'add', type: 'coins', amount: 5 },
    { action: 'set', type: 'grade', amount: 'L12' },
  ]
  const send = (player: TestPlayer, sendTo: string, list: unknown = actions) =>
    player.ask('send-rewards', { sendTo, rewardString: JSON.stringify(list) })
  const receive = async (player: TestPlayer) => {
    const { answer } = await player.ask('get-remote-rewards', { username: player.username, checkIfBanned: true })
    return JSON.parse((answer as { rewards: string }).rewards) as RemoteAction[]
  }
  expect((await send(root, 'Dan')).status).toBe(403)
  // 'root' is the key of Root, in small letters. 'ghost' has no player, which markAdmins only
  // reports before it goes on to mark the others.
  const named = { ...server.context, settings: { ...server.context.settings, admins: ['root', 'ghost'] } }
  await markAdmins(named)
  expect(await receive(root)).toMatchObject([{ action: 'set', type: 'class', amount: 'Admin' }])

  expect((await send(dan, 'Dan')).status).toBe(403)
  expect((await send(root, 'Nobody')).status).toBe(404)
  expect((await send(root, 'Dan', [{ action: 'drop' }])).status).toBe(400)
  // The first answer was lost.
  for (const _ of ['once', 'again']) expect((await send(root, 'dan')).answer).toBe('Success')
  // The list was sent twice but arrives once, with set ahead of add.
  expect((await receive(dan)).map(({ action }) => action)).toEqual(['set', 'add'])
  expect(await receive(dan)).toEqual([])

  const beast = (amount: string) => send(root, 'Dan', [{ action: 'add', type: 'beast', amount }])
  expect((await beast('constructor')).status).toBe(400)
  expect((await beast('wolf')).answer).toBe('Success')
  // The name sent as amount has moved into details, and amount has become the number 1.
  expect(await receive(dan)).toMatchObject([{ amount: 1, details: { img: 'wolf', level: 1 } }])
})

it('keeps corrections of the newest course that change something and say why', async () => {
  const eve = await server.player('Eve')
  const { dateUpdated } = loadCourse('Spanish')!.vocab
  const fix = {
    id: '7',
    translationSpanish: 'perro',
    spanishFixed: 'el perro',
    alt: null,
    altCopy: '',
    dateUpdated,
    comment: 'The article',
  }
  // Each case is laid over the valid fix: an old course date gives 401, no change 402, a blank
  // comment 403 and a date that is no number 400. In the 402 case alt is null and altCopy is '',
  // so these two count as equal.
  const cases: [object, number][] = [
    [{}, 200],
    [{ dateUpdated: 1 }, 401],
    [{ spanishFixed: 'perro' }, 402],
    [{ comment: ' ' }, 403],
    [{ dateUpdated: 'today' }, 400],
  ]
  for (const [change, status] of cases) expect((await eve.ask('submit-vocab-fix', { ...fix, ...change })).status).toBe(status)
  // Five were sent and one stays, so the refused ones leave no row.
  const kept = await server.context.store.query("select fix ->> 'spanishFixed' as fixed from fixes where player = 'eve'")
  expect(kept).toEqual([{ fixed: 'el perro' }])
})
