import { memo, useMemo, useState } from 'react'
import { FlatList, StyleSheet, type TextStyle, View } from 'react-native'
import { courseValues } from '../../game/courseValues'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Tabs, useLayout } from '../../kit'
import { drawPieces } from '../../kit/texts/drawPieces'
import { family } from '../../kit/texts/fonts'
import { Text, textScale } from '../../platform/text'
import { writtenItem } from '../../questions/written'
import type { CourseList, WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { BookPage } from './BookPage'
import { useBookFont } from './bookFont'
import { getTitle } from './bookTexts'

const fromGame = props('language')
type Given = Props<typeof fromGame> & ReturnType<typeof courseValues>

const tabs = ['commonWords', 'numbers', 'grammar', 'sentences', 'verbs'] as const
type Tab = (typeof tabs)[number]

/** Packs of the graduates keep their words to themselves: only their meaning is shown. */
const FIRST_PACK = 9

/** All that the course teaches, to leaf through. */
function WholeVocabulary({ vocabCommonWords, vocabNumbers, vocabGrammar, vocabSentences, vocabVerbs }: Given) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const [selected, setSelected] = useState<Tab>('commonWords')
  const hasType = useBookFont()
  const lists = {
    commonWords: vocabCommonWords,
    numbers: vocabNumbers,
    grammar: vocabGrammar,
    sentences: vocabSentences,
    verbs: vocabVerbs,
  }
  const list = lists[selected]
  const isLong = selected === 'grammar' || selected === 'sentences'
  const rows = useMemo(() => getRows(list, isLong ? 2 : 3), [list, isLong])
  return (
    <>
      <BookPage color="#2f6fc9" top={13.2 * u}>
        <FlatList
          key={selected}
          data={hasType ? rows : []}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => <Row items={item} width={isLong ? '46%' : '31%'} u={u} />}
          initialNumToRender={12}
          windowSize={7}
          ListHeaderComponent={
            <Label size={6} weight={900} color={look.ink} align="center" style={{ marginBottom: 1.6 * u }}>
              {getTitle(selected)}
            </Label>
          }
          contentContainerStyle={{ padding: 6 * u, paddingTop: 5 * u, paddingBottom: responsiveHeight(11) }}
        />
      </BookPage>
      <Tabs
        tabs={tabs.map(tab => ({ text: getTitle(tab) }))}
        selected={tabs.indexOf(selected)}
        onSelect={index => setSelected(tabs[index]!)}
        height={9.2}
        style={{ position: 'absolute', left: responsiveWidth(8), right: responsiveWidth(8), top: 3.4 * u }}
      />
    </>
  )
}

export default withGame(fromGame, WholeVocabulary, courseValues)

/** The items side by side, each heading on a row of its own. */
function getRows(list: CourseList, columns: number): WordRecord[][] {
  const rows: WordRecord[][] = []
  for (const { words } of list) {
    let open: WordRecord[] = []
    for (const word of words) {
      if (word.sectionHeader || open.length === 0 || open.length === columns) {
        open = [word]
        rows.push(open)
      } else open.push(word)
      if (word.sectionHeader) open = []
    }
  }
  return rows
}

const Row = memo(function Row({ items, width, u }: { items: readonly WordRecord[]; width: '46%' | '31%'; u: number }) {
  const letter = u * textScale()
  const text: TextStyle = { fontFamily: family(700), fontSize: 4.2 * letter, lineHeight: 6 * letter }
  if (items[0]!.sectionHeader) return <Text style={[text, styles.heading]}>{joinParts(items[0]!.spanish)}</Text>
  return (
    <View style={[styles.row, { gap: 2 * u, marginBottom: 0.8 * u }]}>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an item is where it stands.
        <Text key={index} style={[text, styles.word, { width }]}>
          {item.grade < FIRST_PACK && [drawPieces(writtenItem(item), 4.2 * letter, 700, { color: styles.word.color }), '   ']}
          <Text style={styles.meaning}>{joinParts(item.english)}</Text>
        </Text>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  heading: { color: 'rgb(92, 92, 92)', textAlign: 'center' },
  word: { color: '#2c58b9' },
  meaning: { fontFamily: 'Montserrat500', color: '#2c7a34' },
})
