/*
 * Fills the database for load tests with SQL that makes its rows inside Postgres, one set for each
 * number `n` of a series. Every value is worked out from `n`, so the rows of one player agree
 * across the tables without being read back. Accounts and players go in first, since other tables
 * refer to them. The inserts mostly name no columns and rely on the order in which the tables
 * declare them. `openSessions` then logs in some of the accounts made this way.
 */
import { bossCategories } from '../../src/rules/contests/clanRecords'
import { weeklyTypeOf } from '../calendar/events'
import { dayOf, monthOf, nameOf, weekOf } from '../calendar/periods'
import { cycleAt } from '../clans/cycle'
import { examAt, leagueAt } from '../contests/rounds'
import type { Context } from '../context'
import { openSession } from '../identity/accounts'

/**
 * This and `KEY` are pieces of SQL, not values: they work only in a statement where `n` is in
 * scope. For `n` = 7 they give Load7 and load7.
 */
const NAME = "'Load' || n"
const KEY = "'load' || n"

/**
 * Fills the database with players of one course, counted from `first`, as years of play leave them: games, counts, a class, a clan, the
 * arena, an event.
 */
export async function fill(context: Context, language: string, first: number, players: number, gameLength: number): Promise<void> {
  const { store, clock, settings } = context
  const now = clock.now()
  // Both ends are included, hence the - 1: from 1 with 1000 players it runs from 1 to 1000.
  const everybody = `from generate_series(${first}, ${first + players - 1}) as n`
  // The same for everybody would be compressed to nothing.
  const game = `(select '{"coins":5,"notes":"' || string_agg(md5(n::text || i), '') || '"}' from generate_series(1, ${Math.ceil(gameLength / 32)}) i)`
  const beast = `jsonb_build_object('img', 'wolf', 'name', 'Rex', 'level', 1 + n % 60, 'attack', 30, 'life', 300, 'speed', 5, 'loyalty', 50)`
  await store.query(`insert into accounts (id, created, days) select ${KEY}, 0, 100 ${everybody}`)
  await store.query(`insert into players (key, username, account_id, created) select ${KEY}, ${NAME}, ${KEY}, 0 ${everybody}`)
  await store.query(
    `insert into games (player, language, stored_data, upload_date, summary, created) select ${KEY}, $1, ${game}, $2,
       jsonb_build_object('xp', n, 'grade', n % 9, 'curBeast', ${beast}), 0 ${everybody}`,
    [language, now],
  )
  const counts = ['xp', 'grade_number', 'questions_answered_correctly', 'beast_dex', 'words_mastered', 'login_streak', 'longest_streak']
  // The `unnest` pairs every player with each of the seven names. `hashtext` can be negative; the
  // mask keeps it between 0 and 65535, and the same on every run.
  await store.query(`insert into counts select ${KEY}, $1, key, (hashtext(key || n) & 65535) ${everybody}, unnest($2::text[]) as key`, [
    language,
    counts,
  ])
  await store.query(`insert into students select ${KEY}, $1, n % 40, hashtext('correct' || n) & 65535 ${everybody}`, [language])
  // Integer division puts a hundred neighbours into one class: 100 to 199 are in class 2. The
  // totals below repeat the expression and have to stay in step with it.
  await store.query(`insert into class_members select ${KEY}, $1, (1 + n / 100)::text, 0 ${everybody}`, [language])
  for (const period of [nameOf('day', dayOf(now)), nameOf('week', weekOf(now))])
    await store.query(`insert into class_totals select ${KEY}, $1, $2, n % 500, (1 + n / 100)::text ${everybody}`, [language, period])
  for (const arena of ['global', 'even'])
    await store.query(`insert into arena_members select ${KEY}, $1, $2, 0 ${everybody}`, [language, arena])
  await store.query(
    `insert into arena_players (player, language, mmr, last_login, snapshot) select ${KEY}, $1, 1000 + n % 900, $2,
       jsonb_build_object('xp', n, 'curBeast', ${beast}) ${everybody}`,
    [language, now],
  )
  // The global arena counts by month, here this one and the last, and the even one by week.
  const seasons: [string, number][] = [
    ['global', monthOf(now).id],
    ['global', monthOf(now).id - 1],
    ['even', weekOf(now).id],
  ]
  for (const [arena, season] of seasons)
    await store.query(`insert into arena_ratings select ${KEY}, $1, $2, $3, 900 + n % 1100, n % 40, n % 30 ${everybody}`, [
      language,
      arena,
      season,
    ])
  await store.query(`insert into event_scores select ${KEY}, $1, $2, $3, n % 3000, n % 40, $4 ${everybody}`, [
    ...[language, nameOf('week', weekOf(now)), weeklyTypeOf(weekOf(now)), now],
  ])
  // Has to match the ids given to the clans below, where `n` is the number of the clan and not of
  // a player.
  const clan = "'clan ' || n / 80"
  const { id: cycle } = cycleAt(now, settings)
  await store.query(
    `insert into clans select $1, 'clan ' || n, 'Clan ' || n, 'We read', 0, jsonb_build_array(${[0, 4, 8, 12, 16].map(more => `'load' || n * 80 + ${more}`)}), $2
     from generate_series(${first} / 80, ${first + players} / 80) as n`,
    [language, cycle],
  )
  // Every fourth player joins, 20 of each 80. In clan 2, load160 gets 0 and load164 onwards get 2.
  // The five keys stored with the clan itself are the first five of these members.
  await store.query(`insert into clan_members select ${KEY}, $1, ${clan}, least(n % 80, 2), true, 0, ${KEY} ${everybody} where n % 4 = 0`, [
    language,
  ])
  await store.query(
    `insert into clan_boss_results select $1, week, ${clan}, ${KEY}, category, hashtext(category || n) & 63
     ${everybody}, unnest($2::integer[]) as week, unnest($3::text[]) as category where n % 4 = 0`,
    [language, [weekOf(now).id, weekOf(now).id - 1], bossCategories],
  )
  const exam = examAt(now, settings).start
  await store.query(`insert into exam_results select ${KEY}, $1, $2, n % 10, 50 * (n % 21), 60 + n % 200, $2, $2 ${everybody}`, [
    language,
    exam,
  ])
  // The rankings sort by `score`, so that is what varies, from 0 to 7000, the sum of seven full
  // scores in tenths of a percent. `won` is left to its default.
  await store.query(
    `insert into league_members select ${KEY}, $1, $2, n % 10, 100 * (n % 71), $2, '{0,0,0,0,0,0,0}', 'Adult Wolf', 20, $2 ${everybody}`,
    [language, leagueAt(now, settings).start],
  )
}

/** Opens the sessions of every seventh player. */
export const openSessions = (context: Context, sessions: number): Promise<string[]> =>
  Promise.all(
    Array.from({ length: sessions }, async (_, place) => {
      // Gives load7, load14 and so on, keys that `fill` has made only if its range reaches seven
      // times `sessions`.
      const account = { id: `load${(place + 1) * 7}`, email: null, password: null, display_name: '' }
      return (await openSession(context, account)).refresh
    }),
  )
