import { useContext, useEffect } from 'react'
import { GameContext } from '../../game/withGame'
import type { TournamentRecord } from '../../rules/contests/tournamentRecords'
import type { RaceConnection } from './RaceConnection'

/** What the bracket of a tournament hands over when a player goes to race a match. */
type Launch = {
  previousScreen?: string
  closedDash?: boolean
  matchId?: string
  round?: number
  currentWins?: number
  nickname?: string
  tournamentObj?: TournamentRecord
  matchUsers?: readonly object[]
}

/** Of the two players of a match the first one opens its room, and the second one finds it. */
export function useTournamentMatch(connection?: RaceConnection): void {
  const game = useContext(GameContext)
  useEffect(() => {
    const launch: Launch = game.state.gameScreenProps || {}
    const { previousScreen, closedDash, matchId, tournamentObj, nickname, round = 1, currentWins = 0, matchUsers: users = [] } = launch
    if (!connection || previousScreen !== 'tournaments' || closedDash || !matchId || !tournamentObj) return
    const { type = 'all', grade = 'all', question_total: total = 20, show_flags, tournament, timestamp } = tournamentObj
    const match = { tournament, timestamp: Number(timestamp), currentWins, round, users }
    const open = () =>
      void connection.createRoom({ roomName: matchId, players: 2, type, grade, total, showFlags: !!show_flags, match, nickname })
    void connection.joinRoom({ roomName: matchId, nickname, onFailure: open })
  }, [game, connection])
}
