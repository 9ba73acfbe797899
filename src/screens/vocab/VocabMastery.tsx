import { memo, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Panel, Picture, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { CARD_GAP, cardFace, cards } from '../../kit/tables/cards'
import { TableGround } from '../../kit/tables/PaperTable'
import { RowList } from '../../kit/tables/RowList'
import { family } from '../../kit/texts/fonts'
import { heavy } from '../../kit/texts/foreignLetters'
import { Text } from '../../platform/text'
import { type MasteryRow, mastery, sortData } from '../../rules/course/mastery'
import { percentCorrect } from '../../rules/course/wordStatistics'
import { CORRECT_ANSWERS } from '../../rules/rewards/questNumbers'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { perLayout } from './rowStyles'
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

const kinds = [
  { name: 'Word', limits: mastery.words },
  { name: 'Grammar', limits: mastery.grammar },
  { name: 'Sentence', limits: mastery.sentences },
] as const

const columns = [3, 1.4, 1.4, 1.4]

/** Everything that the player has answered, and what of it is mastered. */
function VocabMastery(game: Props<typeof fromGame>) {
  const layout = useLayout()
  const { u } = layout
  const styles = getStyles(layout)
  const [results] = useState(() => [
    sortData(game.wordData, 'words'),
    sortData(game.grammarData, 'grammar'),
    sortData(game.sentenceData, 'sentences'),
  ])
  const [[upper, lower], setTabs] = useState([0, 0])
  const { name, limits } = kinds[upper]!
  const { masteredWords, otherWords, averageTime } = results[upper]!
  const shown = lower === 0 ? masteredWords : otherWords
  const { questionsAnsweredCorrectly: correct, questionsAnsweredIncorrectly: incorrect } = game
  const figures = [
    ['icons/check', 'Total Correct:', numberWithCommas(correct)],
    ['icons/target', 'Average Correct:', `${percentCorrect(correct, incorrect)}%`],
    ['icons/calendar', 'Correct Today:', game.dailyQuests.find(({ id }) => id === CORRECT_ANSWERS)?.completed ?? 0],
    ['icons/clock', 'Average time:', averageTime],
    ['icons/flame', 'Longest Streak:', game.longestStreak],
    ['ui/home_page/weekly-events', 'Correct this Week:', game.weeklyEventsAchievements.questionsAnsweredCorrectly ?? 0],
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
    <View style={{ flex: 1, gap: 1.6 * u }}>
      <Panel kind="night" style={styles.figures}>
        {figures.map(([picture, label, value], place) => (
          <View key={label} style={place === 0 ? styles.main : styles.other}>
            <Picture name={picture} size={(place === 0 ? 7.4 : 4.4) * u} />
            <View style={styles.shrinks}>
              <Label size={2.6} color="#c3cdf5" lines={2}>
                {label}
              </Label>
              <Label size={place === 0 ? 5.6 : 3.8} weight={900} color={place === 0 ? look.gold : look.white} lines={1}>
                {value}
              </Label>
            </View>
          </View>
        ))}
      </Panel>
      <View style={styles.list}>
        <View style={styles.tabs}>
          <VocabMasteryTabs which="upper" {...tabs} />
          <VocabMasteryTabs which="lower" {...tabs} />
        </View>
        <TableGround style={styles.table}>
          <View style={[styles.row, styles.titles]}>
            {[name, `Avg Time <${limits.avg / 1000}s`, `Correct >${limits.percent}%`, `Attempts >${limits.total}`].map((title, place) => (
              <Cell key={title} place={place} styles={styles}>
                <Label size={2.9} color={look.mist}>
                  {title}
                </Label>
              </Cell>
            ))}
          </View>
          {shown.length === 0 && (
            <Empty text={lower === 0 ? 'What you answer quickly and correctly will appear here.' : 'What you answer will appear here.'} />
          )}
          <RowList
            rows={shown}
            begin={shown}
            captionHeights={[]}
            rowHeight={ROW * u}
            height={layout.height / 2}
            fades
            renderRow={(row, _, top) => <Item row={row} top={top} styles={styles} />}
          />
        </TableGround>
      </View>
    </View>
  )
}

export default withGame(fromGame, VocabMastery)

type Styles = ReturnType<typeof getStyles>

const Cell = ({ place, styles, children }: { place: number; styles: Styles; children: ReactNode }) => (
  <View style={[{ flex: columns[place] }, place > 0 && styles.centred]}>{children}</View>
)

const Item = memo(function Item({ row, top, styles }: { row: MasteryRow; top: number; styles: Styles }) {
  const { name, average, percentage, correct = 0, incorrect = 0 } = row
  return (
    <View style={[styles.row, styles.item, { top }]}>
      <Cell place={0} styles={styles}>
        <Text numberOfLines={2} style={[styles.name, String(name).length > LONG && styles.longName]}>
          {heavy(String(name), 800)}
        </Text>
      </Cell>
      <Cell place={1} styles={styles}>
        <Text style={styles.figure}>{average || '-'}</Text>
      </Cell>
      <Cell place={2} styles={styles}>
        <PercentBadge percent={percentage} />
      </Cell>
      <Cell place={3} styles={styles}>
        <Text style={styles.figure}>{correct + incorrect}</Text>
      </Cell>
    </View>
  )
})

/** In u. */
const ROW = 8
/** Letters that fit in one line. */
const LONG = 28

const getStyles = perLayout(({ u }) =>
  StyleSheet.create({
    /** One quiet line above the words, of which only the first figure is large. */
    figures: { flexDirection: 'row', alignItems: 'center', gap: 1.6 * u, paddingVertical: 0.9 * u, paddingHorizontal: 2 * u },
    main: { flexGrow: 1, flexShrink: 0, flexDirection: 'row', alignItems: 'center', gap: 1.2 * u, marginRight: u },
    other: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 0.8 * u },
    shrinks: { flexShrink: 1, minWidth: 0 },
    list: { flex: 1, minHeight: 0 },
    tabs: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 3 * u, paddingHorizontal: 1.6 * u },
    row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 1.2 * u, gap: u },
    table: { flex: 1, minHeight: 0 },
    titles: { minHeight: 6.2 * u, marginHorizontal: CARD_GAP * u },
    item: {
      ...cardFace(u, cards.plain),
      position: 'absolute',
      left: CARD_GAP * u,
      right: CARD_GAP * u,
      height: (ROW - CARD_GAP) * u,
      paddingBottom: 0.5 * u,
    },
    centred: { alignItems: 'center' },
    name: { fontFamily: family(800), fontSize: 4.4 * u, color: look.ink },
    longName: { fontSize: 3.1 * u },
    figure: { fontFamily: family(700), fontSize: 3.3 * u, color: look.soft },
  }),
)
