import { createContext, type ReactNode, useContext, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { type Motion, type Pose, soft } from '../../platform/poses'
import { useLayout, useReducedMotion } from '..'

/** Whether nobody waits for what is still to come. */
const AtOnceContext = createContext(false)
export const useAtOnce = () => useContext(AtOnceContext)

/** What is revealed in here comes one after the other, until a touch shows all of it. Its buttons work as ever. */
export function Ceremony({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const [isAtOnce, setAtOnce] = useState(false)
  const touched = () => {
    setAtOnce(true)
    return false
  }
  return (
    <AtOnceContext value={isAtOnce}>
      <View onStartShouldSetResponderCapture={touched} style={style}>
        {children}
      </View>
    </AtOnceContext>
  )
}

const COMES = 800
const GOES = 200
const BLINKS = 1_500

type Props = {
  children: ReactNode
  /** When it comes, in ms from the opening. */
  at: number
  /** From beyond which edge; otherwise it springs up where it stands. */
  from?: 'left' | 'right'
  /** How long it takes. */
  duration?: number
  style?: StyleProp<ViewStyle>
}

/** Comes in at its time, or with the first touch of its ceremony. */
export function Reveal({ children, at, from, duration = COMES, style }: Props) {
  const { width } = useLayout()
  const still = useReducedMotion()
  const [motion] = useState<Motion>(() => {
    const fade: Pose[] = [
      { at: 0, opacity: 0 },
      { at: still ? 1 : 0.3, opacity: 1 },
      { at: 1, opacity: 1 },
    ]
    const slide = soft([
      { at: 0, x: from === 'left' ? -width / 2 : width / 2 },
      { at: 1, x: 0 },
    ])
    const spring: Pose[] = [0.3, 1.12, 0.95, 1].map((scale, place) => ({ at: [0, 0.6, 0.82, 1][place]!, scaleX: scale, scaleY: scale }))
    return { poses: [...fade, ...(still ? [] : from ? slide : spring)], duration, delay: at }
  })
  const isAtOnce = useAtOnce()
  return (
    <Moving motion={isAtOnce ? undefined : motion} style={style}>
      {children}
    </Moving>
  )
}

/** Keeps the place of what comes at that time, and goes as it comes. */
export function Until({ children, at, style }: Pick<Props, 'children' | 'at' | 'style'>) {
  const [motion] = useState<Motion>({
    poses: [1, 0].map((opacity, place) => ({ at: place, opacity })),
    duration: GOES,
    delay: at,
    stays: true,
  })
  return useAtOnce() ? null : (
    <Moving motion={motion} style={style}>
      {children}
    </Moving>
  )
}

/** Blinks twice, so that nobody misses it. */
export function Blink({ children, at, style }: Pick<Props, 'children' | 'at' | 'style'>) {
  const isAtOnce = useAtOnce()
  const still = useReducedMotion()
  const [motion] = useState<Motion>({
    poses: [1, 0.15, 1, 0.15, 1].map((opacity, place) => ({ at: place / 4, opacity })),
    duration: BLINKS,
    delay: at,
  })
  return (
    <Moving motion={still || isAtOnce ? undefined : motion} style={style}>
      {children}
    </Moving>
  )
}
