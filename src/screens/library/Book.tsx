import { useMemo, useRef, useState } from 'react'
import { Animated, type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { RoundButton, useLayout } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { usePassing } from '../../kit/tables/RowList'
import type { BookRecord } from '../../rules/course/courseRecords'
import { coverOf } from './BookCover'
import { BookHeader } from './BookHeader'
import { BookPage } from './BookPage'
import { BookRibbon } from './BookRibbon'
import { BookText } from './BookText'
import { getTextStyles, useBookFont } from './bookFont'
import { createParagraphs } from './bookTexts'
import { ScrollHint } from './ScrollHint'
import { TranslationBox } from './TranslationBox'
import { useBookPlace } from './useBookPlace'
import { useTouchedWord } from './useTouchedWord'

const fromGame = props('language', 'libraryTranslationBox', 'setCustom')
type Given = Props<typeof fromGame> & {
  book: BookRecord
  /** It is the first one that a newcomer opens. */
  isFirst: boolean
}

/** The translation has its place above, in u. */
const PAGE_TOP = 15.6

/** An open book, to be read word by word: a touched word shows what it means, above the page or in its place. */
function Book({ book, isFirst, language, libraryTranslationBox, setCustom }: Given) {
  const layout = useLayout()
  const { u, responsiveWidth, responsiveHeight } = layout
  const paragraphs = useMemo(() => createParagraphs(book.words), [book])
  const styles = useMemo(() => getTextStyles(layout, language), [layout, language])
  const hasType = useBookFont()

  const { touched, translation, translateWord, ...tools } = useTouchedWord(book, paragraphs)

  const scroller = useRef<ScrollView>(null)
  const { oldPlace, remember } = useBookPlace(book.id, scroller)
  const passes = usePassing(scroller)
  const moved = useRef<(y: number) => void>(undefined)
  const [offset] = useState(() => new Animated.Value(0))
  const [passed, setPassed] = useState<'nothing' | 'title' | 'picture'>('nothing')
  const [isScrolled, setScrolled] = useState(false)
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { y } = nativeEvent.contentOffset
        passes()
        remember(y)
        moved.current?.(y)
        setScrolled(y > 0)
        setPassed(y < 0.15 * layout.height ? 'nothing' : y < layout.height ? 'title' : 'picture')
      },
    }),
  )
  const [length, setLength] = useState(0)
  const [room, setRoom] = useState(0)
  return (
    <>
      <BookPage color={coverOf(book)} top={PAGE_TOP * u} isScrolled={isScrolled}>
        <Animated.ScrollView
          ref={scroller}
          bounces={false}
          onScroll={onScroll}
          scrollEventThrottle={16}
          onContentSizeChange={(_, height) => setLength(height)}
          onLayout={({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height)}
          contentContainerStyle={{ paddingHorizontal: responsiveWidth(6), paddingTop: 3 * u, paddingBottom: responsiveHeight(11) }}
        >
          <BookHeader book={book} libraryTranslationBox={libraryTranslationBox} setCustom={setCustom} isSeen={passed !== 'picture'} />
          {hasType && (
            <BookText
              paragraphs={paragraphs}
              styles={styles}
              touched={touched}
              oldPlace={oldPlace}
              moved={moved}
              inline={!libraryTranslationBox}
              onTouch={translateWord}
            />
          )}
        </Animated.ScrollView>
        <BookRibbon offset={offset} room={room} range={length - room} />
      </BookPage>
      {libraryTranslationBox && translation !== '' && <TranslationBox translation={translation} {...tools} />}
      {!libraryTranslationBox && touched && translation !== '' && (
        <RoundButton
          picture="icons/wrench"
          label="Fix the translation"
          kind="orange"
          size={11}
          onPress={tools.fixHandler}
          style={{ position: 'absolute', alignSelf: 'center', top: 0.8 * u }}
        />
      )}
      {isFirst && <ScrollHint isDone={passed !== 'nothing'} />}
    </>
  )
}

export default withGame(fromGame, Book)
