import { racesOf, racesOfMatch } from '../races/results'
import { course, name, request } from './request'

type Asked = { language: string; tournamentId: string | null; tournamentName: string | null }
const nameOrNull = { ...name, nullable: true }

/** The races of a tournament's match, or without one the player's own. */
export const getTournamentResultList = request<Asked>(
  'player',
  { language: course, tournamentId: nameOrNull, tournamentName: nameOrNull },
  async ({ body: { language, tournamentId, tournamentName }, player, store }) =>
    tournamentId && tournamentName ? racesOfMatch(store, language, tournamentName, tournamentId) : racesOf(store, language, player.key),
)
