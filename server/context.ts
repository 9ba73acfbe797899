import type { Clock } from './clock'
import type { Tokens } from './identity/tokens'
import type { Settings } from './settings'
import type { Store } from './store/store'

/** What every request can use. */
export type Context = { store: Store; clock: Clock; settings: Settings; tokens: Tokens }

/** The server says no: the status, and an empty body. `seconds`: after that time it is worth another try. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly seconds?: number,
    /** So many come from the same address. Whoever solves a task needn't wait. */
    readonly isCrowded = false,
  ) {
    super(`refused with ${status}`)
  }
}

export function refuse(status = 400, seconds?: number, isCrowded?: boolean): never {
  throw new Refusal(status, seconds, isCrowded)
}
