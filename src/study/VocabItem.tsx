/*
 * Draws one row of the study list: its share of right answers, its text in one of two languages,
 * and its tools. Holding the row flips the language through isHeld, while the buttons play the
 * word or send its figures and sentences to the screen through events. The sound player is made at
 * the first play and ended when the row goes. The row is memoised, so it is drawn again only if a
 * prop, its own state or the game context changes.
 */
import { memo, useContext, useEffect, useRef, useState } from 'react'
import { Pressable, Text, type TextStyle, View } from 'react-native'
import { GameContext } from '../app/withGame'
import { Finger, look, percentColors } from '../kit'
import { family } from '../kit/fonts'
import { signs } from '../kit/signs'
import { Vector } from '../platform/vector'
import { makeLetterBold } from '../quiz/makeLetterBold'
import { isMastered } from '../quiz/masteryRules'
import { createIdString, joinParts } from '../rules/wordKeys'
import { RowButton } from './RowButton'
import type { RowStyles } from './rowStyles'
import { firstText, getRowText, getTextSizes, getWordFigures, type WordFigures } from './rowTexts'
import type { StudyRow } from './studyRows'
import { WordSound } from './wordSound'

/** An item with its example sentences, and the way to hear them. */
export type WordSentences = Pick<StudyRow, 'english' | 'spanish' | 'sentenceMatches'> & { loadSpanishWord: (text: string) => void }

/** What the rows of a list tell its screen. They stay the same from draw to draw. */
export type RowEvents = {
  /**
   * Called at the press and again at the release, so one hold makes two calls.
   */
  addClick: () => void
  /**
   * Called when a press has lasted long enough to count as a long one.
   */
  setButtonPressed: () => void
  showFigures: (figures: WordFigures) => void
  showSentences: (sentences: WordSentences) => void
}

type Props = {
  word: StudyRow
  /** Shows the translation at rest, and what is learnt while it is held. */
  inverted: boolean
  /** "Speech" and "Hands Free" show the spoken answers. */
  isVoice: boolean
  /** Whether these count for the mastered mark too. */
  isMasteredByVoice: boolean
  showNativeChars: boolean
  /**
   * Even then the wrong answer appears only while the row is held.
   */
  showLastIncorrect: boolean
  /** The tutorial's hand points at the percentage. */
  isPointed: boolean
  /**
   * Compared by identity, like events: a new object here draws the row again even if its contents
   * are equal.
   */
  styles: RowStyles
  events: RowEvents
}

const GREY = '#5b5f7d'
/**
 * The signs below are made once and shared by the rows, instead of a new array for each draw.
 */
const signOf = (d: string, fill = GREY) => [{ d, fill }]
const slowSign = signOf(signs.quiet)
const speakerSign = signOf(signs.speaker)
const checkSign = signOf(signs.check, look.white)
const voiceSign = signOf(signs.speaker, look.red)
const box: [number, number, number, number] = [0, 0, 24, 24]

/**
 * Questions are judged by the rules for words, and the item's name is its joined Spanish text.
 */
const isMasteredRow = (word: StudyRow, byVoice: boolean) =>
  isMastered({ ...word, name: joinParts(word.spanish) }, word.type === 'questions' ? 'words' : word.type, byVoice)

