import { StyleSheet, View } from 'react-native'
import { Button, Frame, Label, Picture, Scenery, useLayout } from '../kit'
import { type Props, props, withGame } from './withGame'

type Named = { title: string }

const toScreen = props('gameScreen', 'setScreen')

/** Stands where a screen is still to be built: its key, and the way back. */
const ScreenPlaceholder = withGame(toScreen, ({ title, gameScreen, setScreen }: Props<typeof toScreen> & Named) => {
  const { u } = useLayout()
  const back = () => setScreen('mainMenu')
  return (
    <View style={styles.screen}>
      <Scenery name="mainmenu" dim />
      <Frame title={title} style={{ width: 120 * u, height: 66 * u }} contentStyle={[styles.middle, { gap: 3 * u }]}>
        <Sheet name={gameScreen} />
        {gameScreen !== 'mainMenu' && <Button kind="green" size="big" text="Back" onPress={back} style={{ width: 44 * u }} />}
      </Frame>
    </View>
  )
})

const toModal = props('whichModal', '_hideModal')

const ModalPlaceholder = withGame(toModal, ({ title, whichModal, _hideModal }: Props<typeof toModal> & Named) => {
  const { u } = useLayout()
  return (
    <View style={[styles.middle, { gap: 3 * u }]}>
      <Sheet name={whichModal || title} />
      <Button kind="green" size="big" text="Close" onPress={_hideModal} style={{ width: 44 * u }} />
    </View>
  )
})

function Sheet({ name }: { name: string }) {
  const { u } = useLayout()
  return (
    <>
      <Picture name="icons/wrench" size={16 * u} />
      <Label size="word">{name}</Label>
    </>
  )
}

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
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
