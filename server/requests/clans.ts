/*
 * Answers the game's requests about clans: founding, reading, joining and leaving, roles and
 * readiness for war. Whatever changes membership or roles runs in one transaction that first locks
 * the player or the clan, then checks, then writes, so that the checks still hold when the rows
 * change. A refusal ends the request at once, and what the transaction had written is undone. Many
 * requests answer true when their work is done already, since the game may ask again after a lost
 * answer. The reading requests work out a season's standing for a clan and shape both into the
 * record the game expects.
 */
import { DAY } from '../../src/rules/clock'
import type { ClanRecord } from '../../src/rules/contests/clanRecords'
import { sortClans } from '../../src/rules/contests/clanWars'
import type { PrivateMessage } from '../../src/rules/social/messageRecords'
import { bossWins } from '../clans/bosses'
import {
  addMember,
  answerRequests,
  type Clan,
  clanOf,
  findClan,
  LARGEST_CLAN,
  leaderOf,
  lockClan,
  nameOf,
  pendingRequests,
  removeIfEmpty,
  removeMember,
  roles,
  runsClan,
  tellClan,
} from '../clans/clans'
import { cycleAt, phaseOf } from '../clans/cycle'
import { bringPurses } from '../clans/duels'
import { listClans, listed } from '../clans/lists'
import { memberRows } from '../clans/memberRows'
import { clanRecord, nameList, runningSeason } from '../clans/records'
import { standingIn } from '../clans/seasons'
import { bringOwnWarAttacks, lineupOf } from '../clans/turning'
import { refuse } from '../context'
import { standsBehind } from '../limits'
import { demandGroupName, isFitForAll } from '../players/names'
import { keyOf, lockPlayer, type Player } from '../players/players'
import { knockingAt } from '../simulated/clans'
import { keepAWhile } from '../store/cache'
import type { Store } from '../store/store'
import { textOf } from '../values'
import { anything, course, name, optional, text } from './fields'
import { adds, changes, reads } from './limits'
import { request } from './request'

const ofClan = { language: course, clan: name }
const ofMember = { ...ofClan, member: name }

// ---------------------------------------------------------------- founding

const SHORTEST_NAME = 3

export const createClan = request(
  'create-clan',
  {
    who: 'player',
    body: { language: course, clanName: { type: 'string', minLength: SHORTEST_NAME, maxLength: 22 }, slogan: text },
    limit: adds(60, 20),
  },
  async ({ body: { language, clanName, slogan }, player, store, now }) =>
    store.tx(async inner => {
      const name = demandGroupName(clanName, SHORTEST_NAME)
      if (!isFitForAll(slogan)) refuse(422)
      const key = keyOf(name)
      // Two foundings by one player wait for each other here, so the second sees the first one's
      // clan in clanOf and can't make another.
      await lockPlayer(inner, player.key)
      const taken = await findClan(inner, language, key)
      const own = await clanOf(inner, player.key, language)
      // The answer was lost, and the game asks again.
      if (taken && own === key && leaderOf(taken)?.key === player.key) return true
      // A taken name is told before an own clan: a member of some clan who asks for a taken name
      // gets 409, not 402.
      if (taken) refuse(409)
      if (own) refuse(402)
      // A row left by an empty clan would still hold the key, and the insert below would then do
      // nothing and end in 409.
      await removeIfEmpty(inner, language, key)
      const made = await inner.query(
        'insert into clans (language, key, name, slogan, created) values ($1, $2, $3, $4, $5) on conflict do nothing returning key',
        [language, key, name, slogan, now],
      )
      // The lock is on the player, not on the name, so two players can reach the insert with the
      // same name. The later one meets the conflict, gets no row back and is refused.
      if (made.length === 0) refuse(409)
      return addMember(inner, language, key, player.key, roles.leader, now)
    }),
)

// ---------------------------------------------------------------- reading

