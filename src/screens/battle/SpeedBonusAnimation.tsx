import { useMemo } from 'react'
import type { ViewStyle } from 'react-native'
import { Label, look, Panel, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import type { Motion } from '../../platform/poses'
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

const GROWS = 200
const FADES = 400

/** What a quick answer was worth, rising between the beasts. */
export function SpeedBonusAnimation(props: Props) {
  const { showPlayerAttackTime, attackTime, attackNowNumber, attack, voiceSwitch, isTraining, distance, time = 1200 } = props
  const { u, responsiveHeight } = useLayout()
  const still = useReducedMotion()
  const far = still ? 0 : responsiveHeight(distance)
  const motion = useMemo(() => rising(far, time), [far, time])
  const { bonus, color, color1 } = getBonus(attackTime, attackNowNumber, attack, voiceSwitch)
  const isLate = props.gameScreen === 'arenaBattleDefend' && attackTime >= props.opponentAttackTime
  if (color === 'red' || isLate) return null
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
  const isRight = showPlayerAttackTime === 'correct'
  // A beast may leap past behind it.
  const plate: ViewStyle = { alignItems: 'center', paddingHorizontal: 3 * u, paddingTop: 0.4 * u, paddingBottom: u, borderRadius: 2.6 * u }
  return (
    <Moving motion={motion} style={band}>
      <Panel kind="night" style={plate}>
        {isRight && (
          <Label size={5} outline>
            <Label size={5} outline color={color1}>{`+${bonus}`}</Label>
            {' attack'}
          </Label>
        )}
        <Label size={isRight ? 3.9 : 5} outline color={isRight ? look.white : '#ff5a4d'}>
          {isRight ? `Speed Bonus${color === 'green' ? '!' : ''}` : 'Incorrect'}
        </Label>
      </Panel>
    </Moving>
  )
}

function rising(far: number, time: number): Motion {
  const duration = time + FADES
  const grown = { scaleX: 1, scaleY: 1 }
  return {
    poses: [
      { at: 0, y: far, scaleX: 0.3, scaleY: 0.3 },
      { at: GROWS / duration, y: far, ...grown },
      { at: (GROWS + time) / duration, y: -far, ...grown },
      { at: 1, y: -far, ...grown },
      { at: 0, opacity: 1 },
      { at: time / duration, opacity: 1 },
      { at: 1, opacity: 0 },
    ],
    duration,
    stays: true,
  }
}
