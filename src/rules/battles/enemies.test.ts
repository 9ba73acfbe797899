/*
 * Pins down how opponents get their strength: from fixed values, from the hero's own values with a
 * little luck, or from the averages of the player's beasts. The luck functions least and most push
 * a draw to either end of its range, so exact numbers can be expected.
 */
import type { BeastRecord, OpponentBeast } from '../beasts/beastRecords'
import { buildEnemyObject, createAutoFillLineup, createExploreEnemy, createRandomEnemy, selectWhichEnemy } from './enemies'

const least = () => 0
const most = () => 0.999999
const beast: BeastRecord = { id: 0, name: 'Wolf', img: 'wolf', level: 20, attack: 38, speed: 33, life: 452, loyalty: 0, pointsOfFive: 0 }

it('paces an enemy by its speed', () => {
  expect(buildEnemyObject('Lyss', 1, 1, 33, 10)).toMatchObject({ attackSpeed: 333.5, img: 'wolf', beastName: 'Wolf', eCurLife: 10 })
  // An unknown kind keeps its image text but takes the name wolf; speed 0 leaves the full 2000
  // milliseconds.
  expect(buildEnemyObject('Lyss', 1, 1, 0, 10, 'constructor')).toMatchObject({ attackSpeed: 2000, beastName: 'wolf' })
})

it('makes a wild beast as strong as the hero', () => {
  expect(createRandomEnemy('whitetiger', beast, 1000, 100, least)).toMatchObject({
    name: 'Adult Whitetiger',
    level: 20,
    attack: 96 * 0.9,
    life: 1010,
    attackSpeed: 333.5,
  })
  // A life base of 0 falls back to the beast's own 452, and 452 * 1.07 rounds to 484. The 46
  // levels above 24 add 19 attack each before the factor 0.9.
  const strongest = createRandomEnemy('wolf', { ...beast, level: 70 }, 0, 100, most)
  expect(strongest).toMatchObject({ name: 'Legendary Wolf', attack: (104 + 46 * 19) * 0.9, life: 484 })
  // Below level 6 the pause is 300 milliseconds shorter, here 2000 - 300.
  expect(createRandomEnemy('wolf', { ...beast, level: 3, speed: 0 }, 1, 1, least).attackSpeed).toBe(1700)
})

it('chooses the wild beast', () => {
  expect(selectWhichEnemy(beast, 1000, 0, null, 100, 0, most).img).toBe('anaconda')
  expect(selectWhichEnemy(beast, 1000, 5, null, 100, 0, most).img).toBe('blackstallion')
  // A troll's advantage of 4 at level 20, and 2 % for each place.
  expect(selectWhichEnemy(beast, 1000, 5, { beast: 'troll' }, 100, 5, least).life).toBe(Math.round(1240 * 1.1 * 1.01))
})

/**
 * A function rather than a constant, because filling a line-up writes into the opponents; a shared
 * object would take the last one's extra life and level too.
 */
const opponent = (): OpponentBeast => ({ name: 'Kal', level: 1, attack: 1, speed: 1, life: 1, img: 'wolf', won: 1150 })

it('sends a line-up, or says that there is none', () => {
  expect(createExploreEnemy([opponent()])).toMatchObject([{ name: 'Kal', won: 1150 }])
  const tell = jest.fn()
  expect(createExploreEnemy(undefined, tell)).toEqual([])
  expect(tell).toHaveBeenCalledWith('No opponent.')
})

it("fills a line-up with the player's averages", () => {
  const side = [
    { title: 'Main', gradeNeeded: 0, beast: { ...beast, attack: 10, life: 100, level: 5, speed: 3 } },
    { title: 'Slot 1', gradeNeeded: 1, beast: { ...beast, attack: 20, life: 201, level: 6, speed: 4 } },
  ]
  const filled = createAutoFillLineup([opponent(), opponent(), opponent()], side)
  // Averages are rounded: life 150.5 becomes 151, and the last opponent gains round(151 * 0.2) =
  // 30 life and one level.
  expect(filled.map(({ attack, speed, level, life }) => [attack, speed, level, life])).toEqual([
    [15, 4, 6, 151],
    [15, 4, 6, 151],
    [15, 4, 7, 181],
  ])
})
