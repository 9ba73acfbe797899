/*
 * Checks answers given by voice, with the recogniser, the speech output and the alerts replaced by
 * mocks. The mode hands its handlers to `recognition.start`; the tests take them from the latest
 * call and play the recogniser by calling `heard` and `ended`. Opening the microphone and reading
 * aloud are asynchronous, so promises have to be flushed with `settle` besides moving the fake
 * clock. What the battle is told is read as in the tests of the tapped modes.
 */
import { act, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { recognition } from '../../platform/speechRecognition'
import { tts } from '../../platform/tts'
import { Grammar } from './Grammar'
import { Questions } from './Questions'
import { Sentences } from './Sentences'
import { ask, grammar, press, sentence, wait, words } from './testQuestions'

// Only `alert` is replaced; the other exports of the module stay real for the components that use
// them.
jest.mock('../../kit/frames/alerts', () => ({ ...jest.requireActual('../../kit/frames/alerts'), alert: jest.fn() }))
// `speak` resolves at once, so going on after the reading takes no extra time here.
jest.mock('../../platform/tts', () => ({ tts: { speak: jest.fn(async () => {}), stop: jest.fn() } }))
jest.mock('../../platform/speechRecognition', () => ({
  recognition: { isAvailable: jest.fn(async () => true), start: jest.fn(), stop: jest.fn(), release: jest.fn() },
}))

const start = jest.mocked(recognition.start)
/** What the microphone opened last tells. */
const microphone = () => start.mock.lastCall![1]
/**
 * An empty async `act` lets waiting promises finish and their state changes be drawn.
 */
const settle = () => act(async () => {})
/**
 * The arguments are alternatives for one utterance, not a series of utterances.
 */
const say = (...alternatives: string[]) => act(async () => microphone().heard(alternatives))
/**
 * Ends the listening with an error, then leaves time and a flush for the microphone to be opened
 * again.
 */
async function fail(error?: string) {
  await act(async () => microphone().ended(error))
  wait(2000)
  await settle()
}

// Clearing forgets the calls but keeps the implementations, so the recogniser is still available
// in the next test.
beforeEach(() => jest.clearAllMocks())
// Puts back `Platform.OS` where a test has replaced it.
afterEach(() => jest.restoreAllMocks())

const speaking = { voiceSwitch: true, voice: 'es-ES', preVerbsObj: { yo: true } }
async function listen(...asked: Parameters<typeof ask>) {
  const battle = ask(asked[0], { ...speaking, ...asked[1] })
  // `start` waits for the answer of `isAvailable`. Without this flush `microphone()` would find no
  // call to read.
  await settle()
  return battle
}
const asked = () => words.find(({ english }) => screen.queryByText(String(english)))!

it('takes a partial result that is right, and reads the answer aloud before it goes on', async () => {
  const battle = await listen(Questions, { playTtsAudio: true, defaultLanguage: 'es-MX' })
  const { spanish, english } = asked()
  expect(start.mock.lastCall![0]).toBe('es-ES')
  wait(2000)
  await say('nada')
  // The right word is the second alternative and in capitals, and must be accepted all the same.
  // The repeat on the next line must not attack again.
  await say('nada', String(spanish).toUpperCase())
  await say(String(spanish))
  expect(battle.heard('attack')).toEqual([[1, 2000]])
  expect(battle.heard('playCorrect')).toEqual([[english]])
  expect(battle.heard('setWordData')).toEqual([[spanish, true, 2000, 'word', expect.anything(), 'isVoice']])
  // Together the two waits pin the reading to 650 ms after the answer.
  wait(649)
  expect(tts.speak).not.toHaveBeenCalled()
  wait(1)
  await settle()
  // The answer is read in `defaultLanguage`, whereas the recogniser above listens in `voice`.
  expect(tts.speak).toHaveBeenCalledWith(spanish, 'es-MX', undefined)
  expect(battle.heard('setBattleQuestions')).toEqual([['unmount'], []])
  expect(battle.heard('consecutiveQuestionsAnswered')).toEqual([[1]])
})

it('waits a while for a better result, and then counts a miss', async () => {
  const battle = await listen(Questions)
  const { spanish, english } = asked()
  await say('elefante azul')
  await act(async () => microphone().ended('no-speech'))
  // A wrong result stays open for 1500 ms, and the end of listening doesn't shorten that. The miss
  // falls on the last millisecond.
  wait(1499)
  expect(battle.heard('playIncorrect')).toEqual([])
  wait(1)
  expect(battle.heard('playIncorrect')).toHaveLength(1)
  expect(battle.heard('confuseHero')).toEqual([[true, spanish, english, 'elefante azul', 'questions', undefined, undefined, 0]])
  expect(battle.heard('setCurXp')).toEqual([[-1]])
  // The old handlers can still be called after the verdict, but a late right answer must not turn
  // the miss into a hit.
  await say(String(spanish))
  expect(battle.heard('attack')).toEqual([])
})

it('files sentences and grammar under their own keys', async () => {
  const built = await listen(Sentences)
  // This leaves out "yo", which is listed in `preVerbsObj`, and has "pero" for "perro", yet it
  // counts as right.
  await say('tengo un pero')
  expect(built.heard('setWordData')).toEqual([['Yo tengo un perro.', true, 0, 'sentence', sentence, 'isVoice']])
  expect(built.heard('setCorrect')).toEqual([])
  built.close()

  const filled = await listen(Grammar, { gameScreen: 'grammarFight' })
  // A wrong form doesn't close the question at once, so the right one can still follow within the
  // waiting time.
  await say('gata')
  expect(filled.heard('attack')).toEqual([])
  await say('gato')
  expect(filled.heard('setWordData')).toEqual([['El ___ es gris.', true, 0, 'grammar', grammar, 'isVoice']])
})

it('passes over a question in training', async () => {
  const battle = await listen(Questions, { isTraining: true })
  await say('Próxima')
  wait(800)
  // The whole record is compared: passing costs no experience, makes no sound and leaves no
  // statistics, and "unmount" comes without "incorrect".
  expect(battle.told).toEqual([['setBattleQuestions', 'unmount'], ['setBattleQuestions']])
})

it('stops listening during a pause and forgets what was heard', async () => {
  const battle = await listen(Questions)
  await say('elefante azul')
  battle.update({ ...speaking, pause: true })
  expect(recognition.release).toHaveBeenCalled()
  // Far longer than the 1500 ms after which the wrong result would have counted as a miss.
  wait(10_000)
  battle.update({ ...speaking, pause: false, pauseTime: 10_000 })
  await settle()
  expect(start).toHaveBeenCalledTimes(2)
  expect(battle.heard('playIncorrect')).toEqual([])
  expect(screen.queryByText(/elefante/)).toBeNull()
})

it('clears what was misunderstood, and helps from the second time on', async () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  await listen(Questions)
  // Each number is the count of hints expected after that round: none after the first clearing,
  // one after the second.
  for (const hints of [0, 1]) {
    await say('elefante azul')
    press('Clear')
    await settle()
    expect(screen.queryByText(/elefante/)).toBeNull()
    expect(screen.queryAllByText('Try using it in a sentence')).toHaveLength(hints)
  }
  wait(10_000)
  // One start at the opening and one for each clearing. The long wait shows that no further one
  // follows.
  expect(start).toHaveBeenCalledTimes(3)
})

