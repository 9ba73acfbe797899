/*
 * Ranks the exam results of a table, either as rows to show or as one player's place. Both ways
 * read through the same ladder and the same simulated company, so they follow one order: the
 * higher score first, then the fewer seconds. The table is narrowed to what the viewer or player
 * sees before anything is ranked.
 */
import type { ExamUserRow } from '../../src/rules/contests/exams'
import { companyIn, earnedPlace, entriesOf, seenBy, type Table, tableOf } from '../contests/entries'
import { type Company, findPlace, type Ladder, readLadder, type Standing, type Viewer } from '../ladder'
import { takeExam } from '../simulated/contests'
import type { Store } from '../store/store'

type Result = { score: number; seconds: number; grade: number }

const ladderOf = (table: Table): Ladder<Result> => ({
  ...entriesOf(table),
  columns: 'score, seconds, grade',
  order: { '(-score)': ({ score }) => -score, seconds: ({ seconds }) => seconds },
})
const companyOf = (table: Table): Company<Result> => ({
  players: companyIn(table, takeExam),
  // Has to agree with `order` above: 800 in 90 seconds is ahead of 800 in 95, and of two equal
  // results neither is ahead.
  isAhead: (one, other) => one.score > other.score || (one.score === other.score && one.seconds < other.seconds),
})

export const examStandings = async (store: Store, table: Table, viewer?: Viewer): Promise<ExamUserRow[]> =>
  (await readLadder(store, ladderOf(await seenBy(store, table, viewer?.player)), companyOf(table), viewer)).map(examRow)

/**
 * A score of 875 becomes "87.5". A rank of 0 or undefined leaves the key out.
 */
const examRow = ({ username, score, seconds, grade, rank }: Standing<Result>): ExamUserRow => ({
  username,
  percentage: (score / 10).toFixed(1),
  time: seconds,
  grade,
  ...(rank && { rank }),
})

/** A player's place in the exam, or 0 without a result. */
export async function examPlace(store: Store, table: Table, player: string): Promise<number> {
  const own = await tableOf(store, table, player)
  return earnedPlace(await findPlace(store, ladderOf(own), companyOf(own), player))
}
