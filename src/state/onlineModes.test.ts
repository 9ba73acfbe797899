import { isModeOpen, type ModeScreen, modeBadges } from './onlineModes'
import { initialState, type State } from './state'

const evenArena = { type: 'evenArena' } as State['weeklyEvent']
const match = { clan_war: null } as State['arenaDefenses'][number]
const at = (level: number, change: Partial<State> = {}): State => {
  const state = { ...initialState(), ...change }
  return { ...state, curBeast: { ...state.curBeast, level } }
}

it.each<[ModeScreen, number, Partial<State>, string | number | undefined]>([
  ['exams', 6, {}, '!'],
  ['exams', 5, {}, undefined],
  ['exams', 1, { class: 'Foxes' }, '!'],
  ['arena', 4, { arenaAttacks: 3 }, 3],
  ['arena', 1, { arenaAttacks: 3, classArenaAttacks: 2, class: 'Foxes', arenaDefenses: [match] }, 5],
  ['arena', 4, { arenaAttacks: 3, arenaDefenses: [match] }, 1],
  ['weeklyEvents', 16, { weeklyEvent: evenArena, evenArenaAttacks: 5, evenArenaDefenses: [match, match] }, 2],
  ['weeklyEvents', 16, { weeklyEvent: evenArena, evenArenaAttacks: 5 }, 5],
  ['weeklyEvents', 16, { evenArenaAttacks: 5 }, '!'],
  ['clanWars', 29, { clan: 'Owls' }, undefined],
  ['clanWars', 1, { arenaDefenses: [{ ...match, clan_war: 'x' }] }, '!'],
  ['clanWars', 1, { class: 'Foxes' }, undefined],
  ['tournaments', 1, { tournamentDefenses: [match] }, '!'],
  ['verbathlon', 1, { nextVerbathlonTimestamp: Number.POSITIVE_INFINITY }, '!'],
  ['verbathlon', 1, { nextVerbathlonTimestamp: 0 }, undefined],
])('the badge of %s at level %i with %j: %s', (screen, level, change, text) => {
  expect((modeBadges[screen](at(level, change)) || undefined)?.text).toBe(text)
})

it('opens a mode at its level, and all of them to a named class', () => {
  expect([
    isModeOpen(at(5), 6),
    isModeOpen(at(6), 6),
    isModeOpen(at(1, { class: 'Owl' }), 40),
    isModeOpen(at(1, { class: '204' }), 40),
  ]).toEqual([false, true, true, false])
})
