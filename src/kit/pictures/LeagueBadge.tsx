import type { ViewStyle } from 'react-native'
import { Vector } from '../../platform/vector'
import { lookUp } from '../../rules/lookUp'
import { useLayout } from '..'
import { look } from '../colors'
import { signs } from './signs'

const leagues: Record<string, string> = { Bronze: 'rgb(178, 110, 44)', Silver: 'silver', Gold: 'gold' }

/** The star of a player's tournament league. `size` in points. */
export function LeagueBadge({ league, size, style }: { league?: string | null; size: number; style?: ViewStyle }) {
  const { u } = useLayout()
  const color = lookUp(leagues, league) ?? 'black'
  const d = signs.star
  return (
    <Vector
      box={[-1, -1, 26, 26]}
      shapes={[
        { d, fill: look.ink, stroke: look.ink, strokeWidth: 2.6 },
        { d, fill: color },
      ]}
      width={size || 4 * u}
      height={size || 4 * u}
      style={{ flexShrink: 0, ...style }}
    />
  )
}
