/*
 * Renders useFight with a real fight and checks that the battle pauses when the app stops being
 * active. The state is read from the hook's result, so the test also shows that the change reaches
 * the screen.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { beginFight } from './begin'
import { testBattle } from './testBattle'
import { useFight } from './useFight'

it.each<{ state: AppStateStatus; isPaused: boolean }>([
  { state: 'active', isPaused: false },
  // An iPhone rings, or asks for the microphone.
  { state: 'inactive', isPaused: true },
  { state: 'background', isPaused: true },
])('waits for a player whose device is $state: $isPaused', async ({ state, isPaused }) => {
  // Spied on before rendering, because the hook adds its listener in an effect and the handler is
  // taken from that call.
  const listen = jest.spyOn(AppState, 'addEventListener')
  const { game, pass } = await testBattle('commonWordsFight')
  const { result } = renderHook(() => useFight(game))
  await act(() => pass(3_000))
  act(() => beginFight(result.current.fight))
  act(() => listen.mock.lastCall![1](state))
  expect(result.current.state.isPaused).toBe(isPaused)
})
