import { useContext, useMemo, useState } from 'react'
import { View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { Empty } from '../../kit/frames/Empty'
import { buildBracket, getRound, winsNeeded } from '../../rules/contests/brackets'
import type { BracketMatch, RoundField, TournamentRecord, TournamentUser } from '../../rules/contests/tournamentRecords'
import { parseJson } from '../../rules/json'
import { isSamePlayer } from '../../rules/social/userNames'
import { TournamentSetNickname, TournamentSetWinner, type WinChange } from './AdminForms'
import { Bracket } from './Bracket'
import { isDecided, isOwnMatch, type Side } from './MatchBox'
import { trophyOf } from './TournamentOverview'

type Props = {
  record: TournamentRecord
  cycle: number
  username?: string
  users: TournamentUser[]
  setUsers: (users: TournamentUser[]) => void
  /** The win that the admin is just changing. */
  win?: WinChange
  setWin: (win?: WinChange) => void
  showProfile: (username: string, img?: string) => void
  wayBack?: Record<string, unknown>
  onBack?: () => void
}

/** From the start: who meets whom, and what a press on a player or a match offers. */
export function TournamentMatches({ record, cycle, username, users, setUsers, win, setWin, showProfile, wayBack, onBack }: Props) {
  const game = useContext(GameContext)
  const [nicknameOf, setNicknameOf] = useState<{ username: string; id: TournamentUser['id'] }>()
  const [wasPressed, setPressed] = useState(false)
  const isCustom = record.league === 'Custom'
  const isAdmin = isSamePlayer(record.admin, username)
  const needed = winsNeeded(record)
  const bracket = useMemo(() => buildBracket(users, needed), [users, needed])

  const change = (id: TournamentUser['id'], changes: Partial<TournamentUser>) =>
    setUsers(users.map(user => (user.id === id ? { ...user, ...changes } : user)))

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
