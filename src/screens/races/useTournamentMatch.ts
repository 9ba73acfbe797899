import { useContext, useEffect } from 'react'
import { GameContext } from '../../game/withGame'
import { screenOpenerOf } from '../../rules/screenProps'
import type { RaceConnection } from './RaceConnection'

/** Of the two players of a match the first one opens its room, and the second one finds it. */
export function useTournamentMatch(connection?: RaceConnection): void {
  const game = useContext(GameContext)
  useEffect(() => {
    const launch = screenOpenerOf<'verbathlon'>(game.state.gameScreenProps)
    const { previousScreen, closedDash, matchId, tournamentObj, nickname, round = 1, currentWins = 0, matchUsers: users = [] } = launch
    if (!connection || previousScreen !== 'tournaments' || closedDash || !matchId || !tournamentObj) return
    const { type = 'all', grade = 'all', question_total: total = 20, show_flags, tournament, timestamp } = tournamentObj
    const match = { tournament, timestamp: Number(timestamp), currentWins, round, users }
    const open = () =>
      void connection.createRoom({ roomName: matchId, players: 2, type, grade, total, showFlags: !!show_flags, match, nickname })
    void connection.joinRoom({ roomName: matchId, nickname, onFailure: open })
  }, [game, connection])
}
