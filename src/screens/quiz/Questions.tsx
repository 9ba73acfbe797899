import type { ComponentType } from 'react'
import { type QuestionValues, spokenProps } from '../../game/battleValues'
import { type Props, withGame } from '../../game/withGame'
import { Label, look } from '../../kit'
import { findRecording, sayAnswer } from '../../kit/sounds/speech'
import { boldLetter } from '../../kit/texts/boldLetter'
import { family } from '../../kit/texts/fonts'
import { useStudied } from '../../kit/texts/useTexts'
import { useRemote } from '../../platform/remote'
import { answerTime } from '../../questions/answerTime'
import { buildChoice, type ChoiceQuestion, isLetterQuestion, promptOf, textOf } from '../../questions/choiceQuestion'
import { isSpoken, type ModeProps } from '../../questions/contract'
import { romanizeWord } from '../../questions/romanizer'
import { spokenWord, writtenText } from '../../questions/written'
import { now } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { Mark } from './AnswerButton'
import { OptionRow } from './OptionRow'
import { Prompt } from './Prompt'
import { PromptAids } from './PromptAids'
import { QuestionArea } from './QuestionArea'
import { QuestionsItem } from './QuestionsItem'
import { countAnswer, goOnAfterWrong, moveOn, reportRight, reportWrong, UNTIL_SOUND } from './reports'
import { SpokenAnswer } from './SpokenAnswer'
import { useAfterwards } from './useAfterwards'
import { useDrawnQuestion } from './useDrawnQuestion'
import { useOptions } from './useOptions'
import { usePausedTime } from './usePausedTime'
import { useVoice } from './useVoice'

/** Multiple choice: a meaning, and the words to choose from. */
export function Questions(props: ModeProps) {
  const { isTextSmall, showNativeChars, showAnswer, attackSpeed = 0 } = props
  const afterwards = useAfterwards()
  const question = useDrawnQuestion(props, buildChoice, ({ finalArray }) => !finalArray.length, afterwards)
  const { options, tapped, take, scrambleOptions } = useOptions(question.finalArray)
  const { globalVolume } = useRemote()
  const pausedTime = usePausedTime(props)
  const voice = useVoice(props)
  const isLetters = isLetterQuestion(props, question)
  /** In Thai this mode also asks which word fills a gap. */
  const gap = question.finalArray.find(({ type, english }) => type === 'grammar' && textOf(english) === question.answer)

  const isRightOption = (option: WordRecord) => textOf(option.english) === question.answer
  /** Two options may mean the same, and two letters read the same. */
  const askedOption = () => options.find(option => isRightOption(option) && textOf(option.spanish) === question.answerSpanish)

  const playSound = (option: WordRecord) => {
    const { answer, answerSpanish, answerSpanish2, answerWord } = question
    props.addToArrayOfLoaded?.([findRecording(answerWord) ?? null])
    const example = option.which === 'letters' && answerSpanish2 ? `... ${answerSpanish2}` : ''
    void sayAnswer({ word: answerWord, text: props.usesOppositeLanguage ? answer : spokenWord(answerSpanish) + example, long: 20 }, voice)
  }

  const checkExamAnswer = (option: WordRecord, isRight: boolean) => {
    props.setAs?.(isRight ? 'correct' : 'incorrect', question.answer, question.answerSpanish, textOf(option.spanish))
    playSound(option)
  }

  const checkAnswer = (option: WordRecord, isRight: boolean) => {
    const { answer, answerSpanish, answerSpanish2, answerObj, objectToPush, sentenceMatches } = question
    const report = { english: answer, item: answerObj, record: objectToPush, globalVolume }
    afterwards.after(UNTIL_SOUND, () => playSound(option))
    if (isRight) {
      const time = answerTime(objectToPush?.startTime ?? now(), now(), pausedTime())
      props.setCorrect?.(true)
      reportRight(props, report, { power: 1, xp: 1 }, time)
      countAnswer(props, { item: isLetters ? askedOption() : option, isLetters }, true, time)
      afterwards.after(2 * attackSpeed, () => moveOn(props, afterwards, { streak: 1 }))
      return
    }
    reportWrong(props, report, textOf(option.spanish), now())
    countAnswer(props, { item: askedOption(), isLetters }, false, false)
    const secondForm = isLetters ? answerSpanish2 : undefined
    props.confuseHero?.(
      true,
      answerSpanish,
      answer,
      textOf(option.spanish),
      'questions',
      undefined,
      sentenceMatches,
      option.grade,
      secondForm,
    )
    goOnAfterWrong(props, afterwards, scrambleOptions)
  }

  const tap = (option: WordRecord, place: number) => {
    const isRight = isRightOption(option)
    if (!take(place, isRight)) return
    if (props.question) checkExamAnswer(option, isRight)
    else checkAnswer(option, isRight)
  }

  const markOf = (option: WordRecord, place: number): Mark | undefined => {
    if (tapped?.isRight) return place === tapped.place ? 'right' : undefined
    if (!isRightOption(option)) return tapped && (place === tapped.place ? 'missed' : 'other')
    if (!(tapped || showAnswer)) return undefined
    return showAnswer === 'correct' ? 'right' : 'revealed'
  }

  const prompt = promptOf(question, isLetters)
  return (
    <QuestionArea isGiven={Boolean(props.question)} hidden={Boolean(props.pause)}>
      <Prompt
        isTextSmall={isTextSmall}
        size={gap && 5}
        pieces={isLetters || gap ? writtenText(prompt) : undefined}
        below={
          isLetters ? (
            <Example question={question} isTextSmall={isTextSmall} />
          ) : (
            gap && (
              <PromptAids
                reading={showNativeChars ? romanizeWord(question.answer, props.language) : ''}
                translated={gap.translated}
                isTextSmall={isTextSmall}
                isAnswered={Boolean(tapped)}
              />
            )
          )
        }
      >
        {prompt}
      </Prompt>
      {isSpoken(props) ? (
        <SpokenAnswer
          host={props}
          question={{
            ...question,
            kind: gap ? 'grammar' : 'word',
            forms: question.finalArray.map(({ spanish }) => textOf(spanish)),
            obj: question.answerObj,
          }}
          pausedTime={pausedTime}
        />
      ) : (
        <OptionRow options={options} given={question.finalArray}>
          {(option, place) => (
            <QuestionsItem
              words={option}
              isLetters={isLetters}
              showNativeChars={showNativeChars}
              isTextSmall={isTextSmall}
              mark={markOf(option, place)}
              disabled={Boolean(tapped)}
              onPress={() => tap(option, place)}
            />
          )}
        </OptionRow>
      )}
    </QuestionArea>
  )
}

/** Under a letter: a word that holds it. */
function Example({ question, isTextSmall }: { question: ChoiceQuestion; isTextSmall?: boolean }) {
  const { answer, answerSpanish, answerSpanish2, answerEnglish2, type } = question
  const studied = useStudied()
  const bold = family(900)
  const example = answerSpanish2
    ? boldLetter(answerSpanish2, answerSpanish, bold, 'letters')
    : answerEnglish2 && type === 'letters' && boldLetter(answerEnglish2, answer, bold, type, true)
  if (!example) return null
  return (
    <Label
      verbatim
      spokenIn={answerSpanish2 ? studied : undefined}
      size={isTextSmall ? 2.5 : 4.2}
      color={look.ink}
      lines={1}
      align="center"
    >
      {example}
    </Label>
  )
}

type InBattle = ModeProps & Props<typeof spokenProps> & QuestionValues
export default withGame(spokenProps, Questions as ComponentType<InBattle>)
