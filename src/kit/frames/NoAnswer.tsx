import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, Label, Panel, Spinner, useLayout } from '..'

/** Stands where the server hasn't answered. */
export function NoAnswer({ tryAgain }: { tryAgain: () => void }) {
  const { u } = useLayout()
  return (
    <View style={styles.middle}>
      <Panel kind="night" style={{ alignItems: 'center', gap: 2.6 * u, padding: 4 * u }}>
        <Label size={4} align="center">
          Please check your internet connection and try again.
        </Label>
        <Button kind="green" text="Try again" onPress={tryAgain} style={{ minWidth: 40 * u }} />
      </Panel>
    </View>
  )
}

type Props = {
  /** From `useAsking`, once there was no answer. */
  tryAgain?: () => void
  /** Of the spinner, in u. */
  size?: number
  style?: StyleProp<ViewStyle>
}

/** Stands in the place of what the server was asked for. */
export function Waiting({ tryAgain, size = 10, style }: Props) {
  return <View style={[styles.middle, style]}>{tryAgain ? <NoAnswer tryAgain={tryAgain} /> : <Spinner size={size} />}</View>
}

// Not `flex: 1`: phones would give it no height in a window that is as high as what it holds.
const styles = StyleSheet.create({ middle: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' } })
