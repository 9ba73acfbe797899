import { useContext, useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Picture, useLayout, useReducedMotion } from '../../kit'
import { useNativeDriver } from '../../kit/motion/easing'
import { useOwner } from '../../platform/owner'

const UNTIL_HINT = 3_000
const PAUSE = 1_000
const TIMES = 10

/** Tells a newcomer how a book is read, and a little later that it goes on below. */
export function ScrollHint({ isDone }: { isDone: boolean }) {
  const { responsiveWidth, u } = useLayout()
  const game = useContext(GameContext)
  const owner = useOwner()
  const still = useReducedMotion()
  const [isShown, setShown] = useState(false)
  const [nod] = useState(() => new Animated.Value(0))
  useEffect(() => {
    game.setCustom('showAlert', 'Click words to translate them and if you read long enough you can collect points.')
    return owner.after(UNTIL_HINT, () => setShown(true))
  }, [game, owner])
  useEffect(() => {
    if (!isShown || still) return
    const once = Animated.sequence([
      Animated.timing(nod, { toValue: 1, duration: PAUSE, useNativeDriver }),
      Animated.timing(nod, { toValue: 0, duration: 0, delay: PAUSE, useNativeDriver }),
    ])
    const nodding = Animated.loop(once, { iterations: TIMES })
    nodding.start()
    return () => nodding.stop()
  }, [isShown, still, nod])
  if (!isShown || isDone) return null
  const size = 12 * u
  const scale = nod.interpolate({ inputRange: [0, 0.1, 0.3, 0.9, 1], outputRange: [1, 0.9, 1.1, 1.1, 1] })
  const swings = [0, 0.1, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1]
  const rotate = nod.interpolate({ inputRange: swings, outputRange: [0, -3, 3, -3, 3, -3, 3, -3, 3, 0].map(turn => `${turn}deg`) })
  return (
    <Animated.View style={[styles.hint, { left: responsiveWidth(50) - size / 2, bottom: 2 * u, transform: [{ scale }, { rotate }] }]}>
      <Picture name="ui/vocab/back-button" size={size} style={styles.down} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  hint: { position: 'absolute', pointerEvents: 'none' },
  down: { transform: [{ rotate: '270deg' }] },
})
