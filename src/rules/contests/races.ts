import { SECOND, now as timeNow } from '../clock'
import type { WordRecord } from '../course/courseRecords'
import { getCountryByFlag } from '../texts/countries'
import type { RaceGrade, RacePlayer, RaceQuestion } from './raceRecords'

/** From an answer to the next question: meanwhile the racer sees what was right. */
export const UNTIL_NEXT_QUESTION = 1200

/** What the maker of a room may ask of each racer, in coins. */
export const HIGHEST_FEE = 1000

/** What a race can ask. */
export const raceTypes = [
  { id: 'all', name: 'All' },
  { id: 'commonWords', name: 'Common Words' },
  { id: 'numbers', name: 'Numbers' },
  { id: 'verbs', name: 'Verbs' },
  { id: 'grammar', name: 'Grammar' },
  { id: 'sentences', name: 'Sentences' },
  { id: 'matching', name: 'Matching' },
] as const

export const raceGrades: readonly { id: RaceGrade; name: string }[] = [
  { id: 'all', name: 'All' },
  { id: 0, name: 'Entrance' },
  ...Array.from({ length: 8 }, (_, place) => ({ id: place + 1, name: `Grade ${place + 1}` })),
  ...Array.from({ length: 6 }, (_, place) => ({ id: place + 9, name: `BW ${place + 9}` })),
]

export const getTypeName = (id: unknown): string => raceTypes.find(type => type.id === id)?.name ?? 'All'

type Racer = Pick<RacePlayer, 'position' | 'timestamp'>
const byPosition = (one: Racer, other: Racer) => other.position - one.position || (one.timestamp ?? 0) - (other.timestamp ?? 0)
const byTime = (one: RacePlayer, other: RacePlayer) =>
  one.time! - other.time! || other.position - one.position || other.correct - one.correct

/** The racers by their places: first whoever has finished, then the others as far as they have come. */
export const sortResults = (racers?: readonly RacePlayer[]): RacePlayer[] => [
  ...(racers ?? []).filter(({ time }) => time).sort(byTime),
  ...(racers ?? []).filter(({ time }) => !time).sort(byPosition),
]

/** Who leads among those still running, or "". */
export const getFirstPlaceUsername = (racers: readonly RacePlayer[]): string =>
  racers.filter(({ time }) => !time).sort(byPosition)[0]?.username ?? ''

/** How many of a hundred answers were right. */
export const calculatePercentage = (correct?: number, incorrect?: number): number =>
  Math.round((100 * (correct ?? 0)) / ((correct ?? 0) + (incorrect ?? 0))) || 0

/** How one question was answered. A race that was only watched leaves empty entries. */
export type RaceAnswer = { correct?: boolean; question?: string; correctAnswer?: string; yourAnswer?: string }
export type ReviewedItem = Partial<WordRecord> & { yourAnswer?: string; color?: string }

const RIGHT = 'rgb(50, 199, 71)'

/** The questions that may be shown by now, with the player's own marks: what everybody has passed, in the end all of them. */
export function reviewQuestions(
  questions: readonly RaceQuestion[] | undefined,
  limit: number,
  answers: readonly RaceAnswer[],
  showAll: unknown,
): ReviewedItem[] {
  const shown: ReviewedItem[] = []
  for (const [place, question] of (questions ?? []).slice(0, showAll ? undefined : limit).entries()) {
    if (!question) break
    const item: ReviewedItem = question[0] ?? {}
    const answer = answers[place]
    if (answer && question[0]) {
      Object.assign(item, { yourAnswer: answer.yourAnswer, color: answer.yourAnswer === answer.correctAnswer ? RIGHT : 'red' })
    }
    shown.push(item)
  }
  return shown
}

const medals = { gold: 3, silver: 2, bronze: 1 } as const
type Medal = keyof typeof medals
type Final = { [Key in `${Medal}_username` | `${Medal}_flag`]?: string | null }
export type MedalRow = { username?: string; flag?: string; country_name?: string; points: number } & { [Key in Medal]: number }

/** Who has won how many medals in the finals, and for which country. */
export function countMedals(finals: readonly Final[]): { userArray: MedalRow[]; flagArray: MedalRow[] } {
  const users = new Map<string, MedalRow>()
  const flags = new Map<string, MedalRow>()
  const count = (table: Map<string, MedalRow>, key: string, medal: Medal, about: Partial<MedalRow>) => {
    const row = table.get(key) ?? { ...about, gold: 0, silver: 0, bronze: 0, points: 0 }
    table.set(key, { ...row, [medal]: row[medal] + 1, points: row.points + medals[medal] })
  }
  for (const final of finals) {
    for (const medal of Object.keys(medals) as Medal[]) {
      const username = final[`${medal}_username`]
      const flag = final[`${medal}_flag`] ?? undefined
      if (username) count(users, username.toLowerCase(), medal, { username, flag })
      if (flag) count(flags, flag, medal, { flag, country_name: getCountryByFlag(flag).name })
    }
  }
  const sorted = (table: Map<string, MedalRow>) => Object.values(Object.fromEntries(table)).sort((one, other) => other.points - one.points)
  return { userArray: sorted(users), flagArray: sorted(flags) }
}

/** A room's name without what stands before "~". */
export const getParsedName = <Name>(name: Name): Name | string =>
  typeof name === 'string' && name.includes('~') ? (name.split('~')[1] ?? '') : name

/** "3" of "Prelim - 3". */
export function getHeatNumber<Name>(name: Name): Name | string {
  if (typeof name !== 'string') return name
  if (name.includes('Final')) return 'Final'
  return name.split(' - ')[1] ?? name
}

/** Seconds until a race begins; 0 once it has. @public */
export const secondsUntilRun = (time?: number | null): number => (time ? Math.max(0, Math.round((time - timeNow()) / SECOND)) : 0)