/** The player's own clan with all that concerns the player, or else how far the clans' war has come. */
export const getClanData = request(
  'get-clan-data',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, player, store, settings, now }) => {
    const place = { store, settings }
    // Comes before clanOf, so that whatever it changes about the player's membership already shows
    // in this answer.
    await answerRequests(store, language, player.key, now)
    const cycle = cycleAt(now, settings)
    const phase = phaseOf(cycle, now)
    const key = await clanOf(store, player.key, language)
    // No key and a key without a clan end alike: the answer is then only the phase.
    const clan = key && (await findClan(store, language, key))
    if (!clan) return { noClan: true, phaseObj: phase }
    await bringOwnWarAttacks(place, language, clan.key, now)
    const season = await runningSeason(place, language, now)
    const lineup = lineupOf(clan, cycle)
    // The lineup holds keys, the rows need whole members. The assertion relies on lineupOf naming
    // nobody who is missing from clan.members.
    const fighters = (lineup ?? []).map(({ key }) => clan.members.find(member => member.key === key)!)
    const rows = await memberRows(store, language, fighters, now)
    // Puts the rows into the lineup's order, whatever order they came in: fighters b, a with rows
    // a, b give b, a. The key serves only for this matching and is taken out before sending. A
    // fighter without a row is passed over.
    const inOrder = fighters.flatMap(({ key }) => rows.filter(row => row.key === key).map(({ key: _, ...row }) => row))
    return {
      ...clanRecord(listed(clan), standingIn(season, clan)),
      clan: clan.name,
      phase,
      lineup: lineup ? JSON.stringify(inOrder) : '',
      pending_requests: nameList(await pendingRequests(store, language, clan, now)),
      ready_for_clanwar: clan.members.find(member => member.key === player.key)?.ready ? 1 : 0,
    } satisfies ClanRecord
  },
)

/** Nobody scrolls further, and anybody can found a thousand. */
const LISTED = 300

/** The best clans of the course, and the player's own. */
export const getClanRankings = request(
  'get-clan-rankings',
  { who: 'player', body: { language: course }, limit: reads },
  async ({ body: { language }, player, store, settings, now }) => {
    // The kept list is shared by all who ask about the same course, for its key holds only the
    // language. Nothing that depends on the player may go in; that is why the filter comes after
    // it.
    const clans = await keepAWhile(store, `clans ${language}`, now, async () => {
      const season = await runningSeason({ store, settings }, language, now)
      const wins = await bossWins(store, language, now)
      return sortClans((await listClans(store, language)).map(clan => clanRecord(clan, standingIn(season, clan), wins.get(clan.key))))
    })
    // Places count from 0, so 0 to 299 pass. A player's clan at place 740 comes through as well
    // and then stands last, as entry 301. The records carry names, hence keyOf for the comparison.
    return clans.filter(({ name }, place) => place < LISTED || keyOf(name) === player.clan_key)
  },
)

/**
 * One clan's record, made like an entry of the rankings but worked out anew, so it can be ahead of
 * the kept list. A clan that doesn't exist gives 402 here, where getMemberRankings gives 404.
 */
export const getOnlyClanData = request(
  'get-only-clan-data',
  { who: 'player', body: ofClan, limit: reads },
  async ({ body: { language, clan }, store, settings, now }) => {
    const found = (await findClan(store, language, clan)) ?? refuse(402)
    const season = await runningSeason({ store, settings }, language, now)
    return clanRecord(listed(found), standingIn(season, found), (await bossWins(store, language, now)).get(found.key))
  },
)

export const getMemberRankings = request(
  'get-member-rankings',
  { who: 'player', body: ofClan, limit: reads },
  async ({ body: { language, clan }, store, now }) => {
    const { members } = (await findClan(store, language, clan)) ?? refuse(404)
    return (await memberRows(store, language, members, now)).map(({ key: _, ...row }) => row)
  },
)

// ---------------------------------------------------------------- coming and going

