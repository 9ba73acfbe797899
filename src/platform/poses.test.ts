import { type Pose, soft } from './poses'

it('softens the way between poses, not the poses', () => {
  const poses = soft([
    { at: 0, x: 0 },
    { at: 1, x: 10 },
  ]) as Required<Pick<Pose, 'at' | 'x'>>[]
  expect(poses.at(-1)).toEqual({ at: 1, x: 10 })
  expect(poses[1]!.x).toBeLessThan(10 / 6)
  expect(poses[3]!.x).toBeCloseTo(5)
})
