import { useEffect, useState } from 'react'
import { Animated, type LayoutRectangle, StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout, useReducedMotion } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { ease, useNativeDriver } from '../../kit/motion/easing'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import { linesFor, scaleFor, weightFor } from '../../kit/texts/roomForText'
import { lettersOf, writtenText } from '../../questions/written'

/** How wide the letters of the bold type are, on average. Those of East Asia are as wide as high. */
const widthOf = (text: string) => text.length * (/[\u3040-\u30ff\u3400-\u9fff\uac00-\ud7a3]/.test(text) ? 1.1 : 0.8)
/** In u. */
const sizeOf = (text: string, isTextSmall?: boolean) => (isTextSmall ? 2.6 : 4.2) * scaleFor(text)

type Spot = Pick<LayoutRectangle, 'x' | 'y'>

type Props = {
  words: readonly string[]
  /** How many words the sentence has. */
  boxes: number
  /** The words that the player didn't place. */
  revealedFrom: number
  isRight: boolean
  isTextSmall?: boolean
  /** Where each word comes from, measured from its own box. */
  from: (place: number, box: LayoutRectangle) => Spot | undefined
}

/** One box for each word of the sentence. */
export function AnswerRow({ words, boxes, revealedFrom, isRight, isTextSmall, from }: Props) {
  const { u } = useLayout()
  const [spots, setSpots] = useState<Record<number, LayoutRectangle>>({})
  /** All boxes are alike until a word needs more room than that. */
  const widthFor = (text = '') =>
    widthOf(lettersOf(writtenText(text.trim(), { isBare: true }))) * Math.max(SMALLEST_TEXT, 0.8 * sizeOf(text, isTextSmall) * u) + 3 * u
  return (
    <>
      {Array.from({ length: Math.max(boxes, 1) }, (_, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place.
          key={place}
          onLayout={({ nativeEvent: { layout } }) => setSpots(known => ({ ...known, [place]: layout }))}
          style={[styles.box, { borderRadius: 2 * u, borderWidth: 0.4 * u, minHeight: 7.4 * u, minWidth: widthFor(words[place]) }]}
        >
          {words[place] !== undefined && (
            <Word
              text={words[place]}
              color={isRight ? look.right : place >= revealedFrom ? buttonKinds.red : undefined}
              isTextSmall={isTextSmall}
              from={spots[place] && from(place, spots[place])}
            />
          )}
        </View>
      ))}
    </>
  )
}

const FLIGHT = 220

/** A word on its way from its tile into its box. */
function Word({ text, color, isTextSmall, from }: { text: string; color?: string; isTextSmall?: boolean; from?: Spot }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const [way] = useState(() => new Animated.Value(from && !still ? 1 : 0))
  const [start] = useState(from)
  useEffect(() => {
    const flight = Animated.timing(way, { toValue: 0, duration: FLIGHT, easing: ease, useNativeDriver })
    flight.start()
    return () => flight.stop()
  }, [way])
  const along = (distance = 0) => way.interpolate({ inputRange: [0, 1], outputRange: [0, distance] })
  const chip: ViewStyle = {
    backgroundColor: color ?? look.paper,
    borderRadius: 1.6 * u,
    paddingHorizontal: 0.8 * u,
    // The words that were missing: red, but right.
    ...(color === buttonKinds.red && { boxShadow: `0 0 0 ${0.8 * u}px ${look.right}` }),
  }
  return (
    <Animated.View style={[styles.word, chip, { transform: [{ translateX: along(start?.x) }, { translateY: along(start?.y) }] }]}>
      <Label
        pieces={writtenText(text.trim(), { isBare: true })}
        size={sizeOf(text, isTextSmall)}
        weight={900}
        color={color ? look.white : look.ink}
        outline={Boolean(color)}
        lines={linesFor(text, 1)}
        align="center"
        style={weightFor(text)}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, borderColor: '#4a56b8', backgroundColor: '#1a2050' },
  word: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
