import { useState } from 'react'
import { FlatList, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../app/withGame'
import { Label, look, Panel, useLayout } from '../kit'
import { getPerc, mastery, sortData } from '../quiz/masteryRules'
import { WordDataTabs } from './WordDataTabs'

const fromGame = props(
  ...(['wordData', 'grammarData', 'sentenceData', 'questionsAnsweredCorrectly', 'questionsAnsweredIncorrectly'] as const),
  ...(['longestStreak', 'dailyQuests', 'weeklyEventsAchievements'] as const),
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
export function WordData(game: Props<typeof fromGame>) {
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
    ['Average Correct:', `${getPerc(correct, incorrect)}%`],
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
  return (
    <View style={{ flex: 1, gap: 1.2 * u }}>
      <Panel style={{ flexDirection: 'row', flexWrap: 'wrap', paddingVertical: u, paddingHorizontal: 2 * u }}>
        {figures.map(([label, value]) => (
          <View key={label} style={{ width: '33.3%' }}>
            <Label size={3} lines={1}>
              <Label size={3} weight={900}>
                {label}
              </Label>
              {` ${value}`}
            </Label>
          </View>
        ))}
      </Panel>
      <WordDataTabs which="upper" {...tabs} />
      <WordDataTabs which="lower" {...tabs} />
      <Panel kind="paper" style={{ flex: 1, overflow: 'hidden' }}>
        <Row isHeader cells={[name, `Avg Time <${limits.avg / 1000}s`, `Correct >${limits.percent}%`, `Attempts >${limits.total}`]} />
        <FlatList
          key={`${upper} ${lower}`}
          data={lower === 0 ? masteredWords : otherWords}
          keyExtractor={row => String(row.name)}
          initialNumToRender={8}
          renderItem={({ item }) => (
            <Row
              cells={[
                String(item.name),
                item.average === 0 ? '-' : String(item.average),
                `${item.percentage}%`,
                String((item.correct ?? 0) + (item.incorrect ?? 0)),
              ]}
            />
          )}
        />
      </Panel>
    </View>
  )
}

export default withGame(fromGame, WordData)

function Row({ cells, isHeader = false }: { cells: readonly string[]; isHeader?: boolean }) {
  const { u } = useLayout()
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 7 * u,
    paddingHorizontal: 2 * u,
    gap: u,
    borderBottomWidth: 0.3 * u,
    borderColor: isHeader ? look.ink : '#d9d3ea',
    backgroundColor: isHeader ? '#e4ebff' : undefined,
  }
  return (
    <View style={row}>
      {cells.map((cell, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the columns stay where they are.
        <View key={place} style={{ flex: columns[place] }}>
          <Label size={3.3} weight={isHeader ? 900 : 700} color={look.ink} align={place ? 'center' : 'left'}>
            {cell}
          </Label>
        </View>
      ))}
    </View>
  )
}
