import type { RaceSettings } from '../../src/rules/contests/raceRecords'

/** A competition with its own world record: its races never change. `id` names the title of whoever wins the final. */
type Event = Pick<RaceSettings, 'type' | 'total'> & { id: string; title: string }

export const tracks = ['bw', 'reg'] as const
export type Track = (typeof tracks)[number]

const event = (id: string, title: string, type: string): Event => ({ id, title, type, total: Number(title.split(' ').at(-1)) })

/** Week by week each track has the next one. */
const events: Readonly<Record<Track, readonly Event[]>> = {
  bw: [
    event('bw-all10', 'BW All 10', 'all'),
    event('bw-v10', 'BW Verbs 10', 'verbs'),
    event('bw-m20', 'BW Matching 20', 'matching'),
    event('bw-all20', 'BW All 20', 'all'),
    event('bw-cw10', 'BW Common Words 10', 'commonWords'),
    event('bw-g10', 'BW Grammar 10', 'grammar'),
    event('bw-a40', 'BW All 40', 'all'),
    event('bw-n10', 'BW Numbers 10', 'numbers'),
    event('bw-s10', 'BW Sentences 10', 'sentences'),
    event('bw-m10', 'BW Matching 10', 'matching'),
    event('bw-a100', 'BW All 100', 'all'),
  ],
  reg: [
    event('cw20', 'Common Words 20', 'commonWords'),
    event('a50', 'All 50', 'all'),
    event('v20', 'Verbs 20', 'verbs'),
    event('n20', 'Numbers 20', 'numbers'),
    event('a100', 'All 100', 'all'),
    event('s20', 'Sentences 20', 'sentences'),
    event('a10', 'All 10', 'all'),
    event('g20', 'Grammar 20', 'grammar'),
    event('cw30', 'Common Words 30', 'commonWords'),
    event('a200', 'All 200', 'all'),
    event('a20', 'All 20', 'all'),
  ],
}

export const eventOf = (track: Track, week: number): Event => events[track].at(week % events[track].length)!

/** Super chests by place. */
export const rewards = { '1st': 20, '2nd': 12, '3rd': 8, '4-10th': 4 } as const
const amounts = Object.values(rewards)
export const chestsFor = (place: number): number => amounts[Math.min(place, amounts.length) - 1] ?? 0

/** Qualifier points by place in a heat. */
const points = [15, 12, 10, 8, 6, 5, 4, 3, 2, 1]
export const pointsFor = (place: number): number => points[place - 1] ?? 0

export const FINALISTS = 10
export const FINAL = 6
