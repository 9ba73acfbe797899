import type { TextStyle } from 'react-native'

export { Text } from 'react-native'

/** Browsers enlarge the whole page. */
export const textScale = (): number => 1

export const shadowBelow = (height: number, color: string) => ({ textShadow: `0 ${height}px 0 ${color}` }) as TextStyle
