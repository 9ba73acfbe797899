import LottieView from 'lottie-react-native'
import { useEffect, useRef } from 'react'
import { Animated, StyleSheet } from 'react-native'

export type AnimationProps = {
  /** The drawing as parsed data. */
  source: object
  /** Plays without end by itself. */
  loop?: boolean
  /** 0 to 1: shows the frame at this part of the length. Without it and without `loop` it plays once. */
  progress?: Animated.Value
  /** Called when the first frame stands. */
  onReady?: () => void
}

const Player = Animated.createAnimatedComponent(LottieView)
type Data = React.ComponentProps<typeof LottieView>['source']

/** A vector animation that fills its parent, scaled to fit. */
export default function Animation({ source, loop = false, progress, onReady }: AnimationProps) {
  const ready = useRef(onReady)
  ready.current = onReady
  useEffect(() => ready.current?.(), [])
  return (
    <Player
      source={source as Data}
      autoPlay={!progress}
      loop={loop}
      progress={progress}
      resizeMode="contain"
      style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
    />
  )
}
