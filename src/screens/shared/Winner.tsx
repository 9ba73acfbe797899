import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useLayout } from '../../kit'
import { cardFace, metals } from '../../kit/tables/cards'

/** Whoever came first lies on gold, so that the eye finds them down the column. */
export function Winner({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return (
    <View
      style={[cardFace(u, metals[0]!), { alignSelf: 'stretch', minHeight: 6.6 * u, justifyContent: 'center', paddingHorizontal: 0.5 * u }]}
    >
      {children}
    </View>
  )
}
