import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Beast, Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { useSprung } from '../../kit/motion/useSprung'
import { useStudied } from '../../kit/texts/useTexts'
import { darker, lighter } from '../../kit/tones'
import { asOne } from '../../platform/asOne'
import { Vector } from '../../platform/vector'
import type { BookRecord } from '../../rules/course/courseRecords'
import { getOldImage } from './bookTexts'

const covers = ['#4a78d6', '#d9523f', '#4f9f4a', '#8a5cd6', '#2f9d94', '#c9803a'] as const

/** For stories that are about no beast: neighbours on the shelf don't look alike. */
const emblems: readonly PictureName[] = [
  'icons/quill',
  'icons/compass',
  'mood/crescentMoon',
  'icons/key',
  'mood/snowCappedMountain',
  'icons/bell',
  'icons/map',
  'icons/hourglass',
]

export const coverOf = ({ id }: BookRecord): string => covers[id % covers.length]!
export const coverWidth = (height: number): number => height * 0.72

type Props = {
  book: BookRecord
  height: number
  isSelected: boolean
  isPale: boolean
  /** It was left in the middle: its ribbon hangs out. */
  isBegun: boolean
  onPress: () => void
}

/** A book on the shelf. The chosen one stands in gold light, and its beast wakes up. */
export function BookCover({ book, height, isSelected, isPale, isBegun, onPress }: Props) {
  const { u } = useLayout()
  const studied = useStudied()
  const lift = useSprung(isSelected)
  const width = coverWidth(height)
  const color = coverOf(book)
  const edge: ViewStyle = { borderWidth: 0.55 * u, borderColor: look.ink, borderRadius: 1.2 * u }
  const pages: ViewStyle = {
    ...edge,
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0.02 * height,
    bottom: 0.025 * height,
    backgroundColor: '#f3ead2',
    boxShadow: `inset ${-0.5 * u}px ${-0.5 * u}px 0 #cdbf9c`,
  }
  const cover: ViewStyle = {
    ...edge,
    width: width * 0.968,
    height: height * 0.935,
    backgroundColor: color,
    boxShadow: `inset ${2 * u}px 0 0 ${darker(color, 0.3)}, inset ${2.4 * u}px ${0.5 * u}px 0 ${lighter(color, 0.3)}`,
    overflow: 'hidden',
  }
  const light: ViewStyle = {
    position: 'absolute',
    inset: -u,
    borderRadius: 2.6 * u,
    backgroundColor: look.yellow,
    boxShadow: `0 0 ${4 * u}px ${u}px rgba(255,214,110,.75)`,
  }
  const raised = {
    transform: [
      { translateY: lift.interpolate({ inputRange: [0, 1], outputRange: [0, -1.2 * u] }) },
      { scale: lift.interpolate({ inputRange: [0, 1], outputRange: [1, 1.06] }) },
    ],
  }
  return (
    <Animated.View {...asOne} style={[{ width, height, opacity: isPale ? 0.6 : 1, zIndex: isSelected ? 1 : 0 }, raised]}>
      <SpringWrapper
        role="radio"
        label={book.name}
        verbatim
        spokenIn={studied}
        checked={isSelected}
        toValue={0.95}
        onPress={onPress}
        myStyle={styles.whole}
      >
        {isSelected && <View style={light} />}
        {isBegun && <Ribbon height={height * 0.154} />}
        <View style={pages} />
        <View style={cover}>
          <Content book={book} isAwake={isSelected} height={height} />
        </View>
      </SpringWrapper>
    </Animated.View>
  )
}

function Content({ book, isAwake, height }: { book: BookRecord; isAwake: boolean; height: number }) {
  const { u } = useLayout()
  const width = coverWidth(height)
  const arch: ViewStyle = {
    position: 'absolute',
    left: 0.12 * width,
    right: 0.06 * width,
    top: height * 0.47,
    bottom: -0.2 * height,
    borderRadius: width,
    backgroundColor: lighter(coverOf(book), 0.36),
  }
  const size = width * 0.73
  const picture: ViewStyle = { position: 'absolute', left: width * 0.13, bottom: height * 0.015, pointerEvents: 'none' }
  return (
    <>
      <View style={arch} />
      <Label
        verbatim
        size={2.9}
        outline
        lines={3}
        align="center"
        style={{ alignSelf: 'stretch', marginLeft: 2.4 * u, marginRight: 0.5 * u, marginTop: 1.4 * u }}
      >
        {book.name}
      </Label>
      {!book.image ? (
        <Picture name={emblems[book.id % emblems.length]!} size={size * 0.8} style={[picture, { marginLeft: size * 0.1 }]} />
      ) : isAwake ? (
        <Beast beast={getOldImage(book.image)} type="idle" size={size} noScale ignoreSide style={picture} />
      ) : (
        <Picture name={getOldImage(book.image)} size={size} style={picture} />
      )}
    </>
  )
}

const ribbon = [
  { d: 'M0 0H3.6V6L1.8 4.6L0 6Z', fill: '#e5483f', stroke: look.ink, strokeWidth: 1 },
  { d: 'M0 0H3.6V6L1.8 4.6L0 6Z', fill: '#e5483f' },
]

const Ribbon = ({ height }: { height: number }) => (
  <Vector
    box={[0, 0, 3.6, 6]}
    shapes={ribbon}
    width={height * 0.6}
    height={height}
    style={{ position: 'absolute', right: '12%', bottom: -0.55 * height }}
  />
)

const styles = StyleSheet.create({ whole: { flex: 1 } })
