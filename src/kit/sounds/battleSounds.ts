import { sounds } from '../../assets/sounds'
import { openLoop } from '../../platform/audio'
import { type Effect, effect, loudness } from './soundPlayer'

const heartBeat = openLoop(sounds.heart_beat)
/** Loops until it is stopped. */
const playHeartBeat: Effect = (volume, globalVolume = 1) => {
  if (globalVolume !== 0) heartBeat.play(loudness(volume, 0.45) * globalVolume)
}

export const battleSounds = {
  playWin: effect('win', 0.1),
  playLose: effect('lose2', 0.25),
  playStrongAttack: effect('attack2', 0.4),
  playAttacked: effect('attacked', 1),
  playDrop: effect('drop2', 0.6),
  playSlam: effect('slam', 0.3),
  playBell: effect('bell', 0.2),
  playPotion: effect('potion', 1),
  playDing: effect('ding3', 0.4),
  playBowCreation: effect('bow_creation', 0.4),
  playWoodTrap: effect('wood_trap', 0.4),
  playHeartBeat,
  stopHeartBeat: heartBeat.stop,
  loadBattleSound: () => console.log('Loading battle sound'),
}
