import { arenaSteps } from '../arena/tables'
import { chestSteps } from '../chests/tables'
import { clanSteps } from '../clans/tables'
import { classSteps } from '../classes/tables'
import { eventSteps } from '../events/tables'
import { examSteps } from '../exams/tables'
import { accountSteps } from '../identity/tables'
import { leagueSteps } from '../league/tables'
import { mapSteps } from '../maps/tables'
import { playerSteps } from '../players/tables'
import { raceSteps } from '../races/tables'
import { socialSteps } from '../social/tables'
import { tournamentSteps } from '../tournaments/tables'
import { verbathlonSteps } from '../verbathlon/tables'
import { lockName, type Store } from './store'

/**
 * What builds the tables, in order. Steps are only ever added, at the end of their list: a step that has run is never run again.
 * A subsystem that brings tables adds its list here.
 */
export const steps: Record<string, readonly string[]> = {
  accounts: accountSteps,
  players: playerSteps,
  classes: classSteps,
  events: eventSteps,
  exams: examSteps,
  league: leagueSteps,
  arena: arenaSteps,
  social: socialSteps,
  chests: chestSteps,
  maps: mapSteps,
  clans: clanSteps,
  tournaments: tournamentSteps,
  races: raceSteps,
  verbathlon: verbathlonSteps,
  // Live messages between servers that are too long for the database's own channel.
  live: ['create table socket_io_attachments (id bigserial unique, created_at timestamptz default now(), payload bytea)'],
}

export async function migrate(store: Store, wanted: Record<string, readonly string[]> = steps): Promise<void> {
  await store.tx(async inner => {
    // Of two servers that start on one database, the second one finds everything done.
    await lockName(inner, 'steps')
    await inner.query('create table if not exists steps (part text primary key, done integer not null)')
    await inner.query('lock table steps in exclusive mode')
    const rows = await inner.query<{ part: string; done: number }>('select part, done from steps')
    const done = new Map(rows.map(row => [row.part, row.done]))
    for (const [part, statements] of Object.entries(wanted)) {
      const missing = statements.slice(done.get(part) ?? 0)
      if (missing.length === 0) continue
      for (const statement of missing) await inner.query(statement)
      await inner.query('insert into steps values ($1, $2) on conflict (part) do update set done = excluded.done', [
        part,
        statements.length,
      ])
    }
  })
}
