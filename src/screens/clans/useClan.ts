import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { type Props, props } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import * as api from '../../requests/clans'
import { getCurrentClanWar, getCurrentWars } from '../../requests/clanWars'
import { DAY } from '../../rules/clock'
import type { ClanMemberRow, ClanRecord, ClanWarRecord, WarPhase } from '../../rules/contests/clanRecords'
import * as helpers from '../../rules/contests/clanWars'

export const clanProps = props(
  'language',
  'server',
  'username',
  'warDefenses',
  'setCustom',
  'setScreen',
  'showModal',
  'hideModal',
  'foundClan',
  'collectWarPurse',
  'removeWarDefense',
  'getArenaDefenses',
)

/** What is known of the player's clan. Without a clan there is the phase alone. */
type ClanData = Omit<ClanRecord, 'phase'> & { phase?: WarPhase }

/** The player's clan and everything that can be done in it. It lives as long as the screen. */
export function useClan(game: Props<typeof clanProps>, onFounded: () => void, onNoClan: () => void) {
  const { language, server, username, warDefenses, setCustom, setScreen, getArenaDefenses } = game
  const where = useMemo(() => ({ language, server }), [language, server])
  const owner = useOwner()
  const { ask: askMembers, tryAgain: askMembersAgain } = useAsking()
  const { ask: askRankings, tryAgain: askRankingsAgain } = useAsking()
  const { ask: askWars, tryAgain: askWarsAgain } = useAsking()
  const [data, setData] = useState<ClanData>()
  const [isOffline, setOffline] = useState(false)
  const [members, setMembers] = useState<ClanMemberRow[]>()
  const [rankings, setRankings] = useState<ClanRecord[]>()
  const [currentWars, setCurrentWars] = useState<ClanWarRecord[]>()
  const [currentWar, setCurrentWar] = useState<ClanWarRecord | null>()
  const [canCollect, setCanCollect] = useState(false)
  const [isCollecting, setCollecting] = useState(false)
  const [isFounding, setFounding] = useState(false)
  const [requestedToJoin, setRequestedToJoin] = useState<string[]>([])
  const clan = data?.clan
  const isFighting = !!data?.phase?.number
  const leave = useRef(onNoClan)
  leave.current = onNoClan

  const loadMembers = useCallback((name: string) => askMembers(() => api.getMemberRankings(where, name), setMembers), [askMembers, where])
  const load = useCallback(async (): Promise<boolean> => {
    setData(undefined)
    setRankings(undefined)
    setCurrentWars(undefined)
    setCurrentWar(undefined)
    setOffline(false)
    const answer = await owner.reply(api.getClanData(where)).catch(() => 'offline' as const)
    if (answer === 'offline') {
      setOffline(true)
      return false
    }
    if (!answer || 'noClan' in answer) {
      setData({ phase: answer ? answer.phaseObj : undefined })
      setMembers(undefined)
      setCustom('clan', null)
      leave.current()
      return false
    }
    setData(answer)
    const isAdmin = adminsOf(answer).includes(username)
    setCustom({ clan: answer.clan, isClanAdmin: isAdmin }, null, 'saveGame')
    loadMembers(answer.clan)
    return true
  }, [owner, where, username, setCustom, loadMembers])

  const loadWar = useCallback(async () => {
    if (!clan || !isFighting) return
    const war = await owner.reply(getCurrentClanWar(where, clan)).catch(() => 'none' as const)
    if (war === 'none') return
    setCurrentWar(war ?? null)
    const own = helpers.getWarAttacks(username, helpers.organizeWarLineups(war))
    setCanCollect(!!own.reward)
    if (own.attacks > 0) setCustom('animateClanWars', true)
    if (own.userName) void getArenaDefenses()
  }, [clan, isFighting, owner, where, username, setCustom, getArenaDefenses])

  useEffect(() => void load(), [load])

  // ---------------------------------------------------------------- lists behind the pages

  const loadRankings = () =>
    askRankings(
      () => api.getClanRankings(where),
      clans => setRankings(helpers.sortClans(clans)),
    )
  const loadCurrentWars = () => askWars(() => getCurrentWars(where, data?.phase, clan), setCurrentWars)

  // ---------------------------------------------------------------- founding, joining, leaving

  const createClan = async (name: string, slogan: string) => {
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
  const change = (next: (data: ClanData) => Partial<ClanData>) => setData(data => data && { ...data, ...next(data) })
  const answered =
    (member: string) =>
    ({ pending_requests }: ClanData) => ({
      pending_requests: helpers.removeFromString(pending_requests, member),
    })
  const acceptRequest = async (member: string) => {
    if (!data || !clan) return
    if ((data.count ?? 0) >= (data.max_count ?? Number.POSITIVE_INFINITY)) {
      setCustom('showAlert', 'Your clan is already full.')
      return
    }
    try {
      const isIn = await owner.reply(api.acceptRequestToJoin(where, { clan, member, pendingRequests: data.pending_requests }))
      // A second press is answered like the first one, and nobody comes in twice.
      const isNew = (data: ClanData) => isIn && helpers.makeStringArray(data.pending_requests).includes(member)
      change(data => ({ ...answered(member)(data), count: (data.count ?? 0) + (isNew(data) ? 1 : 0) }))
      loadMembers(clan)
      if (!isIn) setCustom('showAlert', 'User is already in clan.')
    } catch {
      // The request stays in its list.
    }
  }
  const rejectRequest = async (member: string) => {
    if (!clan) return
    const request = { clan, member, pendingRequests: data.pending_requests }
    await owner.reply(api.rejectRequestToJoin(where, request)).then(
      () => change(answered(member)),
      () => {},
    )
  }
  const leaveClan = async () => {
    if (!clan) return
    await owner.reply(api.leaveCurrentClan(where, data.leader ?? '', clan)).then(
      () => {
        setCustom('clan', null)
        void load()
      },
      () => {},
    )
  }

  // ---------------------------------------------------------------- members

  /** Both tell whether the clan has heard of it. */
  const promote = (member: string) => setAdmins(api.promoteMember, member, helpers.addToString)
  const demote = (member: string) => setAdmins(api.demoteMember, member, helpers.removeFromString)
  const setAdmins = async (ask: typeof api.promoteMember, member: string, changed: typeof helpers.addToString): Promise<boolean> => {
    if (!clan) return false
    try {
      await owner.reply(ask(where, { clan, member }))
    } catch {
      return false
    }
    change(({ admins }) => ({ admins: changed(admins, member) }))
    return true
  }
  const kick = async (member: string) => {
    if (!clan) return
    const isOut = await owner.reply(api.kickMember(where, { clan, member })).then(
      () => true,
      () => false,
    )
    if (!isOut) return
    setMembers(members => members && helpers.removeFromArray(members, member))
    change(({ count = 1, admins }) => ({ count: count - 1, admins: helpers.removeFromString(admins, member) }))
  }
  /** The switch turns at once, and back if the server says no. */
  const toggleReady = () => {
    const before = data?.ready_for_clanwar ? 1 : 0
    const show = (ready: 0 | 1) => {
      change(() => ({ ready_for_clanwar: ready }))
      setMembers(rows => rows?.map(row => (row.username === username ? { ...row, ready_for_clanwar: ready } : row)))
    }
    show(before ? 0 : 1)
    void owner.reply(api.updateReadyForClanwar(where, before ? 0 : 1)).catch(() => show(before))
  }
  const challengeUser = (member: ClanMemberRow, isEven: boolean) =>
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

  // ---------------------------------------------------------------- the war

  const pairing = helpers.getWarAttacks(username, helpers.organizeWarLineups(currentWar ?? undefined))
  const phase = data?.phase?.number
  const attack = () => {
    const row = helpers.organizeWarLineups(currentWar ?? undefined).find(row => [row.a_username, row.b_username].includes(username))
    if (!currentWar || !row) return alert('Error attacking.')
    const [own, enemy] = row.a_username === username ? (['a', 'b'] as const) : (['b', 'a'] as const)
    setScreen('arenaBattleAttack', {
      username: row[`${enemy}_username`],
      beast: currentWar[`${row.key as 'pos1_'}${enemy}_beast`],
      clan_war: JSON.stringify({ war_id: currentWar.war_id, key: `${row.key}${own}_` }),
      back: 'clanWars',
      expiration: Number(data?.phase?.next_run) + DAY,
    })
  }
  const defend = () => {
    const [first] = warDefenses
    if (!first) return setCustom('showAlert', 'There are no more battles to defend')
    game.removeWarDefense(first.id)
    setScreen('arenaBattleDefend', { ...first, back: 'clanWars' })
  }
  const collect = async (key: string) => {
    if (!currentWar || !canCollect) return alert('Unable to collect reward.')
    setCollecting(true)
    const isLeft = await owner.reply(game.collectWarPurse(currentWar.war_id, key, currentWar.reward))
    setCollecting(false)
    setCanCollect(isLeft)
  }

  const isDecided = pairing.attacks === 0 && pairing.enemyAttacks === 0 && Math.max(pairing.userWins, pairing.enemyWins) >= helpers.WINS
  return {
    where,
    data,
    clan,
    isOffline,
    members,
    askMembersAgain,
    rankings,
    askRankingsAgain,
    currentWars,
    askWarsAgain,
    currentWar,
    requestedToJoin,
    admins: data ? adminsOf(data) : [],
    canCollect,
    isCollecting,
    isFounding,
    load,
    loadWar,
    loadRankings,
    loadCurrentWars,
    createClan,
    requestToJoin,
    acceptRequest,
    rejectRequest,
    leaveClan,
    promote,
    demote,
    kick,
    toggleReady,
    challengeUser,
    attack,
    defend,
    collect,
    canAttack: phase === 1 && pairing.attacks > 0,
    awaited: (phase === 1 && pairing.attacks === 0) || phase === 2 ? pairing.enemyAttacks : 0,
    result: isDecided ? pairing : undefined,
  }
}
export type Clan = ReturnType<typeof useClan>

/** The admins, and last the leader. */
const adminsOf = ({ admins, leader }: ClanRecord): string[] => [...helpers.makeStringArray(admins), ...(leader ? [leader] : [])]
