import { useCallback, useContext, useRef, useState } from 'react'
import { Linking } from 'react-native'
import { readAloud } from '../../game/speakers'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit'
import { translatorPage } from '../../platform/addresses'
import { spokenText } from '../../questions/written'
import type { BookRecord, BookWord } from '../../rules/course/courseRecords'
import { isWebAddress } from '../../rules/texts/words'
import { getMeaning } from './bookTexts'
import type { WordPlace } from './Paragraph'
import { getTranslatorAddress } from './webTranslator'

/** The word that the reader touched last: what it means, and what can be done with it. */
export function useTouchedWord({ id, bookId, name, chapter }: BookRecord, paragraphs: readonly (readonly BookWord[])[]) {
  const game = useContext(GameContext)
  const { language } = game.state
  const [touched, setTouched] = useState<WordPlace>()
  const [translation, setTranslation] = useState('Click any word to translate')
  const paragraph = touched && paragraphs[touched.paragraphIndex]
  const word = touched && paragraph?.[touched.wordIndex]

  const last = useRef(touched)
  last.current = touched
  const translateWord = useCallback(
    (place: WordPlace) => {
      game.addClick()
      const isSame = place.paragraphIndex === last.current?.paragraphIndex && place.wordIndex === last.current.wordIndex
      setTouched(isSame ? undefined : place)
      setTranslation(isSame ? '' : getMeaning(paragraphs[place.paragraphIndex]![place.wordIndex]!))
    },
    [game, paragraphs],
  )
  const close = () => {
    setTouched(undefined)
    setTranslation('')
  }

  const soundHandler = () => word && readAloud(game, word.w)
  const linkHandler = () => {
    const address = getTranslatorAddress(translatorPage, language, spokenText(word?.w ?? ''))
    const fail = () => alert(`Don't know how to open this URL: ${address}`)
    if (isWebAddress(address)) Linking.openURL(address).catch(fail)
    else fail()
  }
  const fixHandler = () => {
    if (!word) return alert('Error selecting word.')
    const texts = { translationSpanish: word.w, translationEnglish: translation }
    game.showModal('fixBookTranslation', { id, bookId, title: name, chapter, ...touched, i: word.i, ...texts, paragraph })
  }
  return { touched, translation, translateWord, close, soundHandler, linkHandler, fixHandler }
}
