import type { Game } from '../../game/game'
import { createIdString } from '../../rules/course/wordKeys'
import { firstText, getWordFigures, type WordFigures } from './rowTexts'
import type { StudyRow } from './studyRows'
import { WordSound } from './wordSound'

/** An item with its example sentences, and the way to hear them. */
export type WordSentences = Pick<StudyRow, 'english' | 'spanish' | 'sentenceMatches'> & { loadSpanishWord: (text: string) => void }

/** What the rows of a list tell its screen. */
export type RowEvents = {
  addClick: () => void
  setButtonPressed: () => void
  showFigures: (figures: WordFigures) => void
  showSentences: (sentences: WordSentences) => void
}

/** What the buttons of a row do. They stay the same while the row goes from item to item. */
export class RowPresses {
  private sound?: WordSound

  constructor(
    private readonly game: Game,
    private readonly events: RowEvents,
    private word: StudyRow,
    private isVoice: boolean,
  ) {}

  turnTo(word: StudyRow, isVoice: boolean): void {
    if (word !== this.word) this.end()
    this.word = word
    this.isVoice = isVoice
  }

  end(): void {
    this.sound?.end()
    this.sound = undefined
  }

  private get own(): WordSound {
    this.sound ??= new WordSound(this.game, this.word)
    return this.sound
  }

  play = () => this.own.loadSpanishWord()
  playSlowly = () => this.own.loadSpanishWord({ slow: true })

  percentPressHandler = () => {
    this.events.showFigures(getWordFigures(this.word, this.isVoice))
    this.game.setCustom('clickedPercentage', true, 'saveGame')
  }

  sentencesPressHandler = () => {
    const { english, spanish, sentenceMatches } = this.word
    const sound = this.own
    this.events.showSentences({ english, spanish, sentenceMatches, loadSpanishWord: text => sound.loadSpanishWord({ text }) })
  }

  infoPressHandler = () => {
    const { word } = this
    this.game.showModal('vocabInfo', {
      ...word,
      id: word.id ?? createIdString({ ...word, spanish: word.realSpanish ?? word.spanish }),
      spanish: word.type === 'grammar' ? firstText(word.spanish, word.type) : word.spanish,
      type: word.type === 'questions' ? word.which : word.type,
    })
  }
}
