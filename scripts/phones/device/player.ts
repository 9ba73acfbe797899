import { textsOf } from '../../../e2e/answering'
import { settled } from '../../../e2e/game'
import { handed } from '../../../e2e/handed'
import type { Game } from '../../../src/game/game'
import { modalKeys, screenKeys } from '../../../src/rules/screenKeys'
import { shareOf } from './animated'
import { later, now } from './clock'
import { fail, tell } from './host'
import { call } from './reactNative'
import { leftOver, soundsPlayed } from './sound'
import { speak } from './speechRecognition'
import { around, below, dispatch, isWindow, type View, views } from './views'

const pass = (milliseconds: number) => new Promise<void>(resolve => void later(milliseconds, resolve))
/** Nothing in the game lets the player wait longer. */
const PATIENCE = 60_000

async function until<Found>(look: () => Found | undefined | false, what: string): Promise<Found> {
  for (let waited = 0; waited < PATIENCE; waited += 100) {
    const found = look()
    if (found) return found
    await pass(100)
  }
  throw new Error(`Waited in vain for ${what}. There was: ${texts().join(' | ')}`)
}

const isText = ({ name }: View) => name === 'RCTText'
/** Very long words carry marks where they may break. */
const read = (view: View) =>
  below([view])
    .map(({ props }) => props.text ?? '')
    .join('')
    .replaceAll('\u00ad', '')
    .trim()
const texts = (where = views()): string[] => where.filter(isText).map(read)
const inside = (isPlace: (view: View) => boolean) => below(views().filter(isPlace))

type Fiber = { return: Fiber | null; memoizedProps?: { value?: unknown } }
/** The game doesn't offer itself, but React knows what it hands to everything on the screen. */
function findGame(): Game | undefined {
  for (let fiber = views().at(-1)?.instance as Fiber | null | undefined; fiber; fiber = fiber.return) {
    const value = fiber.memoizedProps?.value
    if (value && typeof value === 'object' && 'setScreen' in value) return value as Game
  }
  return undefined
}

/** Nobody finds what is transparent or has no size. */
const isSeen = (view: View) => around(view).every(part => shareOf(part) > 0.1)

/** Every motion that a button comes with is over by then. */
const UNTIL_STILL = 1_500

/** Touches the button with that name or text, if it can still be seen once it has come; of several the one that lies on top. */
async function press(name: string | RegExp): Promise<void> {
  const matches = (text: unknown) => (typeof name === 'string' ? text === name : name.test(String(text)))
  const find = () => views().findLast(view => matches(view.props.accessibilityLabel) || (isText(view) && matches(read(view))))
  await until(find, `the button "${name}"`)
  await pass(UNTIL_STILL)
  const look = () => {
    const view = find()
    return view && isSeen(view) && view
  }
  await touch(await until(look, `the button "${name}" to be seen`))
}

async function touch(view: View): Promise<void> {
  const finger = { target: view.tag, identifier: 0, pageX: 1, pageY: 1, locationX: 1, locationY: 1, timestamp: now() }
  dispatch(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] })
  await pass(80)
  dispatch(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] })
  await pass(500)
}

/** Wins a battle without another touch than the first: every answer is said aloud. */
async function winBySpeaking(game: Game): Promise<void> {
  await press('PLAY & LEARN')
  await press('Beginner')
  await press(/^Common Words 1: 0\/3/)
  await press('Easy')
  await press('Ready?')
  game.toggleVoiceSwitch()
  await until(() => game.state.voiceSwitch, 'the microphone')
  const before = soundsPlayed()
  await press('Begin!')
  const words = game.state.vocabCommonWords.flatMap(({ words }) => words).map(textsOf)
  speak(() => {
    const shown = texts(inside(({ props }) => props.testID === 'question'))
    return words.find(([asked = '']) => shown.includes(asked))?.[2]
  })
  await until(() => texts().includes('You won!'), 'the end of the battle')
  if (soundsPlayed() - before < 5) throw new Error('The battle was silent')
  await press('OK')
}

/** A modal that is asked for while a message stands there has to wait. */
async function openBehindMessage(game: Game): Promise<void> {
  game.update({ showAlert: 'One moment' })
  await pass(1_000)
  game.showModal('dailyQuests')
  await pass(1_000)
  await press('OK')
  await until(() => texts(inside(isWindow)).includes('ACHIEVEMENTS'), 'the modal behind a message')
}

/** Battles in the arena need an opponent, and what is shared something that can't be written here. */
const apart: readonly string[] = ['blankScreen', 'arenaBattleAttack', 'arenaBattleDefend', 'shareToFacebook', 'shareMatch']

async function visit<Key extends string>(game: Game, keys: readonly Key[], isPlace: (view: View) => boolean, open: (key: Key) => void) {
  for (const key of keys.filter(key => !apart.includes(key))) {
    try {
      game.hideModal()
      game.update({ ...settled, showAlert: '' })
      const findMessage = () => inside(isWindow).find(view => read(view) === 'OK')
      for (let message = findMessage(); message; message = findMessage()) await touch(message)
      // The last one is still on its way out.
      await pass(100)
      open(key)
      await pass(1_500)
      await until(() => !game.state.doNotNavigate && texts(inside(isPlace)).some(Boolean), `anything in ${key}`)
    } catch (error) {
      fail(key, error)
    }
  }
}

/** A player's way through the whole game, from the first start on. */
export async function play(name: string): Promise<void> {
  call('AppRegistry', 'runApplication', 'main', { rootTag: 11, initialProps: {}, fabric: true })
  const game = await until(findGame, 'the game')
  await until(() => game.state.gameScreen === 'startScreen', 'the first screen')
  game.setUsername(name, '', 'Spanish')
  await until(() => game.state.gameScreen === 'overview', 'the new player')
  game.setScreen('mainMenu')
  await winBySpeaking(game)
  await visit(
    game,
    screenKeys,
    view => view.props.testID === 'screen' || isWindow(view),
    key => game.setScreen(key),
  )
  // Nothing opens by itself there.
  game.setScreen('banned')
  await openBehindMessage(game)
  await visit(game, modalKeys, isWindow, key => game.showModal(key, handed[key]))
  game.setScreen('mainMenu')
  await pass(5_000)
  for (const sound of leftOver()) tell('error', `A player was left over: ${sound}`)
}
