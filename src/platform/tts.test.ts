import * as Speech from 'expo-speech'
import { Platform } from 'react-native'
import { tts } from './tts'

it.each([
  { system: 'android', found: ['es-ES'] },
  { system: 'web', found: [] },
] as const)('waits for the voices of a phone as long as it takes: $system', async ({ system, found }) => {
  jest.useFakeTimers()
  jest.replaceProperty(Platform, 'OS', system)
  const voice = { language: 'es-ES' } as Speech.Voice
  jest.spyOn(Speech, 'getAvailableVoicesAsync').mockImplementation(() => new Promise(answer => void setTimeout(answer, 10_000, [voice])))
  const voices = tts.voices()
  await jest.advanceTimersByTimeAsync(10_000)
  expect((await voices).map(({ language }) => language)).toEqual(found)
})
