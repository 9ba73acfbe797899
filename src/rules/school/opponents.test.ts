/*
 * Checks the lookups on the opponent table and the step that gives dialogue lines their speakers.
 * The lookups must return fresh records for a battle, null for unknown keys, and lines with names
 * and portraits already filled in. The same filling step is then tried on a story script, which
 * brings neither an opponent's name nor a character.
 */
import { getLineupDialogue, getOpponentCharacter, getOpponentName, getOpponents, withSpeakers } from './opponents'

/**
 * The portrait expected for the hero 'xBlonde', which the tests below pass as the player's choice.
 */
const HERO = 'explore/chars/heros/xBlonde-portrait'

it('hands out new records for every battle', () => {
  const first = getOpponents('ragnar')
  expect(first).toHaveLength(3)
  // The opponent's shared data and the beast's own figures lie flat in one record. The dialogue
  // must not be in it, or toEqual would fail.
  expect(first?.[0]).toEqual({
    name: 'Ragnar',
    character: 'adventurer',
    coinsWon: 50,
    autoFill: 2,
    img: 'lion',
    level: 5,
    attack: 5,
    speed: 5,
    life: 20,
    won: 50,
  })
  // Plays the part of a battle that wears the beasts down. The next lookup must still find the
  // full life of 20, which fails if the table hands out its own records.
  for (const beast of first ?? []) beast.life = 1
  expect(getOpponents('ragnar')?.[0]?.life).toBe(20)
  // Teachers have no autoFill at all. toHaveProperty looks for the key itself, whereas toEqual
  // would let an undefined value pass.
  expect(getOpponents('gradeTwoOne')?.[1]).not.toHaveProperty('autoFill')
})

// The last two keys are names that every plain object inherits. Indexing the table directly would
// find something for them, so they have to count as unknown like the others.
it.each(['nobody', '', 'constructor', '__proto__'])('knows no opponent "%s"', key => {
  expect([getOpponents(key), getOpponentCharacter(key), getOpponentName(key), getLineupDialogue(key, 'xBlonde')]).toEqual(
    Array(4).fill(null),
  )
})

// Both opponents have two lines after a lost battle, one from each side. Oliver's character has no
// portrait, and his line must still carry his name.
it.each([
  { key: 'first', name: 'Douglas', portrait: 'explore/chars/male/peasants/bald-mustache-portrait' },
  { key: 'oliver', name: 'Oliver', portrait: undefined },
])('gives the lines of $name and of the hero their speakers', ({ key, name, portrait }) => {
  const lines = getLineupDialogue(key, 'xBlonde')?.lostToEnemy.map(({ which, source, isLeft }) => ({ which, source, isLeft }))
  expect(lines).toEqual([
    { which: name, source: portrait, isLeft: true },
    { which: 'Me', source: HERO, isLeft: false },
  ])
})

// Without a name "Enemy" stays as it is, and the portrait comes from the line's id.
it('fills in a story script by the ids of its speakers', () => {
  const script = [
    { id: 'lyss', which: 'Enemy', text: 'Hello!', isLeft: true },
    { id: 'me', which: 'Me', text: 'Hello.', isLeft: false },
  ]
  const portraits = (hero: string) => withSpeakers(script, null, null, hero).map(({ which, source }) => [which, source])
  expect(portraits('xBlonde')).toEqual([
    ['Enemy', 'explore/chars/female/characters/lyss-portrait'],
    ['Me', HERO],
  ])
  // An unknown hero has no portrait of his own, so the line falls back to the one found under its
  // id, 'me'.
  expect(portraits('nobody')[1]).toEqual(['Me', 'explore/chars/brownhair-portrait'])
  // A missing script gives null, not an empty list.
  expect(withSpeakers(null, null, null, 'xBlonde')).toBeNull()
})
