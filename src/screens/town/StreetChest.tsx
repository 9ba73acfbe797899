import { useContext, useRef } from 'react'
import type { ViewStyle } from 'react-native'
import { openChests, openWaitingChests } from '../../game/openChests'
import { GameContext, type GameView } from '../../game/withGame'
import { colors, Pulse, SpringWrapper, useLayout } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { useSecondsLeft } from '../../kit/progress/useSecondsLeft'
import { useOwner } from '../../platform/owner'
import { getServerTime } from '../../requests/serverTime'
import { HOUR, now } from '../../rules/clock'
import { getMinutesSeconds, returnSecondsFromTime, secondsToDhmsCustom } from '../../rules/texts/timeTexts'
import { ChestRing } from './ChestRing'

type Timed = { type: 'timed' } & Pick<GameView, 'treasureTime' | 'setCustom' | 'setTreasureTime'>
type Normal = { type: 'normal' } & Pick<
  GameView,
  'chestMatchesWon' | 'chestMatchesNeeded' | 'unopenedChests' | 'setCustom' | 'setMatchesToZero'
>

/** The two chests of the town: one opens every hour, the other after some battles won. */
export const StreetChest = (props: Timed | Normal) =>
  // Each hour counts down anew.
  props.type === 'timed' ? <TimedChest key={props.treasureTime} {...props} /> : <BattleChest {...props} />

const SECONDS = HOUR / 1000

function TimedChest({ treasureTime, setCustom, setTreasureTime }: Timed) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const isAsking = useRef(false)
  const left = useSecondsLeft(treasureTime, () => treasureTime !== 0 && setTreasureTime(0))
  const { minutes, seconds1 } = secondsToDhmsCustom(left)

  const press = async () => {
    if (isAsking.current) return
    if (treasureTime >= now()) {
      const wait = getMinutesSeconds(returnSecondsFromTime(treasureTime))
      setCustom('showAlert', `You must wait ${wait} to open this chest.`)
      return
    }
    isAsking.current = true
    const time = await owner.reply(getServerTime()).catch(() => undefined)
    isAsking.current = false
    if (time === undefined) return
    setTreasureTime(time + HOUR)
    openChests(game)
  }
  return (
    <ChestButton
      right={15}
      isReady={left === 0}
      onPress={press}
      percent={100 - (left / SECONDS) * 100}
      text={left > 0 ? `${minutes}:${seconds1}` : undefined}
      sign="icons/hourglass"
      label="Hourly chest"
    />
  )
}

/** While so few wins open a chest, no more than these chests open together. */
const FEW_WINS = 3
const MOST_CHESTS = 10
/** And the ring counts no further. */
const MOST_SHOWN = 50

function BattleChest({ chestMatchesWon: won, chestMatchesNeeded: needed, unopenedChests, setCustom, setMatchesToZero }: Normal) {
  const game = useContext(GameContext)
  const isEarly = needed < FEW_WINS
  const chests = Math.floor(won / needed)
  const press = () => {
    if (won < needed && unopenedChests > 0) {
      openWaitingChests(game)
      return
    }
    if (won < needed) {
      const missing = needed - won
      const battles = missing === 1 ? '1 more battle' : `${missing} more battles`
      setCustom('showAlert', `Win ${battles} to open this chest. Must use most powerful beast.`)
      return
    }
    // These wins are spent by a press that the screen doesn't show yet.
    if (game.state.chestMatchesWon !== won) return
    openChests(game, isEarly ? Math.min(chests, MOST_CHESTS) : chests)
    setMatchesToZero('chest', won % needed)
  }
  return (
    <ChestButton
      right={4}
      isReady={won >= needed || unopenedChests > 0}
      onPress={press}
      percent={Math.round((won / needed) * 100)}
      text={`${isEarly && chests > MOST_SHOWN ? needed * MOST_SHOWN : won}/${needed}`}
      sign="icons/swords"
      label="Battle chest"
    />
  )
}

type ButtonProps = Omit<Parameters<typeof ChestRing>[0], 'radius' | 'color'> & {
  /** In percent of the screen's width. */
  right: number
  isReady: boolean
  onPress: () => void
  label: string
}

function ChestButton({ right, isReady, onPress, label, ...ring }: ButtonProps) {
  const { u, responsiveWidth } = useLayout()
  const place: ViewStyle = { position: 'absolute', right: responsiveWidth(right), bottom: 1.8 * u }
  return (
    <Pulse active={isReady} growsTo={1.08} style={place}>
      <SpringWrapper onPress={onPress} label={`${label} ${ring.text ?? ''}`.trim()}>
        <ChestRing radius={Math.round(responsiveWidth(4))} color={isReady ? buttonKinds.green : colors.buttonColor} {...ring} />
      </SpringWrapper>
    </Pulse>
  )
}
