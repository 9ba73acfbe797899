import { StyleSheet, View } from 'react-native'
import { Scenery, Spinner } from '../kit'

/** Seen while the file of a screen is fetched: the first time only. */
export const Loading = () => (
  <View style={styles.middle}>
    <Scenery name="mainmenu" dim />
    <Spinner size={12} />
  </View>
)

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
