import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CornerButton, useLayout } from '../../kit'

/** What takes the place of a profile for a while, with the way back to it. */
export function InsideProfile({ children, goBack }: { children: ReactNode; goBack: () => void }) {
  const { u } = useLayout()
  return (
    <View style={{ flex: 1 }}>
      {children}
      <CornerButton sign="back" onPress={goBack} style={{ left: 0.5 * u, top: -4.8 * u }} />
    </View>
  )
}
