/*
 * Holds what the store sells for coins and what it gives away each day. Two small builders turn
 * short argument lists into complete beast and collar entries, so the sections stay readable as
 * tables. The gifts and wares are constant tables from which their types are derived, so changing
 * a row changes the type as well. The choice between coins and points yields a replaced copy of
 * one gift and leaves the table as it is.
 */
import type { CollarRecord, NewBeast } from '../beasts/beastRecords'

type Sold = { /** As the question before a purchase calls it. */ name: string; amount: 1 /** In coins. */; price: number }
export type BeastForSale = Sold & { type: 'beast'; title: string; beast: NewBeast }
export type CollarForSale = Sold & { type: 'collar' } & CollarRecord
export type TitleForSale = Sold & { type: 'title' /** The title's id. */; linkName: string }

/**
 * Prefixes the level to the name for the purchase question, as in "Lvl 40 Ice Dragon", while
 * `title` and the beast itself keep the bare name. `size` serves as both height and width.
 */
const beast = (name: string, img: string, price: number, level: number, attack: number, life: number, size: number): BeastForSale => ({
  name: `Lvl ${level} ${name}`,
  title: name,
  amount: 1,
  price,
  type: 'beast',
  beast: {
    name,
    img,
    level,
    attack,
    speed: 33,
    life,
    height: size,
    width: size,
    loyalty: 0,
    pointsOfFive: 0,
    attributesUsed: { attack: 0, speed: 0, life: 0 },
  },
})

/**
 * The collar's fields lie directly on the entry, not nested as a beast's are, so one `name` serves
 * both the sale and the collar.
 */
const collar = (name: string, price: number, rarity: number, attack: string, life: string, info: string): CollarForSale => ({
  name,
  amount: 1,
  price,
  type: 'collar',
  rarity,
  attack,
  life,
  info,
})

/** What is there to save up for. */
export const itemsForSale: readonly [
  { section: 'Beasts'; data: readonly BeastForSale[] },
  { section: 'Collars'; data: readonly CollarForSale[] },
  { section: 'Titles'; data: readonly TitleForSale[] },
] = [
  {
    section: 'Beasts',
    data: [
      beast('Ice Dragon', 'icedragon', 900_000, 40, 182, 11_018, 370),
      beast('Night Dragon', 'nightdragon', 70_000, 40, 139, 9218, 370),
      beast('Red Trex', 'redtrex', 150_000, 40, 182, 10_018, 370),
      beast('Moon Griffin', 'moongriffin', 45_000, 20, 69, 2401, 280),
      beast('White Lion', 'whitelion', 25_000, 20, 49, 919, 280),
    ],
  },
  {
    section: 'Collars',
    data: [
      collar('Collar of The Gods', 140_000, 0.0001, '32%', '65%', 'The most powerful collar in the world.'),
      collar('The Ultimate Collar', 50_000, 0.001, '25%', '50%', 'The most powerful collar in all of Quillmere.'),
      collar('Unicorn Horn Spiked Collar', 10_000, 1, '18%', '35%', 'Only a hand full were ever made..'),
    ],
  },
  { section: 'Titles', data: [{ name: 'Money Bag$', amount: 1, price: 2_000_000, type: 'title', linkName: 'money_bags_title' }] },
]

/** What the store gives away every day: `collect` names the source of the reward, `collectName` the flag of the day. */
const gifts = [
  { name: 'Point', amount: 1, type: 'points', collect: 'dailyStoreRewardCollected', collectName: 'dailyStoreRewardCollected' },
  { name: 'Coins', amount: 100, type: 'coins', collect: 'dailyExtraReward', collectName: 'dailyExtraRewardCollected' },
  { name: 'Points', amount: 5, type: 'points', collect: 'dailyPointsReward', collectName: 'dailyPointsRewardCollected' },
  { name: 'Coins', amount: 200, type: 'coins', collect: 'dailyCoinsReward', collectName: 'dailyCoinsRewardCollected' },
] as const

type Gift = (typeof gifts)[number]

/**
 * `name`, `amount` and `type` are wider than in the table, because the second gift can become 3
 * points, a combination that no row of `gifts` has.
 */
export type DailyGift = Pick<Gift, 'collect' | 'collectName'> & { name: string; amount: number; type: 'points' | 'coins' }

/** In the options the player chooses between coins and points for the second gift. */
export const getDailyGifts = (allVocabRewards: 'coins' | boolean): DailyGift[] =>
  gifts.map(gift =>
    gift.collect === 'dailyExtraReward' && !allVocabRewards ? { ...gift, name: 'Points', amount: 3, type: 'points' } : gift,
  )

/** Small things that are always for sale, for coins. */
export const wares = [
  { name: 'Trap', amount: 1, type: 'trap', price: 350 },
  { name: 'Chest', amount: 1, type: 'chest', price: 30 },
  { name: 'Food', amount: 1, type: 'food', price: 40 },
  { name: 'Food', amount: 10, type: 'food', price: 300 },
] as const

/**
 * A name alone doesn't identify a ware: food is sold singly for 40 and in tens for 300.
 */
export type Ware = (typeof wares)[number]
