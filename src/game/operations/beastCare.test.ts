/*
 * Runs the beast and collar operations on a test game and compares the state they leave behind
 * with worked numbers. Tests build their own game from a partial state, call the operations as
 * methods of that game and then read `game.state`, so what matters is the result and not the inner
 * steps. Saving and achievements are mocks on the game, which lets a test also check that
 * something was saved or counted. Many expectations look at two places at once, because a beast in
 * the line-up has a separate copy in the collection and both have to agree.
 */
import { testGame } from '../../app/testGame'
import { getCurrentBeast } from '../../rules/beasts/beastGrowth'
import type { BeastRecord, CollarRecord, SpiritRecord } from '../../rules/beasts/beastRecords'
import { DAY, now } from '../../rules/clock'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'
import { CancelNotification, ScheduleNotification } from '../reminders'

// Only the two functions that would touch real notifications are replaced. The rest of the module
// stays real, so the feeding test can check the time that was worked out for the reminder.
jest.mock('../reminders', () => ({
  ...jest.requireActual('../reminders'),
  CancelNotification: jest.fn(),
  ScheduleNotification: jest.fn(),
}))

/**
 * The mocks are laid over the game object itself, so operations that call `game.saveGame()` reach
 * them too.
 */
const play = (state?: Partial<State>) => Object.assign(testGame(state), { saveGame: jest.fn(async () => true), setAchievements: jest.fn() })

const spirit: SpiritRecord = { name: 'Ember', rarity: 1, beast: 'wolf', attack: 1, life: 1, timestamp_seconds: 0 }
const beast = (id: BeastRecord['id'], more?: Partial<BeastRecord>): BeastRecord => ({ ...starterBeast(), id, ...more })
/**
 * The name must not be empty: `updateAllBeasts` takes a collar without a name for an empty place.
 */
const collar = (id: number): CollarRecord => ({ id, name: 'Fur Collar', rarity: 1, attack: 1, life: 1, info: '' })

// A beast of level 1 joins at the main level plus one, up to a limit: 12 gives 13, 60 gives
// min(61, 50) = 50, and with `toTop` 70 gives min(71, 70) = 70. A beast of level 7 keeps its
// level.
it.each([
  { level: 1, main: 12, toTop: false, joins: 13 },
  { level: 1, main: 60, toTop: false, joins: 50 },
  { level: 1, main: 70, toTop: true, joins: 70 },
  { level: 7, main: 12, toTop: false, joins: 7 },
])('adds a beast of level $level beside one of level $main at $joins', ({ level, main, toTop, joins }) => {
  const given = beast(0, { level, spirit })
  const game = play({ curBeast: beast(0, { level: main }), coins: 10 })
  expect(game.addBeast(given, 10, false, toTop)).toBe(true)
  const [added] = game.state.beasts
  expect(added).toMatchObject({ level: joins, pointsOfFive: 1, timestamp: now(), id: `wolf-${now()}-0` })
  // A price equal to the coins is accepted and leaves 0.
  expect(game.state.coins).toBe(0)
  // The given record must stay as it was, and its spirit may not be shared with the new beast.
  expect(given.level).toBe(level)
  expect(added?.spirit).not.toBe(spirit)
})

it('gives beasts that arrive together ids of their own, and none for too few coins', () => {
  const game = play({ coins: 499 })
  expect(game.addBeast(beast(0), 500)).toBe(false)
  expect(game.state.beasts).toEqual([])
  // The ids are built from image, time and number of trapped beasts, which can all be equal here,
  // so a taken id has to move on to another time. Only the tenth beast becomes the main one.
  for (let count = 0; count < 10; count++) game.addBeast(beast(0), 0, count === 9)
  expect(new Set(game.state.beasts.map(({ id }) => id)).size).toBe(10)
  expect(game.state.curBeast).toEqual(game.state.beasts[9])
  expect(game.state.curBeast).not.toBe(game.state.beasts[9])
})

// The growth per point shrinks with the level: 1 at level 10, 0.5 at 55 and 0.25 at 62. A count
// divisible by 5 before the point, such as 50, opens the next level, but only in the collection
// (`listed`); 46 leaves a remainder of 1 and opens none.
it.each([
  { level: 10, pointsOfFive: 46, grown: 47, listed: 10 },
  { level: 10, pointsOfFive: 50, grown: 51, listed: 11 },
  { level: 55, pointsOfFive: 271, grown: 271.5, listed: 55 },
  { level: 62, pointsOfFive: 306, grown: 306.25, listed: 62 },
])('spends a point on a beast of level $level with $pointsOfFive', ({ level, pointsOfFive, grown, listed }) => {
  const wolf = beast('a', { level, pointsOfFive })
  const game = play({ slot1: wolf, beasts: [beast('b'), wolf], points: 1 })
  expect(game.addPoint(undefined, 1)).toMatch(/^\+\d+ (Attack|Speed|Life)$/)
  expect(game.state.slot1).toMatchObject({ level, pointsOfFive: grown })
  expect(game.state.beasts).toMatchObject([
    { id: 'b', level: 1 },
    { id: 'a', level: listed, pointsOfFive: grown },
  ])
  expect(game.state.points).toBe(0)
  expect(game.addPoint(undefined, 1)).toBe(false)
  // The whole list of calls is compared, so the refused second point must not have been counted.
  expect(game.setAchievements.mock.calls).toEqual([['pointsUsed', 1]])
})

