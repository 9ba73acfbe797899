import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'

const placing = new Set([
  ...['position', 'top', 'right', 'bottom', 'left', 'start', 'end', 'inset', 'zIndex', 'transform', 'display'],
  ...['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight', 'aspectRatio'],
  ...['flex', 'flexGrow', 'flexShrink', 'flexBasis', 'alignSelf'],
  ...['margin', 'marginTop', 'marginRight', 'marginBottom', 'marginLeft', 'marginHorizontal', 'marginVertical', 'marginStart', 'marginEnd'],
])

type AnyStyle = Parameters<typeof StyleSheet.flatten>[0]

/** Parts a style for two nested boxes: what places the outer one, and how the inner one looks. */
export function splitStyle<Inner extends ViewStyle | TextStyle>(style: unknown): { outer: ViewStyle; inner: Inner } {
  const outer: Record<string, unknown> = {}
  const inner: Record<string, unknown> = {}
  for (const [name, value] of Object.entries(StyleSheet.flatten(style as AnyStyle) ?? {})) {
    ;(placing.has(name) ? outer : inner)[name] = value
  }
  return { outer: outer as ViewStyle, inner: inner as Inner }
}
