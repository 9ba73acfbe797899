/*
 * Checks the timing of answers and the start of a final on plain room objects, with every time
 * passed in as a number. Most tests feed answers to a race that has begun already; the last two
 * put the same room back before its start and let it begin as an event.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { MINUTE, SECOND } from '../../src/rules/clock'
import { UNTIL_NEXT_QUESTION } from '../../src/rules/contests/races'
import type { QuestionList } from './questions'
import { answer, begin, beginEvent, enter, lose, passTime, type Room, racersOf } from './room'

type Kind = QuestionList['kinds'][number]

/**
 * One racer, 20 steps to go and 60 questions of one step each, so the questions don't run out in
 * these tests. Ann enters before the start because no lane is given afterwards.
 */
function openRace(kind: Kind) {
  const kinds = Array.from({ length: 60 }, () => kind)
  const questions: QuestionList = { text: '', kinds, steps: kinds.map(() => 1) }
  const settings = { players: 1, total: 20, type: 'all', grade: 'all', showFlags: false, coinsRequired: 0 } as const
  const room: Room = {
    ...{ id: 'Spanish 1', kind: 'free', name: '1', language: 'Spanish', seed: '', admin: 'Ann', created: 0 },
    ...{ settings, members: [], chat: [], paid: [] },
  }
  const racer = enter(room, { key: 'ann', id: 'Ann-1', username: 'Ann', icon: 'wolf', flag: '' })
  begin(room, 0)
  const give = (isRight: boolean, time: number) => answer(room, racer, isRight, racer.questionIndex + 1, questions, time)
  return { room, start: room.started!, racer, give }
}

/** What a player needs who knows every word: to read, and to tap once, for each tile of two, or for both sides of five pairs. */
const quickest = { questions: 450, grammar: 450, sentences: 900, matching: 1800 }

for (const [kind, ms] of Object.entries(quickest) as [Kind, number][]) {
  it(`takes every answer of the quickest player (${kind}), also when a bad line brings several at once`, () => {
    const { start, racer, give } = openRace(kind)
    for (let count = 0, given = start; count < 20; count++, given += UNTIL_NEXT_QUESTION) {
      given += ms
      // Rounding up lets answers arrive late and together, never early: one given at 3950 arrives
      // at 5000.
      expect(give(true, Math.ceil(given / 5000) * 5000)).toBe(true)
    }
    expect(racer.time).toBeGreaterThan(20)
  })

  it(`takes no answer that nobody can have read (${kind})`, () => {
    const { start, racer, give } = openRace(kind)
    // Tries every 10 ms. Each answer that counts moves the soonest time for the next one on, and
    // refused tries change nothing.
    for (let time = start; time < start + 20_000; time += 10) give(true, time)
    expect(racer.position).toBeLessThan(15)
    expect(racer.time).toBeUndefined()
  })
}

it('takes the answers of somebody who taps anything at once', () => {
  const { start, give } = openRace('questions')
  for (let count = 0, given = start; count < 40; count++, given += UNTIL_NEXT_QUESTION) {
    // Only right answers cost reading time. Four taps take 400 ms, as much as the one right answer
    // among them needs, so the racer is never more than 300 ms early, which LUCK covers.
    given += 100
    expect(give(count % 4 === 0, given)).toBe(true)
  }
})

for (const [what, hasLeft, racing] of [
  ['keeps the lane of a finalist whose line breaks just as the race begins', false, ['Ann', 'Bob']],
  ['gives the lane of a finalist who has left to the next best', true, ['Bob', 'Cid']],
] as const) {
  it(what, () => {
    const [ann, bob, cid] = ['Ann', 'Bob', 'Cid'].map(username => ({ key: username, id: username, username, icon: 'wolf', flag: '' }))
    const { room } = openRace('questions')
    const [begins, of] = [MINUTE, { track: 'bw', week: 1, cycle: 6, title: '' } as const]
    // Undoes the start that openRace made, since a started room gives no lanes. Cid is no racer of
    // the match and enters as a watcher.
    Object.assign(room, {
      ...{ started: undefined, members: [], settings: { ...room.settings, players: 2 } },
      match: { tournament: '', racers: [ann, bob] },
      event: { ...of, begins, alternates: [{ key: 'Cid', username: 'Cid', points: 1 }] },
    })
    for (const entrant of [ann, bob, cid]) enter(room, entrant!)
    lose(room.members[0]!, begins - SECOND, hasLeft)
    passTime(room, begins)
    expect(beginEvent(room, begins)).toBe(true)
    // Ann has been away for 41 seconds: too long for a waiting room, which allows 30, but within
    // the 45 of a race.
    passTime(room, begins + 40 * SECOND)
    expect(racersOf(room).map(({ username }) => username)).toEqual(racing)
    expect(racersOf(room).every(({ time }) => !time)).toBe(true)
  })
}
