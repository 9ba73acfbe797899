import { useCallback, useState } from 'react'
import type { Props, props } from '../../game/withGame'
import { alert } from '../../kit'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { whyFailed } from '../../requests/ask'
import * as api from '../../requests/clans'
import type { ClanMemberRow, ClanRecord } from '../../rules/contests/clanRecords'
import { addToString, makeStringArray, removeFromArray, removeFromString } from '../../rules/contests/clanWars'

type Game = Props<ReturnType<typeof props<'language' | 'server' | 'setCustom' | 'setScreen'>>>
/** Changes what is known of the clan. */
type Change = (next: (data: ClanRecord) => Partial<ClanRecord>) => void

/** The window that asked has closed by then: without a word it would look done. Gives false. */
export function tellFailure(error: unknown): false {
  alert(whyFailed(error, 'Server error, check your internet and try again.'))
  return false
}

/** Who is in the player's clan or wants to be, and what may be done about them. */
export function useClanMembers({ language, server, setCustom, setScreen }: Game, data: ClanRecord | undefined, change: Change) {
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const [rows, setRows] = useState<ClanMemberRow[]>()
  const clan = data?.clan
  const where = { language, server }

  const load = useCallback((name: string) => ask(() => api.getMemberRankings({ language, server }, name), setRows), [ask, language, server])
  const forget = useCallback(() => setRows(undefined), [])

  const answered =
    (member: string) =>
    ({ pending_requests }: ClanRecord) => ({
      pending_requests: removeFromString(pending_requests, member),
    })
  const accept = async (member: string) => {
    if (!data || !clan) return
    if ((data.count ?? 0) >= (data.max_count ?? Number.POSITIVE_INFINITY)) {
      setCustom('showAlert', 'Your clan is already full.')
      return
    }
    try {
      const isIn = await owner.reply(api.acceptRequestToJoin(where, { clan, member, pendingRequests: data.pending_requests }))
      // A second press is answered like the first one, and nobody comes in twice.
      const isNew = (data: ClanRecord) => isIn && makeStringArray(data.pending_requests).includes(member)
      change(data => ({ ...answered(member)(data), count: (data.count ?? 0) + (isNew(data) ? 1 : 0) }))
      load(clan)
      if (!isIn) setCustom('showAlert', 'User is already in clan.')
    } catch {
      // The request stays in its list.
    }
  }
  const reject = async (member: string) => {
    if (!clan) return
    const request = { clan, member, pendingRequests: data.pending_requests }
    await owner.reply(api.rejectRequestToJoin(where, request)).then(
      () => change(answered(member)),
      () => {},
    )
  }

  /** Both tell whether the clan has heard of it. */
  const promote = (member: string) => changeAdmins(api.promoteMember, member, addToString)
  const demote = (member: string) => changeAdmins(api.demoteMember, member, removeFromString)
  const changeAdmins = async (ask: typeof api.promoteMember, member: string, changed: typeof addToString): Promise<boolean> => {
    if (!clan) return false
    try {
      await owner.reply(ask(where, { clan, member }))
    } catch (error) {
      return tellFailure(error)
    }
    change(({ admins }) => ({ admins: changed(admins, member) }))
    return true
  }
  const kick = async (member: string) => {
    if (!clan) return
    const isOut = await owner.reply(api.kickMember(where, { clan, member })).then(() => true, tellFailure)
    if (!isOut) return
    setRows(rows => rows && removeFromArray(rows, member))
    change(({ count = 1, admins }) => ({ count: count - 1, admins: removeFromString(admins, member) }))
  }

  const showReady = (username: string, ready: 0 | 1) =>
    setRows(rows => rows?.map(row => (row.username === username ? { ...row, ready_for_clanwar: ready } : row)))
  const challenge = (member: ClanMemberRow, isEven: boolean) =>
    setScreen('arenaBattleAttack', {
      ...member,
      evenArena: isEven,
      classArena: false,
      practice: true,
      current_beast: member.beast,
      challenge: 'clan',
      challenge_name: clan,
      back: 'clanWars',
    })
  return { rows, tryAgain, load, forget, accept, reject, promote, demote, kick, showReady, challenge }
}
