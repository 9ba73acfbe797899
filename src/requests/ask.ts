import { gzipSync, strToU8 } from 'fflate'
import { Platform } from 'react-native'
import { gather } from '../platform/gather'
import { getToken, heldToken } from '../platform/identity'
import { textPieces } from '../platform/pieces'
import { inTime } from '../platform/timeLimit'
import { now } from '../rules/clock'
import type { State } from '../state/state'

/** No request may hold a player up for longer. */
const TIME_LIMIT = 20_000
/** A whole game is sent piece by piece. */
const LONG_TEXT = 100_000

/** The server said no, or something that isn't an answer. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    /** After so long it is worth another try. */
    readonly seconds?: number,
  ) {
    super('Bad response from server')
  }
}

/** Somebody else may answer for the server, like the page of a hotel's network: then nothing of what was asked is there. */
export const holdsNothing = (answer: unknown): boolean => !answer || (typeof answer === 'object' && Object.keys(answer).length === 0)

type Address = Pick<State, 'server'> & Partial<Pick<State, 'language'>>
type Options = {
  /** The body carries a fresh identity token. */
  token?: boolean
  /** What follows the name in the address; the server reads the body only. */
  query?: string
  timeLimit?: number
  /** The token alone has to be there within this time. */
  tokenLimit?: number
}

/**
 * Asks the game's server. `where` is the state, or anything else that knows the server and the course.
 * An answer of 400 or more is a refusal, always. Fields given as a list are sent as one, with the course and the token at its end.
 */
export const ask = <Answer>(where: Address, name: string, fields: object = {}, options: Options = {}): Promise<Answer> => {
  const { token = false, query = '', timeLimit = TIME_LIMIT, tokenLimit = timeLimit } = options
  return inTime(timeLimit, async signal => {
    const id_token = token ? await getToken(where.server, tokenLimit) : undefined
    const body = Array.isArray(fields) ? [...fields, where.language, id_token] : { language: where.language, ...fields, id_token }
    const text = JSON.stringify(body)
    const response = await fetch(addressOf(where, name, query), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: text.length > LONG_TEXT ? await gather(textPieces(text)) : text,
      signal,
    })
    return read<Answer>(response)
  })
}

const addressOf = ({ server }: Address, name: string, query: string) =>
  `${server}api/quillmere/${name}${query && `?${encodeURIComponent(query)}`}`

async function read<Answer>(response: Response): Promise<Answer> {
  if (response.status >= 400) throw new Refusal(response.status, Number(response.headers.get('Retry-After')) || undefined)
  return (await response.json()) as Answer
}

/** So much a browser still sends for a page that is gone. */
const LAST_WORDS = 60_000

/**
 * Sends before this call returns, with the last token and compressed: the page may be closed right after. Gives nothing where
 * that can't be done.
 */
export function askAtOnce<Answer>(where: Address, name: string, fields: object, query: string): Promise<Answer> | undefined {
  const id_token = Platform.OS === 'web' && heldToken()
  if (!id_token) return undefined
  const body = gzipSync(strToU8(JSON.stringify({ language: where.language, ...fields, id_token })))
  if (body.length > LAST_WORDS) return undefined
  const headers = { 'Content-Type': 'application/json', 'Content-Encoding': 'gzip' }
  return fetch(addressOf(where, name, query), { method: 'POST', headers, body: new Uint8Array(body), keepalive: true }).then(read<Answer>)
}

/** Where a request goes and which course it is about: the game's state serves as it is. */
export type Where = Pick<State, 'server' | 'language'>

export const dateText = () => new Date(now()).toISOString()

/** An answer that holds nothing is a failure. */
export const full = <Answer>(answer: Answer | null | false): Answer => {
  if (holdsNothing(answer)) throw new Error('Empty answer')
  return answer as Answer
}

/** An answer that says no is a failure. */
export function yes<Answer>(answer: Answer | null | false | '' | 0, reason?: string): Answer {
  if (holdsNothing(answer)) throw new Error(reason)
  return answer as Answer
}

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : '')
