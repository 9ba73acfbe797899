import type { Fields } from '../../server/requests/contract'
import { ask, demand, type Where } from './ask'

export const getTournamentsData = (where: Where, username: string) => demand(where, 'get-tournaments-data', { username })

/** Gives the name of the tournament in which the player has found a place. */
export const addUserToTournament = (where: Where, player: Fields<'add-user-to-tournament'>) =>
  demand(where, 'add-user-to-tournament', player)

export const getTournamentUsers = async (where: Where, asked: Fields<'get-tournament-users'>) =>
  (await ask(where, 'get-tournament-users', asked, { token: true })) || []

/** The league tournaments that are over, the last ones first. */
export const getAllTournaments = async (where: Where) => (await ask(where, 'get-all-tournaments', {}, { token: true })) || []
