import { View } from 'react-native'
import { type Shape, Vector } from '../../platform/vector'
import { lookUp } from '../../rules/lookUp'
import { getFlagIcon } from '../../rules/texts/countries'
import { Label, look, useLayout } from '..'

const across = (...colors: string[]): Shape[] => colors.map((fill, band) => ({ d: field(0, (20 / colors.length) * band, 30, 20), fill }))
const upright = (...colors: string[]): Shape[] => colors.map((fill, band) => ({ d: field(10 * band, 0, 30, 20), fill }))
const field = (left: number, top: number, right: number, bottom: number) => `M${left} ${top}H${right}V${bottom}H${left}Z`
const disc = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`

const stars = [4, 8.5].flatMap(y => [3, 7, 11].map(x => disc(x, y - 1, 0.9))).join('')

/** On a field of 30 to 20. Many devices have no flags among their letters. */
const flags: Record<string, Shape[]> = {
  '🇪🇸': [
    { d: field(0, 0, 30, 20), fill: '#c8202f' },
    { d: field(0, 5, 30, 15), fill: '#ffc62e' },
  ],
  '🇫🇷': upright('#2a4b9b', '#ffffff', '#e2353f'),
  '🇩🇪': across('#26222b', '#d92b2b', '#ffcb3d'),
  '🇷🇺': across('#ffffff', '#2b55b0', '#d7323a'),
  '🇮🇹': upright('#1f9a55', '#ffffff', '#d8363f'),
  '🇵🇱': across('#ffffff', '#d8324a'),
  '🇺🇦': across('#2f62c4', '#ffd83a'),
  '🇳🇱': across('#c02c3a', '#ffffff', '#2c4a92'),
  '🇦🇹': across('#d8323c', '#ffffff', '#d8323c'),
  '🇨🇴': across('#ffd83a', '#ffd83a', '#2c4a92', '#d8323c'),
  '🇳🇬': upright('#1f8f55', '#ffffff', '#1f8f55'),
  '🇲🇽': [...upright('#1f8050', '#ffffff', '#d23340'), { d: disc(15, 10, 2.4), fill: '#a8743c' }],
  '🇮🇪': upright('#2a9a5c', '#ffffff', '#f08c3c'),
  '🇧🇪': upright('#26222b', '#ffd83a', '#e2353f'),
  '🇧🇷': [
    { d: field(0, 0, 30, 20), fill: '#1f9d4d' },
    { d: 'M15 2L27 10L15 18L3 10Z', fill: '#ffd83a' },
    { d: disc(15, 10, 4.2), fill: '#28408f' },
  ],
  '🇹🇭': [
    { d: field(0, 0, 30, 20), fill: '#d5303c' },
    { d: field(0, 3.3, 30, 16.7), fill: '#ffffff' },
    { d: field(0, 6.6, 30, 13.4), fill: '#2f3a7d' },
  ],
  '🇯🇵': [
    { d: field(0, 0, 30, 20), fill: '#ffffff' },
    { d: disc(15, 10, 5.6), fill: '#d2283c' },
  ],
  '🇺🇸': [
    { d: field(0, 0, 30, 20), fill: '#ffffff' },
    ...[0, 2, 4, 6].map(stripe => ({ d: field(0, (20 / 7) * stripe, 30, (20 / 7) * (stripe + 1)), fill: '#cf3340' })),
    { d: field(0, 0, 14, (20 / 7) * 4), fill: '#36468f' },
    { d: stars, fill: '#ffffff' },
  ],
}

type Props = { height?: number }

/** The flag that stands for a course. `height` in u. */
export const CourseFlag = ({ course, height }: Props & { course: string }) => <Flag icon={getFlagIcon(course)} height={height} />

/** A flag by its letter, as countries have it. `height` in u. */
export function Flag({ icon, height = 6 }: Props & { icon: string }) {
  const { u } = useLayout()
  const shapes = lookUp(flags, icon)
  if (!shapes) return <Label size={height}>{icon}</Label>
  return (
    <View style={{ borderRadius: height * 0.16 * u, borderWidth: 0.4 * u, borderColor: look.ink, overflow: 'hidden' }} aria-hidden>
      <Vector box={[0, 0, 30, 20]} shapes={shapes} width={height * 1.5 * u} height={height * u} />
    </View>
  )
}
