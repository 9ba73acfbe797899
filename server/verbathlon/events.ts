import type { RaceSettings } from '../../src/races/raceRecords'

/** A competition with its own world record: its races never change. */
export type Event = Pick<RaceSettings, 'type' | 'total'> & { title: string }

export const tracks = ['bw', 'reg'] as const
export type Track = (typeof tracks)[number]

/** Week by week each track has the next one. */
const events: Readonly<Record<Track, readonly Event[]>> = {
  bw: [
    { title: 'Verb Dash', type: 'verbs', total: 25 },
    { title: 'Grammar Sprint', type: 'grammar', total: 25 },
    { title: 'Sentence Hurdles', type: 'sentences', total: 30 },
  ],
  reg: [
    { title: 'Common Words Marathon', type: 'commonWords', total: 60 },
    { title: 'Number Relay', type: 'numbers', total: 40 },
    { title: 'Mixed Pentathlon', type: 'all', total: 40 },
  ],
}

export const eventOf = (track: Track, week: number): Event => events[track][((week % 3) + 3) % 3]!

/** Super chests by place. */
export const rewards = { '1st': 20, '2nd': 12, '3rd': 8, '4-10th': 4 } as const
const amounts = Object.values(rewards)
export const chestsFor = (place: number): number => amounts[Math.min(place, amounts.length) - 1] ?? 0

/** Qualifier points by place in a heat. */
const points = [15, 12, 10, 8, 6, 5, 4, 3, 2, 1]
export const pointsFor = (place: number): number => points[place - 1] ?? 0

export const FINALISTS = 10
export const FINAL = 6
