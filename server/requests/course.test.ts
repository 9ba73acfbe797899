/*
 * Checks the course requests against a running test server. One server is started for both tests
 * and stopped after them. The first test sends corrections and reads the database to see what was
 * stored; the second asks for a course again and again with newer dates until nothing is left to
 * send.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { loadCourse } from '../../content'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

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
  // Each change is laid over a valid fix, so a case breaks one rule. Only the first may reach the
  // table, which the query below confirms.
  const cases: [object, number][] = [
    [{}, 200],
    [{ dateUpdated: 1 }, 401],
    [{ spanishFixed: 'perro' }, 402],
    [{ comment: ' ' }, 403],
    [{ dateUpdated: 'today' }, 400],
  ]
  for (const [change, status] of cases) expect((await eve.ask('submit-vocab-fix', { ...fix, ...change })).status).toBe(status)
  const kept = await server.context.store.query("select fix ->> 'spanishFixed' as fixed from fixes where player = 'eve'")
  expect(kept).toEqual([{ fixed: 'el perro' }])
})

it('sends only what is newer of a course', async () => {
  const player = await server.player('Gus')
  const dates = { dateUpdatedVocab: 0, dateUpdatedBooks: 0 }
  const { answer } = (await player.ask('get-language-vocab', dates)) as { answer: Record<'vocab' | 'books', { dateUpdated: number }> }
  const dateUpdatedVocab = answer.vocab.dateUpdated
  expect(Object.keys((await player.ask('get-language-vocab', { ...dates, dateUpdatedVocab })).answer as object)).toEqual(['books'])
  const upToDate = { dateUpdatedVocab, dateUpdatedBooks: answer.books.dateUpdated }
  expect(await player.ask('get-language-vocab', upToDate)).toEqual({ status: 200, answer: false })
  // The schema lists the known courses, so this text is refused before it is used to load
  // anything.
  expect((await player.ask('get-language-vocab', { ...dates, language: '../Spanish' })).status).toBe(400)
})
