import { Label, look } from '..'

type Count = number | string
type Props = { wins?: Count; losses?: Count; ties?: Count; size?: number; onDark?: boolean }

/** "52-23", or with ties "9-1-0": wins in green, losses in red. */
export const Score = ({ wins = 0, losses = 0, ties, size = 3.6, onDark }: Props) => {
  const count = (number: Count, color: string) => (
    <Label size={size} weight={900} color={color}>
      {number}
    </Label>
  )
  return (
    <Label size={size} weight={900} color={onDark ? look.white : look.ink} lines={1} align="center">
      {count(wins, onDark ? '#8df07a' : '#1d7a2a')}
      {'-'}
      {count(losses, onDark ? '#ff9a8f' : '#c1271f')}
      {ties !== undefined && '-'}
      {ties !== undefined && count(ties, look.nothing)}
    </Label>
  )
}
