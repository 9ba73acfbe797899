import { boldLetter } from '../../kit/texts/boldLetter'
import { family } from '../../kit/texts/fonts'
import { textOf } from '../../questions/choiceQuestion'
import { lettersOf, writtenItem } from '../../questions/written'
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

/** Long words are written smaller from the start, so that the answers look alike. */
function sizeOf(text: string): number {
  const longest = Math.max(...text.split(' ').map(({ length }) => length))
  return longest < 11 ? 5.2 : longest < 14 ? 4.6 : 4
}

/** One of the answers to choose from. */
export function QuestionsItem({ words, isLetters, showNativeChars, isTextSmall, mark, disabled, onPress }: Props) {
  const text = textOf(isLetters ? words.english : words.spanish)
  const pieces = isLetters ? undefined : writtenItem(words, { isBrief: true })
  const size = sizeOf(pieces ? lettersOf(pieces) : textOf(words.spanish)) * (isTextSmall ? 0.6 : 1)
  const reading = isLetters ? words.english2 && boldLetter(words.english2, text, family(900), 'letters', true) : words.spanish2
  return (
    <AnswerButton
      text={text}
      pieces={pieces}
      size={size}
      mark={mark}
      disabled={disabled}
      onPress={onPress}
      below={showNativeChars && words.spanish2 ? reading : undefined}
    />
  )
}
