/*
 * Follows right answers from their submission to the standings of a class, while a clock that the
 * tests move by hand crosses the ends of days and weeks. Totals go in through the server and come
 * back as columns for the running and the previous period, which organizeTotals sorts into current
 * and last. Server and clock are shared, so each test starts at the time where the one before
 * stopped and works out its moments from there.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { MINUTE } from '../../src/rules/clock'
import { organizeTotals } from '../../src/rules/contests/classCompetitions'
import type { ClassCompetitionTotals } from '../../src/rules/contests/classRecords'
import { dayOf, weekOf } from '../calendar/periods'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { setClassOf } from './members'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('changes sides at the end of a day: today begins anew and yesterday stays', async () => {
  const [player] = await server.known('Dora')
  const { clock, store } = server.context
  const today = dayOf(clock.now())
  // A week that goes on tomorrow.
  if (weekOf(clock.now()).end === today.end) clock.advance(today.end - clock.now())
  // Written straight to the store, so no made class stands behind it: the name falls back to the
  // key "owls", and the initial O comes from that.
  await setClassOf(store, 'dora', 'Spanish', 'owls', clock.now())
  const totals = { shouldDoWeekly: false, correct: 9000, incorrect: 0, shouldDoClass: true }
  await player!.ask('submit-total-correct', { ...totals, dailyTotal: 700, weeklyTotal: 9000 })
  const read = async () => {
    const { answer } = await player!.ask('get-class-competition-totals', { className: 'Owls' })
    const competition = answer as ClassCompetitionTotals
    expect(Number(competition.classObj.daily_finish)).toBeGreaterThan(clock.now())
    return organizeTotals(competition)
  }
  const before = await read()
  expect(before.currentDaily).toMatchObject([{ username: 'Dora', total: 700 }])
  // Classes are ranked by the week, hence 9000 and not 700. The automatic classes are listed too,
  // which makes more than five.
  expect(before.currentClasses[0]).toMatchObject({ username: 'owls', total: 9000, class_initial: 'O' })
  expect(before.currentClasses.length).toBeGreaterThan(5)

  // A period's end already belongs to the next one, so this lands on the first moment of tomorrow.
  clock.advance(dayOf(clock.now()).end - clock.now())
  const next = await read()
  expect(next.currentDaily).toEqual([])
  expect(next.lastDaily).toMatchObject([{ username: 'Dora', total: 700 }])
  expect(next.currentWeekly).toMatchObject([{ total: 9000 }])
})

it('counts answers for the day that the game names, as long as it has only just ended', async () => {
  const player = await server.player('Erik')
  const { clock, store } = server.context
  await setClassOf(store, 'erik', 'Spanish', 'larks', clock.now())
  const yesterday = dayOf(clock.now())
  const submit = async (dailyTotal: number) => {
    const totals = { shouldDoWeekly: false, correct: 0, incorrect: 0, shouldDoClass: true, dailyTotal, weeklyTotal: dailyTotal }
    // Names the last millisecond of the old day, however late it is sent.
    await player.ask('submit-total-correct', { ...totals, currentDate: new Date(yesterday.end - 1).toISOString() })
    const { answer } = await player.ask('get-class-competition-totals', { className: 'Larks' })
    const { currentDaily, lastDaily } = organizeTotals(answer as ClassCompetitionTotals)
    return { today: currentDaily[0]?.total, yesterday: lastDaily[0]?.total }
  }
  clock.advance(yesterday.end - clock.now() + 14 * MINUTE)
  // 14 minutes after midnight the 30 still counts for yesterday. `today` is undefined, which
  // toEqual treats as absent. One minute later the same date is too old, and the 40 goes to today
  // without touching the 30.
  expect(await submit(30)).toEqual({ yesterday: 30 })
  clock.advance(MINUTE)
  expect(await submit(40)).toEqual({ today: 40, yesterday: 30 })
})

it('lets a finished day and week be, whoever moves on or founds a class', async () => {
  const { clock } = server.context
  const [eva, finn] = [await server.player('Eva'), await server.player('Finn')]
  const form = { password: 'hoot', type: 'basic', students_max: 100, expiration: 9_999_999_999_999 }
  const count = (player: TestPlayer, weeklyTotal: number) =>
    player.ask('submit-total-correct', { shouldDoWeekly: false, correct: 0, incorrect: 0, shouldDoClass: true, dailyTotal: 5, weeklyTotal })
  const read = async (className: string) =>
    organizeTotals((await eva.ask('get-class-competition-totals', { className })).answer as ClassCompetitionTotals)
  await eva.ask('create-class', { ...form, name: 'Hares' })
  await finn.ask('join-class', { className: 'Hares', password: 'hoot' })
  // One minute before the week ends, which ends a day too, so both periods close together.
  clock.advance(weekOf(clock.now()).end - MINUTE - clock.now())
  await count(eva, 4000)
  await count(finn, 7000)
  clock.advance(MINUTE)

  // Finn is still in Hares when he counts these 30. Founding Moles takes the running day and week
  // along, but leaves his 7000 behind.
  await count(finn, 30)
  await finn.ask('create-class', { ...form, name: 'Moles' })
  // Read after the last count, because the list of classes is kept a while under the day's name
  // and an earlier one could lack Moles.
  const [old, own] = [await read('Hares'), await read('Moles')]
  expect(old.lastWeekly).toMatchObject([
    { username: 'Finn', total: 7000 },
    { username: 'Eva', total: 4000 },
  ])
  expect([old.lastDaily.length, old.currentWeekly]).toEqual([2, []])
  expect([own.lastDaily, own.lastWeekly]).toEqual([[], []])
  expect(own.currentWeekly).toMatchObject([{ username: 'Finn', total: 30 }])
  // The list holds automatic classes and those of earlier tests as well, so it is cut down to
  // these two.
  const cup = (rows: { username: string | number }[]) => rows.filter(({ username }) => username === 'Hares' || username === 'Moles')
  // 7000 and 4000 make 11,000: Finn's share stays with Hares though he has left.
  expect(cup(own.lastClasses)).toMatchObject([{ username: 'Hares', total: 11_000 }])
  expect(cup(own.currentClasses)).toMatchObject([{ username: 'Moles', total: 30 }])
})
