import { type Chance, chance, getRandomInArray } from '../chance'
import { HOUR, now } from '../clock'
import type { SpecialOffer } from './rewardRecords'

const forExperienced = { timeLeft: 24, xpNeeded: 1100 }

/** Deals that the store offers now and then. A beast of level 1 joins one level above the player's own. */
export const offers: readonly SpecialOffer[] = [
  {
    key: 'coinDealForestFairy',
    title: 'Forest Fairy Deal',
    subtitle: 'Obtain a very rare and powerful beast',
    percentOff: 60,
    cost: 250_000,
    type: 'beast',
    details: {
      name: 'Forest Fairy',
      img: 'forestfairy',
      level: 1,
      attack: 282,
      speed: 33,
      life: 31_018,
      loyalty: 0,
      pointsOfFive: 0,
    },
    ...forExperienced,
  },
  {
    key: 'coinDealOneCollar',
    title: 'The Best Collar in the Game',
    subtitle: 'One time coin price',
    percentOff: 50,
    cost: 800_000,
    type: 'collar',
    details: { rarity: 1, name: 'The ONE Collar', attack: '40%', life: '75%', info: 'The most powerful collar ever created!' },
    ...forExperienced,
  },
]

/** One of the deals open to a player with so much XP, from now on running out. */
export function getRandomDeal(xp: number, time = now(), luck: Chance = chance): SpecialOffer | undefined {
  const deal = getRandomInArray(
    offers.filter(({ xpNeeded = 0 }) => xpNeeded <= xp),
    luck,
  )
  return deal ? { ...structuredClone(deal), expiration: time + deal.timeLeft * HOUR } : undefined
}
