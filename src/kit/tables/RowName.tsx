import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Label, look, useLayout } from '..'
import { PlaceMedal } from './PlaceMedal'

type Props = {
  /** From 1. */
  place?: number
  hasMedal?: boolean
  name?: string | number
  isOwn?: boolean
  /** Between the place and the name: a face, a banner, a flag. */
  face?: ReactNode
  /** Of the name, in u. */
  size?: number
  /** After the name. */
  children?: ReactNode
}

/** Whose row it is. */
export function RowName({ place, hasMedal, name, isOwn, face, size = 3.6, children }: Props) {
  const { u } = useLayout()
  const color = isOwn ? look.gold : look.ink
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', maxWidth: '100%', gap: u }}>
      {place !== undefined && <PlaceMedal place={place} size={1.75 * size} hasMedal={hasMedal} color={color} />}
      {face}
      <Label size={size} weight={900} color={color} lines={1} verbatim style={{ flexShrink: 1 }}>
        {name}
      </Label>
      {children}
    </View>
  )
}
