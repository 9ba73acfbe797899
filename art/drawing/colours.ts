export const ink = '#2a1a3a'
/** Eye white, teeth, tusks. */
export const ivory = '#fffdf4'
export const silhouetteColour = '#3b3357'
export const lightEdge = '#fff6d8'

const channels = (colour: string) => [1, 3, 5].map(i => Number.parseInt(colour.slice(i, i + 2), 16))

/** `share` 0 gives `a`, 1 gives `b`. Colours are written as #rrggbb throughout. */
export function mix(a: string, b: string, share: number): string {
  const target = channels(b)
  const mixed = channels(a).map((from, i) => Math.round(from + ((target[i] ?? 0) - from) * share))
  return `#${mixed.map(value => value.toString(16).padStart(2, '0')).join('')}`
}

/** Warm colours get a wine shadow, cool ones a violet one. */
export function shadowTint(colour: string): string {
  const [red = 0, , blue = 0] = channels(colour)
  return red > blue + 45 ? '#7c1538' : '#3b1d6e'
}

/** The colour as it looks on far legs, arms and wings. */
export const shaded = (colour: string, share = 0.3): string => mix(colour, shadowTint(colour), share)
