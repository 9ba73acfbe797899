import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Frame, Scenery, useLayout } from '../../kit'

/** A message of the program itself, over the main menu's clearing. */
export function ServicePanel({ children }: { children: ReactNode }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  return (
    <View style={styles.screen}>
      <Scenery name="mainmenu" dim />
      <Frame
        style={{ width: responsiveWidth(70), maxHeight: responsiveHeight(80), marginTop: 6 * u }}
        contentStyle={[styles.content, { gap: 2.6 * u, paddingTop: 9 * u, paddingBottom: 9 * u }]}
      >
        {children}
      </Frame>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center', justifyContent: 'center' },
})
