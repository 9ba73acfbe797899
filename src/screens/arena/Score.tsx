import { Label, look } from '../../kit'

type Props = { wins?: number | string; losses?: number | string; size?: number; onDark?: boolean }

/** "52-23", the wins in green and the losses in red. */
export const Score = ({ wins = 0, losses = 0, size = 3.6, onDark }: Props) => (
  <Label size={size} weight={900} color={onDark ? look.white : look.ink} lines={1} align="center">
    <Label size={size} weight={900} color={onDark ? '#8df07a' : '#1d7a2a'}>
      {wins}
    </Label>
    {'-'}
    <Label size={size} weight={900} color={onDark ? '#ff9a8f' : '#c1271f'}>
      {losses}
    </Label>
  </Label>
)
