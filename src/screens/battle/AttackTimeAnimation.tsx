import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { battleSounds, Label, look, Picture, useLayout } from '../../kit'
import { Xp } from '../../kit/pictures/smallPictures'
import { Moving } from '../../platform/moving'
import { useAtOpening } from '../../platform/opening'
import { springing } from '../../platform/poses'
import { useRemote } from '../../platform/remote'
import { ATTACK_HANDICAP, getBonus } from '../../rules/battles/answerSpeed'
import { getAttackDetails } from '../../rules/battles/arenaAnswers'
import { type AnswerRecord, WRONG_ANSWER_TIME } from '../../rules/battles/battleRecords'

type Props = {
  side: 'left' | 'right'
  showPlayerAttackTime: 'correct' | 'incorrect'
  /** Milliseconds of the last right answer, and its weight. */
  attackTime: number
  attackNowNumber: number
  /** Of the player's beast. */
  attack: number
  gameScreen: string
  opponentAttackTime: number
  arenaQuestions: readonly AnswerRecord[]
  isTraining?: boolean
  voiceSwitch?: boolean
}

const GREEN = look.right
const RED = '#e5483f'

const secondsOf = (time: number) => Math.max(0, time / 1000 - ATTACK_HANDICAP).toFixed(3)
const opponentsTime = (time: number) => (time >= WRONG_ANSWER_TIME ? 'Incorrect' : `${secondsOf(time)} sec`)

/** Beside each beast: how long the answer took, and what it was good for. */
export function AttackTimeAnimation(props: Props) {
  return props.side === 'left' ? <OwnTime {...props} /> : <OpponentsTime {...props} />
}

function OwnTime(props: Props) {
  const { showPlayerAttackTime, attackTime, attackNowNumber, attack, gameScreen, opponentAttackTime, isTraining, voiceSwitch } = props
  const { globalVolume } = useRemote()
  const { u, responsiveHeight } = useLayout()
  const { attackTime: seconds, color, bonus } = getBonus(attackTime, attackNowNumber, attack, voiceSwitch)
  const isRight = showPlayerAttackTime === 'correct'
  const isDefence = gameScreen === 'arenaBattleDefend'
  const isFaster = attackTime < opponentAttackTime
  const dings = isRight && !isTraining && (isDefence ? isFaster : color === 'green')
  // Once for each answer: the indicator is a new one each time.
  useAtOpening(() => {
    if (dings) battleSounds.playDing(undefined, globalVolume)
  })

  if (!isRight) {
    const damage = gameScreen === 'arenaBattleAttack' && getAttackDetails(props.arenaQuestions)
    return damage && damage.attack >= 1 ? (
      <Place side="left" isBox>
        <Box color={GREEN} text={`Correct +${damage.attack}`} />
      </Place>
    ) : (
      <Place side="left" isBox>
        <Box color={RED} text="Incorrect" />
      </Place>
    )
  }
  if (isTraining) {
    return (
      <Place side="left">
        <Label size="word" outline>
          {' +1 '}
        </Label>
        <Xp height={responsiveHeight(5)} />
      </Place>
    )
  }
  const shownBonus = bonus !== 0 && (!isDefence || isFaster)
  return (
    <Place side="left">
      {/* One above the other they leave the beast's feet free, and the dust of its leap. */}
      <View style={{ gap: 0.6 * u }}>
        <Plate
          picture="ui/battle/response-time"
          color={isDefence ? timeColor(isFaster) : (bandColors[color] ?? look.white)}
          text={`${Math.max(0, seconds).toFixed(isDefence ? 3 : 1)} sec`}
        />
        {shownBonus && (
          <Plate picture="ui/battle/response-attack" color={look.white} text={isDefence ? `+ ${bonus} atk` : `+${bonus} atk`} />
        )}
      </View>
    </Place>
  )
}

/** The bands of speed, bright enough for a dark plate. */
const bandColors: Readonly<Record<string, string>> = { green: '#7df06f', 'rgb(185, 167, 0)': '#ffdf7a', red: '#ff8d80' }
const timeColor = (isFaster: boolean) => bandColors[isFaster ? 'green' : 'red']!

function OpponentsTime({ showPlayerAttackTime, attackTime, gameScreen, opponentAttackTime, arenaQuestions }: Props) {
  if (gameScreen === 'arenaBattleAttack') {
    return (
      <Place side="right">
        <Box color={GREEN} text={`Round ${arenaQuestions.length}`} />
      </Place>
    )
  }
  if (gameScreen !== 'arenaBattleDefend') return null
  const time = opponentsTime(opponentAttackTime)
  if (showPlayerAttackTime === 'incorrect') {
    return (
      <Place side="right">
        <Box color={opponentAttackTime < WRONG_ANSWER_TIME ? GREEN : RED} text={time} />
      </Place>
    )
  }
  return (
    <Place side="right">
      <Plate picture="ui/battle/response-time" color={timeColor(attackTime >= opponentAttackTime)} text={time} />
    </Place>
  )
}

const bounces = springing(0.3)

/** Bounces in between the beasts and the question. */
function Place({ side, isBox, children }: { side: 'left' | 'right'; isBox?: boolean; children: ReactNode }) {
  const { u } = useLayout()
  const place: ViewStyle = {
    position: 'absolute',
    // A column of buttons may stand at the edge.
    [side]: isBox ? '18.9%' : '2%',
    bottom: '49%',
    zIndex: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.8 * u,
    pointerEvents: 'none',
  }
  return (
    <Moving motion={bounces} style={place}>
      {children}
    </Moving>
  )
}

function Box({ color, text }: { color: string; text: string }) {
  const { u } = useLayout()
  const box: ViewStyle = {
    paddingHorizontal: 2 * u,
    paddingVertical: 0.8 * u,
    borderRadius: 2 * u,
    backgroundColor: color,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    boxShadow: `inset 0 ${0.4 * u}px 0 rgba(255,255,255,.4)`,
  }
  return (
    <View style={box}>
      <Label size={3.6} outline>
        {text}
      </Label>
    </View>
  )
}

type PlateProps = { picture: 'ui/battle/response-time' | 'ui/battle/response-attack'; color: string; text: string }

function Plate({ picture, color, text }: PlateProps) {
  const { responsiveWidth, u } = useLayout()
  const box: ViewStyle = { width: responsiveWidth(13), height: 6 * u, alignItems: 'center', justifyContent: 'center' }
  return (
    <View style={box}>
      <Picture name={picture} fit="fill" style={{ position: 'absolute', inset: 0 }} />
      <Label size={3.4} weight={900} lines={1} color={color}>
        {text}
      </Label>
    </View>
  )
}
