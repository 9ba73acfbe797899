import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, Label, look, Panel, useLayout } from '../../kit'
import { Pointer } from '../../kit/buttons/Pointer'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useStudied } from '../../kit/texts/useTexts'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import type { BookRecord } from '../../rules/course/courseRecords'
import type { State } from '../../state/state'
import { LitPlace } from '../shared/Spotlight'
import { BookCover, coverWidth } from './BookCover'

type Props = Pick<State, 'booksObj'> & {
  listed: readonly BookRecord[]
  /** Without a book, "Read Book" opens the whole vocabulary. */
  selected?: BookRecord
  /** Nothing was chosen yet. */
  isPale: boolean
  /** The tutorial's hand shows the button. */
  isPointed: boolean
  onSelect: (book: BookRecord) => void
  onRead: () => void
}

/** The button's spinner is on the screen before the book is drawn, which takes a moment. */
const UNTIL_OPEN = 50
const GAP = 2
/** Screens higher than this, in u. */
const TABLET = 130
/** The books beside the chosen one that the first picture shows. */
const NEAR = 5

/** The shelf: a book is chosen by its cover. */
export function BookShelf({ listed, booksObj, selected, isPale, isPointed, onSelect, onRead }: Props) {
  const { u, responsiveHeight, height: screenHeight } = useLayout()
  const studied = useStudied()
  const owner = useOwner()
  const [loading, setLoading] = useState(false)
  const isDrawn = useDrawn()
  const [first] = useState(() => Math.max(0, selected ? listed.indexOf(selected) : 0))
  const pressedReadBook = () => {
    setLoading(true)
    owner.after(UNTIL_OPEN, onRead)
  }

  const card: ViewStyle = { height: Math.min(responsiveHeight(28), 30 * u), padding: 2 * u, gap: 2 * u }
  // A tablet has room for two boards.
  const boards = screenHeight > TABLET * u ? 2 : 1
  const height = boards > 1 ? responsiveHeight(97) - 16 * u - Number(card.height) : Math.min(responsiveHeight(54), 67 * u)
  const boardHeight = (height - 8.1 * u) / boards
  const bookHeight = boardHeight - 6.9 * u
  const onBoard = Math.ceil(listed.length / boards)
  const scroller = useRef<ScrollView>(null)
  // The shelf opens at the chosen book, and then stays where it is.
  useAtOpening(() => {
    const before = (first % onBoard) - 1
    if (before > 0) scroller.current?.scrollTo({ x: before * (coverWidth(bookHeight) + GAP * u), animated: false })
  })

  const shelf: ViewStyle = {
    height,
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: '#6d3f33',
    overflow: 'hidden',
  }
  const rows = Array.from({ length: boards }, (_, board) => listed.slice(board * onBoard, (board + 1) * onBoard))
  const row: ViewStyle = { height: boardHeight, gap: GAP * u, paddingHorizontal: 3.2 * u, paddingBottom: 2.4 * u }
  return (
    <View style={[styles.side, { gap: 1.6 * u }]}>
      <LitPlace name="shelf" style={shelf}>
        <View style={[wood(u), styles.band, { height: 8.1 * u, borderBottomWidth: 0.55 * u }]}>
          <Label size={4.2} outline>
            {'Choose A Book'}
          </Label>
        </View>
        {rows.map((_, board) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a board is its place.
          <View key={board} style={[wood(u), styles.board, { height: 4 * u, bottom: board * boardHeight, borderTopWidth: 0.55 * u }]} />
        ))}
        <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.boards}>
          {rows.map((books, board) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a board is its place.
            <View key={board} style={[styles.books, row]}>
              {books.map((book, place) =>
                isDrawn || Math.abs(place - (first % onBoard)) <= NEAR ? (
                  <BookCover
                    key={book.id}
                    book={book}
                    height={bookHeight}
                    isSelected={book === selected}
                    isPale={isPale && book !== selected}
                    isBegun={(booksObj[book.id] ?? 0) > 0}
                    onPress={() => onSelect(book)}
                  />
                ) : (
                  <View key={book.id} style={{ width: coverWidth(bookHeight) }} />
                ),
              )}
            </View>
          ))}
        </ScrollView>
      </LitPlace>
      <Panel kind="paper" style={[styles.card, card]}>
        <View style={styles.about}>
          {selected && (
            <Label verbatim spokenIn={studied} size={4.6} weight={900} color={look.ink} align="left" lines={2}>
              {selected.name}
            </Label>
          )}
          <Label size={3.3} color="#4a3d63" lines={3} style={{ lineHeight: 4.2 * u }}>
            {selected ? selected.about : 'All the words, grammar and sentences in the game.'}
          </Label>
        </View>
        <Button
          kind="green"
          text="Read Book"
          loading={loading}
          onPress={pressedReadBook}
          textStyle={{ fontSize: 4.6 * u }}
          finger={isPointed && <Pointer right={-6} bottom={2.4} />}
          style={{ width: 36 * u, height: 13 * u, borderRadius: 3.4 * u }}
        />
      </Panel>
    </View>
  )
}

/** A board with a light upper edge. */
const wood = (u: number): ViewStyle => ({
  borderColor: look.ink,
  backgroundColor: '#b9784a',
  boxShadow: `inset 0 ${0.5 * u}px 0 #dca572, inset 0 ${-0.8 * u}px 0 #7c4a36`,
})

const styles = StyleSheet.create({
  side: { flex: 1.207 },
  band: { alignItems: 'center', justifyContent: 'center' },
  board: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  boards: { flexDirection: 'column' },
  books: { flexDirection: 'row', alignItems: 'flex-end' },
  card: { flexDirection: 'row', alignItems: 'center' },
  about: { flex: 1, minWidth: 0, justifyContent: 'center' },
})
