import { now, SECOND } from '../clock'

/** Whole seconds until a time; 0 for one that is past or missing. */
export const returnSecondsFromTime = (end: number | null | undefined, time = now()): number =>
  end ? Math.max(0, Math.round((end - time) / SECOND)) : 0

const count = (number: number, unit: string) => `${number} ${unit}${number === 1 ? '' : 's'}`

/** "2 minutes and 5 seconds", "40 seconds". */
export function getMinutesSeconds(seconds: number): string {
  const minutes = Math.floor(seconds / 60)
  const rest = count(seconds % 60, 'second')
  return minutes > 0 ? `${count(minutes, 'minute')} and ${rest}` : rest
}
