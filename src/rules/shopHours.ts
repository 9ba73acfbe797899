import { HOUR, now } from './clock'
import type { CurrentShop } from './records'

/** A full shop earns nothing more until its coins are collected. */
export function isShopFull({ perHour, maxHours, timeStarted }: Pick<CurrentShop, 'perHour' | 'maxHours' | 'timeStarted'>, time = now()) {
  const earned = Math.floor(((time - timeStarted) / HOUR) * perHour)
  return earned >= perHour * maxHours
}
