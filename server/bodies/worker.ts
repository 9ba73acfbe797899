/*
 * Runs the named task for each message to this thread and posts back one outcome, an answer or a
 * status.
 */
import { parentPort } from 'node:worker_threads'
import { type Outcome, Refused, tasks } from './tasks'

const run = ({ name, value }: { name: keyof typeof tasks; value: never }): Outcome<unknown> => {
  try {
    return { answer: tasks[name](value) }
  } catch (error) {
    // Errors other than Refused, such as a SyntaxError from JSON.parse, count as a bad request.
    return { refused: error instanceof Refused ? error.status : 400 }
  }
}

parentPort!.on('message', task => {
  const outcome = run(task)
  try {
    parentPort!.postMessage(outcome)
  } catch {
    // Nested so deep that no game has written it.
    parentPort!.postMessage({ refused: 400 })
  }
})
