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

it('reads on Android with a voice of the right country, and not at all after it was silenced', async () => {
  jest.useRealTimers()
  jest.replaceProperty(Platform, 'OS', 'android')
  const names = ['pt-PT-language', 'pt-br-x-afs-network', 'pt-br-x-afs-local']
  const voices = names.map(identifier => ({ identifier, language: identifier.startsWith('pt-PT') ? 'pt-PT' : 'pt-BR' }) as Speech.Voice)
  jest.spyOn(Speech, 'getAvailableVoicesAsync').mockResolvedValue(voices)
  jest.spyOn(Speech, 'stop').mockResolvedValue()
  const speak = jest.spyOn(Speech, 'speak').mockImplementation((_, options) => void options?.onDone?.())
  await tts.speak('olá', 'pt-BR')
  const silenced = tts.speak('adeus', 'pt-PT')
  tts.stop()
  await silenced
  expect(speak.mock.calls.map(([text, options]) => [text, options?.voice])).toEqual([['olá', 'pt-br-x-afs-local']])
})
