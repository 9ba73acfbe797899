import { useEffect, useState } from 'react'
import { Animated, Easing, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { useNativeDriver, useReducedMotion } from '../../kit/motion/easing'
import { getBonus } from '../../rules/battles/answerSpeed'

type Props = {
  showPlayerAttackTime: 'correct' | 'incorrect'
  attackTime: number
  attackNowNumber: number
  attack: number
  voiceSwitch: boolean
  gameScreen: string
  opponentAttackTime: number
  isTraining?: boolean
  /** How far it rises from the middle, in percent of the height. */
  distance: number
  /** Milliseconds until it fades. */
  time?: number
}

const FADES = 400

/** What a quick answer was worth, rising between the beasts. */
export function SpeedBonusAnimation(props: Props) {
  const { showPlayerAttackTime, attackTime, attackNowNumber, attack, voiceSwitch, isTraining, distance, time = 1200 } = props
  const { responsiveHeight } = useLayout()
  const still = useReducedMotion()
  const [rise] = useState(() => new Animated.Value(0))
  const [size] = useState(() => new Animated.Value(0.3))
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const to = (value: Animated.Value, toValue: number, duration: number, delay = 0, easing = Easing.linear) =>
      Animated.timing(value, { toValue, duration, delay, easing, useNativeDriver })
    const show = Animated.parallel([
      to(size, 1, 200, 0, Easing.in(Easing.cubic)),
      to(rise, still ? 0 : 1, time, 200),
      to(opacity, 0, FADES, time),
    ])
    show.start()
    return () => show.stop()
  }, [rise, size, opacity, time, still])

  const { bonus, color, color1 } = getBonus(attackTime, attackNowNumber, attack, voiceSwitch)
  const isLate = props.gameScreen === 'arenaBattleDefend' && attackTime >= props.opponentAttackTime
  if (color === 'red' || isLate) return null
  const far = responsiveHeight(distance)
  const band: ViewStyle = {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // Below the potion, in training above the button that stands there, and in a test above the grade.
    height: isTraining ? '56%' : props.gameScreen === 'placementTest' ? '82%' : '84%',
    zIndex: 7,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  }
  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [far, -far] })
  const isRight = showPlayerAttackTime === 'correct'
  return (
    <Animated.View style={[band, { opacity, transform: [{ translateY }, { scale: size }] }]}>
      {isRight && (
        <Label size={5} outline>
          <Label size={5} outline color={color1}>{`+${bonus}`}</Label>
          {' attack'}
        </Label>
      )}
      <Label size={isRight ? 3.9 : 5} outline color={isRight ? look.white : '#ff5a4d'}>
        {isRight ? `Speed Bonus${color === 'green' ? '!' : ''}` : 'Incorrect'}
      </Label>
    </Animated.View>
  )
}
