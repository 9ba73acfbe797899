import type { Clock } from './clock'
import type { Tokens } from './identity/tokens'
import type { Settings } from './settings'
import type { Store } from './store/store'

/** What every request can use. */
export type Context = { store: Store; clock: Clock; settings: Settings; tokens: Tokens }

/** The server says no: the status, and an empty body. */
export class Refusal extends Error {
  constructor(readonly status: number) {
    super(`refused with ${status}`)
  }
}

export function refuse(status = 400): never {
  throw new Refusal(status)
}
