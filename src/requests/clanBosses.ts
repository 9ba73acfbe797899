/*
 * Asks about clan bosses, and wraps the outcome of a boss fight as a `FightResult` that names the
 * request meant to deliver it; nothing is sent by the wrapping itself.
 */
import type { Fields } from '../../server/requests/contract'
import type { FightResult } from '../rules/battles/battleRecords'
import type { ServerTime } from '../rules/values'
import { demand, demandList, type Where } from './ask'

export const getBossesPhaseAndMembers = (where: Where, clan?: string) => demand(where, 'get-bosses-phase-and-members', { clan })
export const getBossesClans = (where: Where, timestamp_key: ServerTime) => demandList(where, 'get-bosses-clans', { timestamp_key })
export const getBossesMembers = (where: Where, timestamp_key: ServerTime, clan: string) =>
  demandList(where, 'get-bosses-members', { timestamp_key, clan })

type BossResult = Fields<'update-boss-result'>
/**
 * The id follows from the two keys alone, so wrapping the same attack twice gives the same id:
 * keys 7 and 2 make `boss 7 2`.
 */
export const bossResult = (fields: BossResult): FightResult => ({
  id: `boss ${fields.timestamp_key} ${fields.attack_key}`,
  request: 'update-boss-result',
  fields,
})

export const isBossResult = (result: FightResult): result is FightResult & { fields: BossResult } => result.request === 'update-boss-result'
