import type { FightResult } from '../rules/battles/battleRecords'
import { SECOND } from '../rules/clock'
import { demandFilled, type Where } from './ask'

/** Nobody waits so long for the answer, but a late one counts. */
const LATEST_ANSWER = 120 * SECOND

/** Whatever is sent twice is answered like the first time and changes nothing. */
export const sendResult = (where: Where, { request, fields }: FightResult): Promise<unknown> =>
  demandFilled(where, request, fields, { timeLimit: LATEST_ANSWER })
