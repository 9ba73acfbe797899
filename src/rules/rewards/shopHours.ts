import { HOUR, now } from '../clock'
import type { CurrentShop } from './rewardRecords'

type Hours = Pick<CurrentShop, 'perHour' | 'maxHours' | 'timeStarted'>

/** The whole coins that a shop has earned, of the most that it holds. A clock set back earns nothing. */
export function getShopIncome({ perHour, maxHours, timeStarted }: Hours, time = now()): { earned: number; max: number; percent: number } {
  const max = perHour * maxHours
  const earned = Math.max(0, Math.min(max, Math.floor(((time - timeStarted) / HOUR) * perHour)))
  return { earned, max, percent: Math.floor((earned / max) * 100) || 0 }
}

/** A full shop earns nothing more until its coins are collected. */
export function isShopFull(shop: Hours, time = now()): boolean {
  const { earned, max } = getShopIncome(shop, time)
  return earned >= max
}
