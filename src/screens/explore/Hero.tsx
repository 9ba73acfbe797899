import { useMemo } from 'react'
import { View } from 'react-native'
import { Moving } from '../../platform/moving'
import { type Motion, soft } from '../../platform/poses'
import type { Direction } from '../../rules/island/mapRecords'
import { getCharacter } from '../../rules/school/characters'
import { ringBelow, Shadow } from './Figures'
import type { Cell } from './grid'
import { Sprite } from './Sprite'

const STEPS = 9
const rowsOfSheet: Record<Direction, number> = { up: 0, down: 1, left: 2, right: 2 }
/** In the lower half of the sheet the hero stands. */
const STANDING = 3

type Walker = { character: string; facing: Direction; isWalking: boolean; size: number; perSecond?: number }

/** The hero on the spot, in a square box. */
export const HeroSprite = ({ character, facing, isWalking, size, perSecond = isWalking ? 13 : 8 }: Walker) => (
  <Sprite
    sheet={getCharacter(character).animation?.source ?? 'explore/chars/brownhairguywalk'}
    columns={STEPS}
    rows={6}
    first={(rowsOfSheet[facing] + (isWalking ? 0 : STANDING)) * STEPS}
    steps={STEPS}
    perSecond={perSecond}
    width={size}
    height={size}
    flip={facing === 'left'}
    isVital={isWalking}
  />
)

type Props = Walker & {
  at: Cell
  motion?: Motion
  /** Somebody stands right above, whom the hero would hide. */
  isBelowSomebody: boolean
}

export function Hero({ at, motion, size, isBelowSomebody, ...walker }: Props) {
  const isInTheWay = !walker.isWalking && isBelowSomebody
  const aside = useMemo(() => (isInTheWay ? stepAside(size) : undefined), [isInTheWay, size])
  return (
    <Moving
      motion={motion}
      style={{ position: 'absolute', left: 0, top: 0, transform: [{ translateX: at.x * size }, { translateY: at.y * size }] }}
    >
      <Moving motion={aside}>
        <Shadow size={size} />
        <View style={[ringBelow(size), own, { boxShadow: `0 0 0 ${0.05 * size}px #0078e0` }]} />
        <View style={{ position: 'absolute', left: -0.75 * size, top: -1.5 * size }}>
          <HeroSprite {...walker} size={2.5 * size} />
        </View>
      </Moving>
    </Moving>
  )
}

/** Among all who stand there, this one is the player. */
const own = { borderColor: '#ffffff', backgroundColor: 'rgba(0,148,255,.45)' }

/** Whoever stands above the hero is seen from head to foot. */
const stepAside = (size: number): Motion => ({
  poses: soft([
    { at: 0, x: 0, y: 0 },
    { at: 1, x: -0.95 * size, y: 0.2 * size },
  ]),
  duration: 200,
  stays: true,
})
