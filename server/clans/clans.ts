import { weekOf } from '../calendar/periods'
import { findPlayer, keyOf } from '../players/players'
import { answerTime, clanCompany, isSimulatedClan, knockingAt, type SimulatedClan } from '../simulated/clans'
import { findSimulated, type SimulatedPlayer } from '../simulated/players'
import { addPost } from '../social/rooms'
import { lockName, type Store } from '../store/store'

export const LARGEST_CLAN = 20
/** The smaller comes first. */
export const roles = { leader: 0, admin: 1, member: 2, banned: 3 } as const

export type Member = {
  key: string
  username: string
  /** One of `roles`. */
  role: number
  ready: boolean
  joined: number
  banned?: boolean | null
  /** Absent for real players. */
  simulated?: SimulatedPlayer
}
export type Clan = {
  key: string
  name: string
  slogan: string
  created: number
  /** The leader first, then the admins; the eldest member first among equals. */
  members: Member[]
  /** The keys of a submitted line-up, and the cycle that it is for. */
  lineup?: string[] | null
  lineup_cycle?: number | null
}

type MemberRow = Omit<Member, 'username'> & { clan: string; username: string | null; player: string }

/** Clans of a course by their keys. A clan without a real player is gone, unless it is a simulated one. */
export async function readClans(store: Store, language: string, keys: readonly string[]): Promise<Clan[]> {
  const founded = await store.query<Omit<Clan, 'members'>>('select * from clans where language = $1 and key = any($2)', [language, keys])
  const rows = await store.query<MemberRow>(
    `select player, clan, role, ready, joined, username, banned from clan_members left join players on players.key = real_player
     where language = $1 and clan = any($2) order by role, joined, player`,
    [language, keys],
  )
  const members = new Map<string, Member[]>()
  for (const { player, clan, username, ...row } of rows) {
    const simulated = username === null ? findSimulated(player, language) : undefined
    const member = { ...row, key: player, username: username ?? simulated?.username ?? player, simulated }
    members.set(clan, [...(members.get(clan) ?? []), member])
  }
  const company = clanCompany(language).clans.filter(({ key }) => keys.includes(key))
  return [
    ...founded.map(clan => ({ ...clan, members: members.get(clan.key) ?? [] })).filter(hasRealMembers),
    ...company.map(clan => ({ ...clan, members: [...simulatedMembers(clan), ...(members.get(clan.key) ?? [])] })),
  ]
}

export const hasRealMembers = ({ members }: Pick<Clan, 'members'>): boolean => members.some(({ simulated }) => !simulated)

const simulatedMembers = ({ members, created }: SimulatedClan): Member[] =>
  members.map((simulated, place) => {
    const role = place === 0 ? roles.leader : place < 3 && members.length > 6 ? roles.admin : roles.member
    return { key: simulated.key, username: simulated.username, role, ready: true, joined: created, simulated }
  })

export async function findClan(store: Store, language: string, name: string): Promise<Clan | undefined> {
  const [clan] = await readClans(store, language, [keyOf(name)])
  return clan
}

/** Inside a transaction: nobody else comes into the clan or changes it until it is done. Simulated clans have no row to lock. */
export async function lockClan(store: Store, language: string, name: string): Promise<Clan | undefined> {
  await lockName(store, `clan ${language} ${keyOf(name)}`)
  return findClan(store, language, name)
}

/** Whoever leads hands over by leaving: to the first admin, or else to the eldest member. Simulated players lead their own clans only. */
export function leaderOf({ key, members }: Pick<Clan, 'key' | 'members'>): Member | undefined {
  return isSimulatedClan(key) ? members[0] : members.find(({ simulated }) => !simulated)
}

export function adminsOf(clan: Pick<Clan, 'key' | 'members'>): Member[] {
  const leader = leaderOf(clan)
  return clan.members.filter(member => member !== leader && member.role <= roles.admin)
}

export const runsClan = (clan: Clan, player: string): boolean =>
  leaderOf(clan)?.key === player || adminsOf(clan).some(({ key }) => key === player)

// ---------------------------------------------------------------- who comes and goes

/** The key of the player's clan in a course. */
export async function clanOf(store: Store, player: string, language: string): Promise<string | undefined> {
  const [member] = await store.query<{ clan: string }>('select clan from clan_members where player = $1 and language = $2', [
    player,
    language,
  ])
  return member?.clan
}

/** The clan's name as its founder wrote it. */
export async function clanNameOf(store: Store, player: string, language: string): Promise<string | undefined> {
  const key = await clanOf(store, player, language)
  const company = clanCompany(language).clans.find(clan => (key ? clan.key === key : clan.members.some(member => member.key === player)))
  if (company || !key) return company?.name
  const [clan] = await store.query<{ name: string }>('select name from clans where language = $1 and key = $2', [language, key])
  return clan?.name
}

