import { Platform } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { setAudioMode } from '../../platform/audio'
import { recognition } from '../../platform/speechRecognition'
import { tts } from '../../platform/tts'
import { type Language, taughtIn } from '../../rules/course/languages'
import { isLanguageDownloaded } from '../../rules/course/studyLanguages'
import type { ScreenKey } from '../../rules/screenKeys'
import { isFree } from '../../state/isFree'
import type { Game } from '../game'
import { type Track, trackOf } from '../musicOfScreens'

/** 1 silences the music, 0 brings it back, "library" lowers it and raises it again. `away` marks a silence that ends when the player returns. */
export function mute(game: Game, mode: 0 | 1 | 'library', away = false): void {
  soundPlayer.mute(mode, game, away)
}

export function changeVolume(game: Game, soundLevel: number): void {
  soundPlayer.changeMusicVolume(soundLevel)
  game.update({ soundLevel })
  game.saveGame()
}

export function setGlobalVolume(game: Game, globalVolume: number, dontSave = false): void {
  game.remote.update({ globalVolume })
  if (!dontSave) game.saveGame()
}

/** Starts the loop that belongs to a screen, unless it plays already. Gives none while the music is muted. */
export function setSongs(game: Game, key: string): Track | undefined {
  const { muted, soundLevel, playing } = game.state
  if (muted || key === 'startScreen') return undefined
  const track = trackOf(key)
  if (playing === track) return track
  if (track === 'song') soundPlayer.playSong(soundLevel, true)
  else if (track === 'battleSong') soundPlayer.playBattleSong(soundLevel)
  else soundPlayer.playBosses(soundLevel)
  game.write({ playing: track })
  return track
}

/** Silence until a screen or a battle starts its loop again. */
export function stopMusic(game: Game): void {
  soundPlayer.stopMusic()
  game.write({ playing: undefined })
}

export function playSong(game: Game, track: Track, rewind = false): void {
  const { muted, soundLevel } = game.state
  if (!muted) {
    const start = { song: soundPlayer.playSong, battleSong: soundPlayer.playBattleSong, bosses: soundPlayer.playBosses }[track]
    start(soundLevel, rewind)
  }
  game.update({ playing: track })
}

const noRecogniser =
  'You must download a speech recognition engine to your device. Settings > App Management > Default App > Assistive App and Voice Input > Assistive App'

const deafBrowser = 'This browser doesn’t understand speech. Try another one, like Chrome, Edge or Safari.'

/** Tells whether the device understands speech. If it has no recogniser, the player reads where to get one. */
export async function canListen(game: Game): Promise<boolean> {
  if (Platform.OS === 'ios') return true
  const isAvailable = await game.reply(recognition.isAvailable()).catch(() => undefined)
  if (isAvailable === false) alert(Platform.OS === 'web' ? deafBrowser : noRecogniser)
  return isAvailable === true
}

/** Prepares the device's sound for spoken answers and for those that are tapped, whoever switches between them. */
export function followVoiceSwitch(game: Game): void {
  let { voiceSwitch } = game.state
  setAudioMode(voiceSwitch)
  const look = async () => {
    if (game.state.voiceSwitch === voiceSwitch) return
    voiceSwitch = game.state.voiceSwitch
    if (!voiceSwitch || (await game.canListen())) setAudioMode(game.state.voiceSwitch)
  }
  game.own(game.watch(() => void look()))
}

type Voices = { voice: string; speech: readonly string[] }

/** The voice that listens, and those that may speak, the best first. */
const voicesByLanguage = {
  English: { voice: 'en-US', speech: ['en-US'] },
  Spanish: { voice: 'es-ES', speech: ['es-US', 'es-ES', 'es-MX'] },
  Russian: { voice: 'ru-RU', speech: ['ru-RU'] },
  German: { voice: 'de-DE', speech: ['de-DE'] },
  French: { voice: 'fr-FR', speech: ['fr-FR'] },
  Italian: { voice: 'it-IT', speech: ['it-IT'] },
  Portuguese: { voice: 'pt-BR', speech: ['pt-BR', 'pt-PT'] },
  Thai: { voice: 'th-TH', speech: ['th-TH'] },
  Japanese: { voice: 'ja-JP', speech: ['ja-JP'] },
  Korean: { voice: 'ko-KR', speech: ['ko-KR'] },
  Chinese: { voice: 'zh-CN', speech: ['zh-CN'] },
  Arabic: { voice: 'ar-001', speech: ['ar-001'] },
} satisfies Record<Language, Voices>

/** Chooses the voices of the course. A player who has got further is asked to install a missing one. */
export async function setLanguages(game: Game): Promise<void> {
  const { language, gameScreen } = game.state
  const { voice, speech } = voicesByLanguage[taughtIn(language)]
  game.update({ voice })
  try {
    const installed = await game.reply(tts.voices())
    let found = false
    for (const defaultLanguage of speech) {
      game.update({ defaultLanguage })
      found = isLanguageDownloaded(installed, defaultLanguage)
      if (found) break
    }
    if (found) {
      if (game.state.gameScreen === 'installLanguage') game.setScreen('mainMenu')
      game.update({ playTtsAudio: true })
    } else if (tts.canInstall) askForVoice(game, gameScreen)
  } catch (error) {
    console.log('error getting tts', error)
  }
}

/** `asked`: the screen from which the voices were looked for. */
function askForVoice(game: Game, asked: ScreenKey): void {
  const { grade, hiddenGrade, gameScreen, language } = game.state
  const isFurther = (typeof grade === 'number' && grade > 0) || hiddenGrade > 0 || language !== 'Spanish'
  if (gameScreen === 'selectDifficulty') {
    game.update({
      showAlert: { text: `Download ${language} audio pack.`, buttonText: 'DOWNLOAD', buttonWidth: 20, onPress: tts.install },
    })
  } else if (isFurther && isFree(game.state, asked)) {
    game.setScreen('installLanguage')
    tts.install()
  }
}
