import { useEffect, useMemo, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Moving } from '../../platform/moving'
import { useOwner } from '../../platform/owner'
import type { Motion } from '../../platform/poses'
import { useRest } from '../../platform/resting'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import { Label, look, Picture, useLayout } from '..'
import { useReducedMotion } from '../motion/easing'

const CYCLE = 5000

type Props = {
  /** "cabin": its mood; "img": a picture; "text": the text alone; nothing: food. */
  which?: 'cabin' | 'img' | 'text'
  imgSource?: PictureName | null
  /** Of several texts each cycle shows the next one. */
  text?: string | readonly string[]
  curBeast?: { img: string } | null
  flipped?: boolean
  style?: StyleProp<ViewStyle>
}

/** What a beast thinks, in a bubble that comes and goes. */
export function ThoughtBubble({ which, imgSource, text, curBeast, flipped, style }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const texts = typeof text === 'string' ? [text] : (text ?? [])
  const still = useReducedMotion()
  const { bubbles, fade, cycle } = useBubbles()
  if ((which === 'cabin' || which === 'img') && !imgSource) return null

  const large = !which && getBeastInfo('size', curBeast?.img) > 1
  const place: ViewStyle =
    which === 'cabin' ? { alignSelf: 'center' } : { position: 'absolute', bottom: large ? '58%' : '50%', left: responsiveWidth(20) }
  const box: ViewStyle = {
    width: responsiveHeight(20),
    height: responsiveHeight(16),
    pointerEvents: 'none',
    transform: [{ scaleX: flipped ? -1 : 1 }],
  }
  const bubble = (at: 0 | 1 | 2, frame: ViewStyle, picture: PictureName) => (
    <Moving motion={still ? undefined : bubbles[at]} style={[styles.bubble, frame, !still && styles.unseen]}>
      <Picture name={picture} fit="fill" style={StyleSheet.absoluteFill} />
      {at === 2 && (
        <View style={[styles.content, !which && styles.underFood, { transform: [{ scaleX: flipped ? -1 : 1 }] }]}>
          {which === 'cabin' && imgSource && <Picture name={imgSource} size={responsiveHeight(6.5)} />}
          {which === 'img' && imgSource && <Picture name={imgSource} size={responsiveHeight(8)} />}
          {texts.length > 0 && (
            <Label size={which ? 2.6 : 2} weight={800} color={look.ink} align="center" lines={2} style={{ paddingHorizontal: u }}>
              {texts[cycle % texts.length]}
            </Label>
          )}
        </View>
      )}
    </Moving>
  )
  return (
    <Moving motion={still ? fade.inAndOut : fade.out} style={[place, box, style]}>
      {bubble(0, { left: 0, bottom: 0, width: '11%', height: '14%' }, 'ui/cabin/bubble-small')}
      {bubble(1, { left: '9%', bottom: '13%', width: '16%', height: '20%' }, 'ui/cabin/bubble-small')}
      {bubble(2, { right: 0, top: 0, width: '78%', height: '86%' }, which ? 'ui/cabin/bubble-big' : 'ui/cabin/bubble-food')}
    </Moving>
  )
}

/** Three bubbles grow one after another, stay and fade; every five seconds anew. */
function useBubbles() {
  const owner = useOwner()
  const [cycle, setCycle] = useState(0)
  const rests = useRest()
  useEffect(() => (rests ? undefined : owner.every(CYCLE, () => setCycle(last => last + 1))), [owner, rests])
  return useMemo(
    () => ({
      bubbles: [grows(1500, 250), grows(2000, 250), grows(2500, 200)] as const,
      fade: { out: fades(1), inAndOut: fades(0) },
      cycle,
    }),
    [cycle],
  )
}

const sized = (ms: number, size: number) => ({ at: ms / CYCLE, scaleX: size, scaleY: size })
const grows = (from: number, lasts: number): Motion => ({
  poses: [sized(0, 0), sized(from, 0), sized(from + lasts, 1), sized(CYCLE, 1)],
  duration: CYCLE,
  stays: true,
})
const fades = (from: 0 | 1): Motion => ({
  poses: [
    { at: 0, opacity: from },
    { at: 500 / CYCLE, opacity: 1 },
    { at: 4200 / CYCLE, opacity: 1 },
    { at: 4450 / CYCLE, opacity: 0 },
    { at: 1, opacity: 0 },
  ],
  duration: CYCLE,
  stays: true,
})

const styles = StyleSheet.create({
  bubble: { position: 'absolute' },
  unseen: { transform: [{ scale: 0 }] },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  underFood: { justifyContent: 'flex-end', paddingBottom: '10%' },
})
