/*
 * Carries what players do with clans: founding, viewing, joining, leaving and managing members.
 * Where an empty answer means something, plain `ask` passes it on; elsewhere `demand` turns it
 * into an error. Two calls also reword a refusal by its status for the player.
 */
import type { Fields } from '../../server/requests/contract'
import { ask, demand, demandList, explain, type Where } from './ask'

export const createClan = (where: Where, clan: { username: string; clanName: string; slogan: string }) => demand(where, 'create-clan', clan)

/**
 * An empty answer reaches the caller as it is, while a refusal still rejects.
 */
export const getClanData = (where: Where) => ask(where, 'get-clan-data', {}, { token: true })

export const getClanRankings = (where: Where) => demandList(where, 'get-clan-rankings', {})
/**
 * Only status 402 gets this wording. Too many tries keep their own message, and other errors pass
 * through unchanged, since no `otherwise` is given.
 */
export const getOnlyClanData = (where: Where, clan: string) =>
  demand(where, 'get-only-clan-data', { clan }).catch(explain({ 402: 'Clan does not exist.' }))
export const getMemberRankings = (where: Where, clan: string) => demandList(where, 'get-member-rankings', { clan })

export const leaveCurrentClan = (where: Where, leader: string, clan: string) => demand(where, 'leave-current-clan', { leader, clan })
/** `inviteId` names the private message that has invited the player. */
export const requestToJoin = (where: Where, clan: string, inviteId?: string | number) =>
  demand(where, 'request-to-join', { clan, inviteId }).catch(explain({ 402: 'You are already in a clan' }))

type Request = Fields<'accept-request-to-join'>
/** Gives nothing when the player has found another clan meanwhile. */
export const acceptRequestToJoin = (where: Where, request: Request) => ask(where, 'accept-request-to-join', request, { token: true })
export const rejectRequestToJoin = (where: Where, request: Request) => demand(where, 'reject-request-to-join', request)

type Member = Fields<'promote-member'>
export const promoteMember = (where: Where, member: Member) => demand(where, 'promote-member', member)
export const demoteMember = (where: Where, member: Member) => demand(where, 'demote-member', member)
export const kickMember = (where: Where, member: Member) => demand(where, 'kick-member', member)
/**
 * The check for emptiness is made on the answer, not on `setTo`, so sending 0 is fine.
 */
export const updateReadyForClanwar = (where: Where, setTo: 0 | 1) => demand(where, 'update-ready-for-clanwar', { setTo })
