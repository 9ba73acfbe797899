import { existsSync, fsyncSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { NodeFS } from '@electric-sql/pglite/nodefs'
import { type Journal, keepJournal } from './journal'

/** Something is wrong with the database folder, told so that its owner can mend it. */
export class FolderError extends Error {}

export const ADVICE = 'Bring it back from a copy, or choose another folder in DATA.'

type Stream = { path: string; nfd?: number; shared: { refcount: number } }
type Node = { name: string; parent: Node }
type Attributes = { size?: number }
type NodeFiles = {
  realPath: (node: Node) => string
  stream_ops: {
    write: (stream: Stream, buffer: unknown, offset: number, length: number, position?: number) => number
    setattr: (stream: Stream, attributes: Attributes) => void
    close: (stream: Stream) => void
    fsync?: (stream: Stream) => number
  }
  node_ops: {
    setattr: (node: Node, attributes: Attributes) => void
    rename: (node: Node, folder: Node, name: string) => void
    unlink: (folder: Node, name: string) => void
    rmdir: (folder: Node, name: string) => void
  }
}
type Init = Parameters<NodeFS['init']>

/**
 * The files of the embedded database. By itself it lacks two things that its journal can't do without: written pages reach the disk
 * before a change counts as made, and a journal that can't be written ends the server, since the database would try for ever.
 * Nothing that was answered is lost then: the next start reads the journal to its end.
 */
export class SafeFiles extends NodeFS {
  readonly journal = keepJournal(() => {
    console.error(
      `The journal in the database folder "${this.rootDir}" can't be written: the disk is full or broken. Make room and start again.`,
    )
    return process.exit(1)
  })

  async init(database: Init[0], options: Init[1]) {
    const { emscriptenOpts } = await super.init(database, options)
    const guard = (module: unknown) => guardFiles((module as { NODEFS: NodeFiles }).NODEFS, this.journal)
    return { emscriptenOpts: { ...emscriptenOpts, preRun: [...[emscriptenOpts.preRun ?? []].flat(), guard] } }
  }
}

const isJournal = (path: string) => path.includes('pg_wal')

/**
 * The journal reaches the disk by itself, but always before any other file changes: what the database does next relies on it. Nothing is
 * left out here that it can change a file by.
 */
function guardFiles({ realPath, stream_ops: files, node_ops: folders }: NodeFiles, journal: Journal): void {
  const { write, close, setattr } = files
  files.write = (stream, buffer, offset, length, position) => {
    if (!isJournal(stream.path)) {
      journal.demand()
      return write(stream, buffer, offset, length, position)
    }
    try {
      const written = write(stream, buffer, offset, length, position)
      return written < length ? journal.giveUp() : written
    } catch {
      return journal.giveUp()
    }
  }
  files.setattr = (stream, attributes) => {
    if (!isJournal(stream.path)) journal.demand()
    setattr(stream, attributes)
  }
  files.fsync = ({ path, nfd }) => {
    // A folder may have none.
    if (nfd === undefined) return 0
    if (isJournal(path)) journal.ask(nfd)
    else fsyncSync(nfd)
    return 0
  }
  files.close = stream => {
    const isLast = stream.nfd !== undefined && stream.shared.refcount === 1
    if (!isLast || !isJournal(stream.path)) return close(stream)
    stream.shared.refcount = 0
    journal.close(stream.nfd!)
  }
  const { setattr: change, rename, unlink, rmdir } = folders
  const demandFor = (node: Node) => isJournal(realPath(node)) || journal.demand()
  folders.setattr = (node, attributes) => {
    demandFor(node)
    change(node, attributes)
  }
  folders.rename = (node, folder, name) => {
    demandFor(node)
    rename(node, folder, name)
  }
  folders.unlink = (folder, name) => {
    demandFor(folder)
    unlink(folder, name)
  }
  folders.rmdir = (folder, name) => {
    demandFor(folder)
    rmdir(folder, name)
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
