import { Label, Picture, useLayout } from '..'

const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const

/** A medal for the first three, a number for the others. */
export function RankMedal({ place, color, size = 4 }: { place: number; color: string; size?: number }) {
  const { u } = useLayout()
  const medal = medals[place - 1]
  return medal ? (
    <Picture name={medal} size={size * 1.6 * u} label={`${place}`} />
  ) : (
    <Label size={size * 0.9} weight={900} color={color} align="center">
      {place}
    </Label>
  )
}
