import { sounds } from '../assets/sounds'
import { openLoop, type Sound } from '../platform/audio'
import { lookUp } from '../rules/lookUp'
import type { NarrationKey } from './gradeStoryData'

const clips = new Map<string, Sound>()

/** Each clip is loaded once and kept. A sound that the game doesn't have stays silent. */
function clipOf(key: string): Sound | undefined {
  const name = key.toLowerCase()
  const file = lookUp<number>(sounds, name)
  if (file !== undefined && !clips.has(name)) clips.set(name, openLoop(file, false))
  return clips.get(name)
}

const loud = (volume = 1) => 0.5 * volume

/** The voice that tells the step from one grade to the next. */
export const gradeNarration = {
  play: (key: NarrationKey, volume?: number) => clipOf(key)?.play(loud(volume)),
  replay(key: NarrationKey, volume?: number) {
    clipOf(key)?.stop()
    clipOf(key)?.play(loud(volume))
  },
  stop: (key: NarrationKey) => clipOf(key)?.stop(),
}
