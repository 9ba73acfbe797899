import type { RoundField, TournamentRecord, TournamentUser } from '../rules/contests/tournamentRecords'
import { BAD_GROUP_NAME } from '../rules/social/userNames'
import type { ServerTime } from '../rules/values'
import { ask, demand, explain, type Where } from './ask'
import type { Joined } from './tournaments'

export const getCustomTournaments = (where: Where) => ask<TournamentRecord[] | null>(where, 'get-custom-tournaments', {}, { token: true })

type NewTournament = {
  tournamentName: string
  tournamentSize: number
  bestOfNumber: number
  selectedType: string
  selectedGrade: number
  showFlags: boolean
  password: string
  matchQuestions: number
  username: string
}

export async function createCustomTournament(where: Where, tournament: NewTournament): Promise<TournamentRecord> {
  const record = await ask<TournamentRecord | false | null>(where, 'create-custom-tournament', tournament, { token: true }).catch(
    explain({
      409: 'Your last tournament is still open.',
      422: BAD_GROUP_NAME,
      otherwise: 'Unable to create tournament, check internet and try again.',
    }),
  )
  if (!record) throw new Error('Tournament name is already taken.')
  return record
}

const WRONG_PASSWORD = 'The password you entered is not correct.'

type Joining = Omit<Joined, 'league'> & { tournamentName: string; flag?: string; password: string }

export const joinCustomTournament = (where: Where, player: Joining) =>
  demand<unknown>(where, 'join-custom-tournament', player).catch(
    explain({ 403: WRONG_PASSWORD, otherwise: 'Unable to join tournament, check internet and try again.' }),
  )

const TOO_FEW = 'Not enough users in tournament.'

export const startCustomTournament = (where: Where, tournamentObj: TournamentRecord) =>
  demand<TournamentRecord>(where, 'start-custom-tournament', { tournamentObj }).catch(
    explain({ 422: TOO_FEW, otherwise: 'Unable to start tournament, check internet and try again.' }),
  )

export const changeTournamentPositions = (where: Where, arrayOfUsers: readonly TournamentUser[]) =>
  demand<unknown>(where, 'change-tournament-positions', { arrayOfUsers }).catch(
    explain({ 422: TOO_FEW, otherwise: 'Unable to change positions, check internet and try again.' }),
  )

export const setTournamentNickname = (where: Where, nickname: string, id: TournamentUser['id']) =>
  demand<unknown>(where, 'set-tournament-nickname', { nickname, id })

type Win = {
  id: TournamentUser['id']
  tournament_round: number
  adminUsername: string
  tournamentName: string
  tournamentTimestamp: ServerTime
  currentWins: number
  removeWin: boolean
}

/** Gives the field that holds the wins of that round. */
export const setTournamentMatchWinner = (where: Where, win: Win) => demand<RoundField>(where, 'set-tournament-match-winner', win)
