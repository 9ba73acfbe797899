import { randomUUID } from 'node:crypto'
import { SECOND } from '../../src/rules/clock'
import type { Context } from '../context'
import { toJson } from '../store/store'
import { drawRace, type QuestionList } from './questions'
import { entryOf, lose, type Room } from './room'

const SAVED_EVERY = SECOND
const BEAT = 2 * SECOND
/** A server that hasn't been seen for so long has ended. */
const ALIVE = "select id from race_servers where seen > now() - interval '8 seconds'"
/** Stands in place of the server of a room that can't be read. */
const ASIDE = 'aside'

export type Running = { room: Room; questions: QuestionList; isUnsaved: boolean; telling?: NodeJS.Timeout }

/**
 * Knows where each race room is. One server runs it, from memory, and writes it down every second; another one takes it over when
 * that server ends.
 */
export class RoomKeeper {
  readonly id = randomUUID()
  /** The rooms that run here. */
  readonly running = new Map<string, Running>()
  private readonly looking = new Map<string, Promise<Running | string | undefined>>()
  private readonly timers: NodeJS.Timeout[] = []
  private readonly ready: Promise<unknown>
  private isClosed = false

  constructor(
    private readonly context: Context,
    private readonly onTaken: (running: Running) => void,
  ) {
    this.ready = this.show()
    this.timers.push(setInterval(() => void guard(this.save()), SAVED_EVERY))
    if (context.settings.databaseUrl) this.timers.push(setInterval(() => void guard(this.beat()), BEAT))
  }

  /** Writes all rooms down, for whoever goes on with them. */
  async close(): Promise<void> {
    this.isClosed = true
    for (const timer of this.timers) clearInterval(timer)
    await guard(this.ready)
    for (const running of this.running.values()) running.isUnsaved = true
    await guard(this.save())
    await guard(this.context.store.query('update race_rooms set server = null where server = $1', [this.id]))
    await guard(this.context.store.query('delete from race_servers where id = $1', [this.id]))
    this.running.clear()
  }

  /** Nothing if there is a room of this name by now. */
  async open(room: Room, host?: string, behind = false): Promise<Running | undefined> {
    const questions = questionsOf(room)
    const opened = await this.context.store.query(
      `insert into race_rooms (id, language, server, entry, state, created, host, behind) values ($1, $2, $3, $4, $5, $6, $7, $8)
       on conflict do nothing returning id`,
      [room.id, room.language, this.id, textOf(entryOf(room)), JSON.stringify(room), room.created, host, behind],
    )
    return opened.length > 0 ? this.run(room, questions) : undefined
  }

  async roomsOf(host: string): Promise<string[]> {
    const rows = await this.context.store.query<{ id: string }>('select id from race_rooms where host = $1', [host])
    return rows.map(({ id }) => id)
  }

  async remove({ id }: Room): Promise<void> {
    await this.context.store.query('delete from race_rooms where id = $1 and server = $2', [id, this.id])
  }

  /** The room itself if it runs here, otherwise the server that runs it. */
  find(id: string): Promise<Running | string | undefined> | Running {
    if (this.isClosed) return Promise.resolve(undefined)
    const here = this.running.get(id)
    if (here) return here
    const looking = this.looking.get(id) ?? this.look(id).finally(() => this.looking.delete(id))
    this.looking.set(id, looking)
    return looking
  }

  private async look(id: string): Promise<Running | string | undefined> {
    await this.ready
    const [left] = await this.takeOver('id = $2', id)
    if (left) return left
    const [row] = await this.context.store.query<{ server: string }>('select server from race_rooms where id = $1', [id])
    return this.running.get(id) ?? (row?.server === this.id ? undefined : row?.server)
  }

  /** Goes on with rooms whose server has ended. */
  private async takeOver(which = 'true', ...values: unknown[]): Promise<Running[]> {
    const rows = await this.context.store.query<{ id: string; state: string }>(
      `update race_rooms set server = $1
       where ${which} and (server is null or (server not in ($1, '${ASIDE}') and server not in (${ALIVE}))) returning id, state`,
      [this.id, ...values],
    )
    const servers = await this.context.store.query<{ id: string }>(ALIVE)
    const alive = new Set(servers.map(({ id }) => id))
    const taken: Running[] = []
    for (const { id, state } of rows) {
      try {
        const room: Room = JSON.parse(state)
        const now = this.context.clock.now()
        for (const member of room.members) {
          if (!member.isSimulated && !member.disconnected && !alive.has(member.server ?? '')) lose(member, now)
        }
        const running = this.run(room, questionsOf(room))
        taken.push(running)
        this.onTaken(running)
      } catch (error) {
        await this.putAside(id, error as Error)
      }
    }
    return taken
  }

  /** A room that can't go on doesn't keep the others from it, nor its name from a new one. */
  private async putAside(id: string, { message }: Error): Promise<void> {
    console.error(`Races: the room "${id}" is put aside: ${message}`)
    await this.context.store.query(
      `update race_rooms set id = id || ' ' || created || ' ${ASIDE}', server = '${ASIDE}', entry = null where id = $1`,
      [id],
    )
  }

  private run(room: Room, questions: QuestionList): Running {
    const running: Running = { room, questions, isUnsaved: true }
    this.running.set(room.id, running)
    return running
  }

  /** The embedded database has one server only: whatever runs there was left by the last one. */
  private async show(): Promise<void> {
    const { store, settings } = this.context
    if (settings.databaseUrl) return this.beat()
    await store.query(`update race_rooms set server = null where server <> '${ASIDE}'`)
    await this.takeOver()
  }

  private async beat(): Promise<void> {
    const { store } = this.context
    await store.query('insert into race_servers (id) values ($1) on conflict (id) do update set seen = now()', [this.id])
    await store.query("delete from race_servers where seen < now() - interval '1 minute'")
    await this.takeOver()
  }

  /** Writes down what has changed. A room that another server has taken over meanwhile ends here. */
  async save(): Promise<void> {
    const unsaved = [...this.running.values()].filter(({ isUnsaved }) => isUnsaved)
    if (unsaved.length === 0) return
    for (const running of unsaved) running.isUnsaved = false
    const rows = unsaved.map(({ room }) => ({ id: room.id, entry: textOf(entryOf(room)), state: JSON.stringify(room) }))
    const write = this.context.store.query<{ id: string }>(
      `update race_rooms set entry = new.entry, state = new.state from jsonb_to_recordset($1::jsonb) as new (id text, entry text, state text)
       where race_rooms.id = new.id and race_rooms.server = $2 returning race_rooms.id`,
      [toJson(rows), this.id],
    )
    const saved = await write.catch(error => {
      for (const running of unsaved) running.isUnsaved = true
      throw error
    })
    const own = new Set(saved.map(({ id }) => id))
    for (const running of unsaved) {
      const { id } = running.room
      if (!own.has(id) && this.running.get(id) === running) this.running.delete(id)
    }
  }
}

const questionsOf = ({ language, settings, seed }: Room): QuestionList => drawRace(language, settings, seed)

const textOf = (entry: unknown): string | null => (entry ? JSON.stringify(entry) : null)

/** For what nobody waits for. */
export const guard = (work: Promise<unknown>): Promise<unknown> => work.catch((error: Error) => console.error(`Races: ${error.message}`))
