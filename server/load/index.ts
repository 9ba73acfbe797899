/*
 * Starts a server of its own on a temporary folder, fills its store, and times each request for a
 * few signed-in players, one after another. Meanwhile a tiny query runs again and again beside
 * them, so that each printed row also tells how long others were held up. The store is filled,
 * tidied and warmed up before anything is timed, and the tokens are fetched once for all rows. At
 * the end a whole school begins at once; then the server stops, and what was made for the run is
 * removed.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { courseIds } from '../../content/courses'
import { repeat } from '../repeat'
import { readSettings } from '../settings'
import { startServer } from '../start'
import type { Store } from '../store/store'
import { tidy } from '../store/tidy'
import { createDatabase } from '../testServer'
import { warmUp } from '../warmUp'
import { fill, openSessions } from './fill'
import { asked, read } from './requests'
import { beginSchool } from './school'

/**
 * Fills a new database with players and prints how long each request takes: `npm run load`, or `npm run load 50000 5` for as many in
 * five courses. Where `DATABASE_URL` names a PostgreSQL server, the new database is made there.
 */
async function main() {
  // A default stands in where an argument is left out: `50000` alone means 50000 players in one
  // course.
  const [players = 10_000, courses = 1] = process.argv.slice(2).map(Number)
  const folder = mkdtempSync(join(tmpdir(), 'quillmere-load-'))
  const database = process.env.DATABASE_URL ? await createDatabase(process.env.DATABASE_URL) : undefined
  const clean = async () => {
    rmSync(folder, { recursive: true, force: true })
    await database?.drop()
  }
  // Because of `finally`, the process ends even when the database can't be dropped.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void clean().finally(() => process.exit(130)))
  const server = await startServer({ ...readSettings(), port: 0, host: '127.0.0.1', data: folder, databaseUrl: database?.url })
  const post = async (path: string, body: object) => {
    const response = await fetch(server.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    })
    const text = await response.text()
    return { status: response.status, text }
  }

  console.log(`${players} players come into ${courses === 1 ? 'a course' : `${courses} courses`} …`)
  const each = Math.floor(players / courses)
  const languages = ['Spanish', ...courseIds.filter(id => id !== 'Spanish')].slice(0, courses)
  // The third argument goes on from course to course: 50000 players in five courses give 1, 10001,
  // 20001, 30001 and 40001. Spanish has the first place, as the requests below ask for it.
  for (const [place, language] of languages.entries()) await fill(server.context, language, 1 + place * each, each, 20_000)
  const sessions = await openSessions(server.context, 20)
  // The embedded database counts its changes once a second.
  await pause(1500)
  await (database ? server.context.store.query('vacuum analyze') : tidy(server.context.store))
  await warmUp(server.context)
  const tokens = await Promise.all(
    sessions.map(async refresh => (JSON.parse((await post('identity/token', { refresh })).text) as { token: string }).token),
  )

  const others = keepAsking(server.context.store)
  console.log('request                            middle  longest     size   others')
  const measure = async (name: string, ask: (id_token: string, place: number) => Promise<{ status: number; text: string }>) => {
    const times: number[] = []
    let size = 0
    // Telling the longest wait also sets it back to zero, so this row doesn't answer for what
    // happened before it.
    others.longest()
    // Everybody asks twice: the first answers of a server that has just started take longer than all others.
    for (const [place, id_token] of [...tokens.entries(), ...tokens.entries()]) {
      const start = performance.now()
      const { status, text } = await ask(id_token, place)
      times.push(performance.now() - start)
      size = text.length
      if (status !== 200) throw new Error(`${name}: ${status}`)
    }
    // The first round is left out of the middle, but not out of the longest time. Of 20 later
    // times in order, the middle is the eleventh.
    const later = times.slice(tokens.length).sort((one, other) => one - other)
    const [middle, longest] = [later[Math.floor(later.length / 2)]!, Math.max(...times)]
    const columns = [
      `${middle.toFixed(1)} ms`.padStart(9),
      `${longest.toFixed(1)} ms`.padStart(9),
      `${Math.ceil(size / 1000)} kB`.padStart(8),
      `${others.longest().toFixed(1)} ms`.padStart(9),
    ]
    console.log(name.padEnd(32), ...columns, longest > LIMIT ? '  slow' : '')
  }
  for (const [name, body] of Object.entries(asked)) {
    // Place 0 asks as Load7, place 19 as Load140. The body is spread last, so a field in it wins
    // over those named here.
    await measure(name, (id_token, place) =>
      post(`api/quillmere/${name}`, { language: 'Spanish', username: `Load${(place + 1) * 7}`, id_token, ...body }),
    )
  }
  for (const path of read) {
    await measure(path, async () => {
      const response = await fetch(`${server.address}api/quillmere/${path}`)
      return { status: response.status, text: await response.text() }
    })
  }
  const classes = Array.from({ length: 15 }, (_, place) => ({ className: `class${place}`, password: 'feather' }))
  for (const { className: name, password } of classes) {
    const made = { language: 'Spanish', id_token: tokens[0], name, password, type: 'basic', students_max: 41, expiration: 0 }
    await post('api/quillmere/create-class', made)
  }
  await beginSchool(server.address, classes, 40)
  // The asking ends before the server does, since it uses the server's store.
  await others.end()
  await server.stop()
  await clean()
}

/** Asks the database for next to nothing, again and again: so long do all others wait for somebody's request. */
function keepAsking(store: Store) {
  const PAUSE = 5
  let longest = 0
  // Waits count from the moment when a query should begin. If the last one ended at 100 ms, the
  // next is due at 105, and an answer at 130 counts as 25 ms, whether the timer or the database
  // was late.
  let due = performance.now() + PAUSE
  const end = repeat('Others', PAUSE, async () => {
    await store.query('select 1')
    // A server that is held up also asks late.
    longest = Math.max(longest, performance.now() - due)
    due = performance.now() + PAUSE
  })
  const tell = () => {
    const told = longest
    longest = 0
    return told
  }
  return { longest: tell, end }
}

const LIMIT = 50

main().then(
  () => process.exit(0),
  error => {
    console.error(error)
    process.exit(1)
  },
)
