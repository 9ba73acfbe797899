import { useState } from 'react'
import { Text } from 'react-native'
import { useLayout } from '../kit'

/** How often each piece was drawn. */
export const drawn: Record<string, number> = {}
export const count = (name: string): void => {
  drawn[name] = (drawn[name] ?? 0) + 1
}

let instances = 0

/** Stands for a screen in a test: it counts its draws and shows which instance it is. */
export const piece = (name: string) => () => {
  const [instance] = useState(() => ++instances)
  count(name)
  return <Text testID="piece">{`${name} ${instance}`}</Text>
}

/** Stands for a screen that shows how much room it has. */
export const measure = () => <Text testID="width">{useLayout().width}</Text>
