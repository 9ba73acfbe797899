import { type ReactNode, useEffect } from 'react'
import { Platform, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { colors, Label, look, Pulse, Sign, SpringWrapper, useLayout } from '../../kit'
import { Highlight } from '../../kit/buttons/Button'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { PopIn } from '../../kit/motion/PopIn'
import { breakable, linesFor, scaleFor, weightFor } from '../../kit/texts/roomForText'
import { useStudied, useTexts } from '../../kit/texts/useTexts'
import { wholeWords } from '../../questions/wholeWords'
import { lettersOf, type Piece } from '../../questions/written'
import { useButtonFit } from './useButtonFit'
import { useTellAnswer } from './useTellAnswer'

/** After a miss the right answer is red: its green ring and large tick say what it is. The miss has a cross, and all others fade. */
export type Mark = 'right' | 'revealed' | 'missed' | 'other'

const marks: Partial<Record<Mark, string>> = { right: look.right, revealed: buttonKinds.red, missed: '#4a3568' }

type Props = {
  text: string
  /** How the text is drawn, if it has an article, accents or characters. */
  pieces?: readonly Piece[]
  /** How the text is read, or an example. */
  below?: ReactNode
  /** Of the text, in u. */
  size: number
  /** How many lines there is room for. */
  lines?: number
  color?: string
  mark?: Mark
  /** The first of a pair. */
  selected?: boolean
  /** It is a part of the answer: the whole has the ring. */
  isPart?: boolean
  onPress: () => void
  disabled?: boolean
  style?: ViewStyle
  badge?: ReactNode
}

/** On the corner, where it covers no text. */
function Verdict({ size, isRight }: { size: number; isRight: boolean }) {
  const { u } = useLayout()
  const disc: ViewStyle = {
    position: 'absolute',
    right: -1 * u,
    top: -1.6 * u,
    padding: 0.16 * size * u,
    borderRadius: size * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: isRight ? look.right : look.red,
  }
  return (
    <PopIn origin="center" style={disc}>
      <Sign name={isRight ? 'check' : 'cross'} size={0.8 * size} outline />
    </PopIn>
  )
}

/** After a miss: green around the right answer, a quieter red around the wrong one. */
function Ring({ isRight }: { isRight: boolean }) {
  const { u } = useLayout()
  const ring: ViewStyle = {
    position: 'absolute',
    inset: (isRight ? -1.7 : -1) * u,
    borderWidth: (isRight ? 1.5 : 0.8) * u,
    borderRadius: (isRight ? 4 : 3.4) * u,
    borderColor: isRight ? look.right : look.red,
    boxShadow: isRight ? `0 0 ${2.4 * u}px ${0.6 * u}px rgba(19,219,33,.55)` : undefined,
    pointerEvents: 'none',
  }
  return (
    <Pulse active={isRight} growsTo={1.02} style={ring}>
      {null}
    </Pulse>
  )
}

/** No line holds only a short last word. */
const balanced = (Platform.OS === 'web' ? { textWrap: 'balance' } : {}) as TextStyle

/** One of several answers of the same size. */
export function AnswerButton({
  text: plain,
  pieces,
  below,
  size: wantedSize,
  lines = 3,
  color = colors.buttonColor,
  mark,
  selected,
  isPart,
  onPress,
  disabled,
  style,
  badge,
}: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const studied = useStudied()
  const spoken = pieces && studied
  const tellAnswer = useTellAnswer()
  const given = pieces ? lettersOf(pieces) : plain
  const parts = (pieces ?? [{ text: plain }]).map(piece => (piece.above ? piece : { ...piece, text: wholeWords(breakable(piece.text)) }))
  const text = lettersOf(parts)
  const second = typeof below === 'string' ? breakable(below) : below
  const hasSecond = Boolean(second) && below !== given
  const { attempt, scale, hasRoomForSecond, onRoom, onContent } = useButtonFit(`${text}|${wantedSize}`, hasSecond)
  const size = wantedSize * scale
  useEffect(() => {
    if (mark === 'revealed' && !isPart) tellAnswer(given, spoken)
  }, [mark, isPart, given, spoken, tellAnswer])
  const verdict = mark === 'missed' ? 'wrong answer' : (mark === 'right' || mark === 'revealed') && 'right answer'
  const box: ViewStyle = {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 1.5 * u,
    paddingBottom: 1.1 * u,
    borderRadius: 2.6 * u,
    ...buttonFace((mark && marks[mark]) ?? color, u),
  }
  return (
    <SpringWrapper
      onPress={onPress}
      toValue={0.92}
      sound="none"
      label={verdict ? `${given}, ${texts(verdict)}` : given}
      verbatim
      spokenIn={spoken}
      selected={selected}
      disabled={disabled}
      myStyle={[box, mark === 'other' && { opacity: 0.3 }, style]}
    >
      <Highlight />
      <View style={[StyleSheet.absoluteFill, { bottom: 1.1 * u, pointerEvents: 'none' }]} onLayout={onRoom} />
      <View key={attempt} style={{ maxWidth: '100%', alignItems: 'center', flexShrink: 0 }} onLayout={onContent}>
        <Label
          pieces={parts}
          isMeaning={!pieces}
          size={size * scaleFor(text)}
          outline
          lines={linesFor(text, lines)}
          align="center"
          color={mark === 'missed' ? '#c9a9c9' : undefined}
          style={[weightFor(text), balanced]}
        />
        {hasSecond && hasRoomForSecond && (
          <Label
            verbatim
            size={size * 0.75}
            outline
            weight={700}
            align="center"
            lines={typeof second === 'string' ? linesFor(second, Math.max(lines, 2)) : Math.min(lines, 2)}
          >
            {second}
          </Label>
        )}
      </View>
      {(mark === 'revealed' || mark === 'missed') && !isPart && <Ring isRight={mark === 'revealed'} />}
      {(mark === 'revealed' || mark === 'missed') && (
        <Verdict size={Math.max(5.4, (mark === 'revealed' ? 1.9 : 1.3) * size)} isRight={mark === 'revealed'} />
      )}
      {badge}
    </SpringWrapper>
  )
}
