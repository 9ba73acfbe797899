import { createHash } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** When each part of a course last changed, with the mark of its content at that time. */
export type Stamp = { mark: string; date: number }
export type Stamps = Record<string, { vocab: Stamp; books: Stamp }>

export const stampFile = join(__dirname, 'dates.json')

export const readStamps = (): Stamps => (existsSync(stampFile) ? JSON.parse(readFileSync(stampFile, 'utf8')) : {})

export const markOf = (part: object): string => createHash('sha256').update(JSON.stringify(part)).digest('hex').slice(0, 16)
