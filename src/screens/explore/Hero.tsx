import { useMemo } from 'react'
import { View } from 'react-native'
import { Moving } from '../../platform/moving'
import { type Motion, soft } from '../../platform/poses'
import type { Direction } from '../../rules/island/mapRecords'
import { getCharacter } from '../../rules/school/characters'
import { Shadow } from './Figures'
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

type Props = Walker & { at: Cell; motion?: Motion }

export function Hero({ at, motion, size, ...walker }: Props) {
  const looksUp = !walker.isWalking && walker.facing === 'up'
  const back = useMemo(() => (looksUp ? stepBack(size) : undefined), [looksUp, size])
  return (
    <Moving
      motion={motion}
      style={{ position: 'absolute', left: 0, top: 0, transform: [{ translateX: at.x * size }, { translateY: at.y * size }] }}
    >
      <Moving motion={back}>
        <Shadow size={size} />
        <View style={{ position: 'absolute', left: -0.75 * size, top: -1.5 * size }}>
          <HeroSprite {...walker} size={2.5 * size} />
        </View>
      </Moving>
    </Moving>
  )
}

/** Whoever stands above the hero shows their face. */
const stepBack = (size: number): Motion => ({
  poses: soft([
    { at: 0, y: 0 },
    { at: 1, y: 0.35 * size },
  ]),
  duration: 200,
  stays: true,
})
