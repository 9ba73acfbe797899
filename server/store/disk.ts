import { existsSync, fsyncSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { NodeFS } from '@electric-sql/pglite/nodefs'

/** Something is wrong with the database folder, told so that its owner can mend it. */
export class FolderError extends Error {}

export const ADVICE = 'Bring it back from a copy, or choose another folder in DATA.'

type Stream = { path: string; nfd?: number }
type Files = {
  write: (stream: Stream, buffer: unknown, offset: number, length: number, position?: number) => number
  fsync?: (stream: Stream) => number
}
type Init = Parameters<NodeFS['init']>

/**
 * The files of the embedded database. By itself it lacks two things that its journal can't do without: written pages reach the disk
 * before a change counts as made, and a journal that can't be written ends the server, since the database would try for ever.
 * Nothing that was answered is lost then: the next start reads the journal to its end.
 */
export class SafeFiles extends NodeFS {
  async init(database: Init[0], options: Init[1]) {
    const { emscriptenOpts } = await super.init(database, options)
    const guard = (module: unknown) => guardJournal((module as { NODEFS: { stream_ops: Files } }).NODEFS.stream_ops, this.rootDir)
    return { emscriptenOpts: { ...emscriptenOpts, preRun: [...[emscriptenOpts.preRun ?? []].flat(), guard] } }
  }
}

function guardJournal(files: Files, folder: string): void {
  const isJournal = ({ path }: Stream) => path.includes('pg_wal')
  const giveUp = (): never => {
    console.error(`The journal in the database folder "${folder}" can't be written: the disk is full or broken. Make room and start again.`)
    return process.exit(1)
  }
  const write = files.write
  files.write = (stream, buffer, offset, length, position) => {
    try {
      const written = write(stream, buffer, offset, length, position)
      return isJournal(stream) && written < length ? giveUp() : written
    } catch (error) {
      if (isJournal(stream)) giveUp()
      throw error
    }
  }
  files.fsync = ({ nfd }) => {
    // A folder has no number of its own here.
    if (nfd !== undefined) fsyncSync(nfd)
    return 0
  }
}

/**
 * Sees to it that no database is made over one that can't be read. While the first one is being made a mark lies beside it: what a
 * killed server has left half made is made again.
 */
export function prepareFolder(folder: string): { path: string; isMade: () => void } {
  const path = join(folder, 'database')
  const mark = join(folder, 'unfinished')
  if (existsSync(mark)) rmSync(path, { recursive: true, force: true })
  const isNew = !existsSync(path) || readdirSync(path).length === 0
  // Without the folder of its journal the database would try for ever.
  if (!isNew && !['PG_VERSION', 'pg_wal'].every(name => existsSync(join(path, name))))
    throw new FolderError(`"${path}" holds files, but no database that can be read. ${ADVICE}`)
  if (isNew) writeFileSync(mark, '')
  return { path, isMade: () => rmSync(mark, { force: true }) }
}
