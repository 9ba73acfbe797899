import { memo } from 'react'
import { colors } from '../../kit'
import type { Tile } from '../../questions/matchingBoard'
import { onlyShowFirstTwo } from '../../questions/textForms'
import { written } from '../../questions/written'
import { AnswerButton } from './AnswerButton'

/** `taken`: tapped and matched, or the second of a pair that was none. */
export type TileState = 'open' | 'selected' | 'taken' | 'right' | 'revealed'

type Props = {
  words: Tile
  state: TileState
  disabled: boolean
  showNativeChars?: boolean
  isTextSmall?: boolean
  place: number
  onPress: (place: number) => void
}

const STUDY_SIDE = 'rgb(26, 117, 223)'

const sizeOf = ({ length }: string): number => (length < 15 ? 4.2 : length < 26 ? 3.5 : 3.1)

/** One side of an item on a matching board. */
export const MatchingItem = memo(({ words: tile, state, disabled, showNativeChars, isTextSmall, place, onPress }: Props) => {
  const size = sizeOf(tile.word) * (isTextSmall ? 0.6 : 1)
  const faded = state === 'taken'
  return (
    <AnswerButton
      text={onlyShowFirstTwo(tile.word)}
      pieces={tile.which === 'spanish' ? written(tile.word, { isBrief: true }) : undefined}
      size={size}
      lines={3}
      color={state === 'selected' ? colors.orangeRed : tile.which === 'spanish' ? STUDY_SIDE : colors.buttonColor}
      mark={state === 'right' || state === 'revealed' ? state : undefined}
      selected={state === 'selected' || undefined}
      disabled={disabled || state !== 'open'}
      onPress={() => onPress(place)}
      style={faded ? { opacity: 0.3 } : undefined}
      below={showNativeChars ? tile.spanish2 : undefined}
    />
  )
})
