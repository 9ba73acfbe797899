import type { ViewStyle } from 'react-native'
import { colors, look } from '../colors'
import { darker, halves, lighter } from '../tones'

/** What happens on a press shows in the colour. */
export const buttonKinds = {
  /** The one thing most players should press now. */
  green: '#57b84a',
  /** Leads elsewhere or opens something. */
  blue: '#3fa7f5',
  /** Large cards and steppers that stay behind the green button. */
  deepBlue: '#2f6fdc',
  /** The player's beast, rewards, offers. */
  orange: '#f2a52e',
  /** The season. */
  purple: '#7b55ee',
  /** Closes. */
  red: '#e5483f',
  /** Small tools that repeat in every row. */
  pale: '#f4f6ff',
  /** Not now, or locked. */
  grey: '#b9bed6',
  answer: colors.buttonColor,
}
export type ButtonKind = keyof typeof buttonKinds

const inkOn: Partial<Record<string, string>> = { [buttonKinds.pale]: look.ink, [buttonKinds.grey]: look.quiet }

/** The colour of letters and signs on a pale button. On all others they are white with an ink outline. */
export const inkOf = (color: string): string | undefined => inkOn[color]

type State = { pressed?: boolean; flat?: boolean }

/** The raised face of a button: lighter upper edge, darker lower half and lip. Pressed, it has sunk onto its lip. */
export function buttonFace(color: string, u: number, { pressed, flat }: State = {}): ViewStyle {
  // What can't be pressed has no lip to sink onto.
  if (color === buttonKinds.grey) return { borderWidth: 0.55 * u, borderColor: '#6b6f96', backgroundColor: color }
  const face = pressed ? darker(color, 0.16) : color
  const below = darker(color, pressed ? 0.26 : 0.13)
  const lip = darker(color, 0.48)
  const edge = pressed ? darker(color, 0.34) : lighter(color, 0.55)
  const shadows = [`inset 0 ${0.5 * u}px 0 ${edge}`, `inset 0 ${(pressed ? -0.4 : -1.1) * u}px 0 ${lip}`]
  if (!flat && !pressed) shadows.push(`0 ${0.55 * u}px 0 rgba(30,16,48,.35)`)
  return {
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: face,
    boxShadow: shadows.join(', '),
    ...halves(face, below),
  }
}

/** The face of a round button, `size` u wide. */
export const roundFace = (kind: ButtonKind, size: number, u: number): ViewStyle => ({
  ...buttonFace(buttonKinds[kind], u),
  width: size * u,
  height: size * u,
  borderRadius: size * u,
  paddingBottom: 0.4 * u,
  alignItems: 'center',
  justifyContent: 'center',
})
