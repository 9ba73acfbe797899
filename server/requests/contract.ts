import type { Zipped } from '../zipped'
import type * as all from './all'
import type { Types } from './request'

/*
 * What the game knows of the server: the types of its requests, and nothing that runs.
 */

type All = typeof all
type Requests = { [Key in keyof All as All[Key]['name']]: All[Key] }

export type RequestName = keyof Requests

type Taken<Name extends RequestName> = Requests[Name] extends Types<infer Fields, infer _> ? Fields : never
/** What the game sends with a request. The course comes by itself, and everybody may say who they are. */
export type Fields<Name extends RequestName> = { username?: string; language?: string } & {
  [Field in keyof Taken<Name> as Field extends 'language' ? never : Field]: Taken<Name>[Field]
}

/** As it arrives: JSON knows nothing undefined. Texts that hold JSON stay texts. */
type Arrived<Value> = Value extends undefined
  ? null
  : Value extends Zipped<infer Content>
    ? Content
    : Value extends readonly unknown[]
      ? { [Place in keyof Value]: Arrived<Value[Place]> }
      : Value
/** What the server answers to a request. */
export type Answer<Name extends RequestName> = Requests[Name] extends Types<infer _, infer Given> ? Arrived<Given> : never
