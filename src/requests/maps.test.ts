/*
 * Checks saving and loading of maps against a test game whose server answers are given by request
 * name. Each case looks at the result or the body sent, and at the message shown to the player.
 */
import { type Answers, sentTo, testGame } from '../app/testGame'
import { alerts } from '../kit/frames/alerts'
import { getMap } from '../rules/island/maps'
import { loadMap, saveMap } from './maps'

// The fixed token is what the expected body carries as `id_token`.
jest.mock('../platform/identity', () => ({ getToken: async () => 'token' }))

/** What the player reads last; it is put away. */
function told(): string | undefined {
  // Closing the alert lets the next call read the next message; with none open it gives undefined.
  const question = alerts.first()
  if (question) alerts.close(question.id)
  return question?.title
}
/**
 * A function, so that each call makes a fresh `Response`, whose body can be read just once.
 */
const refusal = () => new Response('', { status: 403 })

it('sends a map whole, without a course, and tells whether the server keeps it', async () => {
  const map = getMap('tent1')
  await saveMap(testGame({}, { 'save-map': true }).state, 'mine', 'Ann', map)
  expect(told()).toBe('success!')
  const { tiles, assets, assetsAbove, data, animations } = map
  const body = { mapName: 'mine', username: 'Ann', tiles, assets, assetsAbove, data, animations, id_token: 'token' }
  // Comparing as text checks the order of the fields too, and the array allows exactly one
  // request.
  expect(JSON.stringify(sentTo('save-map'))).toBe(JSON.stringify([body]))

  await saveMap(testGame({}, { 'save-map': refusal }).state, 'mine', 'Ann', map)
  expect(told()).toBe('failure')
})

// Null counts as a successful load; a refusal and a malformed map both give undefined.
it.each<[what: string, answer: Answers[string], says: string, gives: unknown]>([
  ['a map', getMap('tent1'), 'Successfully retrieved map.', getMap('tent1')],
  ['an unknown name', null, 'Successfully retrieved map.', null],
  ['a refusal', refusal, 'Failed to retrieve map.', undefined],
  ['something that is no map', { ok: true }, 'Failed to retrieve map.', undefined],
])('loads %s', async (_, answer, says, gives) => {
  expect(await loadMap(testGame({}, { 'load-map': answer }).state, 'mine', 'Ann')).toEqual(gives)
  expect(told()).toBe(says)
})
