import { useState } from 'react'
import { ScrollView, type ViewStyle } from 'react-native'
import { missVoice } from '../../game/speakers'
import { alert, Label, look, Panel, Picture, Sign, useLayout } from '../../kit'
import { forVoice } from '../../kit/sounds/speech'
import { tts } from '../../platform/tts'
import { fillGaps } from '../../questions/textForms'
import type { WrongAnswer } from '../../state/session'
import type { Fight } from './fight'
import { ReviewItem } from './ReviewItem'

/** A wrong answer heard so often has been studied, and brings a coin. */
const TAPS_FOR_A_COIN = 3

/** Studying the wrong answers: what was tapped, what it has earned, and whether a voice speaks. */
export function useReview({ game }: Fight) {
  const [collectedObj, setCollected] = useState<Record<number, number>>({})
  const [coins, setCoins] = useState(0)
  const [isSpeaking, setSpeaking] = useState(false)

  const playItem = async (text: string, place: number, item: WrongAnswer) => {
    const taps = collectedObj[place] ?? 0
    setCollected({ ...collectedObj, [place]: taps + 1 })
    if (taps + 1 === TAPS_FOR_A_COIN) setCoins(coins + 1)
    const { playTtsAudio, defaultLanguage } = game.state
    if (!playTtsAudio) return missVoice(game, () => alert('You do not have audio installed.'))
    // Every second time a grammar question is heard as a whole.
    const isWhole = item.type === 'grammar' && taps % 2 === 1
    setSpeaking(true)
    await tts.speak(forVoice(isWhole ? fillGaps(item.correctEnglish, text) : text), defaultLanguage)
    setSpeaking(false)
  }

  const collect = () => {
    if (coins === 0) return
    setCoins(0)
    game.setAchievements('incorrectWordsStudied', coins)
    game.setRewards({ type: 'coins', amount: coins })
  }
  return { collectedObj, coins, isSpeaking, playItem, collect }
}
export type ReviewState = ReturnType<typeof useReview>

type Props = ReviewState & { incorrectArray: readonly WrongAnswer[] }

export function ReviewList({ incorrectArray, collectedObj, isSpeaking, playItem }: Props) {
  const { u } = useLayout()
  return (
    <ScrollView style={{ flex: 1 }} contentContainerStyle={{ gap: 1.6 * u }}>
      {incorrectArray.map((item, place) => (
        <ReviewItem
          // biome-ignore lint/suspicious/noArrayIndexKey: the same item can be missed twice, and the list never changes.
          key={place}
          item={item}
          i={place}
          taps={collectedObj[place] ?? 0}
          playingAudio={isSpeaking}
          playItem={playItem}
        />
      ))}
    </ScrollView>
  )
}

/** What to press, and what it brings. */
export function ReviewHint({ isSpeaking }: Pick<ReviewState, 'isSpeaking'>) {
  const { u } = useLayout()
  const pill: ViewStyle = {
    alignSelf: 'center',
    alignItems: 'center',
    gap: 1.2 * u,
    height: 9.6 * u,
    paddingHorizontal: 2.4 * u,
    borderWidth: 0,
  }
  return (
    <Panel kind="pill" style={[pill, { backgroundColor: look.navy }]}>
      {isSpeaking ? <Sign name="speaker" size={6} color="#ff6f61" /> : <Picture name="icons/hand" size={6.6 * u} />}
      <Label size={4.2} weight={900} lines={1}>
        {'Tap Vocab'}
      </Label>
      <Next />
      <Label size={4.2} weight={900} color={look.gold} lines={1}>
        {'Tap 3x'}
      </Label>
      <Next />
      <Label size={4.2} weight={900}>
        {1}
      </Label>
      <Picture name="icons/coins" isCounted size={6 * u} />
    </Panel>
  )
}

const Next = () => (
  <Label size={4.6} weight={900} color={look.mist}>
    {'›'}
  </Label>
)
