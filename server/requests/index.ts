import * as all from './all'
import type { Request } from './request'

/** Every request that the game makes, by its name in the address. */
export const requests: Record<string, Request> = {}
for (const request of Object.values(all)) {
  if (requests[request.name]) throw new Error(`Two requests have the name "${request.name}".`)
  requests[request.name] = request
}
