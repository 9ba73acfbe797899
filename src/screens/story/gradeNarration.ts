import { sounds } from '../../assets/sounds'
import { openLoop, type Sound } from '../../platform/audio'
import type { NarrationKey } from '../../rules/school/gradeStory'

const clips = new Map<NarrationKey, Sound>()

/** Each clip is loaded once and kept. */
function clipOf(key: NarrationKey): Sound {
  const clip = clips.get(key) ?? openLoop(sounds[key.toLowerCase() as Lowercase<NarrationKey>], false)
  clips.set(key, clip)
  return clip
}

const loud = (volume = 1) => 0.5 * volume

/** The voice that tells the step from one grade to the next. */
export const gradeNarration = {
  play: (key: NarrationKey, volume?: number) => clipOf(key).play(loud(volume)),
  replay(key: NarrationKey, volume?: number) {
    clipOf(key).stop()
    clipOf(key).play(loud(volume))
  },
  stop: (key: NarrationKey) => clipOf(key).stop(),
}
