/*
 * Tests browser sound with a fake loudspeaker, media player and page. The fakes note in `said`
 * what they do, and `pass` lets fake time run and hands over the notes since the last call, so
 * each expected list covers one span and its order counts. The tests share one loaded module, so
 * each ends with enough silence for the loudspeaker to close.
 */
import type { openEffect as makeEffect, openLoop as makeLoop } from './audio.web'

const said: string[] = []

/** A loudspeaker that takes a moment to open and to close. */
class Loudspeaker {
  state = 'suspended'
  resume = () => this.turn('running')
  suspend = () => this.turn('suspended')
  private async turn(state: string) {
    await new Promise(resolve => setTimeout(resolve, 40))
    // Only a real change is noted, and only after 40 ms: a sound begun too early would stand
    // before `running` in the list.
    if (state !== this.state) said.push(state)
    this.state = state
  }
  /**
   * `connect` returns the same node, so chained calls work and one object serves as gain, source
   * and buffer.
   */
  private node = { gain: { value: 1 }, connect: () => this.node, start: () => said.push('effect'), onended: () => {} }
  createGain = () => this.node
  createMediaElementSource = () => this.node
  createBufferSource = () => {
    // `onended` is looked up after the 500 ms, so a handler set after creation is still called.
    setTimeout(() => this.node.onended(), 500)
    return this.node
  }
  decodeAudioData = async () => ({})
}
class Player {
  play = async () => void said.push('music')
  pause() {}
}

jest.mock('expo-asset', () => ({ Asset: { fromModule: () => ({ uri: 'a.mp3' }) } }))

const SECOND = 1_000
const touches: Record<string, () => void> = {}
const page = { hidden: false, addEventListener: (_: string, look: () => void) => looks.push(look) }
const looks: (() => void)[] = []
const show = (isSeen: boolean) => {
  page.hidden = !isSeen
  for (const look of looks) look()
}
let openEffect: typeof makeEffect
let openLoop: typeof makeLoop
/** What was heard and done in this time. */
async function pass(ms: number): Promise<string[]> {
  await jest.advanceTimersByTimeAsync(ms)
  return said.splice(0)
}

beforeAll(async () => {
  jest.useFakeTimers()
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('sound'))
  // Keeps the handler of each event by name, so that a test can touch the page by calling
  // `touches.pointerdown`.
  const addEventListener = (name: string, act: () => void) => Object.assign(touches, { [name]: act })
  Object.defineProperty(globalThis, 'navigator', { value: {}, configurable: true })
  // These must be in place before the module is loaded below, in case it reads them while loading.
  // The import at the top brings only types and loads nothing.
  Object.assign(globalThis, { AudioContext: Loudspeaker, Audio: Player, window: { addEventListener }, document: page })
  ;({ openEffect, openLoop } = jest.requireActual<typeof import('./audio.web')>('./audio.web'))
})

it('closes the loudspeaker after some seconds of silence, and opens it before the next sound begins', async () => {
  const [effect, music] = [openEffect(1), openLoop(2)]
  touches.pointerdown?.()
  effect(1)
  // The effect is over after about half a second, yet four seconds in the loudspeaker is still
  // open.
  expect(await pass(4 * SECOND)).toEqual(['running', 'effect'])
  expect(await pass(2 * SECOND)).toEqual(['suspended'])

  effect(1)
  expect(await pass(SECOND)).toEqual(['running', 'effect'])
  music.play(1)
  // A minute of playing music brings no `suspended`: only silence closes it.
  expect(await pass(60 * SECOND)).toEqual(['music'])
  music.pause()
  expect(await pass(6 * SECOND)).toEqual(['suspended'])
  music.play(1)
  expect(await pass(SECOND)).toEqual(['running', 'music'])
  music.pause()
  await pass(6 * SECOND)
})

it('opens it with a touch where sounds are heard, and lets it sleep in a game that is muted', async () => {
  touches.pointerdown?.()
  expect(await pass(6 * SECOND)).toEqual(['running', 'suspended'])
  touches.pointerdown?.()
  // No sound was played since the last touch, so this one doesn't open it again.
  expect(await pass(6 * SECOND)).toEqual([])
})

it('plays what is long only while the page is seen', async () => {
  const [heart, told] = [openLoop(3), openLoop(4, false)]
  touches.pointerdown?.()
  heart.play(1)
  expect(await pass(SECOND)).toEqual(['running', 'music'])
  show(false)
  told.play(1)
  // `music` is missing here: what is started on a hidden page isn't played.
  expect(await pass(10 * SECOND)).toEqual(['suspended'])
  // Stopped while hidden, this sound must not come back, so the single `music` below belongs to
  // `heart`.
  told.stop()
  show(true)
  expect(await pass(SECOND)).toEqual(['running', 'music'])
  heart.stop()
  await pass(6 * SECOND)
})
