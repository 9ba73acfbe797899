import { useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react'
import { GameContext, type Props, type props } from '../../game/withGame'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import * as api from '../../requests/clanBosses'
import type { FightResult } from '../../rules/battles/battleRecords'
import {
  type BossesClanRow,
  type BossesMemberRow,
  type BossesWeekRecord,
  type BossRecord,
  type BossWeek,
  bossCategories,
  type Week,
} from '../../rules/contests/clanRecords'
import { parseList } from '../../rules/json'
import { screenOpenerOf } from '../../rules/screenProps'
import type { ServerTime } from '../../rules/values'

type Given = Props<ReturnType<typeof props<'language' | 'server' | 'username' | 'gameScreen' | 'gameScreenProps'>>>

export const readWeek = (record: BossesWeekRecord): BossWeek => ({ record, bosses: parseList<BossRecord>(record.bosses) })

/** What the player has fought counts, also while the server hasn't heard of it: nobody attacks the same boss twice. */
const withUnsent = (members: BossesMemberRow[], username: string, week: ServerTime | undefined, unsent: readonly FightResult[]) =>
  members.map(row => {
    if (row.username !== username) return row
    const results = unsent.filter(api.isBossResult).filter(({ fields }) => String(fields.timestamp_key) === String(week))
    return { ...row, ...Object.fromEntries(results.map(({ fields }) => [fields.attack_key, fields.result])) }
  })

/** Both weeks of the bosses, with the results of the clan and of all clans. */
export function useBosses(
  { language, server, username, gameScreen, gameScreenProps }: Given,
  clan: string | undefined,
  count: number | undefined,
  isReady: boolean,
) {
  const where = useMemo(() => ({ language, server }), [language, server])
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask: askAll, tryAgain: askAllAgain } = useAsking()
  const { ask: askLast, tryAgain: askLastAgain } = useAsking()
  const { ask: askClans, tryAgain: askClansAgain } = useAsking()
  const [weeks, setWeeks] = useState<Record<Week, BossWeek>>()
  const [members, setMembers] = useState<{ [Key in Week]?: BossesMemberRow[] }>({})
  const [clans, setClans] = useState<{ [Key in Week]?: BossesClanRow[] }>({})
  const [screen, setScreen] = useState<Week>('current')
  const [leagueScreen, setLeagueScreen] = useState<Week>('current')
  const fought = useRef(gameScreen === 'clanWarBosses' ? screenOpenerOf<'clanWarBosses'>(gameScreenProps) : undefined)

  /** A result that is still on its way goes first, so that the table shows it. */
  const load = useCallback(async () => {
    const { attackName, percentage, timestamp_key } = fought.current ?? {}
    const attack_key = bossCategories.find(key => key === attackName)
    if (clan && attack_key && percentage && timestamp_key) {
      game.keepResult(api.bossResult({ username, clan, result: percentage, attack_key, timestamp_key }))
      fought.current = undefined
    }
    await owner.reply(game.sendResults())
    const answer = await owner.reply(api.getBossesPhaseAndMembers(where, clan))
    setWeeks({ current: readWeek(answer.currentWeek), last: readWeek(answer.lastWeek) })
    setMembers({ current: withUnsent(answer.members, username, answer.currentWeek.timestamp, game.state.unsentResults) })
    setClans({})
  }, [clan, game, owner, where, username])
  /** Begins anew with a new day. */
  const reload = useCallback(() => {
    setWeeks(undefined)
    setMembers({})
    setScreen('current')
    askAll(load, () => {})
  }, [askAll, load])
  // Results come with the members: who is in the clan decides what the tables hold.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the clan changes.
  useEffect(() => {
    setWeeks(undefined)
    setMembers({})
  }, [clan, count])
  const isThere = weeks !== undefined
  const fetchMissing = useCallback(() => {
    if (isReady && !isThere) askAll(load, () => {})
  }, [isReady, isThere, askAll, load])
  const sendAgain = () => {
    if (isThere && game.state.unsentResults.some(api.isBossResult)) askAll(load, () => {})
  }

  const lastWeek = weeks?.last.record.timestamp
  const needsMembers = screen === 'last' && clan && lastWeek !== undefined && !members.last
  useEffect(() => {
    if (!needsMembers) return
    askLast(
      () => api.getBossesMembers(where, lastWeek, clan),
      last => setMembers(lists => ({ ...lists, last })),
    )
  }, [needsMembers, askLast, where, lastWeek, clan])

  const loadClans = useCallback(
    (week: Week) => {
      const timestamp = weeks?.[week].record.timestamp
      if (timestamp === undefined) return
      askClans(
        () => api.getBossesClans(where, timestamp),
        rows => setClans(lists => ({ ...lists, [week]: rows })),
      )
    },
    [weeks, askClans, where],
  )
  return {
    ...{ weeks, members, clans, screen, setScreen, leagueScreen, setLeagueScreen, fetchMissing, sendAgain, reload, loadClans },
    askMembersAgain: askAllAgain ?? askLastAgain,
    askClansAgain: askAllAgain ?? askClansAgain,
  }
}
export type Bosses = ReturnType<typeof useBosses>

/** A table fetches what it lacks. Whoever comes back to it also sends what the server hasn't answered, once. */
export function useTables({ fetchMissing, sendAgain }: Bosses): void {
  useEffect(fetchMissing, [fetchMissing])
  useAtOpening(sendAgain)
}
