/*
 * Builds the clan lists of a course and finds the simulated players in its clans. Founded clans
 * are summed up in SQL and simulated ones are read in full, yet both end in the same shape. The
 * rules for leader, admins and hidden slogans therefore stand twice, here in the query and in the
 * functions for whole clans, and have to change together.
 */
import { clanCompany } from '../simulated/clans'
import { findSimulated, type SimulatedPlayer } from '../simulated/players'
import type { Store } from '../store/store'
import { adminsOf, type Clan, leaderOf, readClans, roles } from './clans'

/** What lists show of a clan. Names stand as their players write them. */
export type ListedClan = Pick<Clan, 'key' | 'name' | 'slogan' | 'created'> & { leader: string; admins: string[]; count: number }

/** What a banned leader says of the clan stays out of sight. */
export const listed = (clan: Clan): ListedClan => ({
  key: clan.key,
  name: clan.name,
  slogan: leaderOf(clan)?.banned ? '' : clan.slogan,
  created: clan.created,
  leader: leaderOf(clan)?.username ?? '',
  admins: adminsOf(clan).map(({ username }) => username),
  count: clan.members.length,
})

type Counted = { clan: string; count: number; leader: string | null; admins: string[] | null }

/** All clans of a course. An index counts their members: those of thousands of clans take too long to read. */
export async function listClans(store: Store, language: string): Promise<ListedClan[]> {
  const clans = await store.query<Pick<Clan, 'key' | 'name' | 'slogan' | 'created'>>(
    'select key, name, slogan, created from clans where language = $1',
    [language],
  )
  // The first real player by role, joining time and key leads, as in `leaderOf`; the count takes
  // in simulated members too.
  const rows = await store.query<Counted>(
    `select clan, count(*) as count, (array_agg(player order by role, joined, player) filter (where real_player is not null))[1] as leader,
       array_agg(player order by role, joined, player) filter (where role <= ${roles.admin}) as admins
     from clan_members where language = $1 group by clan`,
    [language],
  )
  const counted = new Map(rows.map(row => [row.clan, row]))
  // Leaders and admins of all clans are looked up in one query instead of one per clan.
  const heads = rows.flatMap(({ leader, admins }) => [leader, ...(admins ?? [])])
  const named = await store.query<{ key: string; username: string; banned: boolean }>(
    'select key, username, banned from players where key = any($1)',
    [heads],
  )
  const names = new Map(named.map(({ key, username }) => [key, username]))
  const banned = new Set(named.filter(player => player.banned).map(({ key }) => key))
  // Simulated players have no name from that query, so theirs comes from `findSimulated`; the bare
  // key is the last resort.
  const nameOf = (key: string) => names.get(key) ?? findSimulated(key, language)?.username ?? key
  const founded = clans.flatMap((clan): ListedClan[] => {
    const { count = 0, leader, admins } = counted.get(clan.key) ?? {}
    // No leader means no real member, and `readClans` drops such a clan as well.
    if (!leader) return []
    const slogan = banned.has(leader) ? '' : clan.slogan
    // The leader usually has a role that the admin filter lets through, so he is taken out here.
    // If the leader has left, the first admin leads and is no longer listed among the admins.
    return [{ ...clan, slogan, count, leader: nameOf(leader), admins: (admins ?? []).filter(key => key !== leader).map(nameOf) }]
  })
  const company = clanCompany(language).clans.map(({ key }) => key)
  return [...founded, ...(await readClans(store, language, company)).map(listed)]
}

type Companion = { simulated: SimulatedPlayer; joined: number }

/** The simulated members of each clan. */
export async function companyOf(store: Store, language: string): Promise<Map<string, Companion[]>> {
  const company = new Map<string, Companion[]>()
  for (const { key, created, members } of clanCompany(language).clans)
    company.set(
      key,
      members.map(simulated => ({ simulated, joined: created })),
    )
  // Simulated players can also have rows of their own, in clans they have joined.
  const rows = await store.query<{ player: string; clan: string; joined: number }>(
    'select player, clan, joined from clan_members where language = $1 and real_player is null',
    [language],
  )
  for (const { player, clan, joined } of rows) {
    const simulated = findSimulated(player, language)
    // Joined players come after a simulated clan's own members; a founded clan gets its entry with
    // the first one, so a clan without simulated members has none.
    if (simulated) company.set(clan, [...(company.get(clan) ?? []), { simulated, joined }])
  }
  return company
}
