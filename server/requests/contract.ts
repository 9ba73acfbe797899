import type * as all from './all'
import type { Types } from './request'

/*
 * What the game knows of the server: the types of its requests, and nothing that runs.
 */

type All = typeof all
type Requests = { [Key in keyof All as All[Key]['name']]: All[Key] }

export type RequestName = keyof Requests
/** What a request takes. The course and the token come by themselves. */
export type Sent<Name extends RequestName> = Requests[Name] extends Types<infer Fields, unknown> ? Fields : never
export type Answer<Name extends RequestName> = Requests[Name] extends Types<unknown, infer Given> ? Given : never
