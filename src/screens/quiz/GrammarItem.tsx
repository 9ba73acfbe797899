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

/** One of the forms that may fill the gap. */
export function GrammarItem({ words: { spanish, spanish2 }, showNativeChars, isTextSmall, mark, disabled, onPress }: Props) {
  const text = textOf(spanish)
  const size = (text.length < 12 ? 5.6 : 4.6) * (isTextSmall ? 0.6 : 1)
  return (
    <AnswerButton
      text={text}
      pieces={writtenText(text)}
      size={size}
      mark={mark}
      disabled={disabled}
      onPress={onPress}
      below={showNativeChars ? spanish2 : undefined}
    />
  )
}
