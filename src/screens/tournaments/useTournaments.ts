import { useContext, useMemo, useState } from 'react'
import { GameContext, type Props, props } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { addUserToTournament, getTournamentsData } from '../../requests/tournaments'
import { removeExpiredDefenses } from '../../rules/battles/arenaMatches'
import { DAY, SECOND } from '../../rules/clock'
import { getCurrentId, getRound, sortTournaments, type UserMatchUp } from '../../rules/contests/brackets'
import type { TournamentCycle, TournamentRecord } from '../../rules/contests/tournamentRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { isSamePlayer } from '../../rules/social/userNames'

export const tournamentProps = props('username', 'tournamentDefenses', 'gameScreenProps')
type Given = Props<typeof tournamentProps>

const FULL = 64
const RETURNS = 2 * SECOND
const HALF_DAY = DAY / 2

/** The beast that everybody meets in a tournament, whatever the opponent has raised. */
const tournamentBeast = { level: 70, life: 50_000, attack: 200 }

const customTab: TournamentRecord = { id: 'custom', tournament: 'custom', league: 'Custom', timestamp: 0 }

/** The week's tournaments and the player's way through them. */
export function useTournaments({ username, tournamentDefenses, gameScreenProps }: Given) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [tabs, setTabs] = useState<TournamentRecord[]>()
  const [selected, setSelected] = useState(0)
  const [cycle, setCycle] = useState<TournamentCycle>()
  const [currentTournament, setCurrentTournament] = useState<string>()
  const [size, setSize] = useState(0)
  const [custom, setCustomTournament] = useState<TournamentRecord>()
  const [isLoading, setLoading] = useState(false)
  const [hasFailed, setFailed] = useState(false)
  const defenses = useMemo(() => removeExpiredDefenses(tournamentDefenses), [tournamentDefenses])

  const load = async () => {
    setFailed(false)
    try {
      const { currentTournament, cycleObj, tournaments } = await owner.reply(getTournamentsData(game.state, username))
      const sorted = sortTournaments(tournaments)
      const found = getCurrentId(currentTournament, cycleObj.tourny_league, sorted)
      // Whoever comes from a match of a custom tournament goes on there.
      const isBack = !!screenOpenerOf<'tournaments'>(gameScreenProps).tournamentObj
      const next = found < 0 ? selected : isBack ? sorted.length : found
      const isIn = tournaments.some(({ users }) => users?.some(user => isSamePlayer(user.username, username)))
      // The answer to joining may have been lost.
      if (game.state.isInTournament !== isIn) game.setCustom('isInTournament', isIn, 'saveGame')
      if (isIn) void game.getArenaDefenses()
      setCurrentTournament(currentTournament)
      setCycle(cycleObj)
      setTabs([...sorted, customTab])
      setSelected(next)
      setSize(sorted[next]?.users?.length ?? 0)
    } catch {
      setFailed(true)
    }
  }
  useAtOpening(() => void load())

  const select = (index: number) => {
    setSelected(index)
    setSize(tabs?.[index]?.users?.length ?? 0)
    setCustomTournament(undefined)
  }

  const join = async (record: TournamentRecord) => {
    const { tournament, timestamp: tournamentTimestamp, league, users = [] } = record
    if (users.length >= FULL) return alert('Tournament is full.')
    setLoading(true)
    try {
      const beast = game.state.curBeast.img
      const place = await owner.reply(addUserToTournament(game.state, { username, beast, tournamentTimestamp, league }))
      if (place === tournament) {
        const own = { id: username, username, beast, tournament, league }
        const joined = { ...record, users: [...users, own] }
        setTabs(known => known?.map(other => (other.tournament === tournament ? joined : other)))
        setSize(joined.users.length)
      } else await load()
      game.setCustom('isInTournament', true, 'saveGame')
    } catch {
      alert('Unable to join tournament.')
    }
    setLoading(false)
  }

  const attack = ({ match_id, opponent, opponent_beast }: UserMatchUp) => {
    if (!cycle) return
    setLoading(true)
    game.setScreen('arenaBattleAttack', {
      username: opponent,
      beast: JSON.stringify({ img: opponent_beast, ...tournamentBeast }),
      tournament_key: match_id,
      tournament: tabs?.[selected]?.tournament,
      tournament_timestamp: cycle.start_date,
      tournament_round: getRound(cycle.cycle),
      back: 'tournaments',
      expiration: Number(cycle.next_run) + (cycle.length ?? HALF_DAY),
    })
  }
  const defend = () => {
    const [first] = defenses
    if (!first) return game.setCustom('showAlert', 'There are no more battles to defend')
    setLoading(true)
    game.removeTournamentDefense(first.id)
    game.setScreen('arenaBattleDefend', { ...first, back: 'tournaments' })
  }
  /** The next cycle has begun: the screen opens anew, unless the player has gone elsewhere. */
  const comeBack = () => {
    game.setScreen('battleOnline')
    game.after(RETURNS, () => {
      if (game.state.gameScreen === 'battleOnline' && !game.state.isModalVisible) game.setScreen('tournaments', { back: 'battleOnline' })
    })
  }
  return {
    tabs,
    selected,
    cycle,
    currentTournament,
    size,
    setSize,
    custom,
    setCustomTournament,
    isLoading,
    hasFailed,
    hasDefenses: defenses.length > 0,
    load,
    select,
    join,
    attack,
    defend,
    comeBack,
  }
}
