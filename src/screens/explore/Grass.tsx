import { useMemo } from 'react'
import { useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { soft } from '../../platform/poses'
import { Vector } from '../../platform/vector'

/** Left foot, height, lean and colour of each blade, on a ground that is 100 wide. */
const blades = Array.from({ length: 21 }, (_, i) => ({
  foot: i * 5 - 3,
  tall: 9 + ((i * 7) % 5) * 2 - Math.abs(((i * 3) % 8) - 4) * 0.8,
  lean: ((i * 5) % 7) - 3,
}))
const blade = ({ foot, tall, lean }: (typeof blades)[number]) =>
  `M${foot} 18Q${foot + 1.4 + lean * 0.3} ${18 - tall * 0.6} ${foot + 3 + lean} ${18 - tall}Q${foot + 5 + lean * 0.2} ${18 - tall * 0.4} ${foot + 7} 18z`
const shapes = [
  {
    d: blades
      .filter((_, i) => i % 2)
      .map(blade)
      .join(''),
    fill: '#3f9a3c',
  },
  {
    d: blades
      .filter((_, i) => !(i % 2))
      .map(blade)
      .join(''),
    fill: '#5cbb4c',
  },
]

/** So far, of the width, the outer blades lean over the ground's ends. */
const BESIDE = 0.07

/** It still sways where something has just come out of it. */
export function Grass({ width }: { width: number }) {
  const still = useReducedMotion()
  const sway = useMemo(() => {
    const leans = [0, 7, -5, 3, -2, 0]
    return { poses: soft(leans.map((skew, place) => ({ at: place / 5, skew }))), duration: 1800, delay: 250 }
  }, [])
  return (
    <Moving
      motion={still ? undefined : sway}
      skews
      style={{ position: 'absolute', left: -width * BESIDE, bottom: 0, transformOrigin: 'bottom', pointerEvents: 'none' }}
    >
      <Vector box={[-100 * BESIDE, 0, 100 + 200 * BESIDE, 18]} shapes={shapes} width={width * (1 + 2 * BESIDE)} height={width * 0.18} />
    </Moving>
  )
}
