import { useRef, useState } from 'react'
import { soundPlayer, useReducedMotion } from '../../kit'
import { useOwner } from '../../platform/owner'
import type { Motion } from '../../platform/poses'
import { useRemote } from '../../platform/remote'
import { now } from '../../rules/clock'
import type { Direction } from '../../rules/island/mapRecords'
import { cameraAt, offsetAt, pan, planWalk, type View, zoomTo } from './camera'
import type { Cell } from './grid'
import type { WalkLeg } from './paths'

/** How the hero stands or walks, and what moves just now. */
export type Scene = { facing: Direction; isWalking: boolean; hero?: Motion; camera?: Motion; zoom?: Motion }

const PIN_AFTER_WALK = 100
const PIN_WITHOUT_WAY = 1000
const TOUR = { before: 1000, pan: 5000, rest: 2000 }

/** Moves the hero and the camera over the map. While something moves, a tap on the map does nothing. */
export function useStage(place: () => Cell, view: View, width: number) {
  const live = useRef({ place, view, width })
  live.current = { place, view, width }
  const owner = useOwner()
  const still = useReducedMotion()
  const { globalVolume } = useRemote()
  const [scene, setScene] = useState<Scene>({ facing: 'up', isWalking: false })
  const [pin, setPin] = useState<Cell>()
  const lock = useRef<'walk' | 'zoom' | 'tour' | false>(false)
  const moved = useRef<{ motion: Motion; since: number } | undefined>(undefined)

  const change = (part: Partial<Scene>) => {
    if ('camera' in part) moved.current = part.camera && { motion: part.camera, since: now() }
    setScene(scene => ({ ...scene, ...part }))
  }
  const offset = () => {
    const { place, view } = live.current
    return moved.current ? offsetAt(moved.current.motion, now() - moved.current.since) : cameraAt(place().y, view)
  }
  const openTaps = () => {
    setPin(undefined)
    if (lock.current !== 'walk') return
    lock.current = false
    // The hero stands where the game says from now on, also when the window changes its size.
    change({ hero: undefined, camera: undefined })
  }

  return {
    scene,
    pin,
    isFree: () => !lock.current,

    /** `tap` is where the pin stands, in points on the map. */
    walk(path: readonly WalkLeg[], tap: Cell, arrive: (end: Cell) => void): void {
      lock.current = 'walk'
      setPin(tap)
      if (path.length === 0) {
        owner.after(PIN_WITHOUT_WAY, openTaps)
        return
      }
      const { hero: way, camera, turns, duration, end } = planWalk(live.current.place(), path, live.current.view, offset())
      change({ isWalking: true, facing: turns[0]?.direction, hero: way, camera })
      for (const turn of turns.slice(1)) owner.after(turn.after, () => change({ facing: turn.direction }))
      owner.after(duration, () => {
        change({ isWalking: false })
        arrive(end)
      })
      owner.after(duration + PIN_AFTER_WALK, openTaps)
    },

    /** Flies towards the hero before something else begins. */
    zoomIn(then: () => void): void {
      lock.current = 'zoom'
      soundPlayer.playZoom(null, globalVolume)
      const { place, view, width } = live.current
      const { camera, zoom, duration } = zoomTo(place(), offset(), view, width)
      change(still ? { zoom: { ...zoom, poses: zoom.poses.map(({ at, opacity }) => ({ at, opacity })) } } : { camera, zoom })
      owner.after(duration, then)
    },

    /** The hero stands on another cell, all of a sudden. Wherever he was going, he never arrives there. */
    reset(facing: Direction = 'up'): void {
      owner.drop()
      lock.current = false
      setPin(undefined)
      change({ facing, isWalking: false, hero: undefined, camera: undefined, zoom: undefined })
    },

    /** Shows a newcomer what lies ahead. */
    tour(): void {
      const { place, view } = live.current
      const [top, bottom] = [cameraAt(place().y, view), cameraAt(view.rows, view)]
      lock.current = 'tour'
      owner.after(TOUR.before, () => change({ camera: pan(top, bottom, TOUR.pan) }))
      owner.after(TOUR.before + TOUR.pan + TOUR.rest, () => {
        const back = pan(bottom, top, TOUR.pan)
        change({ camera: back })
        lock.current = false
        owner.after(TOUR.pan, () => moved.current?.motion === back && change({ camera: undefined }))
      })
    },
  }
}
