import { type ReactNode, useContext } from 'react'
import { View } from 'react-native'
import { Panel, useLayout } from '../../kit'
import { OwnBeastContext } from '../../kit/beasts/ownBeast'
import { StandingBeast } from '../../kit/beasts/StandingBeast'

/** What keeps the game safe is written on paper, beside the beast that it is about. */
export function AccountCard({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  const beast = useContext(OwnBeastContext)
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 1.6 * u }}>
      <StandingBeast beast={beast} size={38 * u} reverse style={{ marginLeft: 1.6 * u }} />
      <Panel kind="paper" style={{ flex: 1, minWidth: 0, gap: 2.4 * u, padding: 3 * u, paddingBottom: 3.6 * u }}>
        {children}
      </Panel>
    </View>
  )
}
