/*
 * Pins down how `ask` and the helpers around it judge an answer, how long a request may run, and
 * what the player is told after a failure. Each request goes through the real `ask` to a mocked
 * `fetch`, so the packing, the time limit and the status check take part; only the identity token
 * is faked.
 */
import { testGame } from '../app/testGame'
import { ask, demand, demandFilled, demandList, explain, orFalse, Refusal, whyFailed } from './ask'

jest.mock('../platform/identity', () => ({ getToken: async () => 'token' }))

// The columns stand for `demand`, `demandFilled` and `demandList`. `[]` and `{}` are truthy, so
// only `demandFilled` turns them down; the last row carries a usable body, but its status of 400
// fails all three.
it.each<[answer: unknown, demanded: boolean, filled: boolean, list: boolean]>([
  [{ rank: 3 }, true, true, false],
  [[3], true, true, true],
  [[], true, false, true],
  [{}, true, false, false],
  [false, false, false, false],
  [null, false, false, false],
  [() => new Response('[3]', { status: 400 }), false, false, false],
])('takes %j for something (%s), something filled (%s), a list (%s)', async (answer, demanded, filled, list) => {
  const { state } = testGame({}, { 'get-ranks': answer })
  const player = { username: 'Ann' }
  const comes = (asked: Promise<unknown>) =>
    asked.then(
      () => true,
      () => false,
    )
  expect(await comes(demand(state, 'get-ranks', player))).toBe(demanded)
  expect(await comes(demandFilled(state, 'get-ranks', player))).toBe(filled)
  expect(await comes(demandList(state, 'get-ranks', player))).toBe(list)
  // `orFalse` follows the `filled` column: `[3]` comes back whole, while `[]`, null and a refusal
  // all become false.
  expect(await orFalse(ask(state, 'get-ranks', player))).toEqual(filled && answer)
})

/**
 * The sines make far more than 10,000 characters, so `ask` compresses them, and digits with so
 * little pattern stay large even then.
 */
const long = Array.from({ length: 9_000 }, (_, place) => Math.sin(place)).join()

it.each([
  { what: 'a long text that still flows', text: long, comes: true },
  { what: 'a short one without an answer', text: 'short', comes: false },
])('waits for $what: $comes', async ({ text, comes }) => {
  // The answer takes 60 seconds, three times the usual limit of 20: only a request whose limit was
  // stretched by what it sends lives to see it.
  const { state } = testGame(
    {},
    { 'log-error-event': ({ error }: { error: string }) => new Promise(resolve => setTimeout(resolve, 60_000, error)) },
  )
  const answer = jest.mocked(fetch).getMockImplementation()!
  jest.mocked(fetch).mockImplementation((address, request) => {
    // Rejects as soon as the request's signal aborts, so that a cut-off request ends here as it
    // would in a real `fetch`.
    const isCutOff = new Promise<never>((_, cut) => request?.signal?.addEventListener('abort', cut))
    return Promise.race([answer(address, request), isCutOff])
  })
  const asked = ask(state, 'log-error-event', { type: 'lost', error: text }).catch(() => undefined)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(await asked).toEqual(comes ? text : undefined)
})

it('blames the connection for nothing that has reached the server', () => {
  // `explain` throws in every case, so the pair is built in the `catch`: both ways of wording a
  // failure have to agree.
  const told = (error: Error) => {
    try {
      return explain({ 401: 'Not yours.', otherwise: 'Check your internet.' })(error)
    } catch (reason) {
      return [whyFailed(error, 'Check your internet.'), (reason as Error).message]
    }
  }
  expect(told(new Refusal(413))).toEqual(Array(2).fill('This is too long to be sent.'))
  expect(told(new Refusal(429, 5))).toEqual(Array(2).fill('Too many tries. Please wait a minute.'))
  expect(told(new Refusal(429, 3600))).toEqual(Array(2).fill('Too many tries. Please try again later.'))
  expect(told(new TypeError('Failed to fetch'))).toEqual(Array(2).fill('Check your internet.'))
})
