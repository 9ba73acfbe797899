/*
 * Sets up the sections of Play and Learn and the star-reward track for a new player, and brings
 * saved copies of both up to today's shape. Sections and track are built once, when the module
 * loads, so the beast rewards in the track carry the time of that moment. The two update functions
 * start from a deep copy of these constants and lay the player's progress over it. Rewards are
 * matched by level, sections by id and slots by position, so those numbers must keep their meaning
 * between versions of the data.
 */
import { beasts } from '../beasts/beastKinds'
import type { CollarRecord } from '../beasts/beastRecords'
import { now } from '../clock'
import { lookUp } from '../lookUp'
import type { RewardCounter, RewardItem } from '../rewards/rewardRecords'
import type { GradeSection, StarReward } from './schoolRecords'

/**
 * `slots` is the length of all twelve lists. A category's stars and kinds run parallel: the same
 * index means the same battle in both.
 */
const school = (id: number, name: string, maxBeastAdvantage: number, slots: number): GradeSection => {
  // A function, so that each category gets an array of its own; with one shared array, a star won
  // in verbs would show in numbers too.
  const stars = () => Array<number>(slots).fill(0)
  const kinds = () => Array<string>(slots).fill('')
  return {
    id,
    name,
    maxBeastAdvantage,
    commonWords: stars(),
    numbers: stars(),
    verbs: stars(),
    sentences: stars(),
    grammar: stars(),
    letters: stars(),
    commonWordsBeasts: kinds(),
    numbersBeasts: kinds(),
    verbsBeasts: kinds(),
    sentencesBeasts: kinds(),
    grammarBeasts: kinds(),
    lettersBeasts: kinds(),
  }
}

/** Stands for 25 stages of Brightway Road; it gets its lists when it is shown. */
const road = (id: number, name: string): GradeSection => ({ id, name, isBW: true })

/** The sections of Play and Learn as a new player has them. */
export const gradeBattlesArray: readonly GradeSection[] = [
  school(0, 'Entrance', 0, 4),
  school(1, 'Grade 1', 4, 4),
  school(2, 'Grade 2', 5, 5),
  school(3, 'Grade 3', 6, 5),
  school(4, 'Grade 4', 7, 6),
  school(5, 'Grade 5', 8, 6),
  school(6, 'Grade 6', 9, 7),
  school(7, 'Grade 7', 10, 7),
  school(8, 'Grade 8', 12, 8),
  road(9, 'BW 1'),
  road(10, 'BW 2'),
  road(11, 'BW 3'),
  road(12, 'BW 4'),
  road(13, 'BW 5'),
  road(14, 'BW 6'),
]

/**
 * Keyed by `img`, since the prizes name a beast by its picture. If two beasts shared an `img`, the
 * later one would stay.
 */
const rewardBeastNames: Readonly<Record<string, { img: string; name: string }>> = Object.fromEntries(
  Object.values(beasts).map(({ img, name }) => [img, { img, name }]),
)

/** A beast as a reward. Its level 1 stands for one above the player's current beast. */
export function getRewardBeast(kind: string): RewardItem {
  // An unknown kind becomes the White Pegasus instead of failing, even "constructor", a name that
  // plain objects inherit.
  const { img, name } = lookUp(rewardBeastNames, kind) ?? { img: 'pegasus', name: 'White Pegasus' }
  // All reward beasts have the same strength and size; only name and picture depend on the kind.
  return {
    type: 'beast',
    amount: 1,
    title: `Lv40 Rare ${name}`,
    details: {
      name,
      img,
      level: 1,
      attack: 136,
      speed: 33,
      life: 9018,
      loyalty: 1,
      height: 370,
      width: 370,
      pointsOfFive: 0,
      attributesUsed: { attack: 0, speed: 0, life: 0 },
      timestamp: now(),
    },
  }
}

type RewardCollar = CollarRecord & { amount: 1; type?: 'collar' }

const crocodileTooth: RewardCollar = {
  amount: 1,
  rarity: 6,
  name: 'Crocodile Tooth Collar',
  attack: '10%',
  life: '18%',
  info: 'Made from the teeth of an alligator.',
}
const fur: RewardCollar = { amount: 1, rarity: 50, name: 'Fur Collar', attack: '5%', life: '12%', info: 'Made from animal fur.' }
/**
 * Attack and life are plain numbers here, while the other collars have percentages as strings.
 */
const bronzePlate: RewardCollar = {
  amount: 1,
  rarity: 20,
  name: 'Bronze Plate Collar',
  attack: 15,
  life: 200,
  info: 'Crafted by blacksmiths across Quillmere.',
}
const dragonplate: RewardCollar = {
  amount: 1,
  rarity: 3,
  name: 'Dragonplate Collar',
  attack: '13%',
  life: '25%',
  info: 'Forged in the lava caves of the west.',
}
const ultimate: RewardCollar = {
  amount: 1,
  rarity: 0.001,
  name: 'The Ultimate Collar',
  type: 'collar',
  attack: '25%',
  life: '50%',
  info: 'The most powerful collar in all of Quillmere.',
}

/**
 * The first element decides what the second holds, so checking `type` in createReward also narrows
 * `what`, without casts.
 */
