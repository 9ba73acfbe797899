import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Scenery, Spinner } from '../kit'
import { useOwner } from '../platform/owner'

/** Most files are there before anybody could read a sign of waiting. */
const PATIENCE = 250

/** Seen while the file of a screen is fetched: the first time only. */
export function Loading() {
  const owner = useOwner()
  const [isLong, setLong] = useState(false)
  useEffect(() => owner.after(PATIENCE, () => setLong(true)), [owner])
  return (
    <View style={styles.middle}>
      <Scenery name="mainmenu" dim={isLong} />
      {isLong && <Spinner size={12} />}
    </View>
  )
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
