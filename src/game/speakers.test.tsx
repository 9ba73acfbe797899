/*
 * Follows one game through a missing voice: the speakers are there, vanish once it is missed, and
 * return as soon as `playTtsAudio` turns true.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { testGame } from '../app/testGame'
import { missVoice, useSpeakers } from './speakers'
import { GameContext } from './withGame'

const Speaker = () => (useSpeakers() ? <Text>{'speaker'}</Text> : null)

it('says once that there is no voice, and then hides the speakers until there is one', async () => {
  const game = testGame({ username: 'Ada', language: 'French' })
  const say = jest.fn()
  render(
    <GameContext value={game}>
      <Speaker />
    </GameContext>,
  )
  expect(screen.getByText('speaker')).toBeTruthy()
  // The first call notes the language in `voiceMissedIn`, so the second returns before it reaches
  // `say`.
  await act(async () => {
    missVoice(game, say)
    missVoice(game, say)
  })
  expect(say).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('speaker')).toBeNull()
  await act(async () => game.update({ playTtsAudio: true }))
  expect(screen.getByText('speaker')).toBeTruthy()
})
