import { join } from 'node:path'
import { Worker } from 'node:worker_threads'
import { refuse } from '../context'
import { Line, type Sender } from '../line'
import { type GameSummary, type Outcome, type Tasks, tasks } from './tasks'

/** From this length on a text isn't read where everybody would wait for it. */
export const LONG = 300_000

const line = new Line({ atOnce: 1, waitingOfOne: 4 })
let worker: Worker | undefined

/** Reads something long in a thread of its own. What can't be read is refused. */
export const aside = <Name extends keyof Tasks>(sender: Sender, name: Name, value: Parameters<Tasks[Name]>[0]) =>
  line.take(sender, async () => {
    worker ??= new Worker(join(__dirname, 'worker.js'), { resourceLimits: { maxOldGenerationSizeMb: 1000 } })
    const outcome = await answerOf<ReturnType<Tasks[Name]>>(worker, { name, value })
    return 'refused' in outcome ? refuse(outcome.refused) : outcome.answer
  })

/** A thread that runs out of memory ends, and the next one begins anew. */
const answerOf = <Answer>(thread: Worker, task: { name: string; value: unknown }) =>
  new Promise<Outcome<Answer>>(tell => {
    const end = () => {
      worker = undefined
      tell({ refused: 413 })
    }
    thread.once('error', end)
    thread.once('message', (outcome: Outcome<Answer>) => {
      thread.off('error', end)
      // It keeps no server from ending.
      thread.unref()
      tell(outcome)
    })
    thread.ref()
    thread.postMessage(task)
  })

/** Reads a copy of a game for its summary. */
export async function readGame(sender: Sender, copy: string): Promise<GameSummary> {
  if (copy.length > LONG) return aside(sender, 'game', copy)
  try {
    return tasks.game(copy)
  } catch {
    return refuse(400)
  }
}

/** The thread takes a moment to begin. */
export const startReading = (): Promise<unknown> => aside({ origin: '', name: '' }, 'game', '{}')
