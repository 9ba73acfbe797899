import { type ReactElement, useState } from 'react'
import { FlatList, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, percentColors, useLayout } from '../../kit'
import { mastery, sortData } from '../../rules/course/mastery'
import { percentCorrect } from '../../rules/course/wordStatistics'
import { VocabMasteryTabs } from './VocabMasteryTabs'

const fromGame = props(
  'wordData',
  'grammarData',
  'sentenceData',
  'questionsAnsweredCorrectly',
  'questionsAnsweredIncorrectly',
  'longestStreak',
  'dailyQuests',
  'weeklyEventsAchievements',
)

/** The daily quest that counts every right answer. */
const CORRECT_TODAY = 13

const kinds = [
  { name: 'Word', limits: mastery.words },
  { name: 'Grammar', limits: mastery.grammar },
  { name: 'Sentence', limits: mastery.sentences },
] as const

const columns = [3, 1.4, 1.4, 1.4]

/** Everything that the player has answered, and what of it is mastered. */
function VocabMastery(game: Props<typeof fromGame>) {
  const { u } = useLayout()
  const [results] = useState(() => [
    sortData(game.wordData, 'words'),
    sortData(game.grammarData, 'grammar'),
    sortData(game.sentenceData, 'sentences'),
  ])
  const [[upper, lower], setTabs] = useState([0, 0])
  const { name, limits } = kinds[upper]!
  const { masteredWords, otherWords, averageTime } = results[upper]!
  const { questionsAnsweredCorrectly: correct, questionsAnsweredIncorrectly: incorrect } = game
  const figures = [
    ['Total Correct:', correct],
    ['Average Correct:', `${percentCorrect(correct, incorrect)}%`],
    ['Correct Today:', game.dailyQuests.find(({ id }) => id === CORRECT_TODAY)?.completed ?? 0],
    ['Average time:', averageTime],
    ['Longest Streak:', game.longestStreak],
    ['Correct this Week:', game.weeklyEventsAchievements.questionsAnsweredCorrectly ?? 0],
  ] as const
  const tabs = {
    upperSelected: upper,
    selected: lower,
    selectTab: (nextUpper: number, nextLower: number) => setTabs([nextUpper, nextLower]),
    mastered: masteredWords.length,
    other: otherWords.length,
    wordsMastered: results[0]!.masteredWords.length,
    grammarMastered: results[1]!.masteredWords.length,
    sentencesMastered: results[2]!.masteredWords.length,
  }
  const box: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 9.6 * u,
    paddingHorizontal: 1.2 * u,
    borderRadius: 2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View style={{ flex: 1, gap: 1.4 * u }}>
      <View style={{ flexDirection: 'row', gap: 1.1 * u }}>
        {figures.map(([label, value]) => (
          <View key={label} style={box}>
            <Label size={2.9} color={look.mist} style={{ flex: 1 }}>
              {label}
            </Label>
            <Label size={4.2} weight={900} lines={1}>
              {value}
            </Label>
          </View>
        ))}
      </View>
      <View style={{ flexDirection: 'row', gap: 2.8 * u }}>
        <VocabMasteryTabs which="upper" {...tabs} />
        <VocabMasteryTabs which="lower" {...tabs} />
      </View>
      <View
        style={{
          flex: 1,
          overflow: 'hidden',
          borderRadius: 2.2 * u,
          borderWidth: 0.5 * u,
          borderColor: look.ink,
          backgroundColor: look.paper,
        }}
      >
        <Row isHeader cells={[name, `Avg Time <${limits.avg / 1000}s`, `Correct >${limits.percent}%`, `Attempts >${limits.total}`]} />
        <FlatList
          key={`${upper} ${lower}`}
          data={lower === 0 ? masteredWords : otherWords}
          keyExtractor={row => String(row.name)}
          initialNumToRender={8}
          renderItem={({ item, index }) => (
            <Row
              isShaded={index % 2 === 1}
              cells={[
                String(item.name),
                item.average === 0 ? '-' : String(item.average),
                <Percent key="percent" value={item.percentage} />,
                String((item.correct ?? 0) + (item.incorrect ?? 0)),
              ]}
            />
          )}
        />
      </View>
    </View>
  )
}

export default withGame(fromGame, VocabMastery)

type RowProps = { cells: readonly (string | ReactElement)[]; isHeader?: boolean; isShaded?: boolean }

function Row({ cells, isHeader, isShaded }: RowProps) {
  const { u } = useLayout()
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: (isHeader ? 5.6 : 8) * u,
    paddingHorizontal: 1.4 * u,
    gap: u,
    backgroundColor: isHeader ? look.deepBlue : isShaded ? '#ece8f8' : undefined,
  }
  return (
    <View style={row}>
      {cells.map((cell, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay where they are.
        <View key={place} style={{ flex: columns[place], alignItems: place ? 'center' : 'flex-start' }}>
          {typeof cell === 'string' ? (
            <Label verbatim={!isHeader} size={isHeader ? 3.1 : place ? 3.5 : 4} weight={800} color={isHeader ? look.mist : look.ink}>
              {cell}
            </Label>
          ) : (
            cell
          )}
        </View>
      ))}
    </View>
  )
}

function Percent({ value }: { value: number }) {
  const { u } = useLayout()
  const { back, text } = percentColors(value)
  return (
    <View style={{ minWidth: 11.4 * u, alignItems: 'center', paddingVertical: 0.5 * u, borderRadius: 1.2 * u, backgroundColor: back }}>
      <Label size={3.5} weight={900} color={text}>{`${value}%`}</Label>
    </View>
  )
}
