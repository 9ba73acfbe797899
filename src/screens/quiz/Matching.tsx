import { type ComponentType, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { type QuestionValues, questionProps } from '../../game/battleValues'
import { type Props, withGame } from '../../game/withGame'
import { Label, useLayout } from '../../kit'
import { findRecording, sayAnswer } from '../../kit/sounds/speech'
import { useTold } from '../../kit/texts/useTold'
import { useRemote } from '../../platform/remote'
import { answerTime } from '../../questions/answerTime'
import type { ModeProps } from '../../questions/contract'
import { buildBoard, findItem, type Tile } from '../../questions/matchingBoard'
import { spokenWord } from '../../questions/written'
import { now } from '../../rules/clock'
import type { WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { loc } from '../../rules/texts/loc'
import { Appear } from './Appear'
import { MatchingItem } from './MatchingItem'
import { QuestionArea } from './QuestionArea'
import { asksAgain, countAnswer, moveOn, reportRight, reportWrong } from './reports'
import { useAfterwards } from './useAfterwards'
import { useDrawnQuestion } from './useDrawnQuestion'
import { useLatest } from './useLatest'
import { usePairs } from './usePairs'
import { usePausedTime } from './usePausedTime'
import { useVoice } from './useVoice'

/** A board of words and meanings to be tapped in pairs. The whole board is one answer. */
export function Matching(props: ModeProps) {
  const { isTextSmall, showNativeChars, language, attackSpeed = 0, usesOppositeLanguage } = props
  const afterwards = useAfterwards()
  const board = useDrawnQuestion(props, buildBoard, ({ answerArray }) => !answerArray.length, afterwards)
  const { objectToPush } = board
  const { tiles, isMissed, take, isFull, end, scrambleOptions, stateOf } = usePairs(board)
  const heardWords = useRef<unknown[]>([]).current
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const pausedTime = usePausedTime(props)
  const voice = useVoice(props)
  const isGiven = Boolean(props.question)

  // Every pair tapped counts as answered when the board closes.
  const { addToArrayOfLoaded } = props
  useEffect(
    () => () => {
      if (heardWords.length) addToArrayOfLoaded?.(heardWords.splice(0))
    },
    [addToArrayOfLoaded, heardWords],
  )

  const playSpanishWord = (item: WordRecord) => {
    heardWords.push(findRecording(item.word) ?? null)
    void sayAnswer({ word: item.word, text: usesOppositeLanguage ? joinParts(item.english) : spokenWord(joinParts(item.spanish)) }, voice)
  }

  const report = (item: WordRecord) => ({ english: joinParts(item.english), item, record: objectToPush, globalVolume })

  const finish = (item: WordRecord) => {
    end()
    const [english, spanish] = [joinParts(item.english), joinParts(item.spanish)]
    if (isGiven) return props.setAs?.('correct', english, spanish, spanish)
    reportRight({ ...props, playCorrect: () => props.playCorrect?.(undefined, globalVolume) }, report(item), { power: 3, xp: 3 }, time())
    afterwards.after(2 * attackSpeed, () => moveOn(props, afterwards, { streak: 5 }))
  }
  const time = () => answerTime(objectToPush.startTime, now(), pausedTime())

  const matchPair = (item: WordRecord) => {
    playSpanishWord(item)
    if (!isGiven) countAnswer(props, { item }, true, false)
    if (isFull()) finish(item)
  }

  const missPair = (tile: Tile, other: Tile) => {
    const item = findItem(board.answerArray, tile)
    if (!item) return
    end(item)
    playSpanishWord(item)
    const counterpart = joinParts(tile.which === 'english' ? item.spanish : item.english)
    const [english, spanish] = [joinParts(item.english), joinParts(item.spanish)]
    if (isGiven) {
      Object.assign(item, { lastIncorrect: other.word, lastIncorrectDate: now(), lastType: 'normal' })
      return props.setAs?.('incorrect', counterpart, spanish, other.word)
    }
    // The battle hears of the miss once: here when the board comes back, otherwise with the next question.
    reportWrong(props, report(item), other.word, now(), asksAgain(props))
    props.confuseHero?.(true, counterpart, english, other.word, 'matching', spanish, undefined, item.grade ?? 0)
    countAnswer(props, { item }, false, false)
    if (asksAgain(props)) return void afterwards.after(3 * attackSpeed, scrambleOptions)
    afterwards.after(3 * attackSpeed, () => {
      props.setCurXp?.(-1)
      moveOn(props, afterwards, { wrong: true })
    })
  }

  const checkClickMatch = useLatest((place: number) => {
    const pair = take(place)
    if (pair?.item) matchPair(pair.item)
    else if (pair) missPair(pair.tile, pair.other)
  })

  useTold('Match the Words')
  const half = Math.ceil(tiles.length / 2)
  const rows = [tiles.slice(0, half), tiles.slice(half)]
  return (
    <QuestionArea isGiven={isGiven} hidden={Boolean(props.pause)}>
      <Appear style={styles.header}>
        <Label size={isTextSmall ? 4.5 : 5} outline align="center" lines={1}>
          {loc('Match the Words', language)}
        </Label>
      </Appear>
      {rows.map((row, line) => (
        <View key={line ? 'lower' : 'upper'} style={[styles.row, { maxHeight: 34 * u }]}>
          {row.map((tile, column) => {
            const place = line * half + column
            return (
              <Appear key={board.shuffledArrayFinal.indexOf(tile)} delay={75 * place} style={styles.tile}>
                <MatchingItem
                  words={tile}
                  state={stateOf(place)}
                  disabled={isMissed}
                  showNativeChars={showNativeChars}
                  isTextSmall={isTextSmall}
                  place={place}
                  onPress={checkClickMatch}
                />
              </Appear>
            )
          })}
        </View>
      ))}
    </QuestionArea>
  )
}

type InBattle = ModeProps & Props<typeof questionProps> & QuestionValues
export default withGame(questionProps, Matching as ComponentType<InBattle>)

const styles = StyleSheet.create({
  header: { alignSelf: 'center' },
  row: { flex: 1, flexDirection: 'row', gap: '1%' },
  tile: { flex: 1 },
})
