/*
 * Shows a thought bubble with food, a picture, a mood or text, built from two small bubbles and a
 * big one. A hook owns the timing: it grows the bubbles, fades the whole group, resets it and
 * counts the finished cycles. The component turns these animated values into scale and opacity,
 * and uses the count to choose the next text.
 */
import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useOwner } from '../app/owner'
import type { PictureName } from '../assets/pictures'
import { Label, look, Picture, useLayout } from '../kit'
import { useNativeDriver } from '../kit/motion'
import { getBeastInfo } from '../rules/beastInfo'

/**
 * In milliseconds. One run takes 2700 to grow, 1500 to rest and 250 to fade, 4450 in all, so it
 * ends before the next begins. Longer delays or durations must still fit in here.
 */
const CYCLE = 5000

type Props = {
  /** "cabin": its mood as an emoji; "img": a picture; "text": the text alone; nothing: food. */
  which?: 'cabin' | 'img' | 'text'
  emoji?: string
  imgSource?: PictureName | null
  /** Of several texts each cycle shows the next one. */
  text?: string | readonly string[]
  curBeast?: { img: string } | null
  flipped?: boolean
  style?: StyleProp<ViewStyle>
}

/** What a beast thinks, in a bubble that comes and goes. */
export function HungryAnimation({ which, emoji, imgSource, text, curBeast, flipped, style }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  // A single text becomes a list of one and a missing text an empty list, which draws no label and
  // keeps the remainder by its length from being reached.
  const texts = typeof text === 'string' ? [text] : (text ?? [])
  const { bubbles, opacity, cycle } = useBubbles()
  // These exits have to stay below the hooks, which React needs in the same order on every render.
  if (which === 'cabin' && !emoji) return null
  if (which === 'img' && !imgSource) return null

  // Only the food bubble is raised for a beast of size above 1: it sits at 58% instead of 50%.
  const large = !which && getBeastInfo('size', curBeast?.img) > 1
  const place: ViewStyle =
    which === 'cabin' ? { alignSelf: 'center' } : { position: 'absolute', bottom: large ? '58%' : '50%', left: responsiveWidth(20) }
  // Flipping mirrors the whole group, so the trail of bubbles points the other way. The content is
  // mirrored a second time inside, and -1 times -1 leaves its text readable.
  const box: ViewStyle = {
    width: responsiveHeight(20),
    height: responsiveHeight(16),
    pointerEvents: 'none',
    transform: [{ scaleX: flipped ? -1 : 1 }],
  }
  // Only the big bubble, at index 2, carries content; the other two are bare pictures.
  const bubble = (at: 0 | 1 | 2, frame: ViewStyle, picture: PictureName) => (
    <Animated.View style={[styles.bubble, frame, { transform: [{ scale: bubbles[at] }] }]}>
      <Picture name={picture} fit="fill" style={StyleSheet.absoluteFill} />
      {at === 2 && (
        <View style={[styles.content, !which && styles.underFood, { transform: [{ scaleX: flipped ? -1 : 1 }] }]}>
          {which === 'cabin' && (
            <Label color={look.ink} style={{ fontSize: responsiveHeight(3), lineHeight: responsiveHeight(4.4) }}>
              {emoji}
            </Label>
          )}
          {which === 'img' && imgSource && <Picture name={imgSource} size={responsiveHeight(8)} />}
          {texts.length > 0 && (
            <Label size={which ? 2.6 : 2} weight={800} color={look.ink} align="center" lines={2} style={{ paddingHorizontal: u }}>
              {texts[cycle % texts.length]}
            </Label>
          )}
        </View>
      )}
    </Animated.View>
  )
  return (
    <Animated.View style={[place, box, style, { opacity }]}>
      {bubble(0, { left: 0, bottom: 0, width: '11%', height: '14%' }, 'ui/cabin/bubble-small')}
      {bubble(1, { left: '9%', bottom: '13%', width: '16%', height: '20%' }, 'ui/cabin/bubble-small')}
      {bubble(2, { right: 0, top: 0, width: '78%', height: '86%' }, which ? 'ui/cabin/bubble-big' : 'ui/cabin/bubble-food')}
    </Animated.View>
  )
}

/** Three bubbles grow one after another, rest and fade; every five seconds anew. */
function useBubbles() {
  const owner = useOwner()
  const [{ bubbles, opacity }] = useState(() => ({
    bubbles: [new Animated.Value(0), new Animated.Value(0), new Animated.Value(0)] as const,
    opacity: new Animated.Value(1),
  }))
  // Picks the text by remainder: with three texts, cycle 4 shows the one at index 1.
  const [cycle, setCycle] = useState(0)
  const running = useRef<Animated.CompositeAnimation>(undefined)
  useEffect(() => {
    // The delays count from the same start, as the three run in parallel: the bubbles are full at
    // 1750, 2250 and 2700 ms.
    const grow = (value: Animated.Value, delay: number, duration: number) =>
      Animated.timing(value, { toValue: 1, delay, duration, easing: Easing.ease, useNativeDriver })
    const run = () => {
      running.current = Animated.sequence([
        Animated.parallel([grow(bubbles[0], 1500, 250), grow(bubbles[1], 2000, 250), grow(bubbles[2], 2500, 200)]),
        Animated.timing(opacity, { toValue: 0, delay: 1500, duration: 250, useNativeDriver }),
      ])
      running.current.start(({ finished }) => {
        // A run that was stopped must neither reset the values nor count as a cycle.
        if (!finished) return
        // The bubbles shrink to nothing before the opacity returns; the other way round, full
        // bubbles could flash up after the fade.
        for (const bubble of bubbles) bubble.setValue(0)
        opacity.setValue(1)
        // Counts from the last value, since this closure outlives the render that made it; the
        // effect does not depend on the cycle and so is not restarted by it.
        setCycle(last => last + 1)
      })
    }
    // The first run starts at once, and the timer brings the later ones.
    run()
    const stop = owner.every(CYCLE, run)
    // The timer goes first, so that it cannot start another run after the current one has been
    // stopped.
    return () => {
      stop()
      running.current?.stop()
    }
  }, [owner, bubbles, opacity])
  return { bubbles, opacity, cycle }
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  underFood: { justifyContent: 'flex-end', paddingBottom: '10%' },
})
