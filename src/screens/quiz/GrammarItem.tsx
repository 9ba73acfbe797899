import { textOf } from '../../questions/choiceQuestion'
import { writtenText } from '../../questions/written'
import type { WordRecord } from '../../rules/course/courseRecords'
import { AnswerButton, type Mark } from './AnswerButton'

type Props = {
  words: WordRecord
  showNativeChars?: boolean
  isTextSmall?: boolean
  mark?: Mark
  disabled: boolean
  onPress: () => void
}

/** Of the letters, in u. Where one form has to shrink, all do. */
const SIZE = 5.6

/** One of the forms that may fill the gap. */
export function GrammarItem({ words: { spanish, spanish2 }, showNativeChars, isTextSmall, mark, disabled, onPress }: Props) {
  const text = textOf(spanish)
  return (
    <AnswerButton
      text={text}
      pieces={writtenText(text)}
      size={SIZE * (isTextSmall ? 0.6 : 1)}
      mark={mark}
      disabled={disabled}
      onPress={onPress}
      below={showNativeChars ? spanish2 : undefined}
    />
  )
}
