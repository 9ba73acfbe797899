/*
 * Builds the opponents of teacher, road, speech and placement battles through createBossEnemy and
 * checks the fields that matter for each. Where a beast is drawn at random, a fixed luck function
 * takes the place of chance and makes the result repeatable.
 */
import { createBossEnemy } from './bossEnemies'

const least = () => 0
/**
 * Just below 1, the bound that a random fraction never reaches, so a draw lands on the last entry.
 */
const most = () => 0.999999

it('sends the teacher of the battle', () => {
  const asa = { name: 'Asa', level: 10, attack: 14, speed: 12, life: 620, img: 'direwolf', won: 150, attackSpeed: 1016 }
  expect(createBossEnemy('gradeOneTwo', 1, 2)).toMatchObject(asa)
  // An opponent name switches to the Play and Learn values: life is (2000 + 0 * 200) * 0.5 = 1100,
  // and speed 20 gives 2000 - 20 * 70 = 600 milliseconds.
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
  // Stage 12 gives attack 600 + 6.5 * 12 = 678 and life 13,800 + 12,000; a numeric grade counts as
  // stage 0.
  expect(createBossEnemy('legendaryBeasts', grade)).toMatchObject(enemy)
})

it('sends a speech professor with any legendary beast', () => {
  const professor = (luck: () => number, roadLevel?: number) =>
    createBossEnemy('speechInstitution', 8, 2, roadLevel, 'wolf', false, undefined, 1, luck)
  expect(professor(least)).toMatchObject({ name: 'Your professor', level: 70, attack: 2600, life: 90_000, img: 'crocodile' })
  // A road level overrides the life set by the boss number: 100,000 + 300 * 4.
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
