import { useCallback, useContext, useMemo, useRef, useState } from 'react'
import { Animated, type LayoutChangeEvent, Linking, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../app/withGame'
import { alert, RoundButton, useLayout } from '../../kit'
import { useNativeDriver } from '../../kit/motion'
import { translatorPage } from '../../platform/addresses'
import type { BookRecord } from '../../rules/course'
import { isWebAddress } from '../HeaderRow'
import { readAloud } from '../wordSound'
import { coverOf } from './BookCover'
import { BookHeader } from './BookHeader'
import { BookRibbon } from './BookRibbon'
import { getTextStyles, useBookType } from './bookType'
import { createParagraphs, LINE_BREAK } from './libraryHelpers'
import { OpenBook } from './OpenBook'
import { Paragraph, type WordPlace } from './Paragraph'
import { ScrollHint } from './ScrollHint'
import { TranslationBox } from './TranslationBox'
import { useBookPlace } from './useBookPlace'
import { getTranslatorAddress } from './webTranslator'

const fromGame = props('language', 'libraryTranslationBox', 'setCustom', 'showModal', 'addClick')
type Given = Props<typeof fromGame> & {
  book: BookRecord
  /** It is the first one that a newcomer opens. */
  isFirst: boolean
}

const TITLE_TOP = 15.6

/** An open book, to be read word by word: a touched word shows what it means, above the page or in its place. */
export function Book({ book, isFirst, language, libraryTranslationBox, setCustom, showModal, addClick }: Given) {
  const game = useContext(GameContext)
  const layout = useLayout()
  const { u, responsiveWidth, responsiveHeight } = layout
  const paragraphs = useMemo(() => createParagraphs(book.words), [book])
  const styles = useMemo(() => getTextStyles(layout, language), [layout, language])
  const hasType = useBookType()

  const [touched, setTouched] = useState<WordPlace>()
  const [translation, setTranslation] = useState('Click any word to translate')
  const word = touched && paragraphs[touched.paragraphIndex]?.[touched.wordIndex]
  const touch = useRef(touched)
  touch.current = touched
  const translateWord = useCallback(
    (place: WordPlace) => {
      addClick()
      const { paragraphIndex, wordIndex } = touch.current ?? {}
      const isSame = place.paragraphIndex === paragraphIndex && place.wordIndex === wordIndex
      const t = paragraphs[place.paragraphIndex]?.[place.wordIndex]?.t ?? ''
      setTouched(isSame ? undefined : place)
      setTranslation(isSame || t === LINE_BREAK || t === '\n' ? '' : t)
    },
    [paragraphs, addClick],
  )
  const close = () => {
    setTouched(undefined)
    setTranslation('')
  }
  const soundHandler = () => word && readAloud(game, word.w)
  const linkHandler = () => {
    const address = getTranslatorAddress(translatorPage, language, word?.w ?? '')
    const fail = () => alert(`Don't know how to open this URL: ${address}`)
    if (isWebAddress(address)) Linking.openURL(address).catch(fail)
    else fail()
  }
  const fixHandler = () => {
    if (!word) return alert('Error selecting word.')
    const { id, bookId, name: title, chapter } = book
    const paragraph = paragraphs[touched.paragraphIndex]
    const texts = { translationEnglish: translation, translationSpanish: word.w }
    showModal('fixBookTranslation', { language, id, bookId, ...touched, i: word.i, ...texts, title, chapter, paragraph })
  }

  const scroller = useRef<ScrollView>(null)
  const remember = useBookPlace(book.id, scroller)
  const [offset] = useState(() => new Animated.Value(0))
  const [hasScrolled, setHasScrolled] = useState(false)
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        remember(nativeEvent.contentOffset.y)
        if (nativeEvent.contentOffset.y > responsiveHeight(15)) setHasScrolled(true)
      },
    }),
  )
  const [length, setLength] = useState(0)
  const [room, setRoom] = useState(0)
  return (
    <>
      <OpenBook color={coverOf(book)} top={TITLE_TOP * u}>
        <Animated.ScrollView
          ref={scroller}
          bounces={false}
          onScroll={onScroll}
          scrollEventThrottle={16}
          onContentSizeChange={(_, height) => setLength(height)}
          onLayout={({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height)}
          contentContainerStyle={{ paddingHorizontal: responsiveWidth(6), paddingTop: 3 * u, paddingBottom: responsiveHeight(11) }}
        >
          <BookHeader {...{ book, libraryTranslationBox, setCustom }} />
          {hasType &&
            paragraphs.map((words, index) => (
              <Paragraph
                // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph is where it stands.
                key={index}
                {...{ words, styles }}
                paragraphIndex={index}
                touched={touched?.paragraphIndex === index ? touched.wordIndex : undefined}
                inline={!libraryTranslationBox}
                onTouch={translateWord}
              />
            ))}
        </Animated.ScrollView>
        <BookRibbon {...{ offset, room }} range={length - room} />
      </OpenBook>
      {libraryTranslationBox && translation !== '' && (
        <TranslationBox {...{ translation }} onClose={close} onLink={linkHandler} onFix={fixHandler} onSound={soundHandler} />
      )}
      {!libraryTranslationBox && word && translation !== '' && (
        <RoundButton
          picture="icons/wrench"
          label="Fix the translation"
          kind="orange"
          size={11}
          onPress={fixHandler}
          style={{ position: 'absolute', alignSelf: 'center', top: 0.8 * u }}
        />
      )}
      {isFirst && <ScrollHint isDone={hasScrolled} />}
    </>
  )
}

export default withGame(fromGame, Book)
