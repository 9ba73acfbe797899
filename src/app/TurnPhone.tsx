import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Frame, Label, LayoutContext, look, Picture, Scenery, useLayout } from '../kit'
import { createLayout } from '../kit/layout'

/** So many units the upright window is wide. */
const WIDTH = 110

/** Asks whoever holds the device upright to turn it. */
export function TurnPhone() {
  const { width } = useLayout()
  return (
    <LayoutContext value={createLayout({ width: (200 * width) / WIDTH, height: width })}>
      <Invitation />
    </LayoutContext>
  )
}

function Invitation() {
  const { u } = useLayout()
  return (
    <View style={[styles.screen, { gap: 7 * u }]}>
      <Scenery name="mainmenu" />
      <Picture name="logo" label="Quillmere" style={{ width: 74 * u, height: 40 * u }} />
      <Phones />
      <Frame style={{ width: 96 * u }} contentStyle={styles.middle}>
        <Label size={5.4} weight={800} align="center">
          Turn your phone to play.
        </Label>
      </Frame>
    </View>
  )
}

/** One as it is held, and over it one as it should be, with the game on it. */
function Phones() {
  const { u } = useLayout()
  const [long, short] = [72 * u, 36 * u]
  const phone: ViewStyle = { position: 'absolute', borderWidth: 2 * u, borderRadius: 5 * u, borderColor: look.ink }
  return (
    <View style={[styles.middle, { width: long, height: long }]}>
      <View style={[phone, styles.held, { width: short, height: long }]} />
      <View style={[phone, styles.turned, { width: long, height: short }]}>
        <Scenery name="meadow" />
        <Beast beast="wolf" type="face" size={26 * u} />
        <Beast beast="tiger" type="face" size={26 * u} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  held: { backgroundColor: look.white, opacity: 0.45 },
  turned: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', overflow: 'hidden' },
})
