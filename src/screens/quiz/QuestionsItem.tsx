import { boldLetter } from '../../kit/texts/boldLetter'
import { family } from '../../kit/texts/fonts'
import { textOf } from '../../questions/choiceQuestion'
import { writtenItem } from '../../questions/written'
import type { WordRecord } from '../../rules/course/courseRecords'
import { AnswerButton, type Mark } from './AnswerButton'

type Props = {
  /** The option. */
  words: WordRecord
  isLetters: boolean
  showNativeChars?: boolean
  isTextSmall?: boolean
  mark?: Mark
  disabled: boolean
  onPress: () => void
}

/** Of the letters, in u. Where one answer has to shrink, all do. */
const SIZE = 5.2

/** One of the answers to choose from. */
export function QuestionsItem({ words, isLetters, showNativeChars, isTextSmall, mark, disabled, onPress }: Props) {
  const text = textOf(isLetters ? words.english : words.spanish)
  const pieces = isLetters ? undefined : writtenItem(words, { isBrief: true })
  const reading = isLetters ? words.english2 && boldLetter(words.english2, text, family(900), 'letters', true) : words.spanish2
  return (
    <AnswerButton
      text={text}
      pieces={pieces}
      size={SIZE * (isTextSmall ? 0.6 : 1)}
      mark={mark}
      disabled={disabled}
      onPress={onPress}
      below={showNativeChars && words.spanish2 ? reading : undefined}
    />
  )
}
