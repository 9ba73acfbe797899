import { cameraAt, offsetAt, planWalk } from './camera'

const view = { cell: 40, rows: 35, height: 400 }
const walk = (from: number, distance: number) => planWalk({ x: 0, y: from }, [{ direction: distance > 0 ? 'down' : 'up', distance }], view)

it.each([
  {
    from: 2,
    distance: 8,
    poses: [
      [0, 0],
      [1200, 0],
      [3200, 200],
    ],
  },
  {
    from: 33,
    distance: -8,
    poses: [
      [0, 1000],
      [1200, 1000],
      [3200, 800],
    ],
  },
  {
    from: 12,
    distance: 8,
    poses: [
      [0, 280],
      [3200, 600],
    ],
  },
  {
    from: 20,
    distance: -18,
    poses: [
      [0, 600],
      [6000, 0],
      [7200, 0],
    ],
  },
])('keeps step with a hero who walks $distance rows from row $from', ({ from, distance, poses }) => {
  const { camera, duration } = walk(from, distance)
  const moved = camera.poses.map(({ at, y = 0 }) => [Math.round(at * duration), -y || 0])
  expect(moved).toEqual(poses)
})

it('never leaves the edges of a map, not even of one lower than the screen', () => {
  expect([0, 4, 5, 6, 30, 35].map(row => cameraAt(row, view))).toEqual([0, 0, 0, 40, 1000, 1000])
  expect([0, 8, 16].map(row => cameraAt(row, { cell: 20, rows: 16, height: 400 }))).toEqual([0, 0, 0])
})

it('walks 400 ms a cell, turns at the corner and faces what the hero meets', () => {
  const plan = planWalk(
    { x: 1, y: 1 },
    [
      { direction: 'right', distance: 3 },
      { direction: 'down', distance: 2 },
    ],
    view,
  )
  expect(plan).toMatchObject({
    duration: 2000,
    end: { x: 4, y: 3 },
    turns: [
      { after: 0, direction: 'right' },
      { after: 1200, direction: 'down' },
    ],
  })
  expect(planWalk({ x: 1, y: 1 }, [{ direction: 'up', distance: 0 }], view)).toMatchObject({ duration: 100, end: { x: 1, y: 1 } })
})

it('goes on from where the camera is just now', () => {
  const { camera } = planWalk({ x: 0, y: 12 }, [{ direction: 'down', distance: 8 }], view, 900)
  expect([0, 1600, 9999].map(ms => offsetAt(camera, ms))).toEqual([900, 750, 600])
})
