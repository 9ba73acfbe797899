import type { Game } from '../../game/game'
import { readAloud } from '../../game/speakers'
import { findRecording } from '../../kit/sounds/speech'
import { openLoop, type Sound } from '../../platform/audio'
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
    const spoken = text ?? getSpokenText(this.row, this.timesPlayed, this.game.state.language)
    if (readAloud(this.game, spoken, slow ? SLOW : undefined)) this.timesPlayed++
  }

  /** The item is out of sight: a recording that still sounds falls silent. */
  end(): void {
    this.recording?.stop()
  }
}
