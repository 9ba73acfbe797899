import { StyleSheet, View } from 'react-native'
import type { GameView } from '../../../game/withGame'
import { Button, CornerButton, Label, look, Spinner, Switch, useLayout } from '../../../kit'

type Props = {
  isEditor: boolean
  isSelecting: boolean
  selected: readonly unknown[]
  setIsEditor: (isEditor: boolean) => void
  letGo: () => void
  showModal: GameView['showModal']
}

/** In the corners of the map, for developers. */
export function EditorControls({ isEditor, isSelecting, selected, setIsEditor, letGo, showModal }: Props) {
  const { u, responsiveWidth } = useLayout()
  return (
    <>
      <Switch
        label="Editor Mode"
        value={isEditor}
        onValueChange={setIsEditor}
        style={{ position: 'absolute', right: responsiveWidth(1.2), top: 13 * u, zIndex: 10 }}
      />
      {isEditor && (
        <>
          <CornerButton sign="?" side="right" onPress={() => showModal('createMapsHelp')} />
          <Button
            kind="pale"
            text={`${selected.length}`}
            label="Let go of all tiles"
            onPress={letGo}
            style={{ position: 'absolute', left: responsiveWidth(1), bottom: 2 * u, width: 11 * u, height: 9 * u, zIndex: 10 }}
          />
        </>
      )}
      {isEditor && isSelecting && (
        <View style={styles.middle}>
          <Spinner size={8} />
          <Label size={4} outline color={look.red}>
            {'Selecting'}
          </Label>
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
