import type {
  BossCategory,
  BossesClanRow,
  BossesMemberRow,
  BossesWeekRecord,
  ClanMemberRow,
  ClanRecord,
  ClanWarRecord,
  ClanWarSeason,
  WarPhase,
} from '../rules/contests/clanRecords'
import type { ServerTime } from '../rules/values'
import { ask, Refusal, type Where } from './ask'

const token = { token: true }
/** An answer of nothing is a failure. */
async function demand<Answer>(where: Where, name: string, fields: object = {}): Promise<Answer> {
  const answer = await ask<Answer>(where, name, fields, token)
  if (!answer) throw new Error('Empty answer')
  return answer
}
async function demandList<Row>(where: Where, name: string, fields: object = {}): Promise<Row[]> {
  const answer = await demand<unknown>(where, name, fields)
  if (!Array.isArray(answer)) throw new Error('No list')
  return answer
}
/** Where an answer has a reason, it is told in the game's words. */
const explain = (status: number, reason: string) => (error: unknown) => {
  throw error instanceof Refusal && error.status === status ? new Error(reason) : error
}

// ---------------------------------------------------------------- clans

export const createClan = (where: Where, clan: { username: string; clanName: string; slogan: string }) => demand(where, 'create-clan', clan)

export type OwnClan = ClanRecord & { clan: string; phase: WarPhase }
export type NoClan = { noClan: true; phaseObj?: WarPhase }
export const getClanData = (where: Where) => ask<OwnClan | NoClan | null | false>(where, 'get-clan-data', {}, token)

export const getClanRankings = (where: Where) => demandList<ClanRecord>(where, 'get-clan-rankings')
export const getOnlyClanData = (where: Where, clan: string) =>
  demand<ClanRecord>(where, 'get-only-clan-data', { clan }).catch(explain(402, 'Clan does not exist.'))
export const getMemberRankings = (where: Where, clan: string) => demandList<ClanMemberRow>(where, 'get-member-rankings', { clan })

export const leaveCurrentClan = (where: Where, leader: string, clan: string) => demand(where, 'leave-current-clan', { leader, clan })
/** `inviteId` names the private message that has invited the player. */
export const requestToJoin = (where: Where, clan: string, inviteId?: string | number) =>
  demand(where, 'request-to-join', { clan, inviteId }).catch(explain(402, 'You are already in a clan'))

type Request = { clan: string; member: string; pendingRequests?: string }
/** Gives nothing when the player has found another clan meanwhile. */
export const acceptRequestToJoin = (where: Where, request: Request) => ask<unknown>(where, 'accept-request-to-join', request, token)
export const rejectRequestToJoin = (where: Where, request: Request) => demand(where, 'reject-request-to-join', request)

type Member = { clan: string; member: string }
export const promoteMember = (where: Where, member: Member) => demand(where, 'promote-member', member)
export const demoteMember = (where: Where, member: Member) => demand(where, 'demote-member', member)
export const kickMember = (where: Where, member: Member) => demand(where, 'kick-member', member)
export const updateReadyForClanwar = (where: Where, setTo: 0 | 1) => demand(where, 'update-ready-for-clanwar', { setTo })

// ---------------------------------------------------------------- wars

const firstWar = async (wars: Promise<ClanWarRecord[]>): Promise<ClanWarRecord | undefined> => (await wars)[0]

export const submitLineup = (where: Where, clan: string, lineup: readonly ClanMemberRow[]) =>
  demand(where, 'submit-lineup', { clan, lineup })
export const getCurrentClanWar = (where: Where, clan: string) => firstWar(demandList(where, 'get-current-clan-war', { clan }))
export const getLastClanWar = (where: Where, clan: string) => firstWar(demandList(where, 'get-last-clan-war', { clan }))
export const getAllClanWars = (where: Where, clan: string) => demandList<ClanWarRecord>(where, 'get-all-clan-wars', { clan })
export const getSpecificClanWar = (where: Where, war_id: string) => firstWar(demandList(where, 'get-specific-clan-war', { war_id }))
export const getCurrentWars = (where: Where, phase?: WarPhase, clan?: string) =>
  demandList<ClanWarRecord>(where, 'get-current-wars', { phase, clan })
/** False when the purse was collected before. */
export const setWarRewardCollected = async (where: Where, war_id: string, position: string): Promise<boolean> =>
  (await demand<{ changedRows: number }>(where, 'set-war-reward-collected', { war_id, position })).changedRows > 0
export const getClanWarsHallOfFame = (where: Where) => demandList<ClanWarSeason>(where, 'get-clan-war-seasons')

// ---------------------------------------------------------------- bosses

export type BossWeeks = { currentWeek: BossesWeekRecord; lastWeek: BossesWeekRecord; members: BossesMemberRow[] }
export const getBossesPhaseAndMembers = (where: Where, clan?: string) => demand<BossWeeks>(where, 'get-bosses-phase-and-members', { clan })
export const getBossesClans = (where: Where, timestamp_key: ServerTime) =>
  demandList<BossesClanRow>(where, 'get-bosses-clans', { timestamp_key })
export const getBossesMembers = (where: Where, timestamp_key: ServerTime, clan: string) =>
  demandList<BossesMemberRow>(where, 'get-bosses-members', { timestamp_key, clan })

export type BossResult = { username: string; clan: string; result: number | string; attack_key: BossCategory; timestamp_key: ServerTime }
export const updateBossResult = (where: Where, result: BossResult) => demand(where, 'update-boss-result', result)
