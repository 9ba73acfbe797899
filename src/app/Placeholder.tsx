import { StyleSheet, View } from 'react-native'
import { Beast, Button, Frame, Label, Scenery, useLayout } from '../kit'
import { loc } from '../rules/loc'
import { type Props, props, withGame } from './withGame'

type Named = { title: string }

const toScreen = props('gameScreen', 'language', 'setScreen')

/** Stands where a screen is still to be built, with the way back. */
const ScreenPlaceholder = withGame(toScreen, ({ title, gameScreen, language, setScreen }: Props<typeof toScreen> & Named) => {
  const { u } = useLayout()
  const back = () => setScreen('mainMenu')
  return (
    <View style={styles.middle}>
      <Scenery name="mainmenu" dim />
      <Frame title={loc(title, language)} style={{ width: 120 * u, height: 66 * u }} contentStyle={[styles.middle, { gap: 3 * u }]}>
        <Excuse />
        {gameScreen !== 'mainMenu' && (
          <Button kind="green" size="big" text={loc('Back', language)} onPress={back} style={{ width: 44 * u }} />
        )}
      </Frame>
    </View>
  )
})

const toModal = props('language', '_hideModal')

const ModalPlaceholder = withGame(toModal, ({ language, _hideModal }: Props<typeof toModal> & Named) => {
  const { u } = useLayout()
  return (
    <View style={[styles.middle, { gap: 3 * u }]}>
      <Excuse />
      <Button kind="green" size="big" text={loc('Close', language)} onPress={_hideModal} style={{ width: 44 * u }} />
    </View>
  )
})

const toExcuse = props('curBeast', 'language')

const Excuse = withGame(toExcuse, ({ curBeast, language }: Props<typeof toExcuse>) => {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 3 * u }]}>
      <Beast beast={curBeast.img} type="face" size={24 * u} />
      <Label size="word" style={styles.text}>
        {loc('We are still building this place. Come back soon!', language)}
      </Label>
    </View>
  )
})

const standIns = new Set<unknown>()
/** Tells whether a line of the tables still waits for its screen. */
export const isPlaceholder = (load: unknown): boolean => standIns.has(load)

function standIn(Shown: typeof ScreenPlaceholder, title: string) {
  const load = async () => ({ default: () => <Shown title={title} /> })
  standIns.add(load)
  return load
}

/** A line of the table of screens until the screen is there. */
export const placeholder = (title: string) => standIn(ScreenPlaceholder, title)
/** The same for modals. */
export const modalPlaceholder = (title: string) => standIn(ModalPlaceholder, title)

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
})
