import { useEffect, useRef, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, look, Panel, Picture, Rays, useLayout } from '../../kit'
import { PopIn } from '../../kit/motion/PopIn'
import { speak } from '../../kit/sounds/speech'
import { spokenWord, writtenItem } from '../../questions/written'
import type { WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import type { ChestReward } from '../../rules/rewards/rewardRecords'
import { drawFromChest, getPrizePicture, getRandomWord, getRarity } from './chestDraw'

const fromGame = props('modalProps', 'setTrade', 'showModal', '_hideModal')

const UNTIL_WORD = 1500
type Drawn = { prize: ChestReward; word: WordRecord | false }

/** Opens a chest: what it holds belongs to the player at once. A word of the course comes with it. */
function TreasureChest({ game, modalProps, setTrade, showModal, _hideModal }: Props<typeof fromGame> & { game: Game }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { amount = 1, price, back }: { amount?: number; price?: number; back?: Parameters<typeof showModal>[0] } = modalProps || {}
  const [drawn, setDrawn] = useState<Drawn>()
  const isOpened = useRef(false)
  useEffect(() => {
    if (isOpened.current) return
    isOpened.current = true
    setDrawn(openChest(game))
  }, [game])

  const isLast = amount <= 1
  const next = () => (isLast ? _hideModal() : setTrade('coins', undefined, 0, amount - 1))
  const side: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 0.8 * u, padding: 2 * u, overflow: 'hidden' }
  const button: ViewStyle = { width: 44 * u, height: 11 * u }
  return (
    <>
      {back && <CornerButton sign="back" onPress={() => showModal(back)} style={{ left: 5 * u, top: 5.4 * u }} />}
      <View style={{ flex: 1, marginTop: 4 * u, flexDirection: 'row', gap: 2 * u }}>
        <Panel style={side}>{drawn && <Prize prize={drawn.prize} height={responsiveHeight(26)} />}</Panel>
        {drawn?.word && (
          <Panel kind="paper" style={side}>
            <Label size={3.8} weight={800} color="#5a4a78">
              {'Random Word'}
            </Label>
            <Label pieces={writtenItem(drawn.word)} size={7} weight={900} color={look.ink} align="center" lines={2} />
            <Label verbatim size={4.6} weight={700} color="#5a4a78" align="center" lines={2}>
              {joinParts(drawn.word.english)}
            </Label>
          </Panel>
        )}
      </View>
      <View style={{ marginTop: 2 * u, height: 11 * u, flexDirection: 'row', justifyContent: 'center' }}>
        <Button
          kind="green"
          text={isLast ? 'Close' : 'Next Chest'}
          sound="point"
          textStyle={{ fontSize: 5 * u }}
          onPress={next}
          style={button}
        />
        {!!price && (
          <Button
            kind="orange"
            text={`Buy again ${price}`}
            icon={<Picture name="icons/coins" size={6 * u} />}
            sound="point"
            onPress={() => setTrade('coins', undefined, price)}
            style={{ position: 'absolute', right: 0, width: Math.min(responsiveWidth(24), 44 * u), height: 11 * u }}
          />
        )}
      </View>
    </>
  )
}

export default withGame(fromGame, TreasureChest, game => ({ game }))

function openChest(game: Game): Drawn {
  const { vocabCommonWords, vocabNumbers, vocabVerbs, playTtsAudio, muteTts, defaultLanguage } = game.state
  const prize = drawFromChest()
  const word = getRandomWord([vocabCommonWords, vocabNumbers, vocabVerbs])
  game.whatToAddFromChest(prize)
  // The word may still be heard when the window has closed.
  if (word && playTtsAudio && !muteTts) game.after(UNTIL_WORD, () => void speak(spokenWord(joinParts(word.spanish)), defaultLanguage))
  return { prize, word }
}

function Prize({ prize, height }: { prize: ChestReward; height: number }) {
  const isCollar = prize.amount === undefined
  return (
    <>
      <View style={{ width: height, height, alignItems: 'center', justifyContent: 'center' }}>
        <Rays size={height * 3.4} turning style={{ position: 'absolute' }} />
        <PopIn origin="center">
          <Picture name={getPrizePicture(prize)} size={height} />
        </PopIn>
      </View>
      <Label size={5.4} weight={900} align="center" lines={2}>
        {isCollar ? prize.name : `${prize.amount} ${prize.name}`}
      </Label>
      <Label size={3.8} weight={800} color={look.gold}>
        {getRarity(prize.rarity)}
      </Label>
      {isCollar && <Label size={3.8}>{`Attack: +${prize.attack}   Life: +${prize.life}`}</Label>}
    </>
  )
}