export const requestToJoin = request(
  'request-to-join',
  { who: 'player', body: { ...ofClan, inviteId: optional(anything) }, limit: adds(20, 5, { within: DAY }) },
  async ({ body: { language, clan, inviteId }, player, store, now, origin }) =>
    store.tx(async inner => {
      // createClan and leaveCurrentClan take the same lock, so neither can change the player's
      // clan between the check below and the writing.
      await lockPlayer(inner, player.key)
      const found = (await lockClan(inner, language, clan)) ?? refuse(404)
      const own = await clanOf(inner, player.key, language)
      if (own === found.key) return true
      if (own) refuse(402)
      // The invitation is used up before the room is looked at. If the clan is full, the player is
      // left with an ordinary request. Should a later step fail, the transaction gives the
      // invitation back.
      const isInvited = await spendInvitation(inner, player, found, textOf(inviteId))
      if (isInvited && found.members.length < LARGEST_CLAN) return addMember(inner, language, found.key, player.key, roles.member, now)
      // Asking twice leaves one request. The player's key goes in both as player and as
      // real_player; the rows that refuseEntry writes leave real_player out.
      await inner.query(
        'insert into clan_requests (language, clan, player, created, real_player, behind) values ($1, $2, $3, $4, $3, $5) on conflict do nothing',
        [language, found.key, player.key, now, await standsBehind(inner, 'requests', `${origin} ${language} ${found.key}`, now)],
      )
      return true
    }),
)

/** Whoever runs the clan lets a player in by inviting them. An invitation by anybody else only asks. */
async function spendInvitation(store: Store, { key }: Player, clan: Clan, id: string): Promise<boolean> {
  // Only 1 to 15 digits go on to the query, so text that is no number is never compared with an
  // id.
  if (!/^\d{1,15}$/.test(id)) return false
  // Finding and spending are one statement: the flag must still be true and is set to false, so a
  // second use gets no row. The receiver is part of the condition, so nobody can use an invitation
  // sent to another.
  const [invitation] = await store.query<{ sender: string | null; message: Partial<PrivateMessage> }>(
    `update private_messages set message = message || '{"invite_to_clan": false}'
     where id = $1 and receiver = $2 and message @> '{"invite_to_clan": true}' returning sender, message`,
    [id, key],
  )
  // The sender's rights count as they are now, not as they were when the message was written: an
  // invitation from somebody who has since lost them only asks. The same goes for one that names
  // another clan.
  return keyOf(invitation?.message.from_clan ?? '') === clan.key && runsClan(clan, invitation?.sender ?? '')
}

/** Those who run a clan decide about others in it. */
async function demandRights(store: Store, player: Player, language: string, name: string, isLeader = false): Promise<Clan> {
  // Must be called with the transaction's store, for the lock has to last until the caller has
  // written. The members in the returned clan can then be relied on for the checks that follow.
  const clan = (await lockClan(store, language, name)) ?? refuse(404)
  const may = isLeader ? leaderOf(clan)?.key === player.key : runsClan(clan, player.key)
  return may ? clan : refuse(403)
}

/** Null for whoever has found another clan in the meantime. */
export const acceptRequestToJoin = request(
  'accept-request-to-join',
  { who: 'player', body: ofMember, limit: adds(300, 5), more: ['pendingRequests'] },
  async ({ body: { language, clan, member }, player, store, now }) =>
    store.tx(async inner => {
      const found = await demandRights(inner, player, language, clan)
      const key = keyOf(member)
      // Comes before the check for room, so that a repeated acceptance is still true when that
      // very player filled the clan.
      if (found.members.some(other => other.key === key)) return true
      if (found.members.length >= LARGEST_CLAN) refuse(409)
      const asks = (await pendingRequests(inner, language, found, now)).some(name => keyOf(name) === key)
      // A request is gone as soon as another clan has let the player in.
      if (!asks) return (await clanOf(inner, key, language)) ? null : refuse(404)
      // A player whom addMember doesn't take in is answered with null, like one who has found
      // another clan.
      return (await addMember(inner, language, found.key, key, roles.member, now)) || null
    }),
)

export const rejectRequestToJoin = request(
  'reject-request-to-join',
  { who: 'player', body: ofMember, limit: adds(300, 5), more: ['pendingRequests'] },
  async ({ body: { language, clan, member }, player, store, now }) =>
    store.tx(async inner => {
      // There needn't be a request: rejecting somebody who never asked deletes nothing and is true
      // all the same.
      const found = await demandRights(inner, player, language, clan)
      await refuseEntry(inner, language, found, keyOf(member), now)
      return true
    }),
)

