import { type SoundName, sounds } from '../../assets/sounds'
import { isIos, openEffect, openLoop } from '../../platform/audio'
import { now } from '../../rules/clock'
import { type Track, trackVolume } from './trackVolume'

/** A button and what it opens may ask for the same sound: twice at once it would only be louder. In milliseconds. */
const ONE_MOMENT = 30

/** Plays a sound once. `volume` replaces the sound's own; the player's setting `globalVolume` scales it, and 0 is silence. */
export type Effect = (volume?: number | null, globalVolume?: number) => void

export function effect(name: SoundName, ownVolume: number): Effect {
  const play = openEffect(sounds[name])
  let begun = 0
  return (volume, globalVolume = 1) => {
    if (globalVolume === 0 || Math.abs(now() - begun) < ONE_MOMENT) return
    begun = now()
    play(loudness(volume, ownVolume) * globalVolume)
  }
}

export const loudness = (volume: number | null | undefined, own: number): number =>
  typeof volume === 'number' && !Number.isNaN(volume) ? volume : own

const loops: Record<Track, ReturnType<typeof openLoop>> = {
  song: openLoop(sounds.rpg),
  battleSong: openLoop(sounds.battlesong),
  bosses: openLoop(sounds.bosses),
}
const tracks = Object.keys(loops) as Track[]

const getVol = (level: number | undefined, track: Track): number => trackVolume(level, track, isIos)

function silence(track: Track) {
  if (isIos) loops[track].stop()
  else loops[track].pause()
}

/** Starts one loop and silences the others. `rewind` lets these begin anew when they come back. */
function start(track: Track, level?: number, rewind?: boolean) {
  for (const other of tracks) {
    if (other === track) continue
    silence(other)
    if (rewind) loops[other].rewind()
  }
  loops[track].play(getVol(level, track))
}

/** The music under the library and the town, where the player reads and listens. */
const LOW_VOLUME = isIos ? 0.02 : 0.03

function lower(level: number) {
  for (const track of tracks) loops[track].setVolume(Math.min(getVol(level, track), LOW_VOLUME))
}

/** What the music switch reads and changes in the game. */
type MusicOwner = {
  state: { gameScreen: string; soundLevel: number; isLowVolume: boolean }
  write(change: { isLowVolume: boolean }): void
  /** `playing` is what navigation believes to sound. */
  update(change: { muted: boolean; awayMuted?: boolean; playing: Track | undefined }, done: () => void): void
  saveGame(): unknown
}

const menuScreens = 'mainMenu home trapBeast beasts town library blankScreen overview adventure meadow forest caves story'.split(' ')
const battleScreens =
  'commonWords numbers verbs sentences commonWordsFight numbersFight verbsFight sentencesFight exams allCategories'.split(' ')

function trackOf(screen: string): Track | undefined {
  if (screen === 'startScreen') return undefined
  if (menuScreens.includes(screen)) return 'song'
  return battleScreens.includes(screen) ? 'battleSong' : 'bosses'
}

export const soundPlayer = {
  getVol,
  playSong: (level?: number, rewind?: boolean) => start('song', level, rewind),
  playBattleSong: (level?: number, rewind?: boolean) => start('battleSong', level, rewind),
  playBosses: (level?: number, rewind?: boolean) => start('bosses', level, rewind),
  stopMusic: () => tracks.forEach(silence),
  changeMusicVolume: (level?: number) => {
    for (const track of tracks) loops[track].setVolume(getVol(level, track))
  },
  loadMainSound: () => console.log('Loading main sound'),

  /** 0 switches the music on, 1 off; "library" lowers it and, called again, raises it. `away`: the app went or came back. */
  mute(mode: 0 | 1 | 'library', game: MusicOwner, away?: boolean) {
    const { gameScreen, soundLevel, isLowVolume } = game.state
    if (mode === 'library') {
      if (isLowVolume) soundPlayer.changeMusicVolume(soundLevel)
      else lower(soundLevel)
      game.write({ isLowVolume: !isLowVolume })
    } else if (mode === 0 || mode === 1) {
      const muted = mode === 1
      const playing = muted ? undefined : trackOf(gameScreen)
      if (muted) soundPlayer.stopMusic()
      else if (playing) start(playing, soundLevel)
      // Who comes back into the library still reads and listens.
      if (isLowVolume) lower(soundLevel)
      game.update({ muted, playing, ...(away && { awayMuted: muted }) }, () => game.saveGame())
    }
  },

  playClick: effect('click', 0.1),
  playPoint: effect('points', 0.6),
  playGradeup: effect('gradeup', 0.6),
  playCorrect: effect('correct', 0.1),
  playIncorrect: effect('incorrect', 0.5),
  playLevelUp: effect('level_up', 0.3),
  playGiggle: effect('giggle', 0.5),
  playCoins: effect('coins', 0.5),
  playOpenChest: effect('open_chest', 0.5),
  playSpiritCelebration: effect('spirit_celebration', 0.25),
  playFinishedExam: effect('finished_exam', 0.5),
  playCaughtBeast: effect('caught_beast', 0.5),
  playImpact: effect('impact', 0.2),
  playZoom: effect('zoom_plus', 0.3),
  playRunAway: effect('run_away', 0.3),
  playGameStart: effect('game_start', 0.3),
}
