import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { type Props, props } from '../../game/withGame'
import { useOwner } from '../../platform/owner'
import * as api from '../../requests/clans'
import type { ClanRecord } from '../../rules/contests/clanRecords'
import { makeStringArray } from '../../rules/contests/clanWars'
import { useClanLists } from './useClanLists'
import { tellFailure, useClanMembers } from './useClanMembers'
import { useClanWar, warProps } from './useClanWar'

export const clanProps = props(...warProps, 'showModal', 'hideModal', 'foundClan')

/** The player's clan and everything that can be done in it. It lives as long as the screen. */
export function useClan(game: Props<typeof clanProps>, onFounded: () => void, onNoClan: () => void) {
  const { language, server, username, setCustom } = game
  const where = useMemo(() => ({ language, server }), [language, server])
  const owner = useOwner()
  const [data, setData] = useState<ClanRecord>()
  const change = (next: (data: ClanRecord) => Partial<ClanRecord>) => setData(data => data && { ...data, ...next(data) })
  const [isOffline, setOffline] = useState(false)
  const [isFounding, setFounding] = useState(false)
  const [requestedToJoin, setRequestedToJoin] = useState<string[]>([])
  const members = useClanMembers(game, data, change)
  const lists = useClanLists(where, data ?? {})
  const war = useClanWar(game, data ?? {})
  const leave = useRef(onNoClan)
  leave.current = onNoClan

  const { load: loadMembers, forget: forgetMembers } = members
  const { forget: forgetLists } = lists
  const { forget: forgetWar } = war
  const load = useCallback(async (): Promise<boolean> => {
    setData(undefined)
    forgetLists()
    forgetWar()
    setOffline(false)
    const answer = await owner.reply(api.getClanData(where)).catch(() => 'offline' as const)
    if (answer === 'offline') {
      setOffline(true)
      return false
    }
    if (!answer || 'noClan' in answer) {
      setData({ phase: answer ? answer.phaseObj : undefined })
      forgetMembers()
      setCustom('clan', null)
      leave.current()
      return false
    }
    setData(answer)
    const isAdmin = adminsOf(answer).includes(username)
    setCustom({ clan: answer.clan, isClanAdmin: isAdmin }, null, 'saveGame')
    loadMembers(answer.clan)
    return true
  }, [owner, where, username, setCustom, loadMembers, forgetMembers, forgetLists, forgetWar])
  useEffect(() => void load(), [load])

  const create = async (name: string, slogan: string) => {
    setFounding(true)
    const isFounded = await owner.reply(game.foundClan(name, slogan)).catch(() => false)
    setFounding(false)
    if (isFounded && (await load())) onFounded()
  }
  /** Tells whether the clan has heard of it. */
  const requestToJoin = async (name: string): Promise<boolean> => {
    try {
      await owner.reply(api.requestToJoin(where, name))
    } catch {
      return false
    }
    setRequestedToJoin(names => [...names, name])
    return true
  }
  const leaveClan = async () => {
    if (!data?.clan) return
    await owner.reply(api.leaveCurrentClan(where, data.leader ?? '', data.clan)).then(() => {
      setCustom('clan', null)
      void load()
    }, tellFailure)
  }
  /** The switch turns at once, and back if the server says no. */
  const toggleReady = () => {
    const before = data?.ready_for_clanwar ? 1 : 0
    const show = (ready: 0 | 1) => {
      change(() => ({ ready_for_clanwar: ready }))
      members.showReady(username, ready)
    }
    show(before ? 0 : 1)
    void owner.reply(api.updateReadyForClanwar(where, before ? 0 : 1)).catch(() => show(before))
  }
  return {
    where,
    data,
    clan: data?.clan,
    admins: data ? adminsOf(data) : [],
    members,
    lists,
    war,
    isOffline,
    load,
    create,
    isFounding,
    requestToJoin,
    requestedToJoin,
    leaveClan,
    toggleReady,
  }
}
export type Clan = ReturnType<typeof useClan>

/** The admins, and last the leader. */
const adminsOf = ({ admins, leader }: ClanRecord): string[] => [...makeStringArray(admins), ...(leader ? [leader] : [])]