describe('without a microphone', () => {
  it.each([
    {
      how: 'there is no recogniser',
      // The failure holds for one call, so it must be set before the mode opens and asks.
      break: async () => void jest.mocked(recognition.isAvailable).mockResolvedValueOnce(false),
      starts: 0,
      leads: false,
    },
    { how: 'the player refuses', break: async () => void start.mockRejectedValueOnce(new Error('refused')), starts: 1, leads: true },
  ])('tells the player once and lets him tap: $how', async ({ break: breakIt, starts, leads }) => {
    await breakIt()
    const battle = await listen(Questions)
    expect(alert).toHaveBeenCalledTimes(1)
    expect(/settings of your phone/.test(String(jest.mocked(alert).mock.lastCall![1]))).toBe(leads)
    expect(start).toHaveBeenCalledTimes(starts)
    expect(battle.heard('setCustom')).toEqual([['voiceSwitch', false]])
    // `setCustom` is merely recorded here, so the test has to turn the voice off as the battle
    // would.
    battle.update({ ...speaking, voiceSwitch: false })
    press(String(asked().spanish))
    expect(battle.heard('attack')).toHaveLength(1)
  })

  it.each([
    { system: 'ios' as const, deaf: false },
    { system: 'android' as const, deaf: true },
  ])('that the device keeps to itself on $system gives up at once: $deaf', async ({ system, deaf }) => {
    jest.replaceProperty(Platform, 'OS', system)
    const battle = await listen(Questions)
    await fail('audio-capture')
    // `Number` turns the flag into the expected count of calls: 1 on Android, 0 on iOS, where one
    // such failure isn't enough to give up.
    expect(battle.heard('setCustom')).toHaveLength(Number(deaf))
  })

  it('because of a call waits until the player is back', async () => {
    const battle = await listen(Questions)
    await act(async () => microphone().ended('interrupted'))
    expect(jest.mocked(alert).mock.calls).toEqual([['Game Paused']])
    battle.update({ ...speaking, pause: true })
    wait(60_000)
    // The interruption opens no new microphone while the pause lasts; the second start comes with
    // the end of the pause.
    expect(start).toHaveBeenCalledTimes(1)
    battle.update({ ...speaking, pause: false, pauseTime: 60_000 })
    await settle()
    expect(start).toHaveBeenCalledTimes(2)
  })

  it('gives up on a recogniser that only fails, but not on a silent player', async () => {
    const battle = await listen(Questions)
    for (let silence = 0; silence < 10; silence++) {
      wait(5000)
      await fail('no-speech')
    }
    expect(alert).not.toHaveBeenCalled()
    // The silent rounds have opened the microphone too, so only the starts after this point are
    // counted.
    const before = start.mock.calls.length
    // After the mode has given up, the remaining rounds still call the last handlers, and these
    // must bring no second alert.
    for (let failure = 0; failure < 10; failure++) await fail('network')
    expect(start.mock.calls.length - before).toBeLessThan(5)
    expect(alert).toHaveBeenCalledTimes(1)
    expect(battle.heard('setCustom')).toEqual([['voiceSwitch', false]])
  })
})
