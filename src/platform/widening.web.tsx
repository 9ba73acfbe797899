import { useLayoutEffect, useRef } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { WideningProps } from './widening'

const ease = 'cubic-bezier(.455,.03,.515,.955)'

/** The browser widens it by itself, without a script that draws it anew at every frame. */
export function Widening({ percent, duration, style, ...view }: WideningProps) {
  const bar = useRef<View>(null)
  const first = useRef(duration).current
  useLayoutEffect(() => {
    const element = bar.current as unknown as HTMLElement
    if (first) element.animate([{ offset: 0, width: '0%' }], { duration: first, easing: ease })
  }, [first])
  const widens = { transitionProperty: 'width', transitionDuration: `${duration}ms`, transitionTimingFunction: ease } as ViewStyle
  return <View {...view} ref={bar} style={[style, widens, { width: `${percent}%` }]} />
}