/** One item of the course: held, it turns to its other language. */
export const VocabItem = memo(function VocabItem(props: Props) {
  const { word, inverted, isVoice, showNativeChars, showLastIncorrect, isPointed, events } = props
  const { styles, u, room } = props.styles
  const game = useContext(GameContext)
  const [isHeld, setHeld] = useState(false)
  // Stays undefined until something is played, so a row that only scrolls past creates no player.
  // That is why the clean-up below allows for its absence.
  const sound = useRef<WordSound>(undefined)
  useEffect(() => () => sound.current?.end(), [])

  // The one way to sound from this row. Without how, the word itself is played in the usual
  // manner; text names something else to play, and slow asks for the slow version.
  const play = (how?: { text?: string; slow?: boolean }) => {
    sound.current ??= new WordSound(game)
    sound.current.loadSpanishWord(word, how)
  }
  const showTranslation = (phase: 'in' | 'out') => {
    events.addClick()
    setHeld(phase === 'in')
  }
  // Setting clickedPercentage also takes away the tutorial's hand, since isPointed depends on it.
  const percentPressHandler = () => {
    events.showFigures(getWordFigures(word, isVoice))
    game.setCustom('clickedPercentage', true, 'saveGame')
  }
  // An item without an id gets one made from its contents. Grammar passes on only its first text,
  // and a question goes by its which instead of its type.
  const infoPressHandler = () =>
    game.showModal('vocabInfo', {
      ...word,
      id: word.id ?? createIdString(word),
      spanish: word.type === 'grammar' ? firstText(word.spanish, word.type) : word.spanish,
      type: word.type === 'questions' ? word.which : word.type,
    })
  const sentencesPressHandler = () =>
    events.showSentences({
      english: word.english,
      spanish: word.spanish,
      sentenceMatches: word.sentenceMatches,
      // Sentences heard in the pop-up go through this row's own player, and so end with the row.
      loadSpanishWord: text => play({ text }),
    })

  // True if exactly one of the two holds. An inverted row shows the translation at rest (false,
  // true) and the learnt language while held (true, true); for the others it is the reverse.
  const isTranslation = isHeld !== inverted
  const text = getRowText(word, isTranslation, showNativeChars)
  // Measured on the text chosen above, so turning the row can change its size as well.
  const sizes = getTextSizes(word, isTranslation, text, room)
  return (
    <Pressable
      onPressIn={() => showTranslation('in')}
      onPressOut={() => showTranslation('out')}
      onLongPress={events.setButtonPressed}
      style={styles.row}
    >
      <PercentBox word={word} isVoice={isVoice} styles={props.styles} onPress={percentPressHandler} />
      <View style={styles.texts}>
        <Text style={[styles.text, isHeld && styles.held, sized(sizes.main)]}>
          {text.main}
          {text.companion && (
            <Text style={styles.companion}>
              {' '}
              {makeLetterBold(text.companion, joinParts(word.spanish), family(900), word.which, isTranslation)}
            </Text>
          )}
          {showLastIncorrect && isHeld && word.lastIncorrect && <Text style={styles.wrong}>{` ${word.lastIncorrect}`}</Text>}
          {word.lastType === 'voice' && <Vector box={box} shapes={voiceSign} width={3.4 * u} height={3.4 * u} style={{ marginLeft: u }} />}
        </Text>
        {text.second && <Text style={[styles.text, styles.second, isHeld && styles.held, sized(sizes.second)]}>{text.second}</Text>}
      </View>
      <View style={styles.tools}>
        <RowButton label="Comments" onPress={infoPressHandler} style={styles.tool}>
          <Text style={styles.toolText}>{'I'}</Text>
        </RowButton>
        {word.sentenceMatches?.length ? (
          <RowButton label="Sentences" onPress={sentencesPressHandler} style={styles.tool}>
            <Text style={styles.toolText}>{'S'}</Text>
          </RowButton>
        ) : null}
        <RowButton label="Hear it slowly" onPress={() => play({ slow: true })} style={styles.speaker}>
          <Vector box={box} shapes={slowSign} width={7 * u} height={7 * u} />
        </RowButton>
        <RowButton label="Hear it" onPress={() => play()} style={styles.speaker}>
          <Vector box={box} shapes={speakerSign} width={7 * u} height={7 * u} />
        </RowButton>
      </View>
      {isMasteredRow(word, props.isMasteredByVoice) && (
        <View style={styles.mastered} role="img" aria-label="Mastered">
          <Vector box={box} shapes={checkSign} width={2.8 * u} height={2.8 * u} />
        </View>
      )}
      {isPointed && <Finger type="bottomRight" marginTop={4} left={8} />}
    </Pressable>
  )

  // Turns a size in u into points, with lines a fifth taller than the letters: size 5 at u = 4
  // gives 20 and 24.
  function sized(size: number): TextStyle {
    return { fontSize: size * u, lineHeight: size * u * 1.2 }
  }
})

type BoxProps = { word: StudyRow; isVoice: boolean; styles: RowStyles; onPress: () => void }

/** The share of right answers. It opens the item's figures. */
function PercentBox({ word, isVoice, styles: { styles }, onPress }: BoxProps) {
  // Spoken and other answers are counted apart, and the share and the counts must come from the
  // same kind.
  const percent = isVoice ? word.vPercent : word.percent
  const answers = isVoice ? (word.vCorrect ?? 0) + (word.vIncorrect ?? 0) : (word.correct ?? 0) + (word.incorrect ?? 0)
  // No answers and a share of nought are different things: without answers the box shows "-", even
  // if percent is 0, while four wrong answers with percent 0 show "0%". The colours follow the
  // same value.
  const shown = answers && typeof percent === 'number' ? percent : undefined
  const { back, text } = percentColors(shown)
  return (
    <RowButton label="Statistics" onPress={onPress} style={[styles.percent, { backgroundColor: back }]}>
      <Text style={[styles.percentText, { color: text }]}>{shown === undefined ? '-' : `${shown}%`}</Text>
    </RowButton>
  )
}
