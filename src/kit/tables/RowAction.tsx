import { useContext } from 'react'
import type { ViewStyle } from 'react-native'
import { Button, useLayout } from '..'
import { Inside } from '../buttons/inside'
import { halves } from '../tones'

/** The whole row does the same: its button doesn't outweigh what stands in it. */
const quiet = (u: number): ViewStyle => ({
  borderWidth: 0.4 * u,
  borderColor: '#8288ad',
  boxShadow: `inset 0 ${-0.6 * u}px 0 #b9bfdd`,
  ...halves('#eef0fb', '#eef0fb'),
})

/** What the end of a row opens, inside the row's card: the same as the row itself, unless its column `isButton`. */
export function RowAction({ text, onPress }: { text: string; onPress: () => void }) {
  const { u } = useLayout()
  const echoes = useContext(Inside)
  return (
    <Button
      text={text}
      kind="pale"
      onPress={onPress}
      echoes={echoes}
      style={{ minHeight: 6.4 * u, alignSelf: 'stretch', marginLeft: 0.8 * u, paddingHorizontal: 0.6 * u, ...quiet(u) }}
    />
  )
}
