import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { it } from 'node:test'
import { expect } from 'expect'
import { until } from '../testServer'
import { openEmbedded } from './embedded'

it('shortens the journal while the database is used', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quillmere-'))
  const store = await openEmbedded(folder)
  const megabytes = async () => readdirSync(join(folder, 'database/pg_wal')).length
  await store.query('create table copies (copy text)')
  const random = "select string_agg(md5(random()::text), '') from generate_series(1, 300000)"
  for (let n = 0; n < 5; n++) await store.query(`insert into copies ${random}`)
  expect(await until(megabytes, size => size < 20)).toBeLessThan(20)
  await store.close()
  rmSync(folder, { recursive: true })
})
