import { type Pose, soft, unskewed } from './poses'

it('softens the way between poses, not the poses', () => {
  const poses = soft([
    { at: 0, x: 0 },
    { at: 1, x: 10 },
  ]) as Required<Pick<Pose, 'at' | 'x'>>[]
  expect(poses.at(-1)).toEqual({ at: 1, x: 10 })
  expect(poses[1]!.x).toBeLessThan(10 / 6)
  expect(poses[3]!.x).toBeCloseTo(5)
})

const RADIANS = Math.PI / 180
type Seen = Pose & { before?: number }
/** Where a pose puts the ends of a cross. */
const seen = ({ turn = 0, skew = 0, scaleX = 1, scaleY = 1, before = 0 }: Seen) =>
  [0, 90].flatMap(angle => {
    const [cos, sin] = [Math.cos((angle + before) * RADIANS), Math.sin((angle + before) * RADIANS)]
    const [x, y] = [cos * scaleX + Math.tan(skew * RADIANS) * sin * scaleY, sin * scaleY]
    const whole = turn * RADIANS
    return [x * Math.cos(whole) - y * Math.sin(whole), x * Math.sin(whole) + y * Math.cos(whole)]
  })
const between = (one: Seen, other: Seen): Seen => {
  const half = (key: keyof Seen, usual: number) => ((one[key] ?? usual) + (other[key] ?? usual)) / 2
  return {
    at: half('at', 0),
    turn: half('turn', 0),
    skew: half('skew', 0),
    scaleX: half('scaleX', 1),
    scaleY: half('scaleY', 1),
    before: half('before', 0),
  }
}

it.each([
  { name: 'grass', poses: [0, 4, 8, 3, -2, -6, 0].map((skew, place) => ({ at: place / 6, skew })) },
  {
    name: 'a limb',
    poses: [0, 1, 2, 3].map(step => ({ at: step / 3, turn: 170 + 9 * step, skew: 12 * step, scaleX: 1.3, scaleY: 1 - 0.1 * step })),
  },
  { name: 'what turns over', poses: [1, 0.7, 0.4, 0.1, -0.2, -0.5].map((scaleX, place) => ({ at: place / 5, skew: 10, scaleX })) },
])('shows $name without skew where it was with it, and between the poses as well', ({ poses }) => {
  const same = unskewed(poses)
  const missed = (given: Seen, drawn: Seen) => Math.max(...seen(given).map((value, place) => Math.abs(value - seen(drawn)[place]!)))
  poses.forEach((pose, place) => {
    expect(missed(pose, same[place]!)).toBeLessThan(1e-6)
    const next = poses[place + 1]
    if (next) expect(missed(between(pose, next), between(same[place]!, same[place + 1]!))).toBeLessThan(0.03)
  })
})
