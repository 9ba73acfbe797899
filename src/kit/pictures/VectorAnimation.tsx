import { useEffect, useState } from 'react'
import { animations } from '../../assets/animations'
import Animation, { type AnimationProps } from '../../platform/animation'
import { lookUp } from '../../rules/lookUp'

type Props = Pick<AnimationProps, 'loop' | 'act'> & {
  /** Its name in `assets/animations.ts`. */
  name: string
  /** Told once it can be seen, or never will be: what moves with it begins then. It has to stay the same function. */
  onReady?: (isReady: true) => void
}

/** An animation of the game by its name. It fills its parent, and there is nothing to see until it has come. */
export function VectorAnimation({ name, onReady, ...play }: Props) {
  const [source, setSource] = useState<object>()
  useEffect(() => {
    let current = true
    if (Object.hasOwn(animations, name))
      void loadNamed(name)
        .then(data => current && setSource(data), console.log)
        .then(() => current && onReady?.(true))
    return () => {
      current = false
    }
  }, [name, onReady])
  return source ? <Animation source={source} {...play} /> : null
}

/** The data of a named animation; a question mark where the game has none of this name. */
export async function loadNamed(name: string): Promise<object> {
  const load = lookUp<() => Promise<object>>(animations, name) ?? animations['question-mark']
  const loaded = (await load()) as { default?: object }
  return withShapes((loaded.default ?? loaded) as Data)
}

/** The kind of layer that has shapes. The others are joints. */
const DRAWN = 4

type Data = { drawnIn?: string; layers: { ty: number; nm: string; shapes?: object }[] }

/** A strike moves the shapes that the breathing beast has: they are in one file only. */
async function withShapes(data: Data): Promise<object> {
  if (!data.drawnIn) return data
  const { layers } = (await loadNamed(data.drawnIn)) as Data
  const shapes = new Map(layers.filter(({ ty }) => ty === DRAWN).map(({ nm, shapes }) => [nm, shapes]))
  return { ...data, layers: data.layers.map(layer => (layer.ty === DRAWN ? { shapes: shapes.get(layer.nm), ...layer } : layer)) }
}
