import { StyleSheet, View } from 'react-native'
import { Beast, Button, Frame, Label, Scenery, useLayout } from '../kit'

type Props = { title: string; beast: string; text: string; button?: string; onPress: () => void }

/** Stands in place of a screen that can't be shown, and says why. */
export function Notice({ title, beast, text, button, onPress }: Props) {
  const { u } = useLayout()
  return (
    <View style={styles.middle}>
      <Scenery name="mainmenu" dim />
      <Frame title={title} style={{ width: 120 * u, height: 66 * u }} contentStyle={[styles.middle, { gap: 3 * u }]}>
        <Words beast={beast} text={text} />
        {button && <Button kind="green" size="big" text={button} onPress={onPress} style={{ width: 44 * u }} />}
      </Frame>
    </View>
  )
}

/** A beast says it. */
function Words({ beast, text }: Pick<Props, 'beast' | 'text'>) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 3 * u }]}>
      <Beast beast={beast} type="face" size={24 * u} />
      <Label size="word" style={styles.text}>
        {text}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
})
