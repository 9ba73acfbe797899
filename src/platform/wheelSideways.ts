import type { FlatList } from 'react-native'

/** Fingers scroll a list to the side by themselves. */
export const wheelSideways = (_list: () => FlatList | null): object => ({})
