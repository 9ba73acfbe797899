import { bite, breath, burst, claws, magic } from './effects'
import { type Choreography, FRAMES, isFar, running, type Scene, strides, target, track, travel, turns } from './scene'

/** What each way to strike looks like. */
export const moves = {
  /** A crouch, one great leap, three claws. */
  pounce: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const flight = Math.round((ready + blow) / 2)
    return {
      way: track(
        [0, at(0)],
        [ready, at(-0.06), 'even'],
        ...travel(scene, ready, blow, -0.06, 1, { height: 130 }),
        [leave, at(0.98), 'even'],
        ...travel(scene, leave, FRAMES, 0.98, 0, { height: 44, hops: 2 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(1.1, 0.82)],
        [flight, stretch(1.12, 0.96)],
        [blow, stretch(0.92, 1.05)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, -3], [flight, 14], [blow, -10], [leave, 0]),
      head: turns([ready, 10], [blow, -12], [leave, 0]),
      part: running(scene, name => {
        if (name.startsWith('leg-front')) return turns([ready, 0], [flight, 62], [blow, -14], [leave, 0])
        if (name.startsWith('leg-hind')) return turns([ready, 0], [flight, -40], [blow, 10], [leave, 0])
        return undefined
      }),
      effects: claws(target(190), blow),
    }
  },

  /** A low run, then the jaws snap. */
  bite: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    return {
      way: track(
        [0, at(0)],
        [ready, at(-0.08), 'even'],
        ...travel(scene, ready, blow, -0.08, 1, { height: 22, hops: 2, pace: 'faster' }),
        [leave, at(0.95), 'even'],
        ...travel(scene, leave, FRAMES, 0.95, 0, { height: 30, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(0.95, 0.97)],
        [blow - 2, stretch(1.14, 0.94)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      head: turns([ready, 14], [blow - 3, 20], [blow, -16], [leave, 4]),
      part: running(scene),
      effects: bite(target(170), blow),
    }
  },

  /** Slides near, and the neck shoots forward. */
  lunge: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const near = blow - 4
    return {
      way: track([0, at(0)], [ready, at(0.4)], [near, at(0.74)], [blow, at(0.86)], [leave + 2, at(0.8)], [FRAMES, at(0)]),
      stretch: track(
        [0, stretch(1, 1)],
        [Math.round(ready / 2), stretch(1.07, 0.95)],
        [ready, stretch(0.97, 1)],
        [near, stretch(1.05, 0.96)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      neck: turns([ready, 8], [near, 16, 'fast'], [blow, -34], [leave, -24]),
      head: turns([ready, -6], [near, 12, 'fast'], [blow, 16], [leave, 12]),
      part: name => (name === 'tail' ? turns([ready, 14], [near, -12], [blow, 12]) : undefined),
      effects: bite(target(150), blow),
    }
  },

  /** Scrapes the ground, runs with lowered head and tosses it up. */
  charge: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const scrape = Math.round(ready / 2)
    return {
      way: track(
        [0, at(0)],
        [scrape, at(-0.06)],
        [ready, at(-0.12), 'even'],
        ...travel(scene, ready, blow, -0.12, 1, { height: 9, hops: 4, pace: 'faster' }),
        [leave, at(0.94), 'even'],
        ...travel(scene, leave, FRAMES, 0.94, 0, { height: 16, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(1.04, 0.95)],
        [blow, stretch(0.94, 1.05)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, -5], [blow - 2, -8], [blow + 2, 10], [leave + 2, 0]),
      head: turns([ready, -16], [blow - 2, -20], [blow + 2, 24], [leave + 2, 0]),
      part: running(scene, name =>
        name === 'leg-frontNear'
          ? turns([scrape, 30], [scrape + 2, -14], ...strides(ready, blow, 4, 24), ...strides(leave, FRAMES - 1, 3, 24))
          : undefined,
      ),
      effects: burst(target(200), blow),
    }
  },

  /** Rises and drops its whole weight on two paws. */
  smash: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const up = blow - 4
    return {
      way: track(
        [0, at(0), 'even'],
        ...travel(scene, 0, up, 0, 0.92, { height: 26, hops: 2 }),
        [blow, at(0.98)],
        [leave, at(0.96), 'even'],
        ...travel(scene, leave, FRAMES, 0.96, 0, { height: 24, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [up, stretch(1, 1)],
        [blow, stretch(1.08, 0.9)],
        [leave + 1, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 4], [up, 8, 'fast'], [blow, 0]),
      hinge: 310,
      head: turns([up, 10], [blow, -12], [leave, 0]),
      part: running(scene, name =>
        name.startsWith('leg-front') ? turns([ready, 10], [up, isFar(name) ? 86 : 70, 'fast'], [blow, 12], [leave, 0]) : undefined,
      ),
      effects: burst(target(110), blow),
    }
  },

  /** Two heavy steps and a swing of the raised fist. */
  punch: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const step = Math.round((ready + blow) / 2)
    return {
      way: track(
        [0, at(0), 'even'],
        ...travel(scene, 0, blow, 0, 0.98, { height: 44, hops: 3 }),
        [leave, at(0.96), 'even'],
        ...travel(scene, leave, FRAMES, 0.96, 0, { height: 36, hops: 3 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(1.05, 0.94)],
        [step, stretch(0.97, 1.05)],
        [blow, stretch(1.06, 0.94)],
        [leave + 1, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 6], [step, 12, 'fast'], [blow, -14], [leave, 0]),
      part: running(scene, name => {
        if (name === 'arm-far') return turns([ready, 20], [step + 1, 48, 'fast'], [blow, -62], [leave, -40])
        if (name === 'arm-near') return turns([ready, -10], [step, 16], [blow, -26], [leave, 0])
        return undefined
      }),
      effects: burst(target(170), blow),
    }
  },

  /** Gallops, rears and comes down with the front hooves. */
  kick: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const up = blow - 5
    return {
      way: track(
        [0, at(0), 'even'],
        ...travel(scene, 0, up, 0, 0.86, { height: 22, hops: 2, pace: 'faster' }),
        [blow, at(0.96)],
        [leave, at(0.94), 'even'],
        ...travel(scene, leave, FRAMES, 0.94, 0, { height: 26, hops: 3 }),
      ),
      stretch: track([0, stretch(1, 1)], [up, stretch(1, 1)], [blow, stretch(1.05, 0.95)], [leave, stretch(1, 1)], [FRAMES, stretch(1, 1)]),
      lean: turns([ready, 0], [up, 24, 'fast'], [blow, 0]),
      hinge: 310,
      head: turns([ready, -8], [up, -12], [blow, 8], [leave, 0]),
      part: running(scene, name =>
        name.startsWith('leg-front')
          ? turns(...strides(Math.round(ready / 2), ready + 1, 2, 24), [up, isFar(name) ? 74 : 46, 'fast'], [blow, 8], [leave, 0])
          : undefined,
      ),
      effects: burst(target(130), blow),
    }
  },

  /** Rises on beating wings and shoots down. */
  dive: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch } = scene
    const high = Math.round(ready + (blow - ready) * 0.45)
    const beat = (degrees: number) =>
      turns(
        ...strides(0, high, 4, degrees).slice(1, -1),
        [high, degrees],
        [blow, -degrees * 0.7],
        ...strides(leave, FRAMES - 1, 3, degrees),
      )
    return {
      way: track(
        [0, at(0)],
        [ready, at(0.06, 40)],
        [high, at(0.4, 80), 'fast'],
        [blow, at(1, 6), 'slow'],
        [leave, at(0.96, 16), 'even'],
        ...travel(scene, leave, FRAMES, 0.96, 0, { height: 70 }),
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [high, stretch(0.97, 1.04)],
        [blow - 1, stretch(1.08, 0.94)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 6], [high, 12], [blow - 1, -22], [leave, 4]),
      head: turns([high, 10], [blow, -16], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return beat(24)
        if (name === 'wing-far') return beat(-20)
        if (name === 'tail') return turns([high, 14], [blow, -14], [leave, 8])
        if (name.startsWith('leg')) return turns([high, -24], [blow, 22], [leave, -10])
        return undefined
      },
      effects: burst(target(190), blow),
    }
  },

  /** Takes breath and spits a ball that flies to the other end. */
  breath: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch, mouth, palette } = scene
    const spit = Math.max(ready + 2, blow - 9)
    return {
      way: track([0, at(0)], [ready, at(-0.08)], [spit, at(0.14)], [leave, at(0.1)], [FRAMES, at(0)]),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(0.95, 1.07)],
        [spit, stretch(1.08, 0.94)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 8], [spit, -7], [leave, 0]),
      head: turns([ready, 18], [spit, -12], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return turns([ready, -16], [spit, 16], [leave, 0])
        if (name === 'wing-far') return turns([ready, 12], [spit, -8], [leave, 0])
        if (name === 'tail') return turns([ready, -10], [spit, 14], [leave, 0])
        if (name === 'leg-frontNear') return turns([ready, 16], [spit, 0])
        return undefined
      },
      effects: breath([mouth[0] - 52, mouth[1]], target(188), spit, blow, palette.magic ?? '#ff7a2e'),
    }
  },

  /** Rises, swings its charm and sends a spark in a high curve. */
  spell: (scene: Scene): Choreography => {
    const { ready, blow, leave, at, stretch, palette } = scene
    const cast = Math.max(ready + 2, blow - 10)
    const flutter = (degrees: number) => turns(...strides(0, FRAMES - 1, 12, degrees).slice(1, -1))
    const [handX, handY] = at(0.34, 190)
    return {
      way: track([0, at(0)], [ready, at(-0.06, 22)], [cast, at(0.1, 14)], [leave, at(0.08, 8)], [FRAMES, at(0)]),
      stretch: stretch(1, 1),
      lean: turns([ready, 10], [cast, -10], [leave, 0]),
      head: turns([ready, 6], [cast, -6], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return flutter(12)
        if (name === 'wing-far') return flutter(-12)
        if (name === 'arm-far') return turns([ready, 26], [cast, -24], [leave, 0])
        if (name === 'tail') return turns([ready, -12], [cast, 12], [leave, 0])
        return undefined
      },
      effects: magic([handX, handY], target(188), cast, blow, palette.magic ?? palette.light),
    }
  },
} satisfies Record<string, (scene: Scene) => Choreography>

export type Strike = keyof typeof moves
