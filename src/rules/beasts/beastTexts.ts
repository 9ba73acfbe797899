import { parseJson } from '../json'
import type { BeastRecord } from './beastRecords'

/** A beast from the JSON text that a row of the server carries. Nothing is sure to be in it. */
export const beastIn = (text: string | null | undefined): Partial<BeastRecord> =>
  (parseJson(text) as Partial<BeastRecord> | null | undefined) ?? {}

export const kindIn = (text: string | null | undefined): string | undefined => beastIn(text).img
