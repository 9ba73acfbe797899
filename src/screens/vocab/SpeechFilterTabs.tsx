import { View, type ViewStyle } from 'react-native'
import { colors, Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { speechFilters } from './useVocabList'

const tabs = [
  { name: 'All', filter: speechFilters.all },
  { name: 'Normal', filter: speechFilters.normal },
  { name: 'Speech', filter: speechFilters.speech },
]

type Props = { speechFilterSelected: number; setSpeechFilterSelected: (filter: number) => void }

/** Parts the last wrong answers into spoken and other ones. */
export function SpeechFilterTabs({ speechFilterSelected, setSpeechFilterSelected }: Props) {
  const { u } = useLayout()
  const tab = (isSelected: boolean): ViewStyle => ({
    flex: 1,
    height: 7.4 * u,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: u,
    backgroundColor: isSelected ? look.paper : look.tab,
    borderBottomWidth: 0.7 * u,
    borderColor: isSelected ? colors.buttonColor : look.ink,
  })
  return (
    <View role="tablist" style={{ flexDirection: 'row' }}>
      {tabs.map(({ name, filter }) => {
        const isSelected = filter === speechFilterSelected
        const color = isSelected ? look.ink : look.mist
        return (
          <SpringWrapper
            key={name}
            role="tab"
            selected={isSelected}
            disableAnimation
            onPress={() => setSpeechFilterSelected(filter)}
            myStyle={tab(isSelected)}
          >
            <Label size={3.3} weight={800} color={color}>
              {name}
            </Label>
            {filter === speechFilters.speech && <Sign name="speaker" size={4} color={color} outline={false} />}
          </SpringWrapper>
        )
      })}
    </View>
  )
}
