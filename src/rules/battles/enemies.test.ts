import type { BeastRecord, OpponentBeast } from '../beasts/beastRecords'
import { arrayOfLegends, extractRoadLevel, getLegendaryBeast } from '../beasts/legendaryBeasts'
import { createBossEnemy } from './bossEnemies'
import { buildEnemyObject, createAutoFillLineup, createExploreEnemy, createRandomEnemy, selectWhichEnemy } from './enemies'

const least = () => 0
const most = () => 0.999999
const beast: BeastRecord = { id: 0, name: 'Wolf', img: 'wolf', level: 20, attack: 38, speed: 33, life: 452, loyalty: 0, pointsOfFive: 0 }

it('paces an enemy by its speed', () => {
  expect(buildEnemyObject('Lyss', 1, 1, 33, 10)).toMatchObject({ attackSpeed: 333.5, img: 'wolf', beastName: 'Wolf', eCurLife: 10 })
  expect(buildEnemyObject('Lyss', 1, 1, 0, 10, 'constructor')).toMatchObject({ attackSpeed: 2000, beastName: 'wolf' })
})

it('sends the teacher of the battle', () => {
  const asa = { name: 'Asa', level: 10, attack: 14, speed: 12, life: 620, img: 'direwolf', won: 150, attackSpeed: 1016 }
  expect(createBossEnemy('gradeOneTwo', 1, 2)).toMatchObject(asa)
  expect(createBossEnemy('gradeOneTwo', 1, 2, undefined, 'wolf', false, 'Lestel', 0.5)).toMatchObject({
    ...asa,
    name: 'Lestel',
    attack: 12,
    speed: 20,
    life: 1100,
    attackSpeed: 600,
  })
  expect(createBossEnemy('constructor', 1)).toBeUndefined()
})

it.each([
  ['L12', { name: 'Brightway Road', level: 12, img: 'snowunicorn', attack: 678, speed: 33, life: 25_800 }],
  ['L100', { img: 'goldenpegasus', attack: 1250, life: 113_800 }],
  ['L25', { img: 'phantom', beastName: 'Phantom' }],
  [3, { level: 0, img: 'crocodile', attack: 600, life: 13_800 }],
] as const)('meets the legendary beast of stage %s', (grade, enemy) => {
  expect(createBossEnemy('legendaryBeasts', grade)).toMatchObject(enemy)
})

it('sends a speech professor with any legendary beast', () => {
  const professor = (luck: () => number, roadLevel?: number) =>
    createBossEnemy('speechInstitution', 8, 2, roadLevel, 'wolf', false, undefined, 1, luck)
  expect(professor(least)).toMatchObject({ name: 'Your professor', level: 70, attack: 2600, life: 90_000, img: 'crocodile' })
  expect(professor(most, 4)).toMatchObject({ life: 101_200, img: 'firephoenix' })
})

it('tests beginners against Lyss', () => {
  expect(createBossEnemy('placementTest', 0, undefined, undefined, 'grizzlybear')).toMatchObject({
    name: 'Lyss',
    img: 'minotaur',
    life: 500,
  })
  expect(createBossEnemy('placementTest', 0, undefined, undefined, 'wolf', true)).toMatchObject({ img: 'direwolf', life: 500_000 })
})

it('knows the road', () => {
  expect(arrayOfLegends).toHaveLength(39)
  expect([null, 7, 'L12'].map(extractRoadLevel)).toEqual([0, 7, 12])
  expect([25, 64, 100, 103].map(getLegendaryBeast)).toEqual(['phantom', 'phantom', 'goldenpegasus', 'phantom'])
})

it('makes a wild beast as strong as the hero', () => {
  expect(createRandomEnemy('whitetiger', beast, 1000, 100, least)).toMatchObject({
    name: 'White Tiger',
    level: 20,
    attack: 96 * 0.9,
    life: 1010,
    attackSpeed: 333.5,
  })
  const strongest = createRandomEnemy('wolf', { ...beast, level: 70 }, 0, 100, most)
  expect(strongest).toMatchObject({ name: 'Wolf', attack: (104 + 46 * 19) * 0.9, life: 484 })
  expect(createRandomEnemy('wolf', { ...beast, level: 3, speed: 0 }, 1, 1, least).attackSpeed).toBe(1700)
})

it('chooses the wild beast', () => {
  expect(selectWhichEnemy(beast, 1000, 0, null, 100, 0, most).img).toBe('anaconda')
  expect(selectWhichEnemy(beast, 1000, 5, null, 100, 0, most).img).toBe('blackstallion')
  // A troll's advantage of 4 at level 20, and 2 % for each place.
  expect(selectWhichEnemy(beast, 1000, 5, { beast: 'troll' }, 100, 5, least).life).toBe(Math.round(1240 * 1.1 * 1.01))
})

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
  expect(filled.map(({ attack, speed, level, life }) => [attack, speed, level, life])).toEqual([
    [15, 4, 6, 151],
    [15, 4, 6, 151],
    [15, 4, 7, 181],
  ])
})
