import type { Game } from '../app/game'
import { missVoice } from '../app/speakers'
import { openLoop, type Sound } from '../platform/audio'
import { tts } from '../platform/tts'
import { findRecording, replaceDashes } from '../quiz/itemSound'
import { getSpokenText } from './rowTexts'
import type { StudyRow } from './studyRows'

/** The slowest pace at which voices still read words and not sounds. */
const SLOW = 0.4

/** The voice of the course reads a text. Without one the player is told why, and the answer is false. */
export function readAloud(game: Game, text: string, rate?: number): boolean {
  const { playTtsAudio, muteTts, language, defaultLanguage } = game.state
  if (muteTts) game.setCustom('showAlert', "Please turn on 'Vocab Sound' in 'Options' to hear this audio.")
  else if (!playTtsAudio) {
    const missing = `You must download the correct audio pack to play this audio. (${language})`
    const install = { buttonText: 'DOWNLOAD', buttonWidth: 20, onPress: tts.install }
    missVoice(game, () => game.setCustom('showAlert', { text: missing, ...(tts.canInstall && install) }))
  } else {
    tts.speak(String(replaceDashes(text)), defaultLanguage, rate)
    return true
  }
  return false
}

/** How an item of a list is heard: its recording, or else the voice of the course. */
export class WordSound {
  private timesPlayed = 0
  private recording?: Sound

  constructor(
    private readonly game: Game,
    private readonly row: StudyRow,
  ) {}

  /** `text` is read in place of the item. Recordings have one pace only, so the slow button always has the item read. */
  loadSpanishWord({ text, slow }: { text?: string; slow?: boolean } = {}): void {
    const recording = text === undefined && !slow ? findRecording(this.row.word) : undefined
    if (recording !== undefined) {
      this.recording ??= openLoop(recording, false)
      this.recording.play(1)
      this.timesPlayed++
      return
    }
    const spoken = text ?? getSpokenText(this.row, this.timesPlayed, this.game.state.language)
    if (readAloud(this.game, spoken, slow ? SLOW : undefined)) this.timesPlayed++
  }

  /** The item is out of sight: a recording that still sounds falls silent. */
  end(): void {
    this.recording?.stop()
  }
}
