import { memo, useContext, useEffect, useState } from 'react'
import { Pressable, View } from 'react-native'
import { useSpeakers } from '../../game/speakers'
import { GameContext } from '../../game/withGame'
import { Finger, look } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { signs } from '../../kit/pictures/signs'
import { PercentBadge } from '../../kit/progress/PercentBadge'
import { findRecording } from '../../kit/sounds/speech'
import { boldLetter } from '../../kit/texts/boldLetter'
import { drawPieces } from '../../kit/texts/drawPieces'
import { family } from '../../kit/texts/fonts'
import { heavy } from '../../kit/texts/foreignLetters'
import { rubyLine } from '../../kit/texts/Ruby'
import { useStudied, useTexts } from '../../kit/texts/useTexts'
import { ListSign } from '../../platform/listSign'
import { Text } from '../../platform/text'
import { Vector } from '../../platform/vector'
import { lettersOf, writtenText } from '../../questions/written'
import { joinParts } from '../../rules/course/wordKeys'
import { PressAndHold, useHint } from './PressAndHold'
import { RowTool } from './RowTool'
import { type RowEvents, RowPresses } from './rowPresses'
import type { RowStyles } from './rowStyles'
import { drawMain, getRowText, getTextSizes, isMasteredRow } from './rowTexts'
import type { StudyRow } from './studyRows'

type Props = {
  word: StudyRow
  /** Where it stands in the list. */
  top: number
  /** Shows the translation at rest, and what is learnt while it is held. */
  inverted: boolean
  /** "Speech" and "Hands Free" show the spoken answers. */
  isVoice: boolean
  /** Whether these count for the mastered mark too. */
  isMasteredByVoice: boolean
  showNativeChars: boolean
  showLastIncorrect: boolean
  /** Some items of the list have sentences: the others keep the place of that button free. */
  hasSentences: boolean
  /** The buttons follow the words, which are there sooner without them. Their place is kept. */
  hasTools: boolean
  /** The tutorial's hand points at the percentage. */
  isPointed: boolean
  /** The hint's hand holds it for the player. */
  isShown: boolean
  styles: RowStyles
  events: RowEvents
}

const box: [number, number, number, number] = [0, 0, 24, 24]
const voice = [{ d: signs.speaker, fill: look.red }]

/** One item of the course: held, it turns to its other language. */
export const VocabItem = memo(function VocabItem(props: Props) {
  const { word, top, inverted, isVoice, showNativeChars, showLastIncorrect, styles: all, events } = props
  const { styles, sizes, u } = all
  const game = useContext(GameContext)
  const speakers = useSpeakers()
  const studied = useStudied()
  const texts = useTexts()
  const [isPressed, setHeld] = useState(false)
  const isHeld = useHint(props.isShown) || isPressed
  const [presses] = useState(() => new RowPresses(game, events, word, isVoice))
  presses.turnTo(word, isVoice)
  useEffect(() => () => presses.end(), [presses])
  const showTranslation = (phase: 'in' | 'out') => {
    events.addClick()
    setHeld(phase === 'in')
  }

  const isTranslation = isHeld !== inverted
  const text = getRowText(word, isTranslation, showNativeChars)
  const isLetter = word.which === 'letters'
  const size = getTextSizes(word, isTranslation, text, all.room)
  const mainSize = size.main * all.textUnit
  return (
    <Pressable
      role="group"
      accessible={false}
      onPressIn={() => showTranslation('in')}
      onPressOut={() => showTranslation('out')}
      onLongPress={events.setButtonPressed}
      style={[styles.row, { top }, isHeld && styles.heldCard, (props.isPointed || props.isShown) && styles.pointed]}
    >
      <PercentBox word={word} isVoice={isVoice} styles={all} onPress={presses.percentPressHandler} />
      <View style={styles.texts}>
        <Text
          {...((!isTranslation || word.type === 'grammar') && studied)}
          style={[styles.text, sizes[size.main], text.hasKana && rubyLine(mainSize), isHeld && styles.held]}
        >
          {drawPieces(drawMain(word, isTranslation), mainSize, 800, isHeld ? styles.held : { color: styles.text.color })}
          {isLetter && !!text.companion && (
            <Text style={styles.companion}>
              {' '}
              {boldLetter(text.companion, joinParts(word.spanish), family(900), word.which, isTranslation)}
            </Text>
          )}
          {showLastIncorrect && isHeld && !!word.lastIncorrect && (
            <Text style={styles.wrong}>{` ${lettersOf(writtenText(word.lastIncorrect))}`}</Text>
          )}
          {word.lastType === 'voice' && <Vector box={box} shapes={voice} width={3.4 * u} height={3.4 * u} style={{ marginLeft: u }} />}
        </Text>
        {!isLetter && !!text.companion && <Text style={[styles.text, styles.reading, sizes[size.reading]]}>{text.companion}</Text>}
        {!!text.second && (
          <Text style={[styles.text, styles.second, sizes[size.second], isHeld && styles.held]}>{heavy(text.second, 700)}</Text>
        )}
      </View>
      {props.hasTools ? (
        <View style={styles.tools}>
          <RowTool label="Comments" text="I" picture="icons/note" onPress={presses.infoPressHandler} styles={all} />
          {word.sentenceMatches?.length ? (
            <RowTool label="Sentences" text="S" picture="icons/phrases" onPress={presses.sentencesPressHandler} styles={all} />
          ) : (
            props.hasSentences && <View style={styles.tool} />
          )}
          <RowTool label="Hear it slowly" picture="icons/speaker-slow" onPress={presses.playSlowly} styles={all} isHidden={!speakers} />
          <RowTool
            label="Hear it"
            picture="icons/speaker"
            onPress={presses.play}
            styles={all}
            isHidden={!speakers && findRecording(word.word) === undefined}
          />
        </View>
      ) : (
        <View style={props.hasSentences ? styles.fourTools : styles.threeTools} />
      )}
      {isMasteredRow(word, props.isMasteredByVoice) && (
        <View style={styles.mastered} role="img" aria-label={texts('Mastered')}>
          <ListSign d={signs.check} color={look.white} size={2.8 * u} />
        </View>
      )}
      {props.isShown && <PressAndHold />}
      {props.isPointed && <Finger type="bottomRight" {...all.belowPercent} />}
    </Pressable>
  )
})

type BoxProps = { word: StudyRow; isVoice: boolean; styles: RowStyles; onPress: () => void }

/** The share of right answers. It opens the item's figures. */
function PercentBox({ word, isVoice, styles: { styles }, onPress }: BoxProps) {
  const percent = isVoice ? word.vPercent : word.percent
  const answers = isVoice ? (word.vCorrect ?? 0) + (word.vIncorrect ?? 0) : (word.correct ?? 0) + (word.incorrect ?? 0)
  const shown = answers && typeof percent === 'number' ? percent : undefined
  return (
    <RowButton label="Statistics" onPress={onPress} style={styles.percent}>
      <PercentBadge percent={shown} size={3.9} isButton />
    </RowButton>
  )
}
