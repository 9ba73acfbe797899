import type { TournamentCycle, TournamentRecord, TournamentUser } from '../rules/contests/tournamentRecords'
import type { ServerTime } from '../rules/values'
import { ask, demand, type Where } from './ask'

type TournamentsData = { currentTournament?: string; cycleObj: TournamentCycle; tournaments: TournamentRecord[] }
export const getTournamentsData = (where: Where, username: string) => demand<TournamentsData>(where, 'get-tournaments-data', { username })

export type Joined = { username: string; beast: string; tournamentTimestamp: ServerTime; league: string }
/** Gives the name of the tournament in which the player has found a place. */
export const addUserToTournament = (where: Where, player: Joined) => demand<string>(where, 'add-user-to-tournament', player)

type Asked = { tournamentTimestamp: ServerTime; cycle: number; tournament: string; league: string }
export const getTournamentUsers = async (where: Where, asked: Asked) =>
  (await ask<TournamentUser[] | null>(where, 'get-tournament-users', asked, { token: true })) || []

/** The league tournaments that are over, the last ones first. */
export const getAllTournaments = async (where: Where) =>
  (await ask<TournamentRecord[] | null>(where, 'get-all-tournaments', {}, { token: true })) || []
