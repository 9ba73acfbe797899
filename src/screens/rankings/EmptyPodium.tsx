import { View } from 'react-native'
import { Label, Panel, useLayout } from '../../kit'
import { PlaceDisc } from '../../kit/tables/PlaceDisc'
import { podiumStep } from '../../kit/tables/Podium'
import { UnknownFace } from '../shared/UnknownFace'

const steps = [
  { place: 2, height: 13 },
  { place: 1, height: 18 },
  { place: 3, height: 10 },
] as const

/** Three steps that still wait for their winners. */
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
        {steps.map(({ place, height }) => (
          <View key={place} style={{ flex: 1, alignItems: 'center', gap: 0.6 * u }}>
            <UnknownFace size={9 * u} letter={6 * u} />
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
