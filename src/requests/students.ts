import { storage } from '../platform/storage'
import { inTime } from '../platform/timeLimit'
import type { RankingRow } from '../rules/contests/rankingRecords'
import { parseJson } from '../rules/json'
import { holdsNothing, type Where } from './ask'

const TIME_LIMIT = 20_000

/** The best students of a course ("all"), or everybody in a class. Nothing for an answer that can't be read. */
export async function getStudents({ server, language }: Where, scope: string): Promise<unknown> {
  const address = `${server}api/quillmere/get-users/${encodeURIComponent(scope)}/${encodeURIComponent(language)}`
  const text = await inTime(TIME_LIMIT, async signal => (await fetch(address, { signal })).text())
  return parseJson(text)
}

export const isTable = (answer: unknown): answer is RankingRow[] => Array.isArray(answer) && !holdsNothing(answer)

type Table = 'all' | 'class'
/** Whose table was kept: by now the player may be in another course or class. */
type Kept = { of: string; rows: RankingRow[] }
const nameOf = (scope: string, language: string) => `${scope.toLowerCase()} ${language}`

export const keepTable = (table: Table, scope: string, language: string, rows: readonly RankingRow[]): Promise<void> =>
  storage.set(table, JSON.stringify({ of: nameOf(scope, language), rows })).catch(() => {})

export async function keptTable(table: Table, scope: string, language: string): Promise<RankingRow[] | undefined> {
  const kept = parseJson(await storage.get(table).catch(() => undefined)) as Kept | null | undefined
  return kept?.of === nameOf(scope, language) && isTable(kept.rows) ? kept.rows : undefined
}