type Prize = [type: RewardCounter | 'chest', amount: number] | [type: 'beast', kind: string] | [type: 'collar', collar: RewardCollar]

/** One for every 10 stars, from the first on. */
const prizes: Prize[] = [
  ['chest', 1],
  ['traps', 1],
  ['points', 1],
  ['beast', 'minotaur'],
  ['beast', 'gorilla'],
  ['collar', crocodileTooth],
  ['traps', 1],
  ['coins', 50],
  ['collar', fur],
  ['food', 4],
  ['potions', 2],
  ['coins', 100],
  ['food', 2],
  ['arenaAttacksExtra', 2],
  ['coins', 20],
  ['potions', 4],
  ['beast', 'lion'],
  ['coins', 100],
  ['arenaAttacksExtra', 1],
  ['beast', 'pegasus'],
  ['food', 3],
  ['potions', 4],
  ['coins', 60],
  ['traps', 2],
  ['collar', bronzePlate],
  ['coins', 150],
  ['chest', 1],
  ['food', 4],
  ['points', 2],
  ['potions', 5],
  ['coins', 25],
  ['points', 4],
  ['beast', 'blackwolf'],
  ['arenaAttacksExtra', 1],
  ['chest', 1],
  ['arenaAttacksExtra', 3],
  ['points', 1],
  ['coins', 25],
  ['coins', 10],
  ['food', 5],
  ['potions', 1],
  ['beast', 'eviltroll'],
  ['food', 1],
  ['coins', 45],
  ['potions', 1],
  ['beast', 'woollymamoth'],
  ['points', 1],
  ['traps', 2],
  ['chest', 1],
  ['collar', dragonplate],
  ['food', 3],
  ['coins', 100],
  ['arenaAttacksExtra', 1],
  ['points', 3],
  ['traps', 1],
  ['food', 4],
  ['beast', 'griffin'],
  ['traps', 1],
  ['chest', 1],
  ['coins', 60],
  ['potions', 2],
  ['arenaAttacksExtra', 2],
  ['points', 1],
  ['coins', 40],
  ['food', 2],
  ['traps', 2],
  ['chest', 1],
  ['potions', 4],
  ['collar', crocodileTooth],
  ['coins', 55],
  ['arenaAttacksExtra', 1],
  ['points', 2],
  ['coins', 20],
  ['beast', 'snowunicorn'],
  ['traps', 1],
  ['food', 5],
  ['beast', 'dragon'],
  ['collar', ultimate],
  ['coins', 45],
  ['traps', 2],
  ['potions', 3],
  ['chest', 1],
  ['points', 1],
  ['arenaAttacksExtra', 1],
  ['coins', 60],
  ['points', 3],
  ['food', 4],
  ['coins', 130],
  ['chest', 1],
  ['coins', 120],
  ['traps', 2],
  ['beast', 'direwolf'],
  ['beast', 'trex'],
]

/** Every row gets a record of its own: collecting one collar leaves its twin on a later row alone. */
function createReward([type, what]: Prize): RewardItem {
  if (type === 'beast') return getRewardBeast(what)
  // Levels 6 and 69 both name `crocodileTooth`. A later structuredClone of the track would not
  // part them, as it keeps shared references shared; the copy has to be made here.
  if (type === 'collar') return { type, amount: 1, collar: { ...what } }
  return { type, amount: what }
}

/** The star-reward track as a new player has it. */
export const starRewards: readonly StarReward[] = prizes.map((prize, index) => {
  // The level comes from the position alone: the first prize costs 10 stars, the 93rd 930. A row
  // inserted in the middle moves every later prize to a new level, while collected rewards are
  // saved under the old one.
  const level = index + 1
  return { level, tokens: 10 * level, isBW: level % 2 === 0 ? 1 : 0, reward: createReward(prize) }
})

/** Today's track for a player of before. A reward that was collected stays the one that it was. */
export function updateStarRewards(saved: readonly StarReward[]): StarReward[] {
  const collected = new Map(saved.filter(({ reward }) => reward?.collected).map(row => [row.level, row]))
  // The copy keeps changes to a player's rows out of `starRewards`. Collected rows go in as the
  // saved objects themselves, and a saved level that today's track lacks is dropped.
  return structuredClone([...starRewards]).map(row => collected.get(row.level) ?? row)
}

/** Today's sections for a player of before, with the stars that were won and the opponents that were drawn. */
export const updateGradeBattles = (saved: readonly GradeSection[]): GradeSection[] =>
  structuredClone([...gradeBattlesArray]).map(section => {
    // Without a saved section of this id the spread of undefined gives an empty object, and the
    // section comes out as new.
    const before: Readonly<Record<string, unknown>> = { ...saved.find(({ id }) => id === section.id) }
    const today = Object.entries(section).map(([name, value]) => {
      const won = before[name]
      // Today's length wins: saved stars [3, 2] on four slots become [3, 2, 0, 0], and surplus
      // ones are cut off. Values that are not lists, such as the name, are always today's.
      return [name, Array.isArray(value) && Array.isArray(won) ? value.map((none, place) => won[place] ?? none) : value]
    })
    // `before` goes first so that today's values override it, yet fields that only the save has
    // survive, such as the lists of a road section.
    return { ...before, ...Object.fromEntries(today) }
  })
