import { useState } from 'react'
import { Pressable, View, type ViewStyle } from 'react-native'
import { useSpeakers } from '../../game/speakers'
import { Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { cardFace, cards } from '../../kit/tables/cards'
import { plainSentence, spokenExample, writtenText } from '../../questions/written'
import type { SentenceMatch } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { getWordArray } from '../../rules/texts/words'
import type { WordSentences } from './rowPresses'

const STUDIED = 'rgb(16, 104, 171)'

/** The words of a sentence, and which of them is the studied one. */
export function markWord(sentence: string, word: string): { text: string; isStudied: boolean }[] {
  const keys = getWordArray(plainSentence(sentence))
  return sentence.split(' ').map((text, place) => ({ text, isStudied: keys[place] === word.toLowerCase() }))
}

/** One example sentence: held, it turns to its translation. */
export function SentencesModalItem({ item, modalData }: { item: SentenceMatch; modalData: WordSentences }) {
  const { u } = useLayout()
  const speakers = useSpeakers()
  const [isHeld, setHeld] = useState(false)
  const words = isHeld ? markWord(item.english, joinParts(modalData.english)) : markWord(item.spanish, joinParts(modalData.spanish))
  const row: ViewStyle = {
    minHeight: 11 * u,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 2.4 * u,
    paddingRight: u,
    ...cardFace(u, isHeld ? cards.held : cards.plain),
    borderWidth: 0.4 * u,
    borderColor: look.ink,
  }
  return (
    <Pressable role="group" accessible={false} onPressIn={() => setHeld(true)} onPressOut={() => setHeld(false)} style={row}>
      <View style={{ flex: 1, paddingVertical: 1.4 * u }}>
        <Label size={4.2} color={look.ink}>
          {words.map(({ text, isStudied }, place) => (
            <Label
              // biome-ignore lint/suspicious/noArrayIndexKey: a word can stand in a sentence twice.
              key={place}
              pieces={writtenText(`${text}${place < words.length - 1 ? ' ' : ''}`)}
              isMeaning={isHeld}
              size={4.2}
              weight={isStudied ? 900 : 700}
              color={isStudied ? STUDIED : look.ink}
            />
          ))}
        </Label>
      </View>
      {speakers && (
        <SpringWrapper label="Hear it" onPress={() => modalData.loadSpanishWord(spokenExample(item.spanish))} myStyle={{ padding: u }}>
          <Picture name="icons/speaker" size={8.2 * u} />
        </SpringWrapper>
      )}
    </Pressable>
  )
}
