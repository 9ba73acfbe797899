/*
 * Checks on real folders that the embedded database keeps its files small while it is in use.
 * Neither test asks for any clearing: they write, wait, and measure what the opened store has done
 * by itself. Each has its own folder, which `end` removes after closing the store.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { it } from 'node:test'
import { setTimeout as pause } from 'node:timers/promises'
import { expect } from 'expect'
import { until } from '../testServer'
import { openEmbedded } from './embedded'

/**
 * 300,000 hashes of 32 characters make 9.6 million, too random for compression to gain much.
 */
const random = "select string_agg(md5(random()::text), '') from generate_series(1, 300000)"

async function openNew() {
  const folder = mkdtempSync(join(tmpdir(), 'quillmere-'))
  const store = await openEmbedded(folder)
  await store.query('create table copies (copy text)')
  const end = async () => {
    await store.close()
    rmSync(folder, { recursive: true })
  }
  return { folder, store, end }
}

it('gives back the room of long texts that are replaced again and again', async () => {
  const { store, end } = await openNew()
  await store.query(`insert into copies ${random}`)
  for (let n = 0; n < 5; n++) {
    await store.query(`update copies set copy = (${random})`)
    // Leaves time for clearing between the replacements. If no room were used again, the first
    // text and its five successors would take six times the length, well over the limit of 4.
    await pause(2_000)
  }
  const [room] = await store.query<{ times: number }>("select pg_total_relation_size('copies') / length(copy)::float8 as times from copies")
  expect(room!.times).toBeLessThan(4)
  await end()
})

it('shortens the journal while the database is used, and clears large tables a little at a time', async () => {
  const { folder, store, end } = await openNew()
  await store.query('create table words as select n as word from generate_series(1, 60000) n')
  await store.query('update words set word = 0 where word <= 1500')
  const replaced = () => store.query<{ count: number }>("select n_dead_tup as count from pg_stat_user_tables where relname = 'words'")
  // Statistics arrive late. Seeing the 1500 dead rows first makes sure that the zero further down
  // means cleared, not merely unreported.
  expect(await until(replaced, ([table]) => table!.count > 0)).toEqual([{ count: 1500 }])
  // Counts the entries in the journal's folder, not their bytes.
  const megabytes = async () => readdirSync(join(folder, 'database/pg_wal')).length
  for (let n = 0; n < 5; n++) await store.query(`insert into copies ${random}`)
  expect(await until(megabytes, size => size < 20)).toBeLessThan(20)
  expect(await until(replaced, ([table]) => table!.count === 0)).toEqual([{ count: 0 }])
  await end()
})
