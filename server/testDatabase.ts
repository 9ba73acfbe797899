import { createHash, randomUUID } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { PGlite } from '@electric-sql/pglite'
import { small, storeOf } from './store/embedded'
import { migrate, steps } from './store/migrate'
import type { Store } from './store/store'

const modules = join(__dirname, '../node_modules')
const folder = join(modules, '.cache/quillmere')

/**
 * A database in memory with all its tables. Making one takes longer than most tests, so a copy of the first stays on the disk, named
 * after what it was made of.
 */
export async function openTestDatabase(): Promise<Store> {
  const { version } = JSON.parse(readFileSync(join(modules, '@electric-sql/pglite/package.json'), 'utf8'))
  const mark = createHash('sha256')
    .update(JSON.stringify([version, small, steps]))
    .digest('hex')
    .slice(0, 16)
  const file = join(folder, `database-${mark}.tar`)
  if (!existsSync(file)) await keepNew(file)
  const { buffer } = readFileSync(file)
  // All that is asked of it. A real Blob takes half a second to give back what was put in.
  const copy = { arrayBuffer: async () => buffer } as Blob
  return storeOf(await PGlite.create({ dataDir: 'memory://', loadDataDir: copy }))
}

/** Tests run side by side: none may find half a copy. */
async function keepNew(file: string): Promise<void> {
  const database = await PGlite.create({ dataDir: 'memory://', initDbStartParams: small })
  await migrate(storeOf(database))
  const copy = await database.dumpDataDir('none')
  await database.close()
  mkdirSync(folder, { recursive: true })
  const unfinished = `${file}.${randomUUID()}`
  writeFileSync(unfinished, Buffer.from(await copy.arrayBuffer()))
  renameSync(unfinished, file)
}
