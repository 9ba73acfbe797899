import { ScrollView, type ViewStyle } from 'react-native'
import { colors, Label, look, SpringWrapper, useLayout } from '..'

type Props<Id> = {
  options: readonly { id: Id; name: string }[]
  selectedType: Id
  setSelectedType: (id: Id) => void
}

/** A row of choices that scrolls sideways. */
export function TypeTabs<Id extends string | number>({ options, selectedType, setSelectedType }: Props<Id>) {
  const { u } = useLayout()
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={{ flexGrow: 0 }} contentContainerStyle={{ gap: 1.2 * u }}>
      {options.map(({ id, name }) => {
        const isOn = id === selectedType
        const pill: ViewStyle = {
          height: 7.4 * u,
          justifyContent: 'center',
          paddingHorizontal: 2.2 * u,
          borderRadius: 4 * u,
          borderWidth: (isOn ? 0.7 : 0.4) * u,
          borderColor: isOn ? colors.buttonColor : look.ink,
          backgroundColor: isOn ? look.paper : look.tab,
        }
        return (
          <SpringWrapper key={id} role="radio" checked={isOn} toValue={0.94} onPress={() => setSelectedType(id)} myStyle={pill}>
            <Label weight={800} color={isOn ? look.ink : look.mist}>
              {name}
            </Label>
          </SpringWrapper>
        )
      })}
    </ScrollView>
  )
}
