import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Frame, Panel, Scenery, useLayout } from '../../kit'

/** A message of the program itself, over the main menu's clearing. */
export function ServicePanel({ children }: { children: ReactNode }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <View style={styles.screen}>
      <Scenery name="mainmenu" dim />
      <Frame ground="mainmenu" style={{ width: responsiveWidth(70), maxHeight: responsiveHeight(84), marginTop: 6 * u }}>
        <Panel kind="paper" style={[styles.content, { gap: 2.4 * u, padding: 3 * u, paddingBottom: 4 * u }]}>
          {children}
        </Panel>
      </Frame>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', justifyContent: 'center' },
})
