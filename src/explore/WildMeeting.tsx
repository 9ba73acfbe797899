import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../app/withGame'
import { Scenery } from '../kit'
import { squares } from '../rules/trapAreas'
import { AttackedModal } from './AttackedModal'
import { getRandomBeast } from './wildBeasts'

const fromGame = props('gameScreenProps', 'whichGrid', 'setCustom', 'setScreen')

/**
 * Until the island can be walked through: a wild beast of the area that the map sends the player to. Whoever comes from
 * elsewhere, from the battle with it above all, finds the way to the next one on the map.
 */
export function WildMeeting({ gameScreenProps, whichGrid, setCustom, setScreen }: Props<typeof fromGame>) {
  const [{ area }] = useState((): { area?: number } => gameScreenProps || {})
  const [beast] = useState(() => area !== undefined && getRandomBeast(squares[area]?.beasts ?? [])?.img)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit.
  useEffect(() => {
    if (beast) setCustom('whichGrid', area)
    else setScreen('trapBeast', { area: whichGrid })
  }, [])
  return (
    <View style={styles.screen}>
      <Scenery name="forest" dim={0.5} />
      {beast && <AttackedModal item={{ beast }} runAway={() => setScreen('trapBeast')} goToBattle={setScreen} />}
    </View>
  )
}

export default withGame(fromGame, WildMeeting)

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
