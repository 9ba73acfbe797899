import type { ReactNode } from 'react'
import { Text } from 'react-native'

type Props = { children: ReactNode; onPress: () => void }

/** A word inside a text that can be touched and looks like the rest. */
export const PlainWord = ({ children, onPress }: Props) => <Text onPress={onPress}>{children}</Text>
