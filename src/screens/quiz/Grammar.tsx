import { type ComponentType, useEffect, useState } from 'react'
import { type QuestionValues, spokenProps } from '../../game/battleValues'
import { type Props, withGame } from '../../game/withGame'
import { findRecording, sayAnswer } from '../../kit/sounds/speech'
import { useRemote } from '../../platform/remote'
import { answerTime } from '../../questions/answerTime'
import { textOf } from '../../questions/choiceQuestion'
import { hasOwnList, isSpoken, type ModeProps } from '../../questions/contract'
import { buildGrammar } from '../../questions/grammarQuestion'
import { usesNonRomanAlphabet } from '../../questions/romanizer'
import { writtenText } from '../../questions/written'
import { now } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import type { Mark } from './AnswerButton'
import { GrammarItem } from './GrammarItem'
import { OptionRow } from './OptionRow'
import { Prompt } from './Prompt'
import { PromptAids } from './PromptAids'
import { QuestionArea } from './QuestionArea'
import { countAnswer, goOnAfterWrong, moveOn, reportRight, reportWrong, UNTIL_SOUND } from './reports'
import { SpokenAnswer } from './SpokenAnswer'
import { useAfterwards } from './useAfterwards'
import { useDrawnQuestion } from './useDrawnQuestion'
import { useOptions } from './useOptions'
import { usePausedTime } from './usePausedTime'
import { useVoice } from './useVoice'

const LONG_PROMPT = 38

/** A sentence with a gap, and four forms that may fill it. */
export function Grammar(props: ModeProps) {
  const { isTextSmall, showNativeChars, showAnswer, attackSpeed = 0, language } = props
  const afterwards = useAfterwards()
  const question = useDrawnQuestion(props, buildGrammar, ({ finalArray }) => !finalArray.length, afterwards)
  const { title, title2, answer, englishAnswer, answerWord, wordObj, objectToPush } = question
  const { options, tapped, take, scrambleOptions } = useOptions(question.finalArray)
  const [wasTapped, setWasTapped] = useState(false)
  const { globalVolume } = useRemote()
  const pausedTime = usePausedTime(props)
  const voice = useVoice(props)

  // The battle's own list may hold another kind of item: the battle then draws the mode that suits the next one.
  const { setBattleQuestions } = props
  const isOfOtherKind = hasOwnList(props.gameScreen) && !isSpoken(props) && wordObj !== undefined && wordObj.type !== 'grammar'
  useEffect(() => {
    if (isOfOtherKind) setBattleQuestions?.()
  }, [isOfOtherKind, setBattleQuestions])

  const say = () => void sayAnswer({ word: answerWord, text: (props.usesOppositeLanguage && englishAnswer) || answer }, voice)
  const playSound = () => {
    props.addToArrayOfLoaded?.([findRecording(answerWord) ?? null])
    say()
  }

  const checkExamAnswer = (given: string, isRight: boolean) => {
    props.addToArrayOfLoaded?.([answer])
    props.setAs?.(isRight ? 'correct' : 'incorrect', title, answer, given)
    say()
  }

  const checkAnswer = (option: WordRecord, isRight: boolean) => {
    const given = textOf(option.spanish)
    const item = wordObj ?? option
    const report = { english: title, item, record: objectToPush, globalVolume }
    afterwards.after(UNTIL_SOUND, playSound)
    if (isRight) {
      const time = answerTime(objectToPush?.startTime ?? now(), now(), pausedTime())
      props.setCorrect?.(true)
      reportRight(props, report, { power: 1.3, xp: 1 }, time)
      countAnswer(props, report, true, time)
      afterwards.after(2 * attackSpeed, () => moveOn(props, afterwards, { streak: 1 }))
      return
    }
    reportWrong(props, report, given, now())
    props.confuseHero?.(true, given, title, answer, 'grammar', undefined, undefined, item.grade ?? 0)
    countAnswer(props, report, false, false)
    goOnAfterWrong(props, afterwards, scrambleOptions)
  }

  const tap = (option: WordRecord, place: number) => {
    const isRight = textOf(option.spanish) === answer
    if (!take(place, isRight)) return
    setWasTapped(true)
    if (props.question) checkExamAnswer(textOf(option.spanish), isRight)
    else checkAnswer(option, isRight)
  }

  const markOf = (option: WordRecord, place: number): Mark | undefined => {
    if (textOf(option.spanish) !== answer) return place === tapped?.place ? 'missed' : tapped && !tapped.isRight ? 'other' : undefined
    if (!(tapped || showAnswer)) return undefined
    return tapped?.isRight || showAnswer === 'correct' ? 'right' : 'revealed'
  }

  if (isOfOtherKind) return <QuestionArea />
  const size = (title.length < LONG_PROMPT ? 6.3 : 4.9) * (showNativeChars && usesNonRomanAlphabet(language) ? 0.8 : 1)
  return (
    <QuestionArea isGiven={Boolean(props.question)} hidden={Boolean(props.pause)}>
      <Prompt
        size={size}
        isTextSmall={isTextSmall}
        pieces={writtenText(String(wordObj?.shown ?? title))}
        below={
          <PromptAids
            reading={showNativeChars ? title2 : ''}
            translated={options[0]?.translated}
            isTextSmall={isTextSmall}
            isAnswered={wasTapped}
          />
        }
      >
        {title}
      </Prompt>
      {isSpoken(props) ? (
        <SpokenAnswer
          host={props}
          question={{
            answer: title,
            answerSpanish: answer,
            pairs: question.pairs,
            forms: question.finalArray.map(({ spanish }) => textOf(spanish)),
            kind: 'grammar',
            obj: wordObj,
            answerWord,
            objectToPush,
          }}
          pausedTime={pausedTime}
        />
      ) : (
        <OptionRow options={options} given={question.finalArray}>
          {(option, place) => (
            <GrammarItem
              words={option}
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

type InBattle = ModeProps & Props<typeof spokenProps> & QuestionValues
export default withGame(spokenProps, Grammar as ComponentType<InBattle>)
