import { useMemo, useRef } from 'react'
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, View, type ViewStyle } from 'react-native'
import { Label, look, Sign, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { cardRow } from '../../kit/tables/cards'
import { writtenItem } from '../../questions/written'
import { type RaceAnswer, type ReviewedItem, reviewQuestions } from '../../rules/contests/races'
import { joinParts } from '../../rules/course/wordKeys'
import type { RaceState } from './raceState'

type Props = Pick<RaceState, 'vocabArray' | 'highestMatchIndex' | 'allPlayersFinished' | 'observerStarted'> & {
  examResults: readonly RaceAnswer[]
  didFinish: boolean
}

/** The questions that everybody has behind them, with the player's own marks. */
export function RaceVocab({ vocabArray, highestMatchIndex, allPlayersFinished, observerStarted, examResults, didFinish }: Props) {
  const { u, responsiveHeight } = useLayout()
  const list = useRef<FlatList<ReviewedItem>>(null)
  const isAtEnd = useRef(false)
  const shown = useMemo(
    () => reviewQuestions(vocabArray, highestMatchIndex, examResults, allPlayersFinished),
    [vocabArray, highestMatchIndex, examResults, allPlayersFinished],
  )
  if (!observerStarted && !didFinish) return <Empty text="You can only view vocab once the match starts." />
  if (!shown.length) return <Empty text="Each question appears here once every racer has answered it." />

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent
    isAtEnd.current = layoutMeasurement.height + contentOffset.y >= contentSize.height - responsiveHeight(6)
  }
  return (
    <FlatList
      ref={list}
      data={shown}
      keyExtractor={(_, place) => String(place)}
      renderItem={({ item, index }) => <Row item={item} place={index + 1} />}
      onScroll={follow}
      scrollEventThrottle={400}
      onContentSizeChange={() => isAtEnd.current && list.current?.scrollToEnd()}
      bounces={false}
      style={{ flex: 1, paddingHorizontal: u }}
    />
  )
}

const piecesOf = ({ type = 'questions', spanish = '', shown }: ReviewedItem) => writtenItem({ type, spanish, shown })

function Row({ item, place }: { item: ReviewedItem; place: number }) {
  const { u } = useLayout()
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.6 * u,
    ...cardRow(u),
    paddingVertical: 1.2 * u,
  }
  const isMarked = Boolean(item.yourAnswer && item.color)
  const isWrong = item.color === 'red'
  return (
    <View style={row}>
      <Label verbatim size={3} color={look.quiet} style={{ width: 7 * u }}>{`${place}.`}</Label>
      <Label verbatim color={look.ink} style={{ flex: 1 }}>
        {joinParts(item.english ?? '').trim()}
      </Label>
      {isMarked && <Sign name={isWrong ? 'cross' : 'check'} size={4} color={isWrong ? '#c9302a' : '#1a8029'} />}
      <Label pieces={piecesOf(item)} weight={900} color={look.ink} style={{ flex: 1 }} />
    </View>
  )
}
