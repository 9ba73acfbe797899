import type { Context } from '../context'
import type { Sender } from '../known'
import type { Player } from '../players/players'
import type { Schemas, Values } from './fields'
import type { RequestLimit } from './limits'

/**
 * Who may ask. "anyone": also without a token. "account": a signed-in account, which may not have a player yet.
 * "player": the player that the account owns.
 * A `username` in the body has to be that player's own, unless the request lists the field: then it may mean anybody.
 */
type Askers = {
  anyone: { account?: string; player?: Player }
  account: { account: string; player?: Player }
  player: { account: string; player: Player }
}

/** What a request is answered from: its checked body, who asks, and as whom a limit for addresses counts it, unless a solved task has let it in. */
type Asked<Who extends keyof Askers, Body> = Context &
  Askers[Who] & { body: Body; now: number; sender: Sender; origin: string; isLetIn: boolean }

type Description<Who, Body, More> = {
  who: Who
  /** The fields that are checked. */
  body: Body
  /** How often and how long it may come. */
  limit: RequestLimit
  /** Names of fields that games send as well and nothing checks, or "anything" where whatever else comes is taken. */
  more?: More
  /** The field that the token travels in, if it isn't the body itself. */
  tokenIn?: string
  /** The body is a list: the values of the fields in their order, and last the token. */
  isList?: boolean
  /** Also for players who are banned. */
  evenBanned?: boolean
  /** What a bad token is answered: 401, except where the game takes that for something else. */
  strangers?: number
}

/** Any request, as the server sees it. */
export type Request = Omit<Description<keyof Askers, unknown, unknown>, 'body'> & {
  name: string
  fields: Schemas
  required: readonly string[]
  answer: (asked: never) => Promise<unknown>
}

declare const types: unique symbol
/** What a request takes and answers, for the game: `contract.ts` reads these types. */
export type Types<Sent, Answer> = { readonly [types]?: { sent: Sent; answer: Answer } }

type Unchecked<More> = More extends readonly (infer Name extends string)[] ? { [Key in Name]?: unknown } : Record<string, unknown>

/** Anything. The empty list in it makes TypeScript tell the places of a list apart. */
type Sendable = [] | object | string | number | boolean | null | undefined

/** Describes a request once, for the server and for the game: its name, who may ask, what with and how often, and the answer. */
export function request<
  const Name extends string,
  Who extends keyof Askers,
  const Body extends Schemas,
  Answer extends Sendable,
  const More extends readonly string[] | 'anything' = [],
>(
  name: Name,
  { body, ...description }: Description<Who, Body, More>,
  answer: (asked: Asked<Who, Values<Body> & Unchecked<More>>) => Promise<Answer>,
): Request & { name: Name } & Types<Values<Body> & Unchecked<More>, Answer> {
  const required = Object.keys(body).filter(name => !body[name]?.optional)
  const fields = Object.fromEntries(Object.entries(body).map(([name, { optional: _, ...schema }]) => [name, schema]))
  return { ...description, name, fields, required, answer }
}
