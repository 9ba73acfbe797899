import { ask, Refusal } from '../app/requests'
import type { State } from '../app/state'
import type { ServerTime } from '../rules/records'
import type { RoundField, TournamentCycle, TournamentRecord, TournamentUser } from '../rules/tournamentRecords'

type Where = Pick<State, 'server' | 'language'>

const token = { token: true }

/** What the player is told when it fails. A status may have a reason of its own. */
const explain =
  (reason: string, refusals: Record<number, string> = {}) =>
  (error: unknown): never => {
    throw new Error((error instanceof Refusal && refusals[error.status]) || reason)
  }

async function demand<Answer>(where: Where, name: string, fields: object = {}): Promise<Answer> {
  const answer = await ask<Answer | null | false | ''>(where, name, fields, token)
  if (!answer) throw new Error('Empty answer')
  return answer
}

// ---------------------------------------------------------------- leagues

export type TournamentsData = { currentTournament?: string; cycleObj: TournamentCycle; tournaments: TournamentRecord[] }
export const getTournamentsData = (where: Where, username: string) => demand<TournamentsData>(where, 'get-tournaments-data', { username })

type Joined = { username: string; beast: string; tournamentTimestamp: ServerTime; league: string }
/** Gives the name of the tournament in which the player has found a place. */
export const addUserToTournament = (where: Where, player: Joined) => demand<string>(where, 'add-user-to-tournament', player)

type Asked = { tournamentTimestamp: ServerTime; cycle: number; tournament: string; league: string }
export const getTournamentUsers = async (where: Where, asked: Asked) =>
  (await ask<TournamentUser[] | null>(where, 'get-tournament-users', asked, token)) || []

/** The league tournaments that are over, the last ones first. */
export const getAllTournaments = async (where: Where) =>
  (await ask<TournamentRecord[] | null>(where, 'get-all-tournaments', {}, token)) || []

// ---------------------------------------------------------------- those that players make

export const getCustomTournaments = (where: Where) => ask<TournamentRecord[] | null>(where, 'get-custom-tournaments', {}, token)

export type NewTournament = {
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
  const record = await ask<TournamentRecord | false | null>(where, 'create-custom-tournament', tournament, token).catch(
    explain('Unable to create tournament, check internet and try again.'),
  )
  if (!record) throw new Error('Tournament name is already taken.')
  return record
}

export const WRONG_PASSWORD = 'The password you entered is not correct.'
type Joining = Omit<Joined, 'league'> & { tournamentName: string; flag?: string; password: string }
export const joinCustomTournament = (where: Where, player: Joining) =>
  demand<unknown>(where, 'join-custom-tournament', player).catch(
    explain('Unable to join tournament, check internet and try again.', { 403: WRONG_PASSWORD }),
  )

const tooFew = { 422: 'Not enough users in tournament.' }
export const startCustomTournament = (where: Where, tournamentObj: TournamentRecord) =>
  demand<TournamentRecord>(where, 'start-custom-tournament', { tournamentObj }).catch(
    explain('Unable to start tournament, check internet and try again.', tooFew),
  )
export const changeTournamentPositions = (where: Where, arrayOfUsers: readonly TournamentUser[]) =>
  demand<unknown>(where, 'change-tournament-positions', { arrayOfUsers }).catch(
    explain('Unable to change positions, check internet and try again.', tooFew),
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
