import { memo, useCallback, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useOwner } from '../app/owner'
import { Beast } from '../kit'

type Props = {
  beast: string
  /** Its height in points. */
  size: number
  /** Looks to the right. */
  reverse?: boolean
  /** A third of a strike's length in milliseconds. */
  attackSpeed: number
  animation: 'attackWait' | 'attack'
  setAnimation: (animation: 'attackWait') => void
  /** The battle has been left: nothing is to be seen. */
  isGone: boolean
}

/** A beast that breathes while it waits, and leaps when it strikes. */
export const BattleBeast = memo(({ beast, size, reverse, attackSpeed, animation, setAnimation, isGone }: Props) => {
  const owner = useOwner()
  const [strikes, setStrikes] = useState(false)
  const stop = useRef<() => void>(undefined)
  const begin = useCallback(
    (next: 'attackWait') => {
      setAnimation(next)
      setStrikes(true)
      stop.current?.()
      stop.current = owner.after(3 * attackSpeed, () => setStrikes(false))
    },
    [setAnimation, attackSpeed, owner],
  )
  const shown = (on: boolean): ViewStyle => ({ opacity: on ? 1 : 0 })
  return (
    <View style={[styles.middle, { height: size }]}>
      <View style={[styles.layer, shown(!strikes)]}>
        <Beast beast={beast} type={isGone ? 'nullAnimation' : 'idle'} size={size} reverse={reverse} ignoreSide pointerEvents="none" />
      </View>
      <View style={[styles.layer, shown(strikes)]}>
        <Beast
          beast={beast}
          type={isGone ? 'nullAnimation' : animation}
          size={size}
          reverse={reverse}
          attackSpeed={attackSpeed}
          setAttack={begin}
        />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  middle: { width: 0, alignItems: 'center', pointerEvents: 'none' },
  layer: { position: 'absolute', bottom: 0, alignItems: 'center' },
})
