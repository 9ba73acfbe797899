import { DAY } from '../../src/rules/clock'
import { dayOf, nameOf, weekOf } from '../calendar/periods'
import { cycleAt, SEASON } from '../clans/cycle'
import type { Settings } from '../settings'
import { weekAt } from '../tournaments/cycle'
import { eventWeekAt } from '../verbathlon/schedule'

/**
 * Which rows go, as conditions on `own`, and which have too many newer ones beside them, as queries for their ctid. Or why none does.
 * `forget` empties a column of theirs and leaves the rest.
 */
export type Lifetime =
  { stays: string } | { goes?: readonly string[]; beyond?: readonly string[]; forget?: { column: string; when: string } }

const withPlayer: Lifetime = { stays: 'as long as the player' }

/**
 * Picks the rows, called `old`, with so many newer ones beside them that no list shows them. An index has to begin with the columns and
 * the time.
 */
function beyond(most: number, table: string, columns: readonly string[], also = 'true'): string {
  const same = (name: string) => columns.map(column => `${name}.${column} = own.${column}`).join(' and ')
  return `select old.ctid from
    (select ${columns} from ${table} where ${columns[0]} is not null group by ${columns} having count(*) > ${most}) as own,
    lateral (select created from ${table} shown where ${same('shown')} order by created desc offset ${most - 1} limit 1) as last,
    ${table} old where ${same('old')} and old.created < last.created and ${also}`
}

/**
 * A first place counts when its winner comes back, however late. Until then the best result of each grade stays, and that of the others'
 * winner with it.
 */
function contestGoes(table: string, tie: string, old: number): string[] {
  const others = `select 1 from ${table} other where other.language = own.language and other.round = own.round`
  const isAhead = `(-other.score, other.${tie}, other.player) < (-own.score, own.${tie}, own.player)`
  const later = `select 1 from ${table} later where later.player = own.player and later.language = own.language and later.round > own.round`
  return [
    `round < ${old} and exists (${others} and other.grade = own.grade and ${isAhead})`,
    `round < ${old} and (won or score = 0 or exists (${later})) and not exists (${others} and other.player <> own.player)`,
  ]
}

