import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

/** The style with the picture turned left to right, after whatever else the style does to it. */
export function mirrored(style: StyleProp<ViewStyle>, turned?: boolean): ViewStyle {
  const flat = StyleSheet.flatten(style) ?? {}
  if (!turned) return flat
  return { ...flat, transform: [...(Array.isArray(flat.transform) ? flat.transform : []), { scaleX: -1 }] }
}
