import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import Animation, { type Act } from '../../platform/animation'
import { useRemote } from '../../platform/remote'
import { useLayout } from '../layout'
import { useReducedMotion } from '../motion/easing'
import { Picture } from '../pictures/Picture'
import { getAnimationAsset, loadAnimation } from './animationSource'
import type { BeastProps, MovingType } from './Beast'
import { findKind } from './findKind'
import { mirrored } from './mirrored'

/** A strike's drawing is so many times as wide as it is high. The beast stands in its middle and leaps to its end. */
const LEAP = 3.4

type Props = BeastProps & { beast: string; type: MovingType }

export function BeastAnimation(props: Props) {
  const { beast, type, reverse, pointerEvents = 'auto' } = props
  const still = useReducedMotion()
  const source = useSource(props)
  const strike = useStrike(props)
  const [ready, setReady] = useState<object>()
  const [hidden, setHidden] = useState(false)
  if (type === 'nullAnimation' && !hidden) setHidden(true)

  const idle = type === 'idle'
  const box = mirrored(usePlace(props, idle), reverse)
  if (hidden) return <View style={[box, { opacity: 0, pointerEvents: 'none' }]} />
  const moves = source && !(idle && still)
  return (
    <View style={[box, { pointerEvents: idle ? pointerEvents : 'none' }]}>
      {(!moves || ready !== source) && (
        <Picture name={findKind(beast).fullImage} style={idle ? StyleSheet.absoluteFill : styles.standing} />
      )}
      {moves && (
        <Animation
          key={idle ? 'idle' : type === 'attack1' ? 'once' : 'strikes'}
          source={source}
          loop={idle}
          act={idle ? props.act : type === 'attack1' ? undefined : strike}
          reach={props.reach}
          onReady={() => setReady(source)}
        />
      )}
    </View>
  )
}

/** The animation is chosen when the beast appears or changes, by what it does at that moment. */
function useSource({ beast, type, index, isEnemy, finishedLoading }: Props): object | undefined {
  const remote = useRemote()
  const [loaded, setLoaded] = useState<{ beast: string; data: object }>()
  const live = useRef({ type, index, isEnemy, finishedLoading, remote })
  live.current = { type, index, isEnemy, finishedLoading, remote }
  useEffect(() => {
    let current = true
    const { type, remote } = live.current
    if (type === 'nullAnimation') return
    const { asset, standBy } = getAnimationAsset(beast, type === 'idle' ? 'idle' : 'attack')
    loadAnimation(asset, remote, standBy).then(
      data => {
        // The answer for a former beast comes too late.
        if (!current) return
        setLoaded({ beast, data })
        live.current.finishedLoading?.(live.current.index, live.current.isEnemy)
      },
      error => console.log('no animation', beast, error),
    )
    return () => {
      current = false
    }
  }, [beast])
  return loaded?.beast === beast ? loaded.data : undefined
}

/** A new strike each time the type turns to "attack"; at its start it says that the beast waits again. */
function useStrike({ type, attackSpeed = 0, setAttack, orderedBeasts, onBeastIndex, index }: Props): Act | null {
  const [strike, setStrike] = useState<Act | null>(null)
  const live = useRef({ attackSpeed, setAttack, mine: !orderedBeasts || onBeastIndex === index })
  live.current = { attackSpeed, setAttack, mine: !orderedBeasts || onBeastIndex === index }
  useEffect(() => {
    const { attackSpeed, setAttack, mine } = live.current
    if (type !== 'attack' || !setAttack || !mine) return
    setStrike({ duration: attackSpeed * 3 })
    setAttack('attackWait')
  }, [type])
  return strike
}

/** Kinds differ in size and stand a little aside, so that all of them look right on one ground. */
function usePlace({ beast, size, style, reverse, bottom, noScale, ignoreSide }: Props, idle: boolean): ViewStyle {
  const { responsiveHeight } = useLayout()
  const kind = findKind(beast)
  const scale = noScale ? 1 : kind.size
  const own: ViewStyle = StyleSheet.flatten(style) ?? {}
  const side = size === undefined ? responsiveHeight(5) : size * scale
  if (!idle) return { width: side * (size === undefined ? 1 : LEAP), height: side, ...own }
  const aside = ignoreSide ? 0 : kind.side
  const edge = reverse ? 'right' : 'left'
  const place: ViewStyle = { width: side, height: side }
  if (aside && size !== undefined) place[edge] = size * aside
  if (bottom !== undefined) place.bottom = bottom * scale
  if (kind.top) place.top = kind.top * kind.size
  Object.assign(place, own)
  if (aside && typeof own.width === 'number') place[edge] = own.width * aside
  return place
}

const styles = StyleSheet.create({
  standing: { position: 'absolute', left: `${(100 - 100 / LEAP) / 2}%`, width: `${100 / LEAP}%`, top: 0, bottom: 0 },
})
