import type { Game } from '../app/game'
import { openLoop, type Sound } from '../platform/audio'
import { tts } from '../platform/tts'
import { findRecording, replaceDashes } from '../quiz/itemSound'
import { getSpokenText } from './rowTexts'
import type { StudyRow } from './studyRows'

/** The slowest pace at which voices still read words and not sounds. */
const SLOW = 0.4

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
    const { playTtsAudio, muteTts, language, defaultLanguage } = this.game.state
    if (muteTts) this.game.setCustom('showAlert', "Please turn on 'Vocab Sound' in 'Options' to hear this audio.")
    else if (!playTtsAudio) this.offerVoice(language)
    else {
      const spoken = replaceDashes(text ?? getSpokenText(this.row, this.timesPlayed, language))
      tts.speak(String(spoken), defaultLanguage, slow ? SLOW : undefined)
      this.timesPlayed++
    }
  }

  private offerVoice(language: string): void {
    const text = `You must download the correct audio pack to play this audio. (${language})`
    const install = { buttonText: 'DOWNLOAD', buttonWidth: 20, onPress: tts.install }
    this.game.setCustom('showAlert', { text, ...(tts.canInstall && install) })
  }

  /** The item is out of sight: a recording that still sounds falls silent. */
  end(): void {
    this.recording?.stop()
  }
}
