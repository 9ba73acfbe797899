import { courseIds } from '../../content/courses'
import type { Context } from '../context'
import type { Sender } from '../limits'
import type { Player } from '../players/players'

/** JSON Schema, as much of it as the requests need. */
export type Schema = { [key: string]: unknown }

/** What a request is answered from: its checked body, who asks, and as whom a limit for addresses counts it. */
type Asked<Body> = Context & { body: Body; now: number; sender: Sender; origin: string; account?: string; player?: Player }
type AskedByPlayer<Body> = Asked<Body> & { account: string; player: Player }

/**
 * Who may ask. "anyone": also without a token. "account": a signed-in account, which may not have a player yet.
 * "player": the player that the account owns.
 * A `username` in the body has to be that player's own, unless the request lists the field: then it may mean anybody.
 */
type Who = 'anyone' | 'account' | 'player'

export type RequestRow = {
  who: Who
  /** The fields of the body. Others may come and are ignored. */
  fields: Record<string, Schema>
  required: readonly string[]
  /** The field that the token travels in, if it isn't the body itself. */
  tokenIn?: string
  /** The body is a list: the values of the fields in their order, and last the token. */
  isList?: boolean
  /** Also for players who are banned. */
  evenBanned?: boolean
  /** What a bad token is answered: 401, except where the game takes that for something else. */
  strangers?: number
  answer: (asked: never) => Promise<unknown>
}

/** Types the body by hand, beside the schema that checks it. */
export function request<Body>(
  who: 'player',
  fields: RequestRow['fields'],
  answer: (asked: AskedByPlayer<Body>) => Promise<unknown>,
): RequestRow
export function request<Body>(
  who: 'account',
  fields: RequestRow['fields'],
  answer: (asked: Asked<Body> & { account: string }) => Promise<unknown>,
): RequestRow
export function request<Body>(who: 'anyone', fields: RequestRow['fields'], answer: (asked: Asked<Body>) => Promise<unknown>): RequestRow
export function request(who: Who, fields: RequestRow['fields'], answer: (asked: never) => Promise<unknown>): RequestRow {
  const required = Object.keys(fields).filter(name => !fields[name]?.optional)
  const schemas = Object.fromEntries(Object.entries(fields).map(([name, { optional: _, ...schema }]) => [name, schema]))
  return { who, fields: schemas, required, answer }
}

/** A field that may be absent. */
export const optional = (schema: Schema): Schema => ({ ...schema, optional: true })

/** The course that a request is about. */
export const course: Schema = { enum: courseIds }
export const name: Schema = { type: 'string', minLength: 1, maxLength: 320 }
/** The marks of the accounts that a device was signed in to. */
export const devices: Schema = { type: 'array', items: { type: 'string', maxLength: 100 }, maxItems: 20 }
export const text: Schema = { type: 'string', maxLength: 4_000 }
export const longText: Schema = { type: 'string' }
export const number: Schema = { type: 'number' }
/** How often something was done. */
export const count: Schema = { type: 'integer', minimum: 0, maximum: 10_000_000 }
export const flag: Schema = { type: 'boolean' }
export const anything: Schema = {}
