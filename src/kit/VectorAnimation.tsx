import { lazy, Suspense, useEffect, useState } from 'react'
import type { Animated } from 'react-native'
import { animations } from '../assets/animations'
import { lookUp } from '../rules/lookUp'

const Player = lazy(() => import('../platform/animation'))

type Props = {
  /** Its name in `assets/animations.ts`. */
  name: string
  loop?: boolean
  /** 0 to 1: shows this part of its length. Without it and without `loop` it plays once. */
  progress?: Animated.Value
}

/** An animation of the game by its name. It fills its parent, and there is nothing to see until it has come. */
export function VectorAnimation({ name, loop, progress }: Props) {
  const [source, setSource] = useState<object>()
  useEffect(() => {
    let current = true
    if (Object.hasOwn(animations, name)) loadNamed(name).then(data => current && setSource(data), console.log)
    return () => {
      current = false
    }
  }, [name])
  return source ? (
    <Suspense>
      <Player source={source} loop={loop} progress={progress} />
    </Suspense>
  ) : null
}

/** The data of a named animation; a question mark where the game has none of this name. */
export async function loadNamed(name: string): Promise<object> {
  const load = lookUp<() => Promise<object>>(animations, name) ?? animations['question-mark']
  const loaded = (await load()) as { default?: object }
  return loaded.default ?? loaded
}
