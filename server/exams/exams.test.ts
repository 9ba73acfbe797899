/*
 * Takes exams through a test server whose phases last ten minutes: joining, handing in, and
 * reading the tables. The server and its clock are shared, and every test first calls goTo to
 * reach an exam of its own. The helpers send what a game would send; look and own then find a
 * player's row in the answer.
 */
import { after, before, describe, it } from 'node:test'
import { expect } from 'expect'
import { MINUTE } from '../../src/rules/clock'
import type { ExamRecord, ExamUserRow } from '../../src/rules/contests/exams'
import { examAt, type Round } from '../contests/rounds'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { QUESTIONS } from './questions'

let server: TestServer
before(async () => {
  server = await startTestServer({ examMinutes: 10 })
})
after(() => server.stop())

/**
 * Must equal the examMinutes given to the server, or the expected times are wrong.
 */
const PHASE = 10 * MINUTE
type Data = [rows: ExamUserRow[], exams: [ExamRecord], grade: string]
const look = async ({ ask, username }: TestPlayer, grade: number | string = 0) =>
  (await ask('get-exam-data', { grade, username })).answer as Data
const join = async ({ ask, username }: TestPlayer, grade: number | string = 0) =>
  (await ask('join-exam', { username, grade, percentage: 0, className: '' })).status
/**
 * The name can differ from the owner of the token, to try handing in for somebody else.
 */
const handIn = async ({ token, username }: TestPlayer, percentage: string, seconds: number, name = username) =>
  (await server.request('update-exam', [percentage, seconds, name, 'Spanish', await token()])).status

/** Goes to the beginning of an exam, or so much later. */
function goTo(fits: (exam: Round) => boolean = exam => !exam.isWeekly, later = 0): Round {
  const { clock, settings } = server.context
  // The running exam is skipped even if it fits, so the clock only goes forward and no results of
  // an earlier test are in the way. Without a condition, exams of the weekly event are passed
  // over.
  let exam = examAt(clock.now(), settings)
  do exam = examAt(exam.end, settings)
  while (!fits(exam))
  clock.advance(exam.start + later - clock.now())
  return exam
}
const own = ([rows]: Data, { username }: TestPlayer) => rows.find(row => row.username === username)

describe('an exam', () => {
  it('changes its phase at the very moment that it has named, for all grades alike', async () => {
    const ann = await server.player('ExAnn')
    const exam = goTo()
    // Open until it closes, shut until its end, then the next one is open for another phase. Each
    // pass ends by moving the clock to exactly the named moment, so the following pass checks the
    // boundary itself.
    for (const [taking, until] of [
      ['true', exam.closes],
      ['false', exam.end],
      ['true', exam.end + PHASE],
    ] as const) {
      for (const grade of [0, 5, 'L30']) expect((await look(ann, grade))[1][0]).toMatchObject({ taking, nextTime: until })
      const [, [exam]] = (await ann.ask('get-exam-data')).answer as Data
      expect(exam).toMatchObject({ taking, nextTime: until })
      server.context.clock.advance(until - server.context.clock.now())
    }
    // Graduates such as L30 are answered with grade 9.
    expect((await look(ann, 'L30'))[2]).toBe('9')
  })

  it('ranks its players by per cent and time, and keeps one result of each', async () => {
    const [bea, cid] = [await server.player('ExBea'), await server.player('ExCid')]
    const exam = goTo()
    // Joining the same exam a second time is refused.
    expect([await join(bea), await join(bea), await join(cid)]).toEqual([200, 401, 200])
    expect(own(await look(bea), bea)).toMatchObject({ percentage: '0.0', time: 0, grade: 0 })
    // Begun and left: no place that would bring anything.
    expect((await bea.ask('get-ranks', { username: 'ExBea' })).answer).toMatchObject({ examsRank: { rank: 0, reward: 0 } })
    // Bea's token can't hand in a result under the name of ExCid.
    expect(await handIn(bea, '100.0', 95, 'ExCid')).toBe(403)
    // The same result sent again is accepted, as after a lost answer; a different one, here 90
    // seconds, is refused and the first stays.
    expect([await handIn(bea, '100.0', 95), await handIn(bea, '100.0', 95), await handIn(bea, '100.0', 90)]).toEqual([200, 200, 401])
    // Begun in time, handed in a little later.
    server.context.clock.advance(exam.closes + MINUTE - server.context.clock.now())
    // After closing, nobody can join any more, but Cid, who has begun, may still hand in. Both
    // have 100.0 per cent, so his 94 seconds beat Bea's 95.
    expect([await join(await server.player('ExDan')), await handIn(cid, '100.0', 94)]).toEqual([409, 200])
    const data = await look(bea)
    expect([own(data, cid)?.rank, own(data, bea)?.rank]).toEqual([1, 2])
    expect((await bea.ask('get-ranks', { username: 'ExBea' })).answer).toMatchObject({ examsRank: { rank: 2 } })
    server.context.clock.advance(exam.end - server.context.clock.now())
    // At the end the table belongs to the next exam, so Bea's row is gone, and even her accepted
    // result is now refused.
    expect([own(await look(bea), bea), await handIn(bea, '100.0', 95)]).toEqual([undefined, 409])
  })

  it('takes no result long after its end', async () => {
    const eve = await server.player('ExEve')
    const exam = goTo()
    await join(eve)
    // One minute after closing was still accepted above; six are too many.
    server.context.clock.advance(exam.closes + 6 * MINUTE - server.context.clock.now())
    expect(await handIn(eve, '90.0', 60)).toBe(409)
  })

  it('is one for all grades in the week of exams, and its results count for the event', async () => {
    const [fay, gus] = [await server.player('ExFay'), await server.player('ExGus')]
    const exam = goTo(exam => exam.isWeekly)
    await join(fay, 2)
    await join(gus, 'L3')
    await handIn(fay, '100.0', 30)
    const data = await look(gus, 'L3')
    expect(data[1][0].current_event).toBe('exams')
    expect(JSON.parse(data[1][0].array_of_questions)).toHaveLength(QUESTIONS)
    // Gus looks with L3 and still finds Fay from grade 2 in the same table.
    expect(own(data, fay)).toMatchObject({ rank: 1, grade: 2 })
    server.context.clock.advance(exam.final - server.context.clock.now())
    // Looked at twice once the results are final: 25 points and one first place show that they are
    // counted a single time.
    await look(fay, 2)
    await look(fay, 2)
    const events = (await fay.ask('get-weekly-event-rankings', { type: 'exams' })).answer as { username: string }[]
    expect(events.find(({ username }) => username === 'ExFay')).toMatchObject({ points: 25, first_place: 1 })
  })

  it('has tables of a class and of the graduates', async () => {
    const [hal, ivy] = [await server.player('ExHal'), await server.player('ExIvy')]
    // Nine of the ten minutes have passed, so joining is still possible.
    goTo(undefined, 9 * MINUTE)
    const className = (await hal.ask('place-in-class')).answer as string
    await join(hal, 4)
    await join(ivy, 'L1')
    const names = async (body: object) =>
      ((await hal.ask('get-specific-exam-users', body)).answer as ExamUserRow[]).map(({ username }) => username)
    const classmates = await names({ grade: 'all', className })
    expect(classmates).toContain('ExHal')
    expect(classmates).not.toContain('ExIvy')
    // Only Hal joined from this class, so the others are simulated classmates.
    expect(classmates.length).toBeGreaterThan(3)
    // Ivy joined with L1 and is listed under grade 9.
    expect(await names({ grade: 9 })).toContain('ExIvy')
    expect(await names({ grade: 'all', className: '' })).toEqual([])
  })
})
