import type { CollarRecord, NewBeast } from '../beasts/beastRecords'
import { DAY, now, SECOND } from '../clock'
import { chestRewards } from './chestRewards'
import type { CountdownPrize, CountdownPrizes } from './rewardRecords'

/** Level 1 stands for one level above the player's current beast. */
const beast = (name: string, img: string): NewBeast => ({
  name,
  img,
  level: 1,
  attack: 69,
  speed: 33,
  life: 2401,
  loyalty: 0,
  pointsOfFive: 0,
})

const chestCollar = (name: string) => chestRewards.find(reward => reward.name === name) as CollarRecord
const days = (count: number) => (count * DAY) / SECOND

/** Each wait, in seconds, starts when the prize before is collected. */
export const countdownPrizes: readonly CountdownPrize[] = [
  { id: 0, name: '1 Day', additionalTime: days(1), type: 'beast', reward: beast('White Tiger', 'whitetiger') },
  { id: 1, name: '1 Week', additionalTime: days(6), type: 'collar', reward: chestCollar('Dragonplate Collar') },
  { id: 2, name: '1 Month', additionalTime: days(23), type: 'beast', reward: beast('Unicorn', 'unicorn') },
  { id: 3, name: '3 Months', additionalTime: days(60), type: 'beast', reward: beast('Black Pegasus', 'blackpegasus') },
  { id: 4, name: '1 Year', additionalTime: days(275), type: 'collar', reward: chestCollar('The Ultimate Collar') },
]

/** The prize that counts down or waits to be collected; none after the last. */
export function runningPrize(started: CountdownPrizes): CountdownPrizes[number] | undefined {
  const prize = started.currentId === undefined ? undefined : started[started.currentId]
  return prize?.collected ? undefined : prize
}

/** When a prize can be collected that starts to count down now. */
export const collectionDateOf = ({ additionalTime }: CountdownPrize): number => now() + additionalTime * SECOND
