import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Finger, Label, look, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { OnGround } from '../../kit/beasts/StandingBeast'
import { useNativeDriver } from '../../kit/motion/easing'
import type { BeastKind, TrapArea } from '../../rules/beasts/beastRecords'

/** One flash for each beast that is sighted. */
export const SIGHTING = 1200
const FLASH = { rises: 250, falls: 950 }

type Props = {
  item: TrapArea
  size: { width: number; height: number }
  /** An exploration is left for it. */
  isOpen: boolean
  /** Who has just been seen here: it flashes once for each of its beasts. */
  sighted?: BeastKind
  isPointed: boolean
  onPress: () => void
}

/** One area of the map, with the rarest beast that lives there. */
export function TrapMapArea({ item, size, isOpen, sighted, isPointed, onPress }: Props) {
  const { u } = useLayout()
  const { title, beasts, explored } = item
  const { img } = sighted ?? beasts.reduce((best, kind) => (kind.advantage > best.advantage ? kind : best))
  const side = size.height * 0.5
  const standing: ViewStyle = { position: 'absolute', left: size.width * 0.75 - side / 2, bottom: size.height * 0.2 }
  return (
    <SpringWrapper
      onPress={onPress}
      exact
      toValue={0.96}
      label={`${title}, ${explored ? 'Explored' : 'Unexplored'}`}
      myStyle={[styles.area, size]}
    >
      {explored ? (
        <OnGround size={side} style={standing}>
          <Beast beast={img} type="fullImage" size={side} />
        </OnGround>
      ) : (
        <Label size={10} outline color={isOpen ? look.yellow : '#b9aaf5'} style={{ marginBottom: 4 * u }}>
          {'?'}
        </Label>
      )}
      {sighted && <Flashes count={beasts.length} />}
      <NameSign title={title} isExplored={!!explored} foot={size.height * 0.035} />
      {isPointed && (
        <View style={[styles.pointer, { left: size.width / 2 - 13 * u, top: size.height / 2 - 13 * u }]}>
          <Finger />
        </View>
      )}
    </SpringWrapper>
  )
}

const signs = {
  explored: { back: '#fff3d3', lip: '#e8c98c', text: look.ink },
  unexplored: { back: '#4a3a9c', lip: '#3a2d80', text: '#e6deff' },
}

/** Its foot stays where it is: a long name takes a second line above. */
function NameSign({ title, isExplored, foot }: { title: string; isExplored: boolean; foot: number }) {
  const { u } = useLayout()
  const { back, lip, text } = signs[isExplored ? 'explored' : 'unexplored']
  const sign: ViewStyle = {
    position: 'absolute',
    bottom: foot,
    maxWidth: '90%',
    minHeight: 5 * u,
    justifyContent: 'center',
    paddingHorizontal: 1.6 * u,
    paddingTop: 0.3 * u,
    paddingBottom: 0.9 * u,
    borderRadius: 1.4 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: back,
    boxShadow: `inset 0 ${-0.8 * u}px 0 ${lip}`,
  }
  return (
    <View style={sign}>
      <Label size={2.9} weight={800} color={text} lines={1} align="center">
        {title}
      </Label>
    </View>
  )
}

function Flashes({ count }: { count: number }) {
  const still = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const to = (toValue: number, duration: number) => Animated.timing(opacity, { toValue, duration, useNativeDriver })
    const flashing = Animated.loop(Animated.sequence([to(still ? 0.4 : 1, FLASH.rises), to(0, FLASH.falls)]), { iterations: count })
    flashing.start()
    return () => flashing.stop()
  }, [opacity, count, still])
  return <Animated.View style={[StyleSheet.absoluteFill, styles.flash, { opacity }]} />
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  pointer: { position: 'absolute', pointerEvents: 'none' },
  // Its light ends in the clouds around the area.
  flash: { margin: '2%', borderRadius: '16%', backgroundColor: '#ffffff', boxShadow: '0 0 16px 6px #ffffff', pointerEvents: 'none' },
})
