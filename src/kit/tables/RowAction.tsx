import { useContext } from 'react'
import { Button, useLayout } from '..'
import { Inside } from '../buttons/inside'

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
      style={{ minHeight: 6.4 * u, alignSelf: 'stretch', marginLeft: 0.8 * u }}
    />
  )
}
