import { useState } from 'react'
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSpeakers } from '../../game/speakers'
import { Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { breakable } from '../../kit/texts/roomForText'
import { useStudied } from '../../kit/texts/useTexts'
import { spokenExample, written, writtenText } from '../../questions/written'
import type { WrongAnswer } from '../../state/session'

type Props = {
  item: WrongAnswer
  i: number
  taps: number
  playingAudio: boolean
  playItem: (text: string, place: number, item: WrongAnswer) => void
}

const TAPS = [1, 2, 3]
const GREEN = '#1e8a3c'
const RED = '#c9302a'

/** How an answer is drawn: a word with its article, and all with the characters that are known. */
export const writtenAnswer = ({ type }: WrongAnswer, text: string) =>
  type === 'questions' || type === 'matching' ? written(breakable(text)) : writtenText(breakable(text))

/** A wrong answer, to be tapped until it is learnt and brings its coin. From the second tap on the answer has to be remembered. */
export function ReviewItem({ item, i, taps, playingAudio, playItem }: Props) {
  const { u } = useLayout()
  const speakers = useSpeakers()
  const studied = useStudied()
  const [held, setHeld] = useState(false)
  const [sentence, setSentence] = useState(-1)
  const { sentenceMatches = [], correctEnglish, correctSpanish, incorrectSpanish } = item
  const shown = sentenceMatches[sentence]
  const isLearnt = taps >= TAPS.length
  const card: ViewStyle = {
    borderRadius: 2.6 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    backgroundColor: isLearnt ? '#e4f3da' : look.paper,
    boxShadow: `inset 0 ${-u}px 0 ${isLearnt ? '#b9d6ab' : '#cfc6e2'}`,
  }
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.6 * u,
    minHeight: 12.4 * u,
    paddingHorizontal: 2 * u,
    paddingBottom: u,
  }

  const openNextSentence = () => {
    const next = sentenceMatches[sentence + 1]
    setSentence(next ? sentence + 1 : -1)
    if (next) playItem(spokenExample(next.spanish), i, item)
  }

  return (
    <View style={card}>
      <Pressable
        role="group"
        accessible={false}
        disabled={playingAudio}
        onPress={() => playItem(correctSpanish, i, item)}
        onPressIn={() => setHeld(true)}
        onPressOut={() => setHeld(false)}
        style={row}
      >
        <View style={[styles.part, { gap: 1.2 * u }]}>
          <Label size={4} weight={900} color={look.ink}>{`${i + 1}.`}</Label>
          <Label verbatim spokenIn={item.type === 'grammar' ? studied : undefined} size={4} color={look.ink} style={styles.text}>
            {correctEnglish}
          </Label>
        </View>
        {speakers && (
          <SpringWrapper
            label="Hear it"
            sound="none"
            disabled={playingAudio}
            onPress={() => playItem(correctSpanish, i, item)}
            myStyle={[buttonFace(buttonKinds.green, u), styles.disc, { width: 8.8 * u, height: 8.8 * u, borderRadius: 8.8 * u }]}
          >
            <Sign name="speaker" size={4.6} />
          </SpringWrapper>
        )}
        <View style={{ flex: 1.2 }}>
          {taps < 2 || held ? (
            <Label pieces={writtenAnswer(item, correctSpanish)} size={4.8} weight={900} color={GREEN} lines={2} />
          ) : (
            <Covered />
          )}
          {(taps === 0 || held) && (
            <View style={[styles.part, { flex: 0, gap: 0.4 * u }]}>
              <Sign name="cross" size={2.8} color={RED} outline={false} />
              <Label pieces={writtenAnswer(item, incorrectSpanish)} size={3.4} weight={800} color={RED} lines={2} style={styles.text} />
            </View>
          )}
        </View>
        <View style={[styles.tools, { width: 32 * u, gap: 1.6 * u }]}>
          {sentenceMatches.length > 0 && (
            <SpringWrapper
              label="Example sentence"
              disabled={playingAudio}
              onPress={openNextSentence}
              myStyle={[
                buttonFace(buttonKinds.pale, u),
                styles.disc,
                { width: 9 * u, height: 9 * u, borderRadius: 2 * u, paddingBottom: 0.8 * u },
              ]}
            >
              <Picture name="icons/open-book" size={6.4 * u} />
            </SpringWrapper>
          )}
          <Progress taps={taps} />
        </View>
      </Pressable>
      {shown && (
        <Pressable
          role="button"
          onPressIn={() => setHeld(true)}
          onPressOut={() => setHeld(false)}
          style={{ padding: 1.2 * u, paddingBottom: 2.4 * u, alignItems: 'center' }}
        >
          <Label
            pieces={held ? [{ text: shown.english }] : writtenText(shown.spanish)}
            isMeaning={held}
            size={3.8}
            color={look.ink}
            align="center"
            style={{ textDecorationLine: 'underline' }}
          />
        </Pressable>
      )}
    </View>
  )
}

/** Whoever wants to see it again holds the row. */
function Covered() {
  const { u } = useLayout()
  const cover: ViewStyle = { width: 26 * u, height: 6.4 * u, borderRadius: 2 * u, backgroundColor: '#e2dbf2' }
  return (
    <View style={[cover, styles.disc]}>
      <Label size={4.4} weight={900} color="#8d7fb2">
        {'?'}
      </Label>
    </View>
  )
}

/** A dot for each tap, and the coin at their end. */
function Progress({ taps }: { taps: number }) {
  const { u } = useLayout()
  const dot = { width: 2.6 * u, height: 2.6 * u, borderRadius: 2 * u, borderWidth: 0.4 * u, borderColor: look.ink }
  return (
    <View role="img" aria-label={`${Math.min(taps, TAPS.length)}/${TAPS.length}`} style={[styles.dots, { gap: 0.6 * u }]}>
      {TAPS.map(tap => (
        <View key={tap} style={[dot, { backgroundColor: tap <= taps ? '#57b84a' : look.white }]} />
      ))}
      <Picture name="icons/coins" size={7 * u} style={{ opacity: taps >= TAPS.length ? 1 : 0.4 }} />
    </View>
  )
}

const styles = StyleSheet.create({
  part: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
  disc: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  dots: { flexDirection: 'row', alignItems: 'center' },
})
