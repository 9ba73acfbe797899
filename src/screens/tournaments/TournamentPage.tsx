import { useContext, useEffect, useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { everyWhileSeen } from '../../platform/whileSeen'
import { whyFailed } from '../../requests/ask'
import { changeTournamentPositions, startCustomTournament } from '../../requests/customTournaments'
import { getTournamentUsers } from '../../requests/tournaments'
import { SECOND } from '../../rules/clock'
import { buildBracket, getRound, winsNeeded } from '../../rules/contests/brackets'
import type { BracketMatch, RoundField, TournamentRecord, TournamentUser } from '../../rules/contests/tournamentRecords'
import { parseJson } from '../../rules/json'
import { isSamePlayer } from '../../rules/social/userNames'
import { TournamentSetNickname, TournamentSetWinner, type WinChange } from './AdminForms'
import { Bracket } from './Bracket'
import { isDecided, isOwnMatch, type Side } from './MatchBox'
import { trophyOf } from './TournamentOverview'
import { type Admin, TournamentSignUp } from './TournamentSignUp'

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

const SWAPS = 300
const REOPENS = 200
/** Players come and races end while somebody looks on. */
export const LOOKS_AGAIN = 10 * SECOND

/** One tournament: who has joined, and from the start its bracket. */
export function TournamentPage(props: Props) {
  const { record, cycle, ownLeague, currentTournament, username, isJoining = false, join, open, setUserCount, wayBack, onBack } = props
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const [users, setUsers] = useState(record.users)
  const [nicknameOf, setNicknameOf] = useState<{ username: string; id: TournamentUser['id'] }>()
  const [win, setWin] = useState<WinChange>()
  const [wasPressed, setPressed] = useState(false)
  const isCustom = record.league === 'Custom'
  const needed = winsNeeded(record)
  const bracket = useMemo(() => buildBracket(users, needed), [users, needed])
  const isAdmin = isSamePlayer(record.admin, username)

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

  const change = (id: TournamentUser['id'], changes: Partial<TournamentUser>) =>
    setUsers(users?.map(user => (user.id === id ? { ...user, ...changes } : user)))
  const showProfile = (name: string, img?: string) => game.showModal('userProfile', { username: name, img, ...wayBack })
  const admin = useAdmin({ record, users, setUsers, open })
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
        admin={isCustom && isAdmin ? admin : undefined}
      />
    )
  }
  if (!users) return <Waiting tryAgain={tryAgain} />

  const pressName = (match: BracketMatch, side: Side, round: number) => {
    setPressed(true)
    const [name, id, wins] = [match[`username_${side}`], match[`username_key_${side}`]!, match[`wins_${side}`]]
    const nickname = match[`nickname_${side}`]
    const canRace = isCustom && !isDecided(match, needed) && (isOwnMatch(match, username) || record.admin === username)
    const profile = () => showProfile(name, match[`beast_${side}`])
    const changeWin = (removeWin: boolean) => () => setWin({ username: name, nickname, id, round, currentWins: wins, removeWin })
    const choices = [
      ...(isAdmin
        ? [
            { text: 'Set Nickname', onPress: () => setNicknameOf({ username: name, id }) },
            { text: `Add Win to ${name}`, onPress: changeWin(false) },
            ...(wins > 0 ? [{ text: `Remove win from ${name}`, onPress: changeWin(true) }] : []),
          ]
        : []),
      ...(canRace ? [{ text: 'Join Match', onPress: () => joinMatch(match, round, wins, nickname) }] : []),
    ]
    if (choices.length === 0) return profile()
    alert('Welcome!', 'What do you want to do?', [
      { text: 'Cancel', cancels: true },
      { text: 'View Profile', onPress: profile },
      ...choices,
    ])
  }
  /** A match of such a tournament is a live race between the two. */
  const joinMatch = (match: BracketMatch, round: number, currentWins: number, nickname?: string) =>
    game.setScreen('verbathlon', {
      previousScreen: 'tournaments',
      round,
      matchId: match.match_vs_id,
      tournamentObj: { ...record, users },
      currentWins,
      nickname,
      matchUsers: playersOf(match),
    })
  const pressInfo = (match: BracketMatch) => {
    if (isCustom) {
      const { match_vs_id: tournamentId } = match
      game.showModal('tournamentResultList', { tournamentId, tournamentName: record.tournament, matchUsers: playersOf(match) })
      return
    }
    const { match_id: tournament_key, username_a: a_username, username_b: b_username } = match
    game.showModal('tournamentAttacksDefenses', { tournament_key, a_username, b_username, username, ...wayBack })
  }

  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      {users.length === 0 ? (
        <Empty large text="Not enough users joined this tournament." />
      ) : (
        <Bracket
          bracket={bracket}
          size={users.length}
          current={getRound(cycle)}
          rewards={rewardTexts(record.rewards)}
          isLeague={!isCustom}
          cup={trophyOf(record.league)}
          onBack={onBack}
          username={username}
          needed={needed}
          showFlags={record.show_flags}
          pointsAtOwn={isCustom && !wasPressed}
          onPressName={pressName}
          onPressInfo={pressInfo}
        />
      )}
      {nicknameOf && (
        <TournamentSetNickname
          user={nicknameOf}
          close={() => setNicknameOf(undefined)}
          onChange={(nickname, id) => change(id, { nickname })}
        />
      )}
      {win && (
        <TournamentSetWinner
          win={win}
          record={record}
          adminUsername={username ?? ''}
          close={() => setWin(undefined)}
          onChange={(wins, id, field: RoundField) => change(id, { [field]: wins })}
        />
      )}
    </View>
  )
}

