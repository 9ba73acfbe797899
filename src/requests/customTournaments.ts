/*
 * Carries the requests for tournaments that players set up themselves: listing, creating, joining,
 * starting, reordering, naming and recording wins. Creating, joining, starting and reordering pass
 * their failures to `explain`, with a sentence for each expected status and one for the rest. The
 * other requests add no wording of their own.
 */
import type { Fields } from '../../server/requests/contract'
import type { TournamentRecord, TournamentUser } from '../rules/contests/tournamentRecords'
import { BAD_GROUP_NAME } from '../rules/social/userNames'
import { ask, demand, explain, type Where } from './ask'

export const getCustomTournaments = (where: Where) => ask(where, 'get-custom-tournaments', {}, { token: true })

export async function createCustomTournament(where: Where, tournament: Fields<'create-custom-tournament'>): Promise<TournamentRecord> {
  const record = await ask(where, 'create-custom-tournament', tournament, { token: true }).catch(
    explain({
      409: 'Your last tournament is still open.',
      422: BAD_GROUP_NAME,
      otherwise: 'Unable to create tournament, check internet and try again.',
    }),
  )
  // A taken name comes as an empty answer, not as a refusal. The check stands after the `catch`,
  // so this message isn't replaced by the `otherwise` text.
  if (!record) throw new Error('Tournament name is already taken.')
  return record
}

const WRONG_PASSWORD = 'The password you entered is not correct.'

/**
 * A 403 is told as a wrong password; other failures, such as a lost connection, get the general
 * sentence.
 */
export const joinCustomTournament = (where: Where, player: Fields<'join-custom-tournament'>) =>
  demand(where, 'join-custom-tournament', player).catch(
    explain({ 403: WRONG_PASSWORD, otherwise: 'Unable to join tournament, check internet and try again.' }),
  )

/**
 * Shared by starting and reordering, which both meet it as status 422.
 */
const TOO_FEW = 'Not enough users in tournament.'

/**
 * The whole tournament record is sent, not just its id.
 */
export const startCustomTournament = (where: Where, tournamentObj: TournamentRecord) =>
  demand(where, 'start-custom-tournament', { tournamentObj }).catch(
    explain({ 422: TOO_FEW, otherwise: 'Unable to start tournament, check internet and try again.' }),
  )

/** Whoever plays in a player's own tournament has a number and a place. */
export const changeTournamentPositions = (where: Where, arrayOfUsers: readonly TournamentUser[]) =>
  demand(where, 'change-tournament-positions', {
    arrayOfUsers: arrayOfUsers as Fields<'change-tournament-positions'>['arrayOfUsers'],
  }).catch(explain({ 422: TOO_FEW, otherwise: 'Unable to change positions, check internet and try again.' }))

/**
 * The id goes out as a number: '12' would be sent as 12.
 */
export const setTournamentNickname = (where: Where, nickname: string, id: TournamentUser['id']) =>
  demand(where, 'set-tournament-nickname', { nickname, id: Number(id) })

/** Gives the field that holds the wins of that round. */
export const setTournamentMatchWinner = (where: Where, win: Fields<'set-tournament-match-winner'>) =>
  demand(where, 'set-tournament-match-winner', win)