it('gives growth away without spending, and saves a new level at once', () => {
  const game = play({ points: 0 })
  game.addPoint(undefined, 0, undefined, 'dontRemovePoints')
  expect(game.state).toMatchObject({ points: 0, curBeast: { pointsOfFive: 6, level: 1 } })
  // Forgets the save made by the gift, so that the check below can only be met by raising the
  // level.
  game.saveGame.mockClear()
  // The amount of 3 is tested in place of the player's 0 points, so the level rises although there
  // is nothing to spend.
  game.addPoint('level', 0, 3)
  expect(game.state).toMatchObject({ points: 0, curBeast: { pointsOfFive: 6, level: 2 } })
  expect(game.saveGame).toHaveBeenCalled()
  expect(game.setAchievements).not.toHaveBeenCalled()
})

it('grows without a loss when a level fills in the midst of several points', () => {
  const wolf = beast('a', { level: 1, pointsOfFive: 5 })
  const game = play({ curBeast: wolf, beasts: [wolf] })
  // The first point finds 5, a multiple of five, and puts the collection at level 2 while the main
  // beast stays at 1. The next two must start from that reached level, or the copy in the
  // collection would fall back to 1.
  for (let point = 0; point < 3; point++) game.addPoint(undefined, 0, undefined, 'dontRemovePoints')
  game.addPoint('level', 0, 3, 'dontRemovePoints')
  // Eight points in all: three of attack, three of life and two of speed.
  const grown = { level: 2, pointsOfFive: 8, attack: 7, life: 47, speed: 2 }
  expect(game.state).toMatchObject({ curBeast: grown, beasts: [grown] })
})

// The given values are not treated alike: an attack of 900 on the caught beast comes out as 184,
// while the bought beast keeps its 182.
it.each<[string, Partial<BeastRecord>, Partial<BeastRecord>]>([
  ['a first beast', { level: 1 }, { level: 2, attack: 6 }],
  ['a caught beast', { level: 50, img: 'griffin', attack: 900, attributesUsed: undefined }, { attack: 184 }],
  ['a bought beast', { level: 40, img: 'redtrex', speed: 33, attack: 182, life: 10_018 }, { attack: 182, life: 10_018 }],
  ['a prize', getCurrentBeast(beast(0, { level: 10, img: 'lion', pointsOfFive: 50 })), { attack: 24 }],
])('lets %s only grow, with every point up to the last level and at every start', (_, given, joined) => {
  const game = play({ points: 600 })
  game.addBeast(beast(0, given), 0, true)
  expect(game.state.curBeast).toMatchObject(joined)
  const values = ({ attack, speed, life } = game.state.curBeast) => [attack, speed, life] as const
  while (game.state.curBeast.level < 70) {
    const before = values()
    // Has to be read before the point is spent, since `addPoint` decides by the count before
    // growth.
    const opensLevel = game.state.curBeast.pointsOfFive % 5 === 0
    const said = game.addPoint(undefined, 0)
    // Without this the main beast would keep its level and the loop would never end.
    if (opensLevel) game.addPoint('level', 0, 1)
    const gains = values().map((value, at) => value - before[at]!)
    expect(Math.min(...gains)).toBeGreaterThanOrEqual(0)
    // The gains are measured after a raised level, so the text must still name the right gain
    // then. A value that did not grow gives 0 here instead of a text.
    expect(['Attack', 'Speed', 'Life'].map((name, at) => gains[at] && `+${gains[at]} ${name}`)).toContain(said)
    const shown = values()
    // Working everything out anew must change nothing, neither in the main place nor in the
    // collection, where the added beast is last.
    game.updateAllBeasts()
    expect([values(), values(game.state.beasts.at(-1))]).toEqual([shown, shown])
  }
})

// Place 0 holds a beast at the last level, place 1 holds none. Both give undefined, unlike the
// false for missing points.
it.each([
  { place: 0, message: 'You have maxed out your beast.' },
  { place: 1, message: 'Error adding points.' },
])('refuses growth with "$message"', ({ place, message }) => {
  const game = play({ curBeast: beast(0, { level: 70 }), points: 5 })
  expect(game.addPoint('level', place)).toBeUndefined()
  expect(game.state).toMatchObject({ showAlert: message, points: 5, curBeast: { level: 70 } })
})

