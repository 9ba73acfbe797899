/*
 * Checks how battles start by running setUpSides on one fixed player with different launches and
 * comparing the hero and enemy that come back. A table covers battles against a single opponent,
 * and a last case covers a trainer's line-up. Luck is pinned, so the expected numbers stay the
 * same from run to run.
 */
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { setUpSides } from './setUp'
import { testBeast } from './testBattle'

const half = () => 0.5

describe('both sides before the first question', () => {
  // Two places are filled, with different attack and level, so that an average can't be mistaken
  // for either beast's own value: (100 + 200) / 2 = 150 and (30 + 40) / 2 = 35.
  const player: Parameters<typeof setUpSides>[2] = {
    curBeast: { ...testBeast, level: 30 },
    slot1: false,
    slot2: { ...testBeast, id: 'c', attack: 200, level: 40 },
    slot3: false,
    slot4: false,
    titles: [],
    xp: 900,
    grade: 'L7',
    speechRoadLevel: 0,
    collarSelected: {},
    collarSelected1: {},
    collarSelected2: {},
    collarSelected3: {},
    collarSelected4: {},
  }
  const setUp = (key: string, launch: BattleLaunch = {}) => setUpSides(key, launch, player, half)

  // Only the fields named in a row are compared. In the last row the hero fights with the recorded
  // numbers, 9 and 500, but keeps the player's tiger picture.
  it.each<{ key: string; launch?: BattleLaunch; hero: object; enemy: object }>([
    { key: 'numbersFight', hero: { attack: 214, life: 1000 }, enemy: { level: 30 } },
    { key: 'legendaryBeasts', hero: { attack: 100 }, enemy: { name: 'Brightway Road', level: 7, life: 20_800 } },
    { key: 'speechInstitution', launch: { boss: 1, finished: true }, hero: { attack: 1200, life: 20_000 }, enemy: { life: 100_300 } },
    { key: 'placementTest', launch: { redo: true }, hero: { life: 1000 }, enemy: { name: 'Lyss', img: 'sabertoothtiger', life: 500_000 } },
    {
      key: 'gradeTwoThree',
      launch: { opponentName: 'Sol', boss: 3, item: { currentGradeIndex: 2 } },
      hero: { attack: 25, speed: 25, life: 500 },
      enemy: { name: 'Sol', attack: 12, life: 1200 },
    },
    {
      key: 'clanBossesBattle',
      launch: { boss: { img: 'Yeti', attack: 900, life: 90_000 }, even_beasts: true },
      hero: { attack: 1000, life: 50_000 },
      enemy: { name: 'Clan Boss', img: 'yeti', level: 70, attackSpeed: 414 },
    },
    { key: 'theLeagueBattle', hero: { life: 1000 }, enemy: { name: 'Buck', life: 35 } },
    { key: 'arenaBattleAttack', launch: { username: 'Ben' }, hero: { attack: 400 }, enemy: { img: 'wolf', life: 21_800 } },
    {
      key: 'arenaBattleAttack',
      launch: { evenArena: true, beast: JSON.stringify({ ...testBeast, img: 'lion', life: 500, attack: 9 }) },
      hero: { attack: 9, life: 500, img: 'tiger' },
      enemy: { attack: 9, life: 500, img: 'lion' },
    },
  ])('of $key $launch', ({ key, launch, hero, enemy }) => expect(setUp(key, launch)).toMatchObject({ hero, enemy }))

  it("gives a trainer's beasts the averages of the player's, without touching the trainer", () => {
    const row = { name: 'Ragnar', img: 'lion', level: 5, attack: 5, speed: 5, life: 20, autoFill: 2 }
    const lineup = [row, { ...row }]
    const { enemyOrderedBeasts } = setUp('allCategories', { lineup })
    expect(enemyOrderedBeasts).toMatchObject([
      { attack: 150, level: 35, life: 1000 },
      { attack: 150, level: 36, life: 1200 },
    ])
    // Filling gives the two rows different levels, 35 and 36, so writing into the trainer's own
    // rows would make them differ here.
    expect(lineup[1]).toEqual(row)
  })
})
