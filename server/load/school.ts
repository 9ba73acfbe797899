/*
 * Plays the start of a school day against a running server, with one worker thread for each class.
 * Each thread reports when it is prepared, waits for the bell, and then sends one message for each
 * pupil. The results are complete when the threads have exited; then the busy script is stopped
 * and the times are printed.
 */
import { once } from 'node:events'
import { join } from 'node:path'
import { Worker } from 'node:worker_threads'
import type { Begun, Pupils } from './pupils'

type Classroom = Pupils['classroom']

/**
 * A school begins at the same moment, behind one address, while a pupil there keeps the server busy with accounts and passwords. Prints how
 * long it takes until they play.
 */
export async function beginSchool(address: string, classes: readonly Classroom[], classSize: number): Promise<void> {
  const open = (names: string[], classroom: Classroom) =>
    new Worker(join(__dirname, 'pupils.js'), { workerData: { address, names, classroom } satisfies Pupils })
  // Without names a worker asks without end. Its first message says that the server now demands
  // tasks, so the school meets a server under load.
  const script = open([], classes[0]!)
  await once(script, 'message')
  const threads = classes.map(classroom =>
    open(
      Array.from({ length: classSize }, (_, place) => `${classroom.className}x${place}`),
      classroom,
    ),
  )
  await Promise.all(threads.map(thread => once(thread, 'message')))
  const begun: Begun[] = []
  for (const thread of threads) thread.on('message', (one: Begun) => begun.push(one)).postMessage('the bell')
  await Promise.all(threads.map(thread => once(thread, 'exit')))
  await script.terminate()
  const times = begun.map(({ seconds }) => seconds).sort((one, other) => one - other)
  const refused = begun.flatMap(({ refused }) => refused ?? [])
  const [middle = 0, last = 0] = [times[Math.floor(times.length / 2)], times.at(-1)]
  console.log(
    `A school of ${begun.length} plays after ${middle.toFixed(0)} s, the last after ${last.toFixed(0)} s, while one pupil asks without end`,
  )
  if (refused.length > 0) console.log(`  ${refused.length} refused: ${[...new Set(refused)].join(', ')}`)
}
