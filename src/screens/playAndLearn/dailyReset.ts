import { DAY, now, SECOND } from '../../rules/clock'

/** Seconds until the daily reset at midnight, UTC. */
export const secondsUntilReset = (time = now()): number => Math.round((DAY - (time % DAY)) / SECOND)
