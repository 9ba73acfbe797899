import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Frame, Panel, Scenery, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Light } from '../../kit/pictures/Light'
import type { Act } from '../../platform/animation'

type Props = {
  beast: string
  children: ReactNode
  /** What the beast does meanwhile. */
  act?: Act
  /** Bad news: no light shines behind the beast. */
  isSad?: boolean
  /** Of the frame, in percent. */
  width?: number
}

/** A message of the program itself, over the main menu's clearing. Its beast stands on the frame. */
export function ServicePanel({ beast, children, act, isSad, width = 70 }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <View style={styles.screen}>
      <Scenery name="mainmenu" dim={isSad && 0.3} />
      {!isSad && (
        <View>
          <Light size={400 * u} color="#fffbe0" opacity={0.26} glow={64 * u} rising style={{ top: 16 * u, bottom: 16 * u }} />
        </View>
      )}
      <StandingBeast beast={beast} size={32 * u} act={act} style={[styles.hero, { marginBottom: -1.6 * u }]} />
      <Frame style={{ width: responsiveWidth(width), maxHeight: responsiveHeight(84) }} contentStyle={{ padding: 5.4 * u }}>
        <Panel kind="paper" style={[styles.content, { gap: 2 * u, padding: 2.4 * u, paddingBottom: 3.4 * u }]}>
          {children}
        </Panel>
      </Frame>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  hero: { zIndex: 1 },
  content: { alignItems: 'center', justifyContent: 'center' },
})
