import { useState } from 'react'
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import type { WrongAnswer } from '../app/state'
import { Label, look, Sign, SpringWrapper, useLayout } from '../kit'
import { buttonFace, buttonKinds } from '../kit/buttonLook'

type Props = {
  item: WrongAnswer
  i: number
  array: readonly WrongAnswer[]
  /** Taps by row. */
  collectedObj: Readonly<Record<number, number>>
  playingAudio: boolean
  playItem: (text: string, place: number, item: WrongAnswer) => void
}

/** A wrong answer, to be tapped until it is learnt. From the second tap on the answer has to be remembered. */
export function BattleModalIncorrectItem({ item, i, array, collectedObj, playingAudio, playItem }: Props) {
  const { u } = useLayout()
  const [held, setHeld] = useState(false)
  const [sentence, setSentence] = useState(-1)
  const taps = collectedObj[i] ?? 0
  const { sentenceMatches = [], correctEnglish, correctSpanish, incorrectSpanish } = item
  const shown = sentenceMatches[sentence]
  const dim: ViewStyle = { opacity: taps >= 3 && !held ? 0.5 : 1 }
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.6 * u, minHeight: 9 * u, paddingHorizontal: 1.6 * u }
  const line: ViewStyle = i < array.length - 1 && !shown ? { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: look.white } : {}

  const openNextSentence = () => {
    const next = sentenceMatches[sentence + 1]
    setSentence(next ? sentence + 1 : -1)
    if (next) playItem(next.spanish, i, item)
  }

  return (
    <View style={dim}>
      <Pressable
        role="button"
        disabled={playingAudio}
        onPress={() => playItem(correctSpanish, i, item)}
        onPressIn={() => setHeld(true)}
        onPressOut={() => setHeld(false)}
        style={[row, line]}
      >
        <View style={{ flex: 1.2, flexDirection: 'row', gap: 1 * u }}>
          <Label size={3.6} weight={900}>{`${i + 1}. `}</Label>
          <Label verbatim size={3.6} style={{ flexShrink: 1 }}>
            {correctEnglish}
          </Label>
        </View>
        <View style={[styles.part, { gap: 1.6 * u, opacity: taps < 2 || held ? 1 : 0 }]}>
          <Label verbatim size={3.8} weight={900} color="#8bf07c" style={{ flexShrink: 1 }}>
            {correctSpanish}
          </Label>
          <View style={[buttonFace(buttonKinds.green, u), styles.disc, { width: 6 * u, height: 6 * u, borderRadius: 6 * u }]}>
            <Sign name="speaker" size={3.4} />
          </View>
        </View>
        <View style={[styles.part, { gap: 1.2 * u, justifyContent: 'space-between' }]}>
          <Label verbatim size={3.6} weight={800} color="#ff9d93" style={{ flexShrink: 1, opacity: taps === 0 && !held ? 1 : 0 }}>
            {incorrectSpanish}
          </Label>
          {sentenceMatches.length > 0 && (
            <SpringWrapper
              role="link"
              label="Example sentence"
              disabled={playingAudio}
              onPress={openNextSentence}
              myStyle={[styles.disc, frame(u)]}
            >
              <Label size={3.4} weight={900}>
                {'S'}
              </Label>
            </SpringWrapper>
          )}
        </View>
      </Pressable>
      {shown && (
        <Pressable
          role="button"
          onPressIn={() => setHeld(true)}
          onPressOut={() => setHeld(false)}
          style={{ padding: 1.6 * u, alignItems: 'center' }}
        >
          <Label verbatim size={3.4} align="center" style={{ textDecorationLine: 'underline' }}>
            {held ? shown.english : shown.spanish}
          </Label>
        </Pressable>
      )}
    </View>
  )
}

const frame = (u: number): ViewStyle => ({
  width: 5.6 * u,
  height: 5.6 * u,
  borderRadius: 1.4 * u,
  borderWidth: 0.4 * u,
  borderColor: look.white,
})

const styles = StyleSheet.create({
  part: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
})
