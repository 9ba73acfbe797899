import { useContext, useEffect, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { Waiting } from '../../kit/frames/NoAnswer'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { everyWhileSeen } from '../../platform/whileSeen'
import { getTournamentUsers } from '../../requests/tournaments'
import { SECOND } from '../../rules/clock'
import type { TournamentRecord } from '../../rules/contests/tournamentRecords'
import { isSamePlayer } from '../../rules/social/userNames'
import type { WinChange } from './AdminForms'
import { TournamentMatches } from './TournamentMatches'
import { TournamentSignUp } from './TournamentSignUp'
import { useTournamentAdmin } from './useTournamentAdmin'

type Props = {
  record: TournamentRecord
  cycle: number
  /** The player's own league this week; "Custom" where players made the tournament. */
  ownLeague?: string
  /** The tournament that the player may join. */
  currentTournament?: string
  /** Absent where the player only looks. */
  username?: string
  isJoining?: boolean
  /** Fails with what the player is told. */
  join?: (record: TournamentRecord, password: string) => Promise<unknown>
  /** Of a custom tournament: shows another record, or without one the list. */
  open?: (record?: TournamentRecord) => void
  setUserCount?: (count: number) => void
  /** What a modal opened from here needs to lead back. */
  wayBack?: Record<string, unknown>
  onBack?: () => void
}

/** Players come and races end while somebody looks on. */
export const LOOKS_AGAIN = 10 * SECOND

/** One tournament: who has joined, and from the start its bracket. */
export function TournamentPage(props: Props) {
  const { record, cycle, ownLeague, currentTournament, username, isJoining = false, join, open, setUserCount, wayBack, onBack } = props
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const [users, setUsers] = useState(record.users)
  /** While it is being changed, nobody's wins are read anew. */
  const [win, setWin] = useState<WinChange>()
  const isCustom = record.league === 'Custom'

  const load = () => {
    const { timestamp: tournamentTimestamp, tournament, league } = record
    ask(
      () => getTournamentUsers(game.state, { tournamentTimestamp, cycle, tournament, league }),
      loaded => {
        setUsers(loaded)
        setUserCount?.(loaded.length)
      },
    )
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: read anew when the host hands over another record.
  useEffect(() => {
    setUsers(record.users)
    if (!record.users) load()
  }, [record])

  const showProfile = (name: string, img?: string) => game.showModal('userProfile', { username: name, img, ...wayBack })
  const admin = useTournamentAdmin({ record, users, setUsers, open })
  const lookAgain = useRef(load)
  lookAgain.current = () => {
    if (!admin.isMoving && !win) load()
  }
  const isRunning = record.stage === 'signup' || record.stage === 'active'
  useEffect(() => (isRunning ? everyWhileSeen(owner, LOOKS_AGAIN, () => lookAgain.current()) : undefined), [owner, isRunning])

  if (cycle < 2) {
    const joinHandler = async (password: string) => {
      if (record.private_password && !password) return alert('You must enter a password to join this tournament.')
      try {
        await owner.reply(Promise.resolve(join?.(record, password)))
        if (isCustom) load()
      } catch (error) {
        alert((error as Error).message)
      }
    }
    const isIn = users?.some(user => isSamePlayer(user.username, username))
    return (
      <TournamentSignUp
        record={record}
        username={username}
        users={users}
        tryAgain={tryAgain}
        canJoin={!!join && !!users && !isIn && ownLeague === record.league && record.tournament === currentTournament}
        isJoining={isJoining}
        join={password => void joinHandler(password)}
        onBack={onBack}
        onPressUser={user => showProfile(user.username, user.beast)}
        admin={isCustom && isSamePlayer(record.admin, username) ? admin : undefined}
      />
    )
  }
  if (!users) return <Waiting tryAgain={tryAgain} />
  return <TournamentMatches {...props} users={users} setUsers={setUsers} win={win} setWin={setWin} showProfile={showProfile} />
}
