import { View } from 'react-native'
import { Tabs } from '../../kit'
import { numberWithCommas as shown } from '../../rules/texts/numberTexts'

type Props = {
  which: 'upper' | 'lower'
  upperSelected: number
  selected: number
  selectTab: (upper: number, lower: number) => void
  mastered: number
  other: number
  wordsMastered: number
  grammarMastered: number
  sentencesMastered: number
}

/** The kinds of items, or the mastered and the other ones of a kind, each with how many there are. */
export function VocabMasteryTabs({ which, upperSelected, selected, selectTab, ...counts }: Props) {
  const isUpper = which === 'upper'
  const texts = isUpper
    ? [
        `Words: ${shown(counts.wordsMastered)}`,
        `Grammar: ${shown(counts.grammarMastered)}`,
        `Sentences: ${shown(counts.sentencesMastered)}`,
      ]
    : [`Mastered: ${shown(counts.mastered)}`, `Unmastered: ${shown(counts.other)}`]
  return (
    <View style={{ flex: texts.length }}>
      <Tabs
        tabs={texts.map(text => ({ text }))}
        selected={isUpper ? upperSelected : selected}
        onSelect={place => (isUpper ? selectTab(place, selected) : selectTab(upperSelected, place))}
        height={7.4}
      />
    </View>
  )
}
