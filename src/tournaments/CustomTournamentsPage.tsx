import type { TournamentRecord } from '../rules/tournamentRecords'

export function CustomTournamentsPage(_: { setCustomTournament: (record?: TournamentRecord) => void }) {
  return null
}
