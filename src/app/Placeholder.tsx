import { View } from 'react-native'
import { Button, useLayout } from '../kit'
import { Notice, Words } from './Notice'
import { type Props, props, withGame } from './withGame'

type Named = { title: string }

const excuse = 'We are still building this place. Come back soon!'

const toScreen = props('gameScreen', 'curBeast', 'setScreen')

/** Stands where a screen is still to be built, with the way back. */
const ScreenPlaceholder = withGame(toScreen, ({ title, gameScreen, curBeast, setScreen }: Props<typeof toScreen> & Named) => (
  <Notice
    title={title}
    beast={curBeast.img}
    text={excuse}
    button={gameScreen === 'mainMenu' ? undefined : 'Back'}
    onPress={() => setScreen('mainMenu')}
  />
))

const toModal = props('curBeast', '_hideModal')

const ModalPlaceholder = withGame(toModal, ({ curBeast, _hideModal }: Props<typeof toModal> & Named) => {
  const { u } = useLayout()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3 * u }}>
      <Words beast={curBeast.img} text={excuse} />
      <Button kind="green" size="big" text="Close" onPress={_hideModal} style={{ width: 44 * u }} />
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