it('never leaves the main place empty', () => {
  const [main, other] = [beast('main'), beast('other')]
  const game = play({ curBeast: main, slot2: other, beasts: [main, other] })
  // Refused, because the main beast may not also take an empty slot.
  game.setCurBeast(main, 1)
  game.setCurBeast(false, 0)
  expect(game.state).toMatchObject({ curBeast: main, slot1: false })
  // Allowed, because slot 2 is occupied: this is the first half of a swap. The main beast stands
  // in both places until the next call brings the other one to the front.
  game.setCurBeast(main, 2)
  game.setCurBeast(other, 0)
  expect(game.state).toMatchObject({ curBeast: other, slot2: main })
})

it('sells a beast once, and never the last one', () => {
  const game = play({ beasts: [beast('a'), beast('b')] })
  game.sellBeast('a', 30)
  // The second sale finds no such beast and ends without coins or a message.
  game.sellBeast('a', 30)
  expect(game.state).toMatchObject({ coins: 30, beasts: [{ id: 'b' }], showAlert: '' })
  game.sellBeast('b', 30)
  expect(game.state).toMatchObject({ coins: 30, beasts: [{ id: 'b' }], showAlert: 'You cannot sell your only beast' })
})

it('feeds and pets a beast in its place and in the collection', () => {
  const wolf = beast('a', { loyalty: 3, timesPet: undefined })
  const game = play({ slot4: wolf, beasts: [wolf], food: 1 })
  game.useFood(2)
  // The food is used up by now, so loyalty ends at 3 + 2 = 5 and not at 7.
  game.useFood(2)
  game.petBeast(4)
  const cared = { loyalty: 5, timesPet: 1 }
  expect(game.state).toMatchObject({ slot4: cared, beasts: [cared], food: 0, foodTimer: now() / 1_000 + 3_600, petting: true })
  expect(CancelNotification).toHaveBeenCalledWith('feed')
  // The skipped third argument is the language. The name passed on is that of the main beast, not
  // of the one that was fed.
  const [time, kind, , name] = jest.mocked(ScheduleNotification).mock.calls[0]!
  expect([Number(time), kind, name]).toEqual([now() + DAY, 'feed', 'Infant Wolf'])
})

// Strong and loyal share level 20, so the higher loyalty of 3 goes first, although loyal comes
// earlier in the list.
it('fills the open slots with the strongest beasts, one at a time', () => {
  const strong = beast('strong', { level: 20, loyalty: 3 })
  const loyal = beast('loyal', { level: 20, loyalty: 1 })
  const beasts = [starterBeast(), loyal, strong, beast('weak')]
  const game = play({ beasts })
  game.setNextSlot()
  expect(game.state.slot1).toBe(false)
  game.update({ grade: 4 })
  // Grade 4 has two open slots, so the third visit changes nothing.
  for (let visit = 0; visit < 3; visit++) game.setNextSlot()
  expect(game.state).toMatchObject({ slot1: strong, slot2: loyal, slot3: false })
  game.update({ grade: 'L1' })
  // The first visit places the weak beast. After that every beast has a place, and the second
  // visit finds none to give.
  for (let visit = 0; visit < 2; visit++) game.setNextSlot()
  expect(game.state).toMatchObject({ slot3: { id: 'weak' }, slot4: false })
})

// With `capped` 72 counts as 69 and 4 stays 4; without it they come out as 67 and 0. Empty places,
// given as false, are passed over.
it.each([
  { levels: [], free: 0, capped: 0 },
  { levels: [3, 4], free: 0, capped: 4 },
  { levels: [9, 72], free: 67, capped: 69 },
])('rates beasts of the levels $levels', ({ levels, free, capped }) => {
  const game = play()
  const beasts = levels.map(level => beast(level, { level }))
  expect([game.getHighestRatedBeast(beasts), game.getHighestRatedBeast([false, ...beasts], true)]).toEqual([free, capped])
})

it('brings the collections in step with the line-up', () => {
  const slot1 = beast('a', { level: 12, spirit })
  const game = play({
    slot1,
    beasts: [beast('a', { level: 11 })],
    collarSelected: collar(1),
    collarSelected1: collar(2),
    collars: [collar(1)],
  })
  game.updateAllBeasts()
  const { beasts, collars, slot1: there } = game.state
  // The listed beast of level 11 takes over level 12 from the slot, and the main beast, which was
  // missing from the collection, is added at the end.
  expect(beasts).toMatchObject([{ id: 'a', level: 12 }, { id: 0 }])
  expect(there).toEqual(beasts[0])
  expect((there || undefined)?.spirit).not.toBe(beasts[0]?.spirit)
  expect(collars.map(({ id }) => id)).toEqual([1, 2])
})

it('sells a collar once, unless a beast wears it', () => {
  const game = play({ collars: [collar(1), collar(2)] })
  game.setCollar(collar(1), 3)
  // Collar 1 is worn and stays, collar 2 is sold for 20 coins, and the repeated sale finds
  // nothing.
  for (const id of [1, 2, 2]) game.sellCollar(id)
  expect(game.state).toMatchObject({ collarSelected3: { id: 1 }, collars: [{ id: 1 }], coins: 20 })
})
