import type { Fields, RequestName } from '../../server/requests/contract'
import { getToken } from '../platform/identity'
import type { FightResult } from '../rules/battles/battleRecords'
import { SECOND } from '../rules/clock'
import { openAttack } from './arenaBattles'
import { demandFilled, type Where } from './ask'

/** Nobody waits so long for the answer, but a late one counts. */
const LATEST_ANSWER = 120 * SECOND

/** A result may have waited in the saved game. Whatever is sent twice is answered like the first time and changes nothing. */
export async function sendResult(where: Where, { request, fields, opens }: FightResult): Promise<unknown> {
  if (opens) await openAttack(where, opens.fields, await getToken(where.server))
  return demandFilled(where, request as RequestName, fields as Fields<RequestName>, { timeLimit: LATEST_ANSWER })
}
