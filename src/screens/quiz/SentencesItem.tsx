import { memo } from 'react'
import { colors, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { writtenText } from '../../questions/written'
import { AnswerButton } from './AnswerButton'

export type TileLook = 'open' | 'placed' | 'wrong' | 'right' | 'revealed'

type Props = {
  words: string
  /** How it is drawn. */
  shown: string
  /** How it is read. */
  spanish2?: string
  state: TileLook
  disabled: boolean
  isTextSmall?: boolean
  tile: number
  onPress: (tile: number) => void
  /** Reads the word aloud. */
  playWord?: (words: string) => void
}

/** A word to build the sentence with. */
export const SentencesItem = memo(({ words, shown, spanish2, state, disabled, isTextSmall, tile, onPress, playWord }: Props) => {
  const { u } = useLayout()
  const size = (words.length > 12 ? 3.6 : 4.4) * (isTextSmall ? 0.6 : 1)
  return (
    <AnswerButton
      text={words.trim()}
      pieces={writtenText(shown)}
      size={size}
      lines={1}
      color={state === 'placed' ? look.right : colors.buttonColor}
      mark={state === 'right' || state === 'revealed' ? state : undefined}
      isPart
      disabled={disabled || state !== 'open'}
      onPress={() => onPress(tile)}
      style={state === 'placed' || state === 'wrong' ? { opacity: 0.35 } : undefined}
      below={spanish2}
      badge={
        playWord && state === 'open' ? (
          // Most of the tile is there to be chosen.
          <SpringWrapper
            onPress={() => playWord(words)}
            sound="none"
            // A screen reader says the word by itself.
            echoes
            exact
            myStyle={{ position: 'absolute', right: -0.8 * u, top: -0.8 * u, padding: 1.2 * u }}
          >
            <Sign name="speaker" size={3.2} />
          </SpringWrapper>
        ) : null
      }
    />
  )
})
