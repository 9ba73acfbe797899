import { setTimeout as pause } from 'node:timers/promises'
import { parentPort, workerData } from 'node:worker_threads'
import { SECOND } from '../../src/rules/clock'
import { solveTask } from '../../src/rules/entryTask'

/** Newcomers who begin at the same moment, in a thread of their own: each has a device that thinks for itself. */
export type Pupils = { address: string; names: string[]; classroom: { className: string; password: string } }
/** Told for each of them: the time until he plays, or what was refused. */
export type Begun = { seconds: number; refused?: string }

const { address, names, classroom } = workerData as Pupils
const rest = () => new Promise(resolve => setImmediate(resolve))

const post = (path: string, body: object, solution = '') =>
  fetch(address + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', 'Entry-Solution': solution },
    body: JSON.stringify(body),
  })

/** So many tasks has each of them to solve: for an account, and for the password of the class. */
const TASKS = 2
/** Every pupil has a device of his own for that, and all think at once. Here they share a few cores, and do it before the bell. */
const solutions: string[] = []

async function solveAhead(): Promise<void> {
  while (solutions.length < TASKS * names.length) {
    const task = (await post('identity/sign-in-anonymously', {})).headers.get('Entry-Task')
    if (task) solutions.push(await solveTask(task, rest))
  }
}

/** As the game asks: it solves the task that comes with a refusal. */
async function ask<Answer = unknown>(path: string, body: object): Promise<Answer> {
  const first = await post(path, body)
  const task = first.headers.get('Entry-Task')
  const answer = task ? await post(path, body, solutions.pop() ?? (await solveTask(task, rest))) : first
  if (!answer.ok) throw new Error(`${path}: ${answer.status}`)
  return (await answer.json()) as Answer
}

/** The first minute of a game: a name, a class, a first line in the chat, and what the day has brought is saved. */
async function begin(username: string): Promise<void> {
  const { refresh } = await ask<{ refresh: string }>('identity/sign-in-anonymously', {})
  const { token: id_token } = await ask<{ token: string }>('identity/token', { refresh })
  const tell = (name: string, body: object) => ask(`api/quillmere/${name}`, { language: 'Spanish', id_token, ...body })
  await tell('new-user', { username })
  await tell('join-class', classroom)
  await tell('post-message', { class: 'global', message: 'Hello!', timestamp: username, current_beast: { img: 'wolf', level: 1 } })
  await tell('update-user', { lastDataUpload: 0, stored_data: JSON.stringify({ notes: username.padEnd(16_000, '.') }) })
}

/** Asks for accounts, passwords and room on the disk as fast as it can, and solves nothing. */
async function keepBusy(): Promise<void> {
  for (let time = 0; ; time++) {
    const signedIn = await post('identity/sign-in-anonymously', {})
    const guess = await post('identity/sign-in', { email: `guess${time}@example.org`, password: 'guess' })
    if (guess.headers.has('Entry-Task') && signedIn.headers.has('Entry-Task')) parentPort!.postMessage('busy')
    await pause(0)
  }
}

async function beginAll(): Promise<void> {
  await Promise.all(
    names.map(async name => {
      const start = performance.now()
      const refused = await begin(name).then(
        () => undefined,
        error => (error as Error).message,
      )
      parentPort!.postMessage({ seconds: (performance.now() - start) / SECOND, refused } satisfies Begun)
    }),
  )
}

if (names.length === 0) void Promise.all(Array.from({ length: 20 }, keepBusy))
else {
  void solveAhead().then(() => parentPort!.postMessage('ready'))
  parentPort!.once('message', beginAll)
}
