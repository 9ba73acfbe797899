import { useContext, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit'
import { useAsking } from '../../platform/asking'
import { getUserClass } from '../../requests/classes'
import { getStudents, isTable, keepTable, keptTable } from '../../requests/students'
import type { RankingRow } from '../../rules/contests/rankingRecords'
import { completeRankings, type PlayerData, type RankingColumn, type RankingsVisit, sortTables } from '../../rules/contests/studentRankings'
import type { Counter } from '../../rules/rewards/counters'
import { isClass } from '../../rules/social/classNames'
import type { State } from '../../state/state'

export type Scope = 'all' | 'class'
type Tables = Record<Scope, RankingRow[]>

/** The player's own row for the ranking tables. */
const playerDataOf = ({ curBeast, beasts, ...player }: State): PlayerData => ({
  username: player.username,
  xp: player.xp,
  grade: player.grade,
  level: curBeast.level,
  curBeast: curBeast.name,
  beasts: beasts.length,
  questionsAnsweredCorrectly: player.questionsAnsweredCorrectly,
  questionsAnsweredIncorrectly: player.questionsAnsweredIncorrectly,
  longestStreak: player.longestStreak,
  class: player.class ?? '',
  dailyLoginStreak: player.dailyLoginStreak,
})

/** The tables of students, as the server or, for some minutes, the device has them. */
export function useStudents() {
  const game = useContext(GameContext)
  const { ask, tryAgain } = useAsking()
  const [tables, setTables] = useState<Tables>({ all: [], class: [] })
  const shown = useRef(tables)
  const show = (scope: Scope, rows: RankingRow[]) => {
    shown.current = { ...shown.current, [scope]: rows }
    setTables(shown.current)
  }
  const nameOf = (scope: Scope) => (scope === 'all' ? 'all' : String(game.state.class))

  const findClass = async () => {
    const name = await game.reply(getUserClass(game.state, game.state.username)).catch(() => undefined)
    if (name === undefined) return
    if (name) game.setClass(name)
    await fetchPlayers(name ? 'class' : 'all')
  }
  const visit = useRef<RankingsVisit>({ findClass: () => void findClass().catch(() => {}) }).current
  // A place of past seasons is none of this week's.
  const setAchievements = (key: Counter, amount: number, set: true) => game.setAchievements(key, amount, set, 'normal')
  const prepare = (rows: RankingRow[], scope: Scope) => completeRankings(rows, playerDataOf(game.state), setAchievements, scope, visit)

  const readKept = async (scope: Scope): Promise<boolean> => {
    const rows = await game.reply(keptTable(scope, nameOf(scope), game.state.language))
    if (rows) show(scope, sortTables(prepare(rows, scope), 'grade'))
    return !!rows
  }
  const fetchPlayers = async (scope: Scope): Promise<void> => {
    const name = nameOf(scope)
    const { language } = game.state
    let answer: unknown
    try {
      answer = await game.reply(getStudents(game.state, name))
    } catch (error) {
      if (await readKept(scope)) return
      throw error
    }
    if (answer === undefined) return
    if (!isTable(answer)) {
      if (scope === 'class' && (await game.checkClass())) return game.setScreen('rankings')
      return alert('Error getting users.')
    }
    game.startUpdateRankingsTimer()
    show(scope, sortTables(prepare(answer, scope), 'grade', scope, game.state, game.setCustom))
    await keepTable(scope, name, language, answer)
  }

  /** Nothing is asked for twice within some minutes, unless the class is new. */
  const read = async (isNewClass: boolean) => {
    const scopes: Scope[] = isClass(game.state.class) ? ['all', 'class'] : ['all']
    if (scopes.every(scope => shown.current[scope].length > 0)) return
    const mayBeOld = game.state.updateRankingsTimerGoing && !isNewClass
    await Promise.all(scopes.map(async scope => (mayBeOld && (await readKept(scope))) || fetchPlayers(scope)))
  }
  const load = (isNewClass: boolean) =>
    ask(
      () => read(isNewClass),
      () => {},
    )
  const orderBy = (scope: Scope, column: RankingColumn) => show(scope, sortTables([...shown.current[scope]], column))
  return { tables, load, tryAgain, orderBy }
}
