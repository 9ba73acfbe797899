import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, Picture, Scenery, useLayout } from '../../kit'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useAtOpening } from '../../platform/opening'
import type { BookRecord } from '../../rules/course/courseRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { loc } from '../../rules/texts/loc'
import Book from './Book'
import { BookShelf } from './BookShelf'
import LibraryQuestions from './LibraryQuestions'
import WholeVocabulary from './WholeVocabulary'

const fromGame = props(
  'books',
  'booksObj',
  'gameScreen',
  'gameScreenProps',
  'language',
  'tutorialFirst',
  'curBeast',
  'showWalkthrough',
  'mute',
  'setCustom',
  'setScreen',
  'setShowWalkthrough',
  'setTutorial',
  'timer',
)
type Given = Props<typeof fromGame> & { vocabGrade: number; hasQuestions: boolean }

/** Everybody may look into the books up to this grade. */
const OPEN_GRADE = 8
/** Stands for no current book. */
const NO_BOOK = 99
/** How far a beginner's beast has got who is still shown what to press. */
const GROWN = 5

/** An open book; without one, the whole vocabulary of the course. */
type Opened = { book?: BookRecord; isFirst: boolean }

/** The shelf with the questions on its current book, or an open book: both are this screen, so that it remembers what was chosen. */
function Library({ books = [], booksObj, vocabGrade, gameScreen, language, ...game }: Given) {
  const [own] = useState(() => books.filter(({ grade }) => grade <= vocabGrade))
  const [listed] = useState(() => books.filter(({ grade }) => grade <= Math.max(vocabGrade, OPEN_GRADE)))
  const [current, setCurrent] = useState(() => own.find(({ id }) => id === booksObj.bookId))
  const [selected, setSelected] = useState<BookRecord | undefined>(current ?? listed[0])
  /** The place on the shelf that is chosen when the reader comes back. */
  const place = useRef(booksObj.bookId)
  const [opened, setOpened] = useState<Opened>()
  const isDrawn = useDrawn()

  const remember = (book?: BookRecord) => game.setCustom('booksObj', { ...booksObj, bookId: book?.id ?? NO_BOOK })
  const choose = (book: BookRecord) => {
    place.current = listed.indexOf(book)
    setCurrent(book)
    setSelected(book)
    remember(book)
  }
  const read = () => {
    game.setScreen('libraryBook')
    setOpened({ book: selected, isFirst: game.tutorialFirst === 8 })
    game.timer()
    game.setTutorial(8, 'tutorialFirst')
  }

  useAtOpening(() => {
    const { showHelp } = screenOpenerOf<'library'>(game.gameScreenProps)
    game.mute('library')
    if (own.length === 0) {
      game.setScreen('mainMenu')
      game.setCustom('showAlert', 'No books have been finished for this language. Check back later.')
    } else {
      if (showHelp) game.setShowWalkthrough('library')
      if (!current) remember()
    }
    return () => game.mute('library')
  })

  const last = useRef(gameScreen)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the way back from a book is a change of the key.
  useEffect(() => {
    if (opened && last.current === 'libraryBook' && gameScreen === 'library') {
      setOpened(undefined)
      setSelected(listed[place.current])
      game.timer()
    }
    last.current = gameScreen
  }, [gameScreen])

  const isPointed = game.tutorialFirst === 8 && game.curBeast.level < GROWN && !game.showWalkthrough
  return (
    <View style={styles.screen}>
      <Scenery name="library" dim={opened && 0.5} />
      {opened ? (
        opened.book ? (
          <Book book={opened.book} isFirst={opened.isFirst} />
        ) : (
          <WholeVocabulary />
        )
      ) : (
        <Shelves title={loc('LIBRARY', language)}>
          <BookShelf
            listed={listed}
            booksObj={booksObj}
            selected={selected}
            isPale={!current}
            isPointed={isPointed}
            onSelect={choose}
            onRead={read}
          />
          {game.hasQuestions && (isDrawn ? <LibraryQuestions book={current?.id} /> : <View style={styles.questions} />)}
        </Shelves>
      )}
    </View>
  )
}

export default withGame(fromGame, Library, game => ({
  vocabGrade: game.getVocabGrade(),
  hasQuestions: Object.keys(game.state.bookQuestions ?? {}).length > 0,
}))

function Shelves({ title, children }: { title: string; children: ReactNode }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const row: ViewStyle = {
    position: 'absolute',
    left: responsiveWidth(2.4),
    right: responsiveWidth(2.4),
    top: 14.1 * u,
    bottom: responsiveHeight(2.4),
    flexDirection: 'row',
    gap: 2 * u,
  }
  return (
    <>
      <View style={[styles.sign, { top: 1.5 * u, height: 11 * u }]}>
        <Picture name="ui/library/library-header" fit="fill" style={{ position: 'absolute', width: 58 * u, height: 11 * u }} />
        <Label size={5.4} outline>
          {title}
        </Label>
      </View>
      <View style={row}>{children}</View>
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  questions: { flex: 1 },
  sign: { position: 'absolute', left: 0, right: 0, alignItems: 'center', justifyContent: 'center' },
})
