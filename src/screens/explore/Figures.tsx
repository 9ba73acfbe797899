import { memo, useMemo } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Beast, Picture, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { extractRoadLevel, getNextBeast } from '../../rules/beasts/legendaryBeasts'
import type { MapAnimation } from '../../rules/island/mapRecords'
import { lookUp } from '../../rules/lookUp'
import { characters } from '../../rules/school/characters'
import type { GradeValue } from '../../rules/values'
import { Sprite } from './Sprite'

type Props = { figures: readonly MapAnimation[]; level: 1 | 2; size: number; grade: GradeValue; version: number }

/** Whoever stands on the map, and the waterfalls: below the hero on level 1, above on level 2. */
export const Figures = memo(({ figures, level, size, grade, version }: Props) =>
  figures
    .filter(figure => figure.level === level)
    .map(figure => {
      const key = `${figure.x},${figure.y} ${figure.which}`
      if (figure.which === 'waterfall') return <Waterfall key={key} {...figure} size={size} />
      if (figure.which !== 'randomRoadBeast') return <Person key={key} {...figure} size={size} />
      const stage = extractRoadLevel(grade) - 1
      const isHere = level === 1 && stage % 10 === figure.index && Math.floor(stage / 10) === version
      return isHere && <RoadBeast key={key} {...figure} size={size} beast={getNextBeast(stage + 1)} />
    }),
)

type Figure = MapAnimation & { size: number }

const Waterfall = ({ x, y, size }: Figure) => (
  <Sprite
    sheet="explore/chars/waterfall"
    columns={4}
    rows={2}
    steps={7}
    perSecond={12}
    width={2 * size}
    height={3 * size}
    style={{ position: 'absolute', left: x * size, top: (y + 0.03) * size }}
  />
)

export const Shadow = ({ size }: { size: number }) => {
  const oval: ViewStyle = {
    position: 'absolute',
    left: 0.03 * size,
    top: 0.82 * size,
    width: 0.95 * size,
    height: 0.21 * size,
    borderRadius: size,
    backgroundColor: 'rgba(42,26,58,.28)',
  }
  return <View style={oval} />
}

/** Around the feet of whoever matters on the map. */
export const ringBelow = (size: number): ViewStyle => ({
  position: 'absolute',
  left: -0.16 * size,
  top: 0.72 * size,
  width: 1.32 * size,
  height: 0.44 * size,
  borderRadius: '50%',
  borderWidth: 0.07 * size,
})
/** Of those who can be spoken to. */
const lit = { borderColor: '#fff6c9', backgroundColor: 'rgba(255,200,61,.6)' }

/** People stand at the upper edge of their cells: the hero who talks to them from below doesn't hide their faces. */
const BACK = 0.25

function Person({ x, y, which, position = 'down', size }: Figure) {
  const still = useReducedMotion()
  const picture = lookUp(characters, which)?.[position]
  // Not all in step.
  const duration = 2400 + ((x * 7 + y * 3) % 5) * 150
  const breath = useMemo(() => ({ poses: breathing, duration, times: endless }), [duration])
  if (!picture) return null
  return (
    <View style={{ position: 'absolute', left: x * size, top: (y - BACK) * size }}>
      <View style={{ top: size }}>
        <View style={[ringBelow(size), lit]} />
        <Shadow size={size} />
      </View>
      <Moving
        motion={still ? undefined : breath}
        style={{ position: 'absolute', left: -0.125 * size, top: -0.4 * size, transformOrigin: 'bottom' }}
      >
        <Picture name={picture.source} fit="fill" flip={picture.flipped} style={{ width: 1.25 * size, height: 2.5 * size }} />
      </Moving>
    </View>
  )
}

const breathing = soft([
  { at: 0, scaleY: 1 },
  { at: 0.5, scaleY: 1.02 },
  { at: 1, scaleY: 1 },
])

const RoadBeast = ({ x, y, position, size, beast }: Figure & { beast: string }) => (
  <View style={{ position: 'absolute', left: x * size, top: (y - 0.2) * size }}>
    <Shadow size={1.25 * size} />
    <Beast beast={beast} type="fullImage" size={1.25 * size} reverse={position === 'left'} />
  </View>
)
