import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { type QuestionValues, spokenProps } from '../../game/battleValues'
import { type Props, withGame } from '../../game/withGame'
import { useLayout } from '../../kit'
import { sayAnswer } from '../../kit/sounds/speech'
import { useStudied } from '../../kit/texts/useTexts'
import { useRemote } from '../../platform/remote'
import { answerTime } from '../../questions/answerTime'
import { isSpoken, type ModeProps } from '../../questions/contract'
import { hyphensOf } from '../../questions/inversion'
import { buildSentence, drawnWord, furtherAnswers, hasTile, partLists, type SentenceQuestion } from '../../questions/sentenceQuestion'
import { sentenceText, spokenText } from '../../questions/written'
import { now } from '../../rules/clock'
import { joinParts } from '../../rules/course/wordKeys'
import { AnswerRow } from './AnswerRow'
import { Appear } from './Appear'
import { Prompt } from './Prompt'
import { QuestionArea } from './QuestionArea'
import { countAnswer, goOnAfterWrong, moveOn, reportRight, reportWrong } from './reports'
import { SentencesItem, type TileLook } from './SentencesItem'
import { SpokenAnswer } from './SpokenAnswer'
import { useAfterwards } from './useAfterwards'
import { useDrawnQuestion } from './useDrawnQuestion'
import { useFlights } from './useFlights'
import { useLatest } from './useLatest'
import { usePausedTime } from './usePausedTime'
import { useSentence } from './useSentence'
import { useTellAnswer } from './useTellAnswer'
import { useVoice } from './useVoice'

const UNTIL_SPEECH = 200
/** Later sections do without the help of hearing single words. */
const FIRST_PACK = 9

