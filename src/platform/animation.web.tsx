import lottie from 'lottie-web/build/player/lottie_light'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AnimationProps } from './animation'

/** A vector animation that fills its parent, scaled to fit. */
export default function Animation({ source, loop = false, progress, onReady }: AnimationProps) {
  const container = useRef<View>(null)
  const ready = useRef(onReady)
  ready.current = onReady
  useEffect(() => {
    const start = () => {
      const player = lottie.loadAnimation({
        container: container.current as unknown as Element,
        renderer: 'svg',
        loop,
        autoplay: !progress,
        // The player writes into what it is given.
        animationData: structuredClone(source),
      })
      const show = (part: number) => player.goToAndStop(part * (player.totalFrames - 1), true)
      player.addEventListener('DOMLoaded', () => ready.current?.())
      const listener = progress?.addListener(({ value }) => show(value))
      if (progress) show(0)
      return () => {
        if (listener) progress?.removeListener(listener)
        player.destroy()
      }
    }
    if (!loop) return start()
    // Building the drawing takes a while: the screen around it is shown first.
    let stop: (() => void) | undefined
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => {
        stop = start()
      })
    })
    return () => {
      cancelAnimationFrame(frame)
      stop?.()
    }
  }, [source, loop, progress])
  return <View ref={container} style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]} />
}
