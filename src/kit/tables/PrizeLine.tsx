import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '..'
import { cardFace, cards, metals } from './cards'
import { PlaceMedal } from './PlaceMedal'

type Props = {
  /** From 1. Several places may share a line. */
  place: number
  name: string
  amount: ReactNode
  /** What the amount is counted in. */
  picture?: ReactNode
  /** The player's own place. */
  isOwn?: boolean
  /** In u. */
  height: number
}

/** A line that tells what a place brings, on its metal. */
export function PrizeLine({ place, name, amount, picture, isOwn, height }: Props) {
  const { u } = useLayout()
  const color = isOwn ? look.gold : look.ink
  const line: ViewStyle = {
    ...cardFace(u, isOwn ? cards.own : (metals[place - 1] ?? cards.plain)),
    ...(isOwn && { borderWidth: 0.4 * u, borderColor: look.yellow }),
    height: height * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: u,
    paddingHorizontal: 1.4 * u,
    paddingBottom: 0.3 * u,
  }
  return (
    <View style={line}>
      <View style={{ width: 6 * u, alignItems: 'center' }}>{place < 4 && <PlaceMedal place={place} size={0.86 * height} />}</View>
      <Label size={3.5} weight={800} color={color} lines={1} style={{ flex: 1 }}>
        {name}
      </Label>
      <Label size={3.7} weight={900} color={color}>
        {amount}
      </Label>
      {picture}
    </View>
  )
}
