import { StyleSheet, View } from 'react-native'
import { Label, Picture, Scenery, Spinner, useLayout } from '../kit'
import { Fill, Trough } from '../kit/progress/Bar'

/** Shown alone while the game starts. */
export function BlankScreen({ loadingPercentage }: { loadingPercentage: number }) {
  const { u, responsiveWidth } = useLayout()
  return (
    <View style={styles.screen}>
      <Scenery name="mainmenu" />
      <Picture name="logo" label="Quillmere" style={{ width: 80 * u, height: 40 * u }} />
      <View style={[styles.row, { gap: 1.6 * u, marginVertical: 2.6 * u }]}>
        <Label outline>{'Loading '}</Label>
        <Spinner size={5} />
      </View>
      {/* A start takes a moment only: a bar that glides would lag behind its number. */}
      <Trough label="Loading" percent={loadingPercentage} height={5.5} style={{ width: responsiveWidth(34) }}>
        <Fill value={loadingPercentage} kind="gold" full={loadingPercentage >= 100} />
        <Label size={3.85} outline lines={1}>{`${loadingPercentage}%`}</Label>
      </Trough>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
})
