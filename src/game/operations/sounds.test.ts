/*
 * Checks what the game asks of the device for speech, reminders and listening, with the device's
 * side mocked. The voice tests follow `setLanguages` from the installed voices to the chosen one
 * and the screen it leads to. The listening tests flip `voiceSwitch` and read the order of the
 * audio modes that follow.
 */
import { setAudioModeAsync } from 'expo-audio'
import { Platform } from 'react-native'
import { testGame } from '../../app/testGame'
import { read } from '../../app/testServer'
import { notify } from '../../platform/notify'
import { recognition } from '../../platform/speechRecognition'
import { tts } from '../../platform/tts'
import { DAY } from '../../rules/clock'
import type { State } from '../../state/state'

jest.spyOn(tts, 'install').mockImplementation()

// Spanish tries es-US, es-ES and es-MX in turn. With es-ES installed it stops there; with nothing
// installed the last one tried, es-MX, remains. Only a player who has got further, by a grade or
// another language than Spanish, is sent to the install screen.
it.each<{ state: Partial<State>; installed: string[]; speaks: string; shows?: string }>([
  { state: {}, installed: ['en-US', 'es-ES'], speaks: 'es-ES' },
  { state: {}, installed: [], speaks: 'es-MX' },
  { state: { language: 'Portuguese' }, installed: ['pt-PT'], speaks: 'pt-PT' },
  { state: { language: 'English-de' }, installed: ['en-US'], speaks: 'en-US' },
  { state: { language: 'French' }, installed: [], speaks: 'fr-FR', shows: 'installLanguage' },
  { state: { grade: 1 }, installed: [], speaks: 'es-MX', shows: 'installLanguage' },
  { state: { gameScreen: 'installLanguage' }, installed: ['es-US'], speaks: 'es-US', shows: 'mainMenu' },
])('chooses $speaks of $installed for $state', async ({ state, installed, speaks, shows = 'home' }) => {
  jest.spyOn(tts, 'voices').mockResolvedValue(installed.map(language => ({ language })))
  const game = testGame({ gameScreen: 'home', ...state })
  await game.setLanguages()
  expect(game.state).toMatchObject({ defaultLanguage: speaks, gameScreen: shows, playTtsAudio: installed.includes(speaks) })
})

it('reminds a player who stays away, counted from the last start', () => {
  const schedule = jest.spyOn(notify, 'schedule').mockImplementation()
  testGame().scheduleInactiveNotifications()
  expect(schedule).not.toHaveBeenCalled()
  testGame({ username: 'Ada' }).scheduleInactiveNotifications()
  expect(schedule.mock.calls.map(([{ time }]) => (time - Date.now()) / DAY)).toEqual([4, 8, 14, 29, 60])
})

it.each([
  { isAvailable: true, listens: [false, true, false], told: 0 },
  { isAvailable: false, listens: [false, false], told: 1 },
  { isAvailable: true, isReplaced: true, listens: [false, false, true, false], told: 0 },
])('listens while answers are spoken, whoever asks for that: $listens', async ({ isAvailable, isReplaced, listens, told }) => {
  // On iOS `canListen` answers yes without asking the recogniser, so the rows need another
  // platform.
  jest.replaceProperty(Platform, 'OS', 'android')
  jest.spyOn(recognition, 'isAvailable').mockResolvedValue(isAvailable)
  jest.mocked(setAudioModeAsync).mockClear()
  const game = testGame()
  game.followVoiceSwitch()
  // Replacing the state adds one more false, and the switch must still be followed afterwards.
  if (isReplaced) game.replace({})
  for (const voiceSwitch of [true, false]) {
    game.update({ voiceSwitch })
    // The mode is set only after the recogniser has answered, and from the state of that moment.
    // Without this pause the switch would be off again and true would never be seen.
    await jest.advanceTimersByTimeAsync(10)
  }
  expect(jest.mocked(setAudioModeAsync).mock.calls.map(([mode]) => mode.allowsRecording)).toEqual(listens)
  expect(read()).toHaveLength(told)
  jest.restoreAllMocks()
})
