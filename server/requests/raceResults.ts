/*
 * Answers with the races of one match if both the id and the name of the tournament are filled in,
 * and otherwise with the asking player's own in that course.
 */
import { racesOf, racesOfMatch } from '../races/results'
import { course, name } from './fields'
import { reads } from './limits'
import { request } from './request'

/**
 * Null passes the check and, like an empty text, leads to the player's own races.
 */
const nameOrNull = { ...name, nullable: true } as const

/** The races of a tournament's match, or without one the player's own. */
export const getTournamentResultList = request(
  'get-tournament-result-list',
  { who: 'player', body: { language: course, tournamentId: nameOrNull, tournamentName: nameOrNull }, limit: reads },
  async ({ body: { language, tournamentId, tournamentName }, player, store }) =>
    tournamentId && tournamentName ? racesOfMatch(store, language, tournamentName, tournamentId) : racesOf(store, language, player.key),
)
