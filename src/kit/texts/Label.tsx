import { Children, createContext, type ReactNode, useContext, useMemo } from 'react'
import { Platform, type StyleProp, StyleSheet, type TextProps, type TextStyle, View } from 'react-native'
import { asOne } from '../../platform/asOne'
import { shadowBelow, Text, textScale } from '../../platform/text'
import { lettersOf, type Piece } from '../../questions/written'
import { look } from '../colors'
import { useLayout } from '../layout'
import { splitStyle } from '../splitStyle'
import { drawPieces, lineScaleOf } from './drawPieces'
import { SMALLEST_TEXT } from './fit'
import { family, type Weight } from './fonts'
import { heavy } from './foreignLetters'
import { useFit } from './useFit'
import { useStudied, useTexts } from './useTexts'

/** Type sizes in u, by what they are used for. */
const textSizes = { result: 7.2, title: 6, word: 4.6, text: 3.4, label: 2.9, top: 2.3 }

type LabelProps = {
  children?: ReactNode
  /** A text of the course in place of children: its article is smaller, and kana stand above characters. */
  pieces?: readonly Piece[]
  /** The pieces are what that means in the player's own language. */
  isMeaning?: boolean
  /** The name of a player, what somebody has written, or what is to be learnt: it isn't looked up among the interface texts. */
  verbatim?: boolean
  /** Its language, from `useStudied`, if it is something to learn that has no pieces. */
  spokenIn?: object
  /** In u, or by its use. */
  size?: number | keyof typeof textSizes
  weight?: Weight
  color?: string
  /** White text on green, blue, orange or a picture can't be read without its ink outline. */
  outline?: boolean
  /** Lines that the text has room for: a longer one shrinks to 80 %, and then it wraps. */
  lines?: number
  align?: 'left' | 'center' | 'right'
  style?: StyleProp<TextStyle>
  onPress?: () => void
}

/** Within an outlined text on a phone: whether this copy of it is the ink or what stands on it. */
const CopyContext = createContext<'ink' | 'face' | undefined>(undefined)

export function Label({
  children,
  pieces,
  isMeaning,
  verbatim,
  spokenIn,
  size = 'text',
  weight,
  color = look.white,
  outline,
  ...more
}: LabelProps) {
  const { lines, align, style, onPress } = more
  const { u } = useLayout()
  const texts = useTexts()
  const studied = useStudied()
  const copy = useContext(CopyContext)
  const given = pieces ? lettersOf(pieces) : children
  const shown = useMemo(() => (verbatim || pieces ? given : inOwnLanguage(given, texts)), [verbatim, pieces, given, texts])
  const heaviness = weight ?? (outline ? 900 : 700)
  const own: TextStyle = StyleSheet.flatten(style) ?? {}
  const enlarged = textScale()
  const wanted = Math.max(SMALLEST_TEXT, own.fontSize ?? u * (typeof size === 'number' ? size : textSizes[size])) * enlarged
  const lineHeight = own.lineHeight ? own.lineHeight * enlarged : wanted * 1.15 * lineScaleOf(pieces)
  const { scale, measured, wrapping } = useFit(plainText(shown), wanted, lineHeight, lines)
  const fontSize = wanted * scale
  const draw = (around: TextStyle) => (pieces ? drawPieces(pieces, fontSize, heaviness, around) : heavy(shown, heaviness))
  const spoken = pieces && !isMeaning ? studied : spokenIn
  const drawn = draw({ color: own.color ?? color })
  const text: TextStyle = {
    fontFamily: family(heaviness),
    color,
    textAlign: align,
    ...(lines && { flexShrink: 1, minWidth: 0, maxWidth: '100%' }),
    ...wrapping,
    ...own,
    ...(copy === 'ink' && { color: look.ink }),
    fontSize,
    lineHeight: lineHeight * scale,
  }
  if (!outline || copy) {
    return (
      <Text {...spoken} {...measured} style={text} onPress={onPress}>
        {drawn}
      </Text>
    )
  }
  text.letterSpacing ??= fontSize * 0.02
  if (Platform.OS === 'web') {
    return (
      <Text {...spoken} {...measured} style={[text, browserOutline(fontSize)]} onPress={onPress}>
        {drawn}
      </Text>
    )
  }
  const { outer, inner } = splitStyle<TextStyle>({ ...text, opacity: undefined })
  const { onTextLayout: _, ...lining }: TextProps = measured
  return (
    <View {...asOne} style={[outer, { opacity: own.opacity }]}>
      <CopyContext value="ink">
        {sides.map(side => (
          <Text key={side} aria-hidden {...lining} style={[inner, phoneOutline(fontSize, side)]}>
            {draw(inked(fontSize))}
          </Text>
        ))}
      </CopyContext>
      <CopyContext value="face">
        <Text {...spoken} {...measured} style={inner} onPress={onPress}>
          {drawn}
        </Text>
      </CopyContext>
    </View>
  )
}

const WIDTH = 0.075
const DROP = 0.06

const browserOutline = (size: number) =>
  ({
    WebkitTextStroke: `${size * WIDTH * 2}px ${look.ink}`,
    paintOrder: 'stroke fill',
    ...shadowBelow(size * DROP, look.ink),
  }) as TextStyle

const sides = [-1, 1]

/**
 * Phones can't outline a text: it stands on two copies in ink, one to each side, and each of them throws a shadow straight
 * down. Android cuts off a shadow beside its text, and below it unless there is room.
 */
const phoneOutline = (size: number, side: number): TextStyle => ({
  position: 'absolute',
  left: side * size * 0.062,
  right: -side * size * 0.062,
  top: -size * 0.05,
  paddingBottom: size * 0.2,
  ...inked(size),
})

const inked = (size: number): TextStyle => ({ color: look.ink, ...shadowBelow(size * 0.165, look.ink) })

/** A text in the player's language. Of one with elements inside, each piece is looked up alone. */
function inOwnLanguage(children: ReactNode, texts: (text: string) => string): ReactNode {
  if (typeof children === 'string') return texts(children)
  if (!Array.isArray(children)) return children
  const isPlain = children.every(child => typeof child !== 'object')
  return isPlain ? texts(plainText(children)) : Children.map(children, child => (typeof child === 'string' ? texts(child) : child))
}

/** The letters of a text, also where it is put together from pieces. */
function plainText(children: ReactNode): string {
  if (Array.isArray(children)) return children.map(plainText).join('')
  return typeof children === 'string' || typeof children === 'number' ? String(children) : ''
}
