import type { FightResult } from '../rules/battles/battleRecords'
import type { BossCategory, BossesClanRow, BossesMemberRow, BossesWeekRecord } from '../rules/contests/clanRecords'
import type { ServerTime } from '../rules/values'
import { demand, demandList, type Where } from './ask'

export type BossWeeks = { currentWeek: BossesWeekRecord; lastWeek: BossesWeekRecord; members: BossesMemberRow[] }
export const getBossesPhaseAndMembers = (where: Where, clan?: string) => demand<BossWeeks>(where, 'get-bosses-phase-and-members', { clan })
export const getBossesClans = (where: Where, timestamp_key: ServerTime) =>
  demandList<BossesClanRow>(where, 'get-bosses-clans', { timestamp_key })
export const getBossesMembers = (where: Where, timestamp_key: ServerTime, clan: string) =>
  demandList<BossesMemberRow>(where, 'get-bosses-members', { timestamp_key, clan })

type BossResult = { username: string; clan: string; result: number | string; attack_key: BossCategory; timestamp_key: ServerTime }
export const bossResult = (fields: BossResult): FightResult => ({
  id: `boss ${fields.timestamp_key} ${fields.attack_key}`,
  request: 'update-boss-result',
  fields,
})

export const isBossResult = (result: FightResult): result is FightResult & { fields: BossResult } => result.request === 'update-boss-result'
