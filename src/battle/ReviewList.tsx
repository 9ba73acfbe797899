import { useState } from 'react'
import { ScrollView } from 'react-native'
import type { WrongAnswer } from '../app/state'
import { alert, Panel } from '../kit'
import { tts } from '../platform/tts'
import { replaceDashes } from '../quiz/itemSound'
import { replaceSpaceWithAnswer } from '../quiz/textForms'
import { BattleModalIncorrectItem } from './BattleModalIncorrectItem'
import type { Fight } from './fight'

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
    if (!playTtsAudio) return alert('You do not have audio installed.')
    // Every second time a grammar question is heard as a whole.
    const isWhole = item.type === 'grammar' && taps % 2 === 1
    setSpeaking(true)
    await tts.speak(String(replaceDashes(isWhole ? replaceSpaceWithAnswer(item.correctEnglish, text) : text)), defaultLanguage)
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

export const ReviewList = ({ incorrectArray, collectedObj, isSpeaking, playItem }: Props) => (
  <Panel style={{ flex: 1 }}>
    <ScrollView>
      {incorrectArray.map((item, place) => (
        <BattleModalIncorrectItem
          // biome-ignore lint/suspicious/noArrayIndexKey: the same item can be missed twice, and the list never changes.
          key={place}
          item={item}
          i={place}
          array={incorrectArray}
          collectedObj={collectedObj}
          playingAudio={isSpeaking}
          playItem={playItem}
        />
      ))}
    </ScrollView>
  </Panel>
)
