import { View } from 'react-native'
import { Button, useLayout } from '../../kit'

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
  const { u } = useLayout()
  const isUpper = which === 'upper'
  const texts = isUpper
    ? [`Words: ${counts.wordsMastered}`, `Grammar: ${counts.grammarMastered}`, `Sentences: ${counts.sentencesMastered}`]
    : [`Mastered: ${counts.mastered}`, `Unmastered: ${counts.other}`]
  const current = isUpper ? upperSelected : selected
  return (
    <View role="tablist" style={{ flex: texts.length, flexDirection: 'row', gap: 1.6 * u }}>
      {texts.map((text, place) => (
        <Button
          key={text.split(':')[0]}
          role="tab"
          selected={place === current}
          kind={place === current ? 'pale' : 'deepBlue'}
          text={text}
          onPress={() => (isUpper ? selectTab(place, selected) : selectTab(upperSelected, place))}
          style={{ flex: 1, minHeight: 8 * u }}
        />
      ))}
    </View>
  )
}
