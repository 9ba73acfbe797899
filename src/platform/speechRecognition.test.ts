/*
 * Checks how `recognition` passes the device's only recogniser from one listener to the next. The
 * tests raise the device's events with `tell` and move a fake clock on with `pass`, while each
 * listener writes what it hears into the shared `said` under its own name, so that the order
 * across listeners shows.
 */
import { ExpoSpeechRecognitionModule as device } from 'expo-speech-recognition'
import { Platform } from 'react-native'
import { recognition } from './speechRecognition'

const { tell } = device as unknown as { tell(name: string, event?: object): void }
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
const said: unknown[] = []
const listener = (name: string) => ({
  started: () => said.push([name, 'started']),
  heard: ([best]: string[]) => said.push([name, best]),
  ended: (error?: string) => said.push([name, 'ended', error]),
})

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  // Emptied in place, since the listeners write into this very array.
  said.length = 0
  jest.spyOn(device, 'requestPermissionsAsync').mockResolvedValue({ granted: true } as never)
})

it('tells the next listener nothing of what was broken off', async () => {
  void recognition.start('es-ES', listener('first'))
  await pass(100)
  void recognition.start('fr-FR', listener('second'))
  await pass(100)
  tell('result', { results: [{ transcript: 'loup' }] })
  recognition.stop()
  await pass(100)
  expect(said).toEqual([
    ['first', 'started'],
    ['second', 'started'],
    ['second', 'loup'],
    ['second', 'ended', undefined],
  ])
})

it('breaks off only what runs', async () => {
  recognition.release()
  void recognition.start('es-ES', listener('first'))
  // Comes while `start` still waits for the permission, so the device must neither be started nor
  // aborted.
  recognition.release()
  await pass(100)
  expect(device.start).not.toHaveBeenCalled()
  void recognition.start('es-ES', listener('second'))
  await pass(100)
  // An error alone ends nothing: it is kept and handed over with the `end` that follows.
  tell('error', { error: 'network' })
  tell('end')
  recognition.release()
  expect(device.abort).not.toHaveBeenCalled()
  expect(said.at(-1)).toEqual(['second', 'ended', 'network'])
})

it('listens again also if the device never tells the end', async () => {
  void recognition.start('es-ES', listener('first'))
  await pass(100)
  // This abort brings no `end`, so the second listener gets its turn only when the limit of one
  // second runs out.
  jest.mocked(device.abort).mockImplementationOnce(() => {})
  void recognition.start('es-ES', listener('second'))
  await pass(2000)
  expect(said.at(-1)).toEqual(['second', 'started'])
})

// The refusal is remembered in the module and never taken back, so a test placed after this one
// would find the microphone no longer kept open.
it('keeps the microphone open on Android, where each opening beeps, until the recogniser refuses that', async () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33 as never)
  // 'no-speech' is no refusal, so the second start is still continuous; 'audio-capture' is one, so
  // the third isn't.
  for (const error of ['no-speech', 'audio-capture', 'network']) {
    void recognition.start('es-ES', listener(error))
    await pass(100)
    tell('error', { error })
    tell('end')
  }
  expect(jest.mocked(device.start).mock.calls.map(([{ continuous }]) => continuous)).toEqual([true, true, false])
  // Anything else would count as a device that can't listen at all.
  expect(said).toContainEqual(['audio-capture', 'ended', 'client'])
})
