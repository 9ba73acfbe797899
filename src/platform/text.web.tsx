export { Text } from 'react-native'

/** Browsers enlarge the whole page. */
export const textScale = (): number => 1