/** How long the rows of every table live. What players can still see, or have not collected yet, stays. */
export function lifetimes(now: number, settings: Settings): Readonly<Record<string, Lifetime>> {
  const days = (count: number) => now - count * DAY
  const after = (count: number, column = 'created'): Lifetime => ({ goes: [`${column} < ${days(count)}`] })
  const war = cycleAt(now, settings).id
  const tournament = weekAt(now, settings).id
  const verbathlon = eventWeekAt(now, settings).id
  const counted = [0, 1, 2, 3].flatMap(back => [nameOf('day', dayOf(days(back))), nameOf('week', weekOf(days(7 * back)))])
  /** A week is needed until its missed prizes have been sent. */
  const isPaid = `exists (select 1 from rewarded_seasons paid where starts_with(paid.name, 'classes ' || own.language || ' ')
    and split_part(paid.name, ' ', 3)::integer >= split_part(own.period, ' ', 2)::integer)`
  const isUncounted = `period not in (${counted.map(name => `'${name}'`)}) and (period like 'day %' or ${isPaid})`
  /** Winners are written down when somebody next looks, from the last one known. */
  const hasWinner = (kind: string, id: string) =>
    `exists (select 1 from event_winners won where won.language = own.language and won.kind = ${kind} and won.id >= ${id})`
  const isFought = `due is null and old.created <
    case when tournament_key is not null then ${days(400)} when clan_war then ${days(100)} else ${days(30)} end`
  /** The other side may still see it. */
  const isUnseenBy = (side: string) => `(old.${side} is null or exists (select 1 from arena_battles newer where newer.${side} = old.${side}
    and newer.language = old.language and newer.arena = old.arena and newer.created > old.created offset 49))`

  return {
    steps: { stays: 'one for each part of the database' },
    secrets: { stays: 'a few' },

    // A device without an account makes itself a new one.
    accounts: {
      goes: [`email is null and created < ${days(30)} and not exists (select 1 from players where account_id = own.id)`],
    },
    // Nothing else leads to the game of an account without an address.
    sessions: {
      goes: [
        `used < ${days(365)} and exists (select 1 from accounts where id = account_id and email is not null)`,
        // Only when it is known that the browser goes on with another one.
        `left_at < ${days(30)} and exists (select 1 from sessions used where used.account_id = own.account_id and used.left_at is null)`,
      ],
    },
    deleted_sessions: after(400),
    resets: after(0, 'expires'),
    // What they lead to has long run out.
    outbox: after(7),
    refused_logins: after(0, 'until'),
    limits: after(0, 'until'),

    players: { stays: 'as long as the account' },
    games: withPlayer,
    counts: withPlayer,
    students: withPlayer,
    milestones: withPlayer,
    remote_actions: { stays: 'until the game has taken it' },
    logs: after(90),
    fixes: after(365),
    maps: withPlayer,
    super_chests: withPlayer,
    chest_checks: withPlayer,
    chest_openings: withPlayer,
    spirits: withPlayer,

    classes: { stays: 'as long as whoever has made it' },
    class_members: withPlayer,
    class_totals: { goes: [isUncounted] },
    class_left_totals: { goes: [isUncounted] },

    event_scores: {
      goes: [`updated < ${days(100)} and ${hasWinner("split_part(own.period, ' ', 1)", "split_part(own.period, ' ', 2)::integer")}`],
    },
    event_winners: { stays: 'one for each event' },
    exam_results: { goes: contestGoes('exam_results', 'seconds', days(60)) },
    league_members: { goes: contestGoes('league_members', 'reached', days(60)) },

    arena_players: withPlayer,
    arena_members: withPlayer,
    // The hall of fame shows every month, with how many took part.
    arena_ratings: { goes: [`arena = 'even' and season < ${weekOf(days(100)).id} and ${hasWinner("'week'", 'own.season')}`] },
    arena_battles: {
      beyond: [
        beyond(50, 'arena_battles', ['real_attacker', 'language', 'arena'], `${isFought} and ${isUnseenBy('real_defender')}`),
        beyond(50, 'arena_battles', ['real_defender', 'language', 'arena'], `${isFought} and ${isUnseenBy('real_attacker')}`),
      ],
      // Most of a battle, and only needed to defend against it.
      forget: { column: 'questions', when: `questions is not null and due is null and deadline < ${days(7)}` },
    },

    // The news that were read by an administrator are few.
    chat_messages: {
      goes: [`not approved and created < ${days(90)}`],
      beyond: [beyond(100, 'chat_messages', ['language', 'room', 'owner'], "old.room <> 'news'")],
    },
    chat_likes: {
      goes: [
        `message ~ '^\\d+$' and not exists (select 1 from chat_messages where id = message::bigint)`,
        `message !~ '^\\d+$' and created < now() - interval '30 days'`,
      ],
    },
    private_messages: { stays: 'until its sender takes it back' },
    private_message_marks: { stays: 'as long as the message' },
    rewarded_seasons: { stays: 'one for each season' },
    comments: withPlayer,
    comment_likes: withPlayer,

    clans: { stays: 'until its last member leaves' },
    clan_members: withPlayer,
    clan_requests: { stays: 'until it is answered' },
    clan_war_cycles: { goes: [`cycle < ${war - SEASON}`] },
    // The hall of fame goes back two years.
    clan_wars: { goes: [`cycle < ${war - 26 * SEASON}`] },
    clan_purses: { goes: ['not exists (select 1 from clan_wars where clan_wars.language = own.language and id = war)'] },
    clan_boss_results: { stays: 'as long as the player, for a title goes by all of them' },

    tournament_leagues: withPlayer,
    // The fields are drawn when somebody next looks.
    tournament_entries: {
      goes: [
        `week < ${tournament - 10} and exists (select 1 from tournaments drawn where drawn.language = own.language and drawn.week >= own.week)`,
      ],
    },
    tournaments: {
      goes: [
        `week < ${tournament - 10} and results is not null and (language, week, name) in (select language, week, name from (
           select language, week, name, row_number() over (partition by language order by start desc, name) as place
           from tournaments where results <> '{}') shown where place > 150)`,
        `week < ${tournament - 10} and results = '{}'`,
      ],
    },
    custom_tournaments: {
      goes: [
        `created < ${days(90)} and id in (select id from (
           select id, row_number() over (partition by language order by (stage = 'finished'), created desc) as place
           from custom_tournaments) listed where place > 40)`,
      ],
    },
    custom_players: { stays: 'as long as the tournament' },

    race_servers: { stays: 'until another server misses it' },
    race_rooms: { goes: [`server = 'aside' and created < ${days(30)}`] },
    race_places: {
      beyond: [
        `select races.ctid from (select player from race_places group by player having count(*) > 50) as own,
           lateral (select race_places.ctid, row_number() over (partition by language order by result desc) as place
             from race_places join race_results on id = result where player = own.player) races
         where place > 50`,
      ],
    },
    race_results: {
      goes: [
        `created < ${days(30)} and not exists (select 1 from race_places where result = own.id)
           and not exists (select 1 from verbathlon_finals where record = own.id)
           and not exists (select 1 from custom_tournaments where language = own.language and key = lower(own.tournament))`,
      ],
    },
    verbathlon_entries: { goes: [`week < ${verbathlon - 10}`] },
    verbathlon_runs: { goes: [`week < ${verbathlon - 10}`] },
    verbathlon_finals: { stays: 'one for each week, and medals are counted from them' },
    verbathlon_records: { stays: 'one for each event' },

    socket_io_attachments: { stays: 'until the live connections clear it away' },
  }
}
