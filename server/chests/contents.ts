import { getCurrentBeast } from '../../src/rules/beasts/beastGrowth'
import { beasts } from '../../src/rules/beasts/beastKinds'
import type { BeastRecord, CollarRecord, NewBeast } from '../../src/rules/beasts/beastRecords'
import type { Chance } from '../../src/rules/chance'
import { chestRewards } from '../../src/rules/rewards/chestRewards'
import type { RewardCounter, RewardItem } from '../../src/rules/rewards/rewardRecords'
import { type DrawnSpirit, drawSpirit } from './spirits'
import { type Weighted, weighted } from './weights'

/** What was drawn. A spirit still has to be given to somebody. */
export type Drawn = Exclude<RewardItem, { type: 'spirit' }> | { type: 'spirit'; details: DrawnSpirit }
type Draw = (luck: Chance) => Drawn

const some =
  (type: RewardCounter, amount: number): Draw =>
  () => ({ type, amount })

/** Whom one rarely meets in the wild. */
const RARE = 4
const rareBeasts: Weighted<string> = Object.values(beasts)
  .filter(({ advantage }) => advantage >= RARE)
  .map(({ img, rarity }) => [rarity, img])

/** A beast to be given. The game raises it to the level of the player's own. */
export function newborn(img: string): NewBeast {
  const start = { id: '', name: '', img, level: 1, attack: 0, speed: 0, life: 0, loyalty: 0, pointsOfFive: 1 }
  const { id: _, ...details }: BeastRecord = getCurrentBeast(start)
  return details
}

const beast: Draw = luck => ({ type: 'beast', details: newborn(weighted(rareBeasts, luck)) })

/** The better half of what ordinary chests hold. */
const COMMON_COLLAR = 100
const collars: Weighted<CollarRecord> = chestRewards.flatMap(item =>
  item.amount === undefined && item.rarity < COMMON_COLLAR ? [[item.rarity, item] as const] : [],
)

const spirit: Draw = luck => ({ type: 'spirit', details: drawSpirit(luck) })
const collar: Draw = luck => ({ type: 'collar', collar: weighted(collars, luck) })

/** Of a hundred super chests, so many hold this. */
export const contents: Weighted<Draw> = [
  [14, spirit],
  [12, beast],
  [10, collar],
  [8, some('coins', 100)],
  [7, some('coins', 150)],
  [6, some('coins', 250)],
  [3, some('coins', 500)],
  [1, some('coins', 2000)],
  [10, some('points', 3)],
  [5, some('points', 6)],
  [2, some('points', 12)],
  [7, some('potions', 3)],
  [6, some('traps', 3)],
  [4, some('food', 5)],
  [3, some('arenaAttacksExtra', 3)],
  [2, some('superChests', 2)],
]

/** A player's first super chest holds a beast: somebody new to play with. */
export const drawReward = (luck: Chance, isFirst = false): Drawn => (isFirst ? beast : weighted(contents, luck))(luck)

/** What else the chest could have held, with the reward among it. */
export function drawPossible(reward: RewardItem, luck: Chance): (RewardItem | Drawn)[] {
  const others = [beast, spirit, collar, some('coins', 500), some('points', 12)].map(draw => draw(luck))
  const place = others.findIndex(({ type }) => type === reward.type)
  return others.with(place, reward as Drawn)
}