/** A sentence to be put together from its words. */
export function Sentences(props: ModeProps) {
  const { isTextSmall, showAnswer, attackSpeed = 0, grade, language } = props
  const isGiven = Boolean(props.question)
  const afterwards = useAfterwards()
  const question = useDrawnQuestion(props, buildSentence, ({ box }) => !box.length, afterwards)
  const { objectToPush, sentenceObj, spanishSentencesString, englishAnswerArray, spanishAnswerArray } = question
  const { order, building, latest, tapped, verdict, take, scrambleOptions } = useSentence(question, !isGiven)
  const { measure, wayOf } = useFlights(tapped)
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const pausedTime = usePausedTime(props)
  const voice = useVoice(props)
  const studied = useStudied()
  const tellAnswer = useTellAnswer()

  const playWord = () => {
    const studied = sentenceObj ? sentenceText(sentenceObj) : spanishSentencesString
    const text = props.usesOppositeLanguage && englishAnswerArray ? englishAnswerArray : studied
    afterwards.after(UNTIL_SPEECH, () => void sayAnswer({ text }, voice))
  }
  const report = { english: spanishSentencesString, item: sentenceObj, record: objectToPush, globalVolume }

  const finish = () => {
    props.addToArrayOfLoaded?.(['sentence'])
    playWord()
    if (isGiven) return props.setAs?.('correct', englishAnswerArray, spanishAnswerArray, spanishAnswerArray, null, 2)
    const time = answerTime(objectToPush?.startTime ?? now(), now(), pausedTime())
    reportRight(props, report, { power: 2.4, xp: 2 }, time)
    countAnswer(props, report, true, time)
    afterwards.after(2 * attackSpeed, () => moveOn(props, afterwards, { streak: 1 }))
  }

  const miss = (tile: string) => {
    playWord()
    const { box, placed } = latest.building
    const given = [...placed, tile].join('').trim()
    const rightAnswer = spokenText(sentenceObj ? sentenceText(sentenceObj) : spanishSentencesString)
    if (isGiven) {
      props.setAs?.('incorrect', englishAnswerArray, spanishAnswerArray, given, null, 2)
      return tellAnswer(rightAnswer, studied)
    }
    reportWrong(props, report, given, now())
    tellAnswer(rightAnswer, studied)
    props.confuseHero?.(true, box.join(''), englishAnswerArray, given, 'sentences', undefined, undefined, sentenceObj?.grade ?? 0)
    countAnswer(props, report, false, false)
    goOnAfterWrong(props, afterwards, scrambleOptions)
  }

  const check = useLatest((tile: number) => {
    const how = take(tile)
    if (how === 'right') finish()
    else if (how === 'wrong') miss(question.spanishArray[tile]!)
  })
  const hear = useLatest((words: string) => void sayAnswer({ text: words }, voice))
  const canHear = typeof grade === 'number' && grade < FIRST_PACK && voice.playTtsAudio && !voice.muteTts

  const lookOf = (tile: number): TileLook => {
    if (showAnswer && hasTile(question.box, question.spanishArray[tile]!)) return showAnswer === 'correct' ? 'right' : 'revealed'
    const place = tapped.indexOf(tile)
    if (place >= 0) return place < building.placed.length ? 'placed' : 'wrong'
    return verdict === 'wrong' && hasTile(building.box, question.spanishArray[tile]!) ? 'revealed' : 'open'
  }

  const isOver = verdict === 'wrong' || Boolean(showAnswer)
  const direction = language === 'Arabic' ? styles.fromRight : undefined
  const columns = Math.ceil(order.length / 2)
  const hyphens = language === 'French' ? hyphensIn(question, building.box) : []
  return (
    <QuestionArea isGiven={isGiven} hidden={Boolean(props.pause)} isTight>
      <Prompt size={4.8} isLow isTextSmall={isTextSmall}>
        {sentenceObj ? joinParts(sentenceObj.english) : englishAnswerArray}
      </Prompt>
      {isSpoken(props) ? (
        <SpokenAnswer
          host={props}
          question={{
            answer: englishAnswerArray,
            answerSpanish: spanishSentencesString,
            pairs: furtherAnswers(question),
            kind: 'sentence',
            obj: sentenceObj,
            objectToPush,
          }}
          pausedTime={pausedTime}
        />
      ) : (
        <>
          <View style={[styles.row, direction]} onLayout={measure('row')}>
            <AnswerRow
              words={(isOver ? building.box : building.placed).map((word, place) => drawnWord(question, word) + (hyphens[place] ?? ''))}
              boxes={Math.max(question.numberOfAnswerBoxes, building.box.length)}
              revealedFrom={verdict === 'wrong' ? building.placed.length : question.box.length}
              isRight={verdict === 'right' || showAnswer === 'correct'}
              isTextSmall={isTextSmall}
              from={wayOf}
            />
          </View>
          <View style={[styles.tiles, direction, { maxHeight: 50 * u }]} onLayout={measure('tiles')}>
            {order.map((tile, place) => (
              <View key={tile} onLayout={measure(`tile ${tile}`)} style={[styles.tile, { width: `${100 / columns}%`, padding: 0.5 * u }]}>
                <Appear delay={75 * place} style={styles.full}>
                  <SentencesItem
                    words={question.spanishArray[tile]!}
                    shown={drawnWord(question, question.spanishArray[tile]!)}
                    spanish2={question.spanishArray2[tile]}
                    state={lookOf(tile)}
                    disabled={Boolean(verdict)}
                    isTextSmall={isTextSmall}
                    tile={tile}
                    onPress={check}
                    playWord={canHear ? hear : undefined}
                  />
                </Appear>
              </View>
            ))}
          </View>
        </>
      )}
    </QuestionArea>
  )
}

/** What is written behind the tiles of a sentence in another order than the usual one. */
function hyphensIn({ alt, sentenceObj }: SentenceQuestion, box: readonly string[]): string[] {
  const alternatives: (readonly string[])[] = alt
  const order = partLists(sentenceObj?.alt)[alternatives.indexOf(box)]
  return order ? hyphensOf(order, [sentenceObj?.spanish ?? []].flat()) : []
}

type InBattle = ModeProps & Props<typeof spokenProps> & QuestionValues
export default withGame(spokenProps, Sentences as ComponentType<InBattle>)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  fromRight: { flexDirection: 'row-reverse' },
  tiles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  tile: { height: '50%' },
  full: { flex: 1 },
})
