import { Gzip, gzipSync, strToU8 } from 'fflate'
import { Platform } from 'react-native'
import type { Answer, Fields, RequestName } from '../../server/requests/contract'
import { fetchIn } from '../platform/entry'
import { getToken, heldToken } from '../platform/identity'
import { textPieces } from '../platform/pieces'
import { inTime } from '../platform/timeLimit'
import { now } from '../rules/clock'
import type { State } from '../state/state'

/** No request may hold a player up for longer, unless something still flows. */
const TIME_LIMIT = 20_000
/** What is longer goes out compressed. */
const LONG_TEXT = 10_000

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

/** The server has understood and said no: another try would be answered alike. */
export const isRefused = (error: unknown): error is Refusal => error instanceof Refusal && error.status < 500

/** The same, but for whoever has only asked too often. */
export const isFinal = (error: unknown): boolean => isRefused(error) && error.status !== 429

/** Somebody else may answer for the server, like the page of a hotel's network: then nothing of what was asked is there. */
export const holdsNothing = (answer: unknown): boolean => !answer || (typeof answer === 'object' && Object.keys(answer).length === 0)

/** Where a request goes and which course it is about: the game's state serves as it is. */
export type Where = Pick<State, 'server' | 'language'>

/** Some requests are about no course. */
type Address = Pick<Where, 'server'> & Partial<Where>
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
export const ask = <Name extends RequestName>(
  where: Address,
  name: Name,
  fields: Fields<Name>,
  options: Options = {},
): Promise<Answer<Name>> => {
  const { token = false, query = '', timeLimit = TIME_LIMIT, tokenLimit = timeLimit } = options
  return inTime(timeLimit, async (signal, flows) => {
    const id_token = token ? await getToken(where.server, tokenLimit) : undefined
    const body = Array.isArray(fields) ? [...fields, where.language, id_token] : { language: where.language, ...fields, id_token }
    const text = JSON.stringify(body)
    const packed = text.length > LONG_TEXT && (await pack(text, id_token))
    flows(packed ? packed.length : text.length)
    const response = await fetchIn(addressOf(where, name, query), {
      method: 'POST',
      headers: packed ? packedHeaders : headers,
      body: packed || text,
      signal,
    })
    flows(Number(response.headers.get('Content-Length')))
    return read(response)
  })
}

const headers = { 'Content-Type': 'application/json' }
const packedHeaders = { ...headers, 'Content-Encoding': 'gzip' }

/**
 * Piece by piece, so that no frame waits: a phone takes a second or two for the game of a year. The token is written on the package, as the
 * name of a packed file is: the server unpacks nothing long before it knows from whom it is.
 */
async function pack(text: string, id_token?: string): Promise<Uint8Array<ArrayBuffer>> {
  const packed: Uint8Array[] = []
  const zip = new Gzip({ level: 3, filename: id_token }, piece => packed.push(piece))
  for await (const piece of textPieces(text)) zip.push(strToU8(piece))
  zip.push(new Uint8Array(), true)
  const whole = new Uint8Array(packed.reduce((sum, { length }) => sum + length, 0))
  let place = 0
  for (const piece of packed) {
    whole.set(piece, place)
    place += piece.length
  }
  return whole
}

const addressOf = ({ server }: Address, name: string, query: string) =>
  `${server}api/quillmere/${name}${query && `?${encodeURIComponent(query)}`}`

async function read<Given>(response: Response): Promise<Given> {
  if (response.status >= 400) throw new Refusal(response.status, Number(response.headers.get('Retry-After')) || undefined)
  return (await response.json()) as Given
}

/** So much a browser still sends for a page that is gone. */
const LAST_WORDS = 60_000

/**
 * Sends before this call returns, with the last token and compressed: the page may be closed right after. Gives nothing where
 * that can't be done, or no answer can be had.
 */
