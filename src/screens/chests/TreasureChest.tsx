import { useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, look, Panel, Picture, useLayout, useReducedMotion, VectorAnimation } from '../../kit'
import { Reveal } from '../../kit/motion/Reveal'
import { speak } from '../../kit/sounds/speech'
import { useTold } from '../../kit/texts/useTold'
import { Moving } from '../../platform/moving'
import { type Motion, soft } from '../../platform/poses'
import { spokenWord, writtenItem } from '../../questions/written'
import type { WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { openerOf } from '../../rules/modalProps'
import type { ChestReward } from '../../rules/rewards/rewardRecords'
import { drawFromChest, getPrizePicture, getRandomWord, getRarity } from './chestDraw'

const fromGame = props('modalProps', 'setTrade', 'showModal', '_hideModal')

/** The chest trembles for 900 ms. */
const UNTIL_RISE = 950
const RISES = 700
const UNTIL_NAME = 1450
const UNTIL_WORD = 1500
const POPS = 450
type Drawn = { prize: ChestReward; word: WordRecord | false }

/** Opens a chest: what it holds belongs to the player at once. A word of the course comes with it. */
function TreasureChest({ game, modalProps, setTrade, showModal, _hideModal }: Props<typeof fromGame> & { game: Game }) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { amount = 1, price, back } = openerOf<'chest'>(modalProps)
  const [drawn, setDrawn] = useState<Drawn>()
  // All moments count from the chest's first: its drawing may still be on its way.
  const [hasCome, setHasCome] = useState(false)
  const shown = hasCome ? drawn : undefined
  const isOpened = useRef(false)
  useEffect(() => {
    if (isOpened.current) return
    isOpened.current = true
    setDrawn(openChest(game))
  }, [game])

  const isLast = amount <= 1
  const next = () => (isLast ? _hideModal() : setTrade('coins', undefined, 0, amount - 1))
  const side: ViewStyle = {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.6 * u,
    // Both alike, whatever stands in them.
    minHeight: 22 * u,
    paddingHorizontal: 2 * u,
    paddingVertical: 2.4 * u,
  }
  const button: ViewStyle = { width: 48 * u, height: 12 * u }
  const stage = Math.min(60 * u, responsiveHeight(53))
  return (
    <>
      {back && <CornerButton sign="back" onPress={() => showModal(back)} style={{ left: 5 * u, top: 5.4 * u }} />}
      <View style={{ flex: 1, flexDirection: 'row', alignItems: 'center' }}>
        <View style={styles.side}>
          {shown && (
            <Reveal at={UNTIL_NAME} duration={POPS}>
              <Panel kind="night" style={side}>
                <PrizeName prize={shown.prize} />
              </Panel>
            </Reveal>
          )}
        </View>
        <View style={[styles.stage, { width: 66 * u }]}>
          <Opening prize={shown?.prize} side={stage} onReady={setHasCome} />
        </View>
        <View style={styles.side}>
          {shown?.word && (
            <Reveal at={UNTIL_WORD} duration={POPS}>
              <Panel kind="paper" style={side}>
                <Label size={3.2} weight={800} color="#5a4a78">
                  {'Random Word'}
                </Label>
                <Label pieces={writtenItem(shown.word)} size={5.6} weight={900} color={look.ink} align="center" lines={2} />
                <Label verbatim size={3.9} weight={700} color="#5a4a78" align="center" lines={2}>
                  {joinParts(shown.word.english)}
                </Label>
              </Panel>
            </Reveal>
          )}
        </View>
      </View>
      <View style={{ height: 12 * u, flexDirection: 'row', justifyContent: 'center' }}>
        <Button
          kind="green"
          text={isLast ? 'Close' : 'Next Chest'}
          sound="point"
          textStyle={{ fontSize: 5.2 * u }}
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
            style={{ position: 'absolute', right: 0, width: Math.min(responsiveWidth(24), 46 * u), height: 12 * u }}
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

const opens = { stays: true }
const standsOpen = { stays: true, duration: 1 }

/** The chest trembles, springs open, and what it held rises out of its light. */
function Opening({ prize, side, onReady }: { prize?: ChestReward; side: number; onReady: (isReady: true) => void }) {
  const still = useReducedMotion()
  const size = side * 0.46
  const rising = useMemo<Motion>(
    () => ({
      poses: soft([
        { at: 0, y: side * 0.3, scaleX: 0.2, scaleY: 0.2, opacity: 0 },
        { at: 0.15, y: side * 0.22, scaleX: 0.4, scaleY: 0.4, opacity: 1 },
        { at: 0.7, y: -side * 0.03, scaleX: 1.12, scaleY: 1.12, opacity: 1 },
        { at: 1, y: 0, scaleX: 1, scaleY: 1, opacity: 1 },
      ]),
      duration: RISES,
      delay: UNTIL_RISE,
    }),
    [side],
  )
  return (
    <View style={{ width: side, height: side }}>
      <VectorAnimation name="treasure-chest" act={still ? standsOpen : opens} onReady={onReady} />
      {prize && (
        <Moving
          motion={still ? undefined : rising}
          style={{ position: 'absolute', left: (side - size) / 2, bottom: side * 0.58, width: size, height: size }}
        >
          <Picture name={getPrizePicture(prize)} size={size} />
        </Moving>
      )}
    </View>
  )
}

function PrizeName({ prize }: { prize: ChestReward }) {
  const isCollar = prize.amount === undefined
  const name = isCollar ? prize.name : `${prize.amount} ${prize.name}`
  useTold(name)
  return (
    <>
      <Label size={5.6} weight={900} align="center" lines={2}>
        {name}
      </Label>
      <Label size={3.8} weight={800} color={look.gold}>
        {getRarity(prize.rarity)}
      </Label>
      {isCollar && (
        <Label size={3.4} align="center">
          {`Attack: +${prize.attack}\nLife: +${prize.life}`}
        </Label>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  side: { flex: 1, minWidth: 0, zIndex: 1 },
  stage: { height: '100%', alignItems: 'center', justifyContent: 'flex-end' },
})
