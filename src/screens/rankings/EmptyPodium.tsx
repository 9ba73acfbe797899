import { View } from 'react-native'
import { Beast, Label, Panel, useLayout } from '../../kit'
import { PlaceDisc } from '../../kit/tables/PlaceDisc'
import { podiumStep } from '../../kit/tables/Podium'

const steps = [
  { place: 2, height: 13, beast: 'wolf' },
  { place: 1, height: 18, beast: 'lion' },
  { place: 3, height: 10, beast: 'bear' },
] as const

/** Three steps that still wait for their winners: whoever it may be is a shadow. */
export function EmptyPodium({ text }: { text: string }) {
  const { u } = useLayout()
  return (
    <View style={{ gap: 3 * u, padding: 1.6 * u, paddingHorizontal: 3 * u }}>
      <Panel kind="navy" style={{ alignSelf: 'center', paddingHorizontal: 2.4 * u, paddingVertical: 1.2 * u }}>
        <Label size={3.4} weight={800} align="center">
          {text}
        </Label>
      </Panel>
      <View style={{ flexDirection: 'row', alignItems: 'flex-end' }}>
        {steps.map(({ place, height, beast }) => (
          <View key={place} style={{ flex: 1, alignItems: 'center' }}>
            <Beast beast={beast} type="silhouette" size={12 * u} reverse={place === 2} style={{ opacity: 0.3, marginBottom: -0.5 * u }} />
            <View
              style={[podiumStep(place, u, { corner: 2, shade: 4 }), { width: '100%', height: height * u, borderBottomWidth: 0.5 * u }]}
            >
              <PlaceDisc place={place} size={6.4} />
            </View>
          </View>
        ))}
      </View>
    </View>
  )
}