export function askAtOnce<Name extends RequestName>(
  where: Address,
  name: Name,
  fields: Fields<Name>,
  query: string,
): Promise<Answer<Name>> | undefined {
  const id_token = Platform.OS === 'web' && heldToken()
  if (!id_token) return undefined
  const body = gzipSync(strToU8(JSON.stringify({ language: where.language, ...fields, id_token })), { filename: id_token })
  if (body.length > LAST_WORDS) return undefined
  const address = addressOf(where, name, query)
  const bytes = new Uint8Array(body)
  // Firefox before 133 breaks off what a closing page asks, but delivers what wants no answer.
  if (!('keepalive' in Request.prototype)) {
    navigator.sendBeacon(address, new Blob([bytes], { type: 'application/gzip' }))
    return undefined
  }
  return fetch(address, { method: 'POST', headers: packedHeaders, body: bytes, keepalive: true }).then(read<Answer<Name>>)
}

/** The time as requests carry it. */
export const dateText = (time = now()) => new Date(time).toISOString()

// ---------------------------------------------------------------- what has to be there

type Nothing = null | false | 0 | ''

/** Asks in the player's name, and fails when nothing comes: null, false, 0 or "". An empty list is an answer. */
export async function demand<Name extends RequestName>(where: Address, name: Name, fields: Fields<Name>, options: Options = {}) {
  const answer = await ask(where, name, fields, { token: true, ...options })
  if (!answer) throw new Error('Empty answer')
  return answer as Exclude<Answer<Name>, Nothing>
}

/** The same for a list, which may be empty: anything else is a failure. */
export async function demandList<Name extends RequestName>(where: Address, name: Name, fields: Fields<Name>, options: Options = {}) {
  const answer = await ask(where, name, fields, { token: true, ...options })
  if (!Array.isArray(answer)) throw new Error('No list')
  return answer as Extract<Answer<Name>, readonly unknown[]>
}

/** The same where an empty list or record is a failure as well. */
export const demandFilled = async <Name extends RequestName>(where: Address, name: Name, fields: Fields<Name>, options: Options = {}) =>
  filled(await ask(where, name, fields, { token: true, ...options })) as Exclude<Answer<Name>, Nothing>

/** The answer, if it holds anything. */
export function filled<Answer>(answer: Answer): Answer {
  if (holdsNothing(answer)) throw new Error('Empty answer')
  return answer
}

/** For what the game can do without: an answer that fails or holds nothing is false. */
export const orFalse = <Answer>(answer: Promise<Answer>): Promise<Answer | false> => answer.then(filled).catch(() => false as const)

const begun = new Map<string, number>()

/**
 * Asks for something that must happen once. If no answer comes, the player's next try names the time of the first one: by that the server
 * knows it again.
 */
export async function oneTry<Answer>(what: string, ask: (time: number) => Promise<Answer>): Promise<Answer> {
  const time = begun.get(what) ?? now()
  begun.set(what, time)
  try {
    const answer = await ask(time)
    begun.delete(what)
    return answer
  } catch (error) {
    if (isRefused(error)) begun.delete(what)
    throw error
  }
}

// ---------------------------------------------------------------- why it failed

/** What was too long or came too often has reached the server: nobody should look for a fault in his network then. */
const refusedForItsAmount = (error: unknown): string | undefined => {
  if (!(error instanceof Refusal)) return undefined
  if (error.status === 413) return 'This is too long to be sent.'
  if (error.status !== 429) return undefined
  return (error.seconds ?? 0) <= 60 ? 'Too many tries. Please wait a minute.' : 'Too many tries. Please try again later.'
}

/** Why something failed, or `otherwise`: most often it is the connection. */
export const whyFailed = (error: unknown, otherwise: string): string => refusedForItsAmount(error) ?? otherwise

/**
 * For `catch`: turns a refusal into what the player is told, by its status. `otherwise` is told of everything else; without it that stays
 * as it is.
 */
export const explain =
  (reasons: { [status: number]: string; otherwise?: string }) =>
  (error: unknown): never => {
    const reason = (error instanceof Refusal && reasons[error.status]) || refusedForItsAmount(error) || reasons.otherwise
    throw reason ? new Error(reason) : error
  }

/** The seconds for which the server takes no more tries, if that is why it refused. */
export const pauseAfter = (error: unknown): number | undefined => (error as { seconds?: number } | undefined)?.seconds

export const tooManyTries = (seconds: number): string => `Too many login attempts, try again in ${seconds} seconds`

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : '')