/** Puts a player into a clan. False for one who has another clan already. */
export async function addMember(store: Store, language: string, clan: string, player: string, role: number, now: number): Promise<boolean> {
  const isReal = !findSimulated(player, language)
  const [member] = await store.query<{ clan: string }>(
    `insert into clan_members values ($1, $2, $3, $4, true, $5, $6)
     on conflict (player, language) do update set role = clan_members.role returning clan`,
    [player, language, clan, role, now, isReal ? player : null],
  )
  await store.query('delete from clan_requests where language = $1 and player = $2', [language, player])
  if (member!.clan !== clan) return false
  await letCount(store, language, clan, player, true, now)
  if (role !== roles.leader) await tellClan(store, language, clan, `${await nameOf(store, player, language)} joined the clan`, now)
  return true
}

/** The name as the player writes it. */
export const nameOf = async (store: Store, player: string, language: string): Promise<string> =>
  findSimulated(player, language)?.username ?? (await findPlayer(store, player))?.username ?? player

/** A notice in the clan's chat. */
export const tellClan = (store: Store, language: string, clan: string, message: string, now: number): Promise<void> =>
  addPost(store, { language, room: 'clan', owner: clan, post: { username: 'Quillmere', message, language, is_clan_action: true } }, now)

/** What members have taken from the week's bosses counts for the clan only while they are in it. A week that is over stays as it was. */
const letCount = (store: Store, language: string, clan: string, player: string, counts: boolean, now: number): Promise<unknown> =>
  store.query(
    'update clan_boss_results set counts = $4 where player = $1 and language = $2 and clan = $3 and counts <> $4 and week >= $5',
    [player, language, clan, counts, weekOf(now).id],
  )

export async function removeMember(store: Store, language: string, clan: string, player: string, now: number): Promise<void> {
  await store.query('delete from clan_members where language = $1 and clan = $2 and player = $3', [language, clan, player])
  await letCount(store, language, clan, player, false, now)
  if (!isSimulatedClan(clan)) await removeIfEmpty(store, language, clan)
}

/** Nobody finds what others have said or won in a clan that is gone. */
export async function removeIfEmpty(store: Store, language: string, key: string): Promise<void> {
  const [left] = await store.query(
    'select player from clan_members where language = $1 and clan = $2 and real_player is not null limit 1',
    [language, key],
  )
  if (left) return
  for (const table of ['clan_members', 'clan_requests', 'clan_boss_results']) {
    await store.query(`delete from ${table} where language = $1 and clan = $2`, [language, key])
  }
  await store.query('delete from clans where language = $1 and key = $2', [language, key])
  await store.query("update rewarded_seasons set winner = '' where winner = $2 and starts_with(name, 'bosses ' || $1 || ' ')", [
    language,
    key,
  ])
  await store.query("delete from chat_messages where language = $1 and room = 'clan' and owner = $2", [language, key])
  await store.query("delete from private_messages where language = $1 and audience = 'clan' and owner = $2", [language, key])
}

/** As many as a leader can read through. */
const LISTED_REQUESTS = 50

/** The names of those who ask to join, the first one first. */
export async function pendingRequests(store: Store, language: string, clan: Clan, now: number): Promise<string[]> {
  const rows = await store.query<{ player: string; refused: boolean; behind: boolean; created: number; username: string | null }>(
    `select player, refused, behind, clan_requests.created, username from clan_requests left join players on players.key = real_player
     where language = $1 and clan = $2`,
    [language, clan.key],
  )
  const taken = await store.query<{ player: string }>('select player from clan_members where language = $1 and real_player is null', [
    language,
  ])
  const settled = new Set([...rows, ...taken].map(({ player }) => player))
  const company = isSimulatedClan(clan.key) ? [] : knockingAt(clan, language, now).filter(({ player }) => !settled.has(player.key))
  return [
    ...rows
      .filter(({ refused }) => !refused)
      .map(({ player, username, behind, created }) => ({ name: username ?? player, behind, time: created })),
    ...company.map(({ player, time }) => ({ name: player.username, behind: false, time })),
  ]
    .sort((one, other) => Number(one.behind) - Number(other.behind) || one.time - other.time)
    .slice(0, LISTED_REQUESTS)
    .map(({ name }) => name)
}

/** Simulated leaders let everybody in, after a while and as long as there is room. */
export async function answerRequests(store: Store, language: string, player: string, now: number): Promise<void> {
  const asked = await store.query<{ clan: string; created: number }>(
    'select clan, created from clan_requests where language = $1 and player = $2 and not refused order by created',
    [language, player],
  )
  for (const { clan, created } of asked.filter(({ clan }) => isSimulatedClan(clan))) {
    const time = created + answerTime(player, clan)
    const isAnswered =
      time <= now &&
      (await store.tx(async inner => {
        const found = await lockClan(inner, language, clan)
        if (!found || found.members.length >= LARGEST_CLAN) return false
        await addMember(inner, language, clan, player, roles.member, time)
        return true
      }))
    if (isAnswered) return
  }
}
