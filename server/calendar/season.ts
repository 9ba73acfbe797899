/*
 * Makes the reward track of a month from the month's number, without storing it. Each level has a
 * free and a paid reward: both come from repeating lists, but on some levels a treasure takes the
 * paid side. Beasts are drawn by season and level, so the whole track follows from the month.
 * Seasons count from January 2025 as number 1.
 */
import type { CollarRecord } from '../../src/rules/beasts/beastRecords'
import { chestRewards } from '../../src/rules/rewards/chestRewards'
import type { RewardCounter, RewardItem, SeasonRow } from '../../src/rules/rewards/rewardRecords'
import { pick } from '../simulated/luck'
import { grownBeast } from './events'
import { month, monthOf } from './periods'

const LEVELS = 50
const FIRST_MONTH = monthOf(Date.UTC(2025, 0)).id

type Step = [type: RewardCounter, amount: number]
/** Both sides go through their lists again and again; amounts grow with the level. */
const free: readonly Step[] = [
  ['coins', 30],
  ['food', 2],
  ['coins', 50],
  ['potions', 1],
  ['points', 1],
]
const paid: readonly Step[] = [
  ['coins', 80],
  ['arenaAttacksExtra', 1],
  ['points', 2],
  ['traps', 1],
  ['coins', 120],
]

/** The levels with a golden frame. */
const treasures: Readonly<Record<number, { collar: string } | { beasts: readonly string[]; level: number }>> = {
  8: { collar: 'Cloth Collar' },
  16: { beasts: ['lion', 'elephant', 'bear', 'silverback'], level: 10 },
  24: { collar: 'Leather Collar' },
  32: { beasts: ['minotaur', 'griffin', 'yeti', 'whitelion'], level: 15 },
  40: { collar: 'Crocodile Tooth Collar' },
  45: { collar: 'Dragonplate Collar' },
  50: { beasts: ['snowunicorn', 'trex', 'moongriffin', 'direwolf'], level: 20 },
}

/**
 * Coins grow by 2 a level, other things by 1 every 20 levels. Free level 1 gives 32 coins, and
 * level 20, the fifth step of its round, gives 2 points.
 */
const stepReward = (steps: readonly Step[], level: number): RewardItem => {
  const [type, amount] = steps[(level - 1) % steps.length]!
  return { type, amount: type === 'coins' ? amount + 2 * level : amount + Math.floor(level / 20), collected: false }
}

/**
 * Gives undefined on ordinary levels, where the caller falls back to the paid list.
 */
function treasure(level: number, season: number): RewardItem | undefined {
  const found = treasures[level]
  if (!found) return undefined
  if ('beasts' in found) {
    const img = pick(found.beasts, 'season', season, level)
    // Leaves out the id, which grownBeast sets to 0 whatever the beast.
    const { id: _, ...details } = grownBeast(img, found.level)
    return { type: 'beast', amount: 1, details, collected: false }
  }
  // Found by its exact name, so a collar renamed in chestRewards must be renamed in treasures too.
  const collar = chestRewards.find(({ name }) => name === found.collar) as CollarRecord
  return { type: 'collar', amount: 1, collar, collected: false }
}

/** The season of the reward track: a month long, and the same whenever it is asked for. */
export function brightwaySeason(now: number) {
  const { id, end } = monthOf(now)
  const season = id - FIRST_MONTH + 1
  const rewards = Array.from({ length: LEVELS }, (_, place): SeasonRow => {
    const level = place + 1
    const row = { free: stepReward(free, level), paid: treasure(level, season) ?? stepReward(paid, level) }
    // Level 1 takes 100 tokens, level 50 takes 492.
    return { level, tokens: 100 + 8 * place, ...row }
  })
  return { id: season, end_date: end, rewards: JSON.stringify(rewards), end_reward: 50, end_tokens: 400 }
}

/** The arena's seasons are months too, and carry the same numbers. */
export const seasonNumber = (period: { id: number }): number => period.id - FIRST_MONTH + 1
/**
 * The inverse of seasonNumber: season 13 gives month 1512, January 2026.
 */
export const seasonMonth = (season: number) => month(season + FIRST_MONTH - 1)
