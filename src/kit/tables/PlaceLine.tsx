import { View } from 'react-native'
import { Label, look, useLayout } from '..'
import { PlaceMedal } from './PlaceMedal'

type Props = { place?: number; name: string; score?: number | string; isOwn?: boolean }

/** Place, name and score in a narrow panel beside a podium. */
export function PlaceLine({ place = 0, name, score, isOwn }: Props) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.6 * u }}>
      <PlaceMedal place={place} size={5.6} color={look.mist} />
      <Label size={3.3} weight={900} color={isOwn ? look.gold : look.white} lines={1} verbatim style={{ flex: 1, minWidth: 0 }}>
        {name}
      </Label>
      <Label size={3.3} weight={900} color={look.gold} verbatim>
        {score}
      </Label>
    </View>
  )
}
