import { memo, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { getRandomNumber } from '../rules/chance'
import { type PosedPart, readDrawing } from './animationParts'
import { Moving } from './moving'
import { endless, type Motion, standing } from './poses'
import { Vector } from './vector'

/** Something to be shown once. A new object is a new performance. */
export type Act = {
  /** A named stretch of the drawing; its own motion without one. */
  name?: string
  /** In milliseconds; its natural length without one. */
  duration?: number
  /** The drawing stays as the act leaves it. */
  stays?: boolean
}

export type AnimationProps = {
  /** The drawing as parsed data. */
  source: object
  /** Moves without end by itself, but for the acts. */
  loop?: boolean
  /** Given, even as null, the drawing stands still between acts. Without it and without `loop` it plays once. */
  act?: Act | null
  /** How far from its middle the opponent stands, in points. */
  reach?: number
  /** Called when the first frame stands. */
  onReady?: () => void
}

type Size = { width: number; height: number }
const once: Act = { stays: true }

/** A vector animation that fills its parent, scaled to fit. Each of its parts is drawn once and then only moved. */
export default function Animation({ source, loop = false, act, reach, onReady }: AnimationProps) {
  const [size, setSize] = useState<Size>()
  const drawing = readDrawing(source)
  const { w, h, reach: drawn } = drawing.source
  const scale = size ? Math.min(size.width / w, size.height / h) : 0
  const extra = scale && reach && drawn ? reach / scale - drawn : 0

  const shown = useShown(act === undefined && !loop ? once : act, drawing.stretch(act?.name).duration)
  const { from, to, duration } = drawing.stretch(shown?.name)
  const parts = useMemo(() => (scale ? drawing.pose(from, to, { scale, extra }) : []), [drawing, from, to, scale, extra])
  // Who stands side by side doesn't blink in time.
  const [delay] = useState(() => getRandomNumber(0, 800))
  const run = useMemo(() => {
    if (shown) return { duration: shown.duration ?? duration, stays: shown.stays }
    return loop ? { duration, delay, times: endless } : undefined
  }, [shown, loop, duration, delay])

  const ready = useRef(onReady)
  ready.current = onReady
  useEffect(() => {
    if (scale) ready.current?.()
  }, [scale])
  const stage: ViewStyle | undefined = size && {
    position: 'absolute',
    left: (size.width - w * scale) / 2,
    top: (size.height - h * scale) / 2,
  }
  return (
    <View style={[StyleSheet.absoluteFill, styles.still]} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <View style={stage}>
        {/* biome-ignore lint/suspicious/noArrayIndexKey: a drawing's parts never change their places. */}
        {parts.map((part, place) => part && <Part key={place} part={part} run={run} />)}
      </View>
    </View>
  )
}

/** The act that is on, until it is over. */
function useShown(act: Act | null | undefined, natural: number): Act | undefined {
  const [over, setOver] = useState<Act>()
  useEffect(() => {
    if (!act || act.stays) return
    const timer = setTimeout(() => setOver(act), act.duration ?? natural)
    return () => clearTimeout(timer)
  }, [act, natural])
  return act && act !== over ? act : undefined
}

const Part = memo(({ part, run }: { part: PosedPart; run?: Omit<Motion, 'poses'> }) => {
  const { poses, shapes, box, width, height } = part
  const motion = useMemo(() => (run && poses.length > 1 ? { poses, ...run } : undefined), [poses, run])
  const style = useMemo(() => [styles.part, { width, height }, standing(poses)], [poses, width, height])
  // A new motion draws nothing anew.
  const drawing = useMemo(() => <Vector shapes={shapes} box={box} width={width} height={height} />, [shapes, box, width, height])
  return (
    <Moving motion={motion} skews style={style}>
      {drawing}
    </Moving>
  )
})

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  part: { position: 'absolute', left: 0, top: 0 },
})
