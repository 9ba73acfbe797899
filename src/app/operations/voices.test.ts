/*
 * Checks which voice a game settles on, and when it reminds an absent player. The device's voices
 * and its scheduler are replaced by spies, so each case sets what is installed and reads the
 * outcome from the game's state or from the recorded calls.
 */
import { notify } from '../../platform/notify'
import { tts } from '../../platform/tts'
import { DAY } from '../../rules/clock'
import type { State } from '../state'
import { testGame } from '../testGame'

// Replaced for the whole file, so that no case reaches the device's own installer.
jest.spyOn(tts, 'install').mockImplementation()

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
  // A language is chosen even when its voice is missing: with nothing installed the first course
  // still gets es-MX, but playTtsAudio is false.
  expect(game.state).toMatchObject({ defaultLanguage: speaks, gameScreen: shows, playTtsAudio: installed.includes(speaks) })
})

it('reminds a player who stays away, counted from the last start', () => {
  const schedule = jest.spyOn(notify, 'schedule').mockImplementation()
  testGame().scheduleInactiveNotifications()
  // Has to stand before the second game, because the spy gathers the calls of both.
  expect(schedule).not.toHaveBeenCalled()
  testGame({ username: 'Ada' }).scheduleInactiveNotifications()
  expect(schedule.mock.calls.map(([{ time }]) => (time - Date.now()) / DAY)).toEqual([4, 8, 14, 29, 60])
})
