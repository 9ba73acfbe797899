/*
 * Turns the frames ready, go, blow and leave of a scene into tracks for the path, size, body and
 * limbs of a beast, plus the effects around them. `strike` picks an entry by its kind, hands it
 * the scene and asks `part` for a track by layer name. Strikes with the beast's own body take path
 * and size from `rush`; the dive takes only the size, while the breath and the spell stay near
 * home on a path of their own. Keys are written in the order of their frames, so offsets such as
 * blow + 2 have to stay between their neighbours.
 */
import { bite, breath, burst, claws, dust, magic } from './effects'
import { type Choreography, FRAMES, isFar, running, rush, type Scene, strides, target, track, turns } from './scene'

/** What each way to strike looks like. */
export const moves = {
  /** A great leap, then three slaps. */
  pounce: (scene: Scene): Choreography => {
    // With `hit` at 0.5, blow is 30, go 25, ready 6 and leave 41.
    const { ready, go, blow, leave } = scene
    // The leap of 60 is the height of the bow between go and blow. For a dash of five frames
    // `travel` makes three steps, at 52, 52 and 0 above the ground, and `at` caps them to the room
    // below the bars.
    return {
      ...rush(scene, { leap: 60, crouch: 0.8 }),
      lean: turns([ready, -3], [go, -3], [go + 2, 12], [blow, 6], [leave, 0]),
      head: turns([ready, 10], [go, 12], [blow, -8], [leave, 0]),
      part: running(scene, name => {
        // Undefined hands the layer back to `running`, which moves the hind legs, tail and wings.
        if (!name.startsWith('leg-front')) return undefined
        // The far leg slaps three frames after the near one, so the blows fall in turn. With blow
        // at 30 its last key before leave is at 39, and leave is at 41.
        const late = isFar(name) ? 3 : 0
        return turns(
          [go, 0],
          [blow - 1, 74],
          [blow + 1 + late, 84, 'fast'],
          [blow + 3 + late, 18],
          [blow + 6 + late, 70, 'fast'],
          [leave, 0],
        )
      }),
      effects: [...dust(scene), ...claws(target(190), blow)],
    }
  },

  /** A low run, then the jaws snap. */
  bite: (scene: Scene): Choreography => {
    const { ready, go, blow, leave } = scene
    // The head is still going up one frame before the blow and drops 40 degrees, from 24 to -16,
    // within two frames: that is the snap.
    return {
      ...rush(scene, { crouch: 0.88 }),
      lean: turns([go, 0], [blow, 5], [leave, 0]),
      head: turns([ready, 14], [go, 18], [blow - 1, 24, 'fast'], [blow + 1, -16], [leave, 4]),
      part: running(scene),
      effects: [...dust(scene), ...bite(target(170), blow)],
    }
  },

  /** Shoots out like a whip. */
  lunge: (scene: Scene): Choreography => {
    const { ready, go, blow, leave } = scene
    // The head hangs on the neck, so their turns add up. At the blow -38 and 20 leave the head
    // only 18 degrees down, still facing the opponent while the neck whips forward.
    return {
      ...rush(scene, { crouch: 0.93, hop: 14, back: 0.1 }),
      neck: turns([ready, 18], [go, 22, 'fast'], [blow, -38], [leave, -22]),
      head: turns([ready, -14], [go, -16, 'fast'], [blow, 20], [leave, 12]),
      // Without `running` no leg swings here; only the tail moves against the neck.
      part: name => (name === 'tail' ? turns([ready, 16], [go, 20], [blow, -16], [leave, 8]) : undefined),
      effects: [...dust(scene), ...bite(target(150), blow)],
    }
  },

  /** Scrapes the ground, runs with lowered head and tosses it up. */
  charge: (scene: Scene): Choreography => {
    const { ready, go, blow, leave } = scene
    // Halfway through the wait, 16 for ready 6 and go 25. The key at scrape - 2 comes after ready
    // only if the wait lasts five frames or more.
    const scrape = Math.round((ready + go) / 2)
    // A track of its own replaces that of `running` entirely, so after the scraping the near front
    // leg needs its own keys for the dash and the way home.
    return {
      ...rush(scene, { crouch: 0.94, back: 0.1 }),
      lean: turns([ready, -6], [go, -7], [blow - 1, -9], [blow + 2, 12], [leave, 0]),
      head: turns([ready, -18], [go, -20], [blow - 1, -22, 'fast'], [blow + 2, 26], [leave, 0]),
      part: running(scene, name =>
        name === 'leg-frontNear'
          ? turns([ready, 0], [scrape - 2, 32], [scrape, -14], [go - 1, 0], [go + 2, 34], [blow, -17], ...strides(leave, FRAMES - 1, 3, 24))
          : undefined,
      ),
      effects: [...dust(scene), ...burst(target(190), blow)],
    }
  },

  /** Arrives on its hind legs and drops its whole weight. */
  smash: (scene: Scene): Choreography => {
    const { ready, go, blow, leave } = scene
    // The hinge at 310 lies behind the middle at 200, so a lean above 0 lifts the front of the
    // body. It falls from 24 to 0 in the three frames around the blow.
    return {
      ...rush(scene, { leap: 34, crouch: 0.86 }),
      lean: turns([ready, 4], [go, 4], [blow - 1, 24, 'fast'], [blow + 2, 0]),
      hinge: 310,
      head: turns([go, 8], [blow - 1, 12], [blow + 2, -12], [leave, 0]),
      part: running(scene, name =>
        name.startsWith('leg-front') ? turns([go, 0], [blow - 1, isFar(name) ? 86 : 70, 'fast'], [blow + 2, 12], [leave, 0]) : undefined,
      ),
      effects: [...dust(scene), ...burst(target(170), blow)],
    }
  },

  /** Swings the fist round and round, and hits. */
  punch: (scene: Scene): Choreography => {
    const { ready, go, blow, leave } = scene
    // The far arm uses `track` because `turns` would close at 0 and spin the arm backwards from
    // 680 instead of on to 720.
    return {
      ...rush(scene, { crouch: 0.92, hop: 30 }),
      lean: turns([ready, 8], [go, 10], [blow, -14], [leave, 0]),
      part: running(scene, name => {
        // Two whole turns: it ends as it began.
        if (name === 'arm-far') return track([0, 0], [ready, 30, 'even'], [go, 660, 'fast'], [blow, 650], [leave, 680], [FRAMES, 720])
        if (name === 'arm-near') return turns([ready, -10], [go, -16], [blow, 26], [leave, 0])
        return undefined
      }),
      effects: [...dust(scene), ...burst(target(170), blow)],
    }
  },

  /** Turns its back and kicks out with both hind legs. */
  kick: (scene: Scene): Choreography => {
    const { ready, go, blow, leave } = scene
    // Turn -1 makes the width negative from go + 2 on, which mirrors the beast and points its hind
    // legs at the opponent. `rush` turns it back between leave and leave + 3.
    return {
      ...rush(scene, { crouch: 0.93, turn: -1 }),
      lean: turns([ready, 0], [blow - 1, 0, 'fast'], [blow, 14], [blow + 4, 12], [leave, 0]),
      hinge: 160,
      head: turns([ready, -10], [go, -10], [blow, 10], [leave, 0]),
      part: running(scene, name =>
        name.startsWith('leg-hind')
          ? turns([go, 0], [blow - 2, 24, 'fast'], [blow, isFar(name) ? -78 : -66], [blow + 4, -60], [leave, 0])
          : undefined,
      ),
      effects: [...dust(scene), ...burst(target(170), blow)],
    }
  },

  /** Rises on beating wings and shoots down. */
  dive: (scene: Scene): Choreography => {
    const { ready, go, blow, leave, at } = scene
    // The slice drops the resting keys of `strides` at 0 and go: `turns` brings the first itself,
    // and the second would clash with the full beat at go. With go at 25 the six beats fall on 2,
    // 6, 10, 15, 19 and 23.
    const beat = (degrees: number) =>
      turns(...strides(0, go, 6, degrees).slice(1, -1), [go, degrees], [blow, -degrees * 0.7], ...strides(leave, FRAMES - 1, 3, degrees))
    // Only the stretch is kept, since the path of `rush` would run along the ground.
    const { stretch } = rush(scene, { crouch: 0.96 })
    return {
      way: track(
        [0, at(0)],
        [ready, at(-0.04, 34)],
        [go, at(-0.05, 60), 'even'],
        [blow, at(1, 10)],
        [leave, at(0.95, 20)],
        [Math.round((leave + FRAMES) / 2), at(0.45, 60), 'even'],
        [FRAMES, at(0)],
      ),
      stretch,
      lean: turns([ready, 8], [go, 10], [go + 2, -22], [blow + 1, -8], [leave, 4]),
      head: turns([go, 10], [blow, -16], [leave, 0]),
      // All legs share one track and trail in the air, so `running` is not used.
      part: name => {
        if (name === 'wing-near') return beat(24)
        if (name === 'wing-far') return beat(-20)
        if (name === 'tail') return turns([go, 14], [blow, -14], [leave, 8])
        if (name.startsWith('leg')) return turns([go, -24], [blow, 30], [leave, -10])
        return undefined
      },
      effects: [...dust(scene), ...claws(target(190), blow)],
    }
  },

  /** Takes breath, spits a ball of fire and is thrown back by it. */
  breath: (scene: Scene): Choreography => {
    const { ready, go, blow, leave, at, stretch, mouth, palette } = scene
    // Two frames before go, but never before ready + 1. With blow at 10, ready is 4 and go 5, so
    // it spits at 5 and not at 3.
    const spit = Math.max(ready + 1, go - 2)
    // A way below 0 leads away from the opponent, which makes the recoil. The beast does not
    // cross, so blow matters only to the effect. The third number of its start is the share of the
    // way in percent, 0 here against 100 at the target.
    return {
      way: track(
        [0, at(0)],
        [ready, at(0.04)],
        [spit, at(0.06), 'slow'],
        [spit + 3, at(-0.2, 16)],
        [spit + 5, at(-0.24)],
        [leave, at(-0.2)],
        [FRAMES, at(0)],
      ),
      stretch: track(
        [0, stretch(1, 1)],
        [ready, stretch(0.95, 1.07)],
        [spit - 1, stretch(0.93, 1.1), 'fast'],
        [spit + 1, stretch(1.12, 0.9)],
        [leave, stretch(1, 1)],
        [FRAMES, stretch(1, 1)],
      ),
      lean: turns([ready, 8], [spit - 1, 9, 'fast'], [spit + 1, -8], [spit + 4, 10], [leave, 0]),
      head: turns([ready, 18], [spit - 1, 20, 'fast'], [spit + 1, -14], [leave, 0]),
      part: name => {
        if (name === 'wing-near') return turns([ready, -16], [spit, -18], [spit + 3, 22], [leave, 0])
        if (name === 'wing-far') return turns([ready, 12], [spit, 14], [spit + 3, -12], [leave, 0])
        if (name === 'tail') return turns([ready, -10], [spit, 14], [leave, 0])
        if (name.startsWith('leg-front')) return turns([spit, 0], [spit + 3, 26], [spit + 6, 0])
        return undefined
      },
      effects: breath([mouth[0] - 52, mouth[1], 0], target(180), spit, blow, palette.magic ?? '#ff7a2e'),
    }
  },

  /** Winds up like a pitcher and throws a spark. */
  spell: (scene: Scene): Choreography => {
    const { ready, go, blow, leave, at, stretch, palette } = scene
    const cast = Math.max(ready + 1, go - 2)
    // Twelve swings spread over the whole length, about five frames apart, without the resting
    // keys that `turns` adds.
    const flutter = (degrees: number) => turns(...strides(0, FRAMES - 1, 12, degrees).slice(1, -1))
    // Only the place is taken from `at`; the effect gets 0 as its share, so the spark starts from
    // the beast's end of the way.
    const [handX, handY] = at(0.34, 190)
    return {
      way: track(
        [0, at(0)],
        [ready, at(-0.1, 26)],
        [cast - 1, at(-0.12, 26), 'fast'],
        [cast + 2, at(0.12, 10)],
        [leave, at(0.08, 8)],
        [FRAMES, at(0)],
      ),
      stretch: stretch(1, 1),
      lean: turns([ready, 14], [cast - 1, 18, 'fast'], [cast + 2, -16], [leave, 0]),
      head: turns([ready, 6], [cast + 2, -6], [leave, 0]),
      // The far arm whips from 84 to -30 in the two frames around the cast.
      part: name => {
        if (name === 'wing-near') return flutter(12)
        if (name === 'wing-far') return flutter(-12)
        if (name === 'arm-far') return turns([ready, 60], [cast - 1, 84, 'fast'], [cast + 1, -30], [leave, 0])
        if (name === 'tail') return turns([ready, -12], [cast, 12], [leave, 0])
        return undefined
      },
      effects: magic([handX, handY, 0], target(180), cast, blow, palette.magic ?? palette.light),
    }
  },
} satisfies Record<string, (scene: Scene) => Choreography>

/**
 * Derived from the keys, so a new entry above becomes a valid kind by itself. `satisfies` checks
 * the entries without widening their names to string.
 */
export type Strike = keyof typeof moves