/** Real players may ask again; simulated ones would do so at once. */
async function refuseEntry(store: Store, language: string, clan: Clan, player: string, now: number): Promise<void> {
  // The delete also clears an earlier refusal, so the insert below finds no old row in its way.
  // The refused row is written only for those whom knockingAt names at this moment.
  await store.query('delete from clan_requests where language = $1 and clan = $2 and player = $3', [language, clan.key, player])
  if (!knockingAt(clan, language, now).some(({ player: { key } }) => key === player)) return
  await store.query('insert into clan_requests (language, clan, player, refused, created) values ($1, $2, $3, true, $4)', [
    language,
    clan.key,
    player,
    now,
  ])
}

export const leaveCurrentClan = request(
  'leave-current-clan',
  {
    who: 'player',
    body: { language: course },
    // The clan is told of whoever comes, goes or rises.
    limit: adds(60, 5),
    more: ['leader', 'clan'],
  },
  async ({ body: { language }, player, store, now }) =>
    store.tx(async inner => {
      await lockPlayer(inner, player.key)
      const key = await clanOf(inner, player.key, language)
      if (!key) return true
      // Message and removal share the transaction, so the clan never reads of a departure that
      // failed.
      await tellClan(inner, language, key, `${player.username} left the clan`, now)
      await removeMember(inner, language, key, player.key, now)
      await bringPurses(inner, language, player.key, now)
      return true
    }),
)

// ---------------------------------------------------------------- roles

const changeRole = <const Name extends string>(name: Name, role: number) =>
  request(name, { who: 'player', body: ofMember, limit: adds(300, 5) }, async ({ body: { language, clan, member }, player, store, now }) =>
    store.tx(async inner => {
      const found = await demandRights(inner, player, language, clan, true)
      // Leaders can't change their own role, so no demotion leaves the clan without its leader.
      if (keyOf(member) === player.key) refuse(409)
      // Whoever leads because others have left must not fall behind a new admin.
      await inner.query('update clan_members set role = $3 where language = $1 and player = $2', [language, player.key, roles.leader])
      const before = found.members.find(({ key }) => key === keyOf(member)) ?? refuse(404)
      // The members were read before any update here, so this is the old role. If it is the wanted
      // one already, the clan isn't told a second time.
      if (before.role === role) return true
      await inner.query('update clan_members set role = $4 where language = $1 and clan = $2 and player = $3', [
        language,
        found.key,
        before.key,
        role,
      ])
      // Knows two outcomes only: any role but admin is announced as the loss of it. A further role
      // would need its own words.
      const news = role === roles.admin ? 'was promoted to admin' : 'is an admin no more'
      await tellClan(inner, language, found.key, `${before.username} ${news}`, now)
      return true
    }),
  )
/**
 * Both requests set a fixed role instead of moving a step, so promoting an admin again changes
 * nothing.
 */
export const promoteMember = changeRole('promote-member', roles.admin)
export const demoteMember = changeRole('demote-member', roles.member)

export const kickMember = request(
  'kick-member',
  { who: 'player', body: ofMember, limit: adds(300, 5) },
  async ({ body: { language, clan, member }, player, store, now }) =>
    store.tx(async inner => {
      const found = await demandRights(inner, player, language, clan)
      const key = keyOf(member)
      // Whoever runs the clan may remove others who do, but not the leader. For oneself there is
      // leaveCurrentClan.
      if (key === player.key || key === leaderOf(found)?.key) refuse(409)
      if (!found.members.some(other => other.key === key)) return true
      // The name is looked up, so that the clan reads it as it is kept and not as it was typed in
      // the request.
      await tellClan(inner, language, found.key, `${await nameOf(inner, key, language)} had to leave the clan`, now)
      await removeMember(inner, language, found.key, key, now)
      await bringPurses(inner, language, key, now)
      // Removal alone would let a simulated player knock again at once.
      await refuseEntry(inner, language, found, key, now)
      return true
    }),
)

export const updateReadyForClanwar = request(
  'update-ready-for-clanwar',
  { who: 'player', body: { language: course, setTo: { enum: [0, 1] } }, limit: changes() },
  async ({ body: { language, setTo }, player, store }) => {
    // The returned row shows whether the player is in a clan of this course at all. Setting the
    // value it already has still returns the row, so only a player without a clan gets 404.
    const changed = await store.query('update clan_members set ready = $3 where player = $1 and language = $2 returning player', [
      player.key,
      language,
      setTo === 1,
    ])
    return changed.length > 0 || refuse(404)
  },
)