/** Both sides of a match as the race and its results know them. */
const playersOf = (match: BracketMatch) =>
  (['a', 'b'] as const).map(side => ({
    username: match[`username_${side}`],
    nickname: match[`nickname_${side}`],
    userKey: match[`username_key_${side}`],
  }))

/** By place, from 1. */
function rewardTexts(rewards?: string): (string | undefined)[] | undefined {
  const amounts = parseJson(rewards) as Record<number, number> | undefined
  if (!amounts) return undefined
  return [undefined, ...[1, 2, 3].map(place => `${(Number(amounts[place] ?? 0) / 1000).toFixed(1)}k`)]
}

type AdminProps = Pick<Props, 'record' | 'open'> & { users?: TournamentUser[]; setUsers: (users: TournamentUser[]) => void }

/** Puts the players in order, and starts. */
function useAdmin({ record, users, setUsers, open }: AdminProps): Admin {
  const game = useContext(GameContext)
  const { state } = game
  const owner = useOwner()
  const [isStarting, setStarting] = useState(false)
  const [isMoving, setMoving] = useState(false)
  const [isSubmitting, setSubmitting] = useState(false)
  const [picked, setPicked] = useState<number>()

  const begin = (random_order: boolean) => () => {
    setStarting(true)
    owner.reply(startCustomTournament(state, { ...record, users, random_order })).then(
      started => {
        open?.()
        // The page begins anew with what has changed.
        game.after(REOPENS, () => open?.(started))
      },
      error => {
        setStarting(false)
        alert((error as Error).message)
      },
    )
  }
  const pick = (user: TournamentUser, index: number) => {
    const first = picked === undefined ? undefined : users?.[picked]
    if (!first) return setPicked(index)
    if (!users || first === user) return setPicked(undefined)
    const position = new Map([
      [first.id, user.position],
      [user.id, first.position],
    ])
    const moved = users.map(other => (position.has(other.id) ? { ...other, position: position.get(other.id) } : other))
    owner.after(SWAPS, () => {
      setUsers(moved.sort((one, other) => (one.position ?? 0) - (other.position ?? 0)))
      setPicked(undefined)
    })
  }
  const submit = () => {
    setSubmitting(true)
    owner.reply(changeTournamentPositions(state, users ?? [])).then(
      () => {
        setSubmitting(false)
        setMoving(false)
      },
      error => {
        setSubmitting(false)
        alert(whyFailed(error, 'Unable to submit changes, check your internet and try again.'))
      },
    )
  }
  return {
    isStarting,
    isMoving,
    picked,
    pick,
    submit,
    isSubmitting,
    toggleMoving: () => {
      setMoving(!isMoving)
      setPicked(undefined)
    },
    start: () =>
      alert('Randomize Positions?', 'Would you like the computer to randomize user positions?', [
        { text: 'Cancel', cancels: true },
        { text: 'Yes', onPress: begin(true) },
        { text: 'No', onPress: begin(false) },
      ]),
  }
}
