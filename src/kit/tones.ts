import { Platform, type ViewStyle } from 'react-native'

type Rgb = [number, number, number]

function parts(color: string): Rgb {
  const short = /^#([\da-f])([\da-f])([\da-f])$/i.exec(color)
  if (short) return [1, 2, 3].map(at => Number.parseInt(short[at]! + short[at]!, 16)) as Rgb
  const long = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})/i.exec(color)
  if (long) return [1, 2, 3].map(at => Number.parseInt(long[at]!, 16)) as Rgb
  const numbers = /^rgba?\((\d+),\s*(\d+),\s*(\d+)/.exec(color)
  if (numbers) return [1, 2, 3].map(at => Number(numbers[at])) as Rgb
  return named[color] ?? named.grey!
}

const named: Record<string, Rgb> = {
  red: [229, 72, 63],
  green: [87, 184, 74],
  blue: [63, 167, 245],
  gold: [255, 200, 61],
  orange: [242, 165, 46],
  purple: [123, 85, 238],
  white: [255, 255, 255],
  black: [42, 26, 58],
  grey: [154, 160, 184],
}

const mix = (from: Rgb, to: Rgb, share: number): string =>
  `rgb(${from.map((value, at) => Math.round(value + (to[at]! - value) * share)).join(', ')})`

const WINE: Rgb = [124, 21, 56]
const VIOLET: Rgb = [59, 29, 110]

/** The colour in the shade: wine-red over warm colours, violet over cool ones. */
export function darker(color: string, share: number): string {
  const rgb = parts(color)
  return mix(rgb, rgb[0] > rgb[2] + 45 ? WINE : VIOLET, share)
}

export const lighter = (color: string, share: number): string => mix(parts(color), [255, 255, 255], share)

/** Two flat halves, the lower one in the shade. */
export function halves(above: string, below: string, percent = 52): ViewStyle {
  return gradient(`linear-gradient(${above} 0%, ${above} ${percent}%, ${below} ${percent}%, ${below} 100%)`)
}

/** The names differ because phones still call this a trial. */
export const gradient = (image: string): ViewStyle =>
  Platform.OS === 'web' ? ({ backgroundImage: image } as ViewStyle) : { experimental_backgroundImage: image }
