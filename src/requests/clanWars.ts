/*
 * Handles clan wars: handing in a lineup, looking up wars and seasons, and collecting the purse.
 * All of it goes out with the player's token, and a lookup of a single war still expects a list,
 * from which the first entry is taken.
 */
import type { ClanMemberRow, ClanWarRecord, WarPhase } from '../rules/contests/clanRecords'
import { demand, demandList, type Where } from './ask'

/**
 * An empty list gives undefined, which means no war; a failed request still rejects, so the two
 * can be told apart.
 */
const firstWar = async (wars: Promise<ClanWarRecord[]>): Promise<ClanWarRecord | undefined> => (await wars)[0]

export const submitLineup = (where: Where, clan: string, lineup: readonly ClanMemberRow[]) =>
  demand(where, 'submit-lineup', { clan, lineup })
export const getCurrentClanWar = (where: Where, clan: string) => firstWar(demandList(where, 'get-current-clan-war', { clan }))
export const getLastClanWar = (where: Where, clan: string) => firstWar(demandList(where, 'get-last-clan-war', { clan }))
export const getAllClanWars = (where: Where, clan: string) => demandList(where, 'get-all-clan-wars', { clan })
export const getSpecificClanWar = (where: Where, war_id: string) => firstWar(demandList(where, 'get-specific-clan-war', { war_id }))
/**
 * A filter left undefined drops out of the JSON, so the server doesn't see that key at all.
 */
export const getCurrentWars = (where: Where, phase?: WarPhase, clan?: string) => demandList(where, 'get-current-wars', { phase, clan })
/** False when the purse was collected before. Until the game has taken it, it waits under the name of the `gift`. */
export const setWarRewardCollected = async (where: Where, war_id: string, position: string, gift: string): Promise<boolean> =>
  (await demand(where, 'set-war-reward-collected', { war_id, position, gift })).changedRows > 0
export const getClanWarsHallOfFame = (where: Where) => demandList(where, 'get-clan-war-seasons', {})
