/*
 * Tests that answered changes outlive a power cut, on a real database in a temporary folder. The
 * calls that bring files to the disk are replaced by ones that note what of the journal has
 * arrived, and a cut is a copy of the folder with its journal set back to that. The cuts are taken
 * while the database works, and each copy is opened afterwards and compared with what had been
 * answered by then. A second test gives the journal a file that can't be synced.
 */
import fs from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { after, it, mock } from 'node:test'
import { expect } from 'expect'
import { openEmbedded } from './embedded'
import { keepJournal } from './journal'

const place = fs.mkdtempSync(join(tmpdir(), 'quillmere-'))
after(() => {
  mock.restoreAll()
  fs.rmSync(place, { recursive: true, force: true })
})

/** A disk at its worst: a power cut leaves of the journal only what was brought there, and of everything else all that was written. */
function watchDisk(folder: string) {
  const journal = join(folder, 'database/pg_wal')
  const onDisk = new Map<number, Buffer>()
  const read = (file: number) => {
    const about = fs.fstatSync(file)
    const bytes = Buffer.alloc(about.isFile() ? about.size : 0)
    if (bytes.length > 0) fs.readSync(file, bytes, 0, bytes.length, 0)
    return bytes
  }
  const files = () => fs.readdirSync(journal, { withFileTypes: true }).filter(entry => entry.isFile())
  // What is there at the start counts as being on the disk. Files are known by inode, since a sync
  // gets only a file number.
  for (const { name } of files()) onDisk.set(fs.statSync(join(journal, name)).ino, fs.readFileSync(join(journal, name)))
  const { fsync, fsyncSync } = fs
  const demanded = new Map<number, number>()
  mock.method(fs, 'fsyncSync', (file: number) => {
    fsyncSync(file)
    const { ino } = fs.fstatSync(file)
    onDisk.set(ino, read(file))
    demanded.set(ino, performance.now())
  })
  mock.method(fs, 'fsync', (file: number, done: (error: Error | null) => void) => {
    // The bytes are read when the sync is asked for: what is written during the 20 ms after it
    // isn't promised by it.
    const [{ ino }, bytes] = [fs.fstatSync(file), read(file)]
    const start = performance.now()
    // A slow disk: much happens in the meantime.
    setTimeout(() => {
      // A synchronous sync in the meantime has noted newer bytes, which these older ones must not
      // replace.
      if ((demanded.get(ino) ?? 0) < start) onDisk.set(ino, bytes)
      fsync(file, done)
    }, 20)
  })
  return (name: string) => {
    const left = join(place, name)
    fs.cpSync(folder, left, { recursive: true })
    for (const { name } of files()) {
      const bytes = onDisk.get(fs.statSync(join(journal, name)).ino)
      const copy = join(left, 'database/pg_wal', name)
      // A journal file that was never synced is missing after the cut.
      if (bytes) fs.writeFileSync(copy, bytes)
      else fs.rmSync(copy)
    }
    return left
  }
}

it('loses no answered change by a power cut, and keeps what was not yet gone', async () => {
  const folder = join(place, 'data')
  const made = await openEmbedded(folder)
  await made.query('create table words (word integer)')
  await made.query('create table old as select n as word from generate_series(1, 1000) n')
  await made.close()

  // Reads the journal's folder at once, so the database has to be made and closed before.
  const cutPower = watchDisk(folder)
  const store = await openEmbedded(folder)
  const answered: number[] = []
  const cuts: { left: string; words: number[] }[] = []
  const cut = () => cuts.push({ left: cutPower(`cut ${cuts.length}`), words: [...answered] })
  await Promise.all(
    Array.from({ length: 60 }, async (_, word) => {
      await new Promise(done => setTimeout(done, word))
      await store.query('insert into words values ($1)', [word])
      // Cuts at the 25th and the 50th answer, so two of them come from the sixty inserts.
      if (answered.push(word) % 25 === 0) cut()
    }),
  )
  // The database empties a table's file as soon as it has asked for the change to be on the disk.
  const { truncateSync, ftruncateSync } = fs
  const cutAfter =
    <Name>(empty: (name: Name, size?: number) => void) =>
    (name: Name, size?: number) => {
      empty(name, size)
      // Only the first emptying after those two makes a cut, which is the third and last.
      if (cuts.length === 2) cut()
    }
  mock.method(fs, 'truncateSync', cutAfter(truncateSync))
  mock.method(fs, 'ftruncateSync', cutAfter(ftruncateSync))
  await store.query('drop table old')
  await store.close()
  mock.restoreAll()

  expect(cuts).toHaveLength(3)
  for (const { left, words } of cuts) {
    const after = await openEmbedded(left)
    const found = await after.query<{ word: number }>('select word from words')
    // More words than the answered ones may be found, since a change can reach the disk before its
    // answer is heard.
    expect(found.map(({ word }) => word)).toEqual(expect.arrayContaining(words))
    const [table] = await after.query<{ there: boolean }>("select to_regclass('old') is not null as there")
    // The cut may fall before or after the drop counts, but a table that is still there must have
    // all its rows.
    if (table!.there) expect(await after.query('select count(*) as count from old')).toEqual([{ count: 1000 }])
    await after.close()
  }
})

it('gives up where the journal can’t be brought to the disk', async () => {
  const journal = keepJournal(() => {
    throw new Error('given up')
  })
  // The number of a closed file makes every sync of it fail.
  const file = fs.openSync(join(place, 'gone'), 'w')
  fs.closeSync(file)
  journal.ask(file)
  expect(journal.demand).toThrow('given up')
  // The failed demand threw before it forgot the file, so there is still something to save, and
  // that fails in the same way.
  await expect(journal.saved()).rejects.toThrow('given up')
})
