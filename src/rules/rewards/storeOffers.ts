import { now } from '../clock'

/** Every day shows the other half of a list: of its 1st, 3rd, 5th … or of its 2nd, 4th … entries. The first can be kept throughout. */
export function entriesOfDay<Entry>(entries: readonly Entry[] | undefined, day: number, keepFirst = false): Entry[] {
  const kept = (entries ?? []).slice(0, keepFirst ? 1 : 0)
  const others = (entries ?? []).slice(kept.length)
  return [...kept, ...others.filter((_, place) => place % 2 === day % 2)]
}

/** The offers that still run and that the player hasn't been shown. */
export const getUnseen = <Offer extends { seen?: unknown; expiration?: number }>(
  offers: readonly Offer[] | null | undefined,
  time = now(),
): Offer[] => (offers ?? []).filter(({ seen, expiration = 0 }) => !seen && expiration > time)
