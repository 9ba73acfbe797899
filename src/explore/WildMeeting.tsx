import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../app/withGame'
import { Scenery } from '../kit'
import { squares } from '../rules/trapAreas'
import { AttackedModal } from './AttackedModal'
import { getRandomBeast } from './wildBeasts'

const CABIN = 6

const fromGame = props('gameScreenProps', 'whichGrid', 'mapExplored', 'setCustom', 'setScreen')

/** Until the island can be walked through: one wild beast of an explored area after another. */
export function WildMeeting({ gameScreenProps, whichGrid = CABIN, mapExplored, setCustom, setScreen }: Props<typeof fromGame>) {
  const { area = mapExplored[whichGrid] ? whichGrid : CABIN }: { area?: number } = gameScreenProps || {}
  const [beast] = useState(() => getRandomBeast(squares[area]?.beasts ?? [])?.img ?? 'wolf')
  // The next one is met in the same area.
  useEffect(() => setCustom('whichGrid', area), [area, setCustom])
  return (
    <View style={styles.screen}>
      <Scenery name="forest" dim={0.5} />
      <AttackedModal item={{ beast }} runAway={() => setScreen('trapBeast')} goToBattle={setScreen} />
    </View>
  )
}

export default withGame(fromGame, WildMeeting)

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
