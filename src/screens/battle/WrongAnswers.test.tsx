import { fireEvent, render, screen } from '@testing-library/react-native'
import { testGame } from '../../app/testGame'
import { GameContext } from '../../game/withGame'
import { tts } from '../../platform/tts'
import { bringWriting, openCharacters } from '../../questions/written'
import WrongAnswers from './WrongAnswers'

it('writes and says an answer with its characters, and not with their kana besides', () => {
  bringWriting([], ['来食'])
  openCharacters(0)
  const speak = jest.spyOn(tts, 'speak').mockResolvedValue()
  const missed = {
    type: 'grammar' as const,
    correctEnglish: 'あした ___。',
    correctSpanish: '来《き》ます',
    incorrectSpanish: '食《た》べます',
  }
  const game = testGame({ username: 'Ada', language: 'Japanese', playTtsAudio: true, defaultLanguage: 'ja-JP', incorrectArray: [missed] })
  render(
    <GameContext value={game}>
      <WrongAnswers />
    </GameContext>,
  )
  expect(screen.queryByText(/《/)).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'Hear it' }))
  expect(speak).toHaveBeenCalledWith('来ます', 'ja-JP')
})
