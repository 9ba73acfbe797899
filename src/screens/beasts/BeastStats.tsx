import { type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { colors, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { WinsBadge } from '../../kit/beasts/badges'
import { LoyaltyBar } from '../../kit/beasts/LoyaltyBar'
import { springBack } from '../../kit/motion/easing'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import { getLoyaltyLevel, getTitlesObj, getWinsBonus, type TitleBonuses } from '../../rules/beasts/beastBonuses'
import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import { getCollarImage } from '../../rules/beasts/collars'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { loc } from '../../rules/texts/loc'
import { numberWithCommas } from '../../rules/texts/numberTexts'

/** The colours of the bonuses' sources, light enough for the dark panel. */
const tint = { spirit: '#c3a8ff', loyalty: '#6fe07a', wins: '#ff9a92', collar: '#ffb057', titles: '#8fd0ff' }
type Bonus = { from: keyof typeof tint; text: string /** What gives it, as it looks elsewhere in the cabin. */; sign: PictureName }

type Props = {
  curBeast: BeastRecord
  indexSelected: number
  collarSelected: Partial<CollarRecord>
  titles: readonly TitleRecord[]
  language: string
  food: number
  isTimerReady: boolean
  letFeed: boolean
  showModal: (key: 'helpCabinLeft') => void
}

/** The beast's values with every bonus that counts for them. */
export function BeastStats(props: Props) {
  const { curBeast, indexSelected, titles, language, showModal } = props
  const { u } = useLayout()
  const { pulse, setFeedPercentagePulse } = useStatPulse()
  const { level, current, total } = getLoyaltyLevel(curBeast.loyalty, curBeast.timesPet)
  const hasTitles = indexSelected === 0 && titles.length > 0
  const canFeed = props.food > 0 && (props.isTimerReady || props.letFeed)
  const row = (name: string, value: ReactNode) => (
    <View style={[styles.row, { gap: u, minHeight: 4.4 * u }]}>
      <Label size={3.3} color={look.mist}>
        {`${loc(name, language)}:`}
      </Label>
      {value}
    </View>
  )
  return (
    <SpringWrapper role="group" label="Cabin Help" onPress={() => showModal('helpCabinLeft')} toValue={0.97} myStyle={{ gap: 0.5 * u }}>
      {row('Attack', <Value own={curBeast.attack} bonuses={bonusesOf('attack', props)} pulse={pulse} />)}
      {!hasTitles && row('Speed', <Value own={curBeast.speed} />)}
      {hasTitles && <TitlesRow bonuses={getTitlesObj(titles)} language={language} />}
      {row('Life', <Value own={curBeast.life} bonuses={bonusesOf('life', props)} pulse={pulse} />)}
      {row(
        'Loyalty',
        <View style={styles.grow}>
          <LoyaltyBar
            total={total}
            current={current}
            level={level}
            backgroundColor={colors.green}
            setFeedPercentagePulse={setFeedPercentagePulse}
            style={canFeed && { borderColor: look.white }}
          />
        </View>,
      )}
      {row(
        'Battle Wins',
        <View style={[styles.row, styles.value, { gap: u }]}>
          <WinsBadge wins={curBeast.won} size={4.6 * u} />
          <Label size={3.8} weight={900}>
            {numberWithCommas(curBeast.won ?? 0)}
          </Label>
        </View>,
      )}
    </SpringWrapper>
  )
}

/** What is added to the beast's own attack or life. */
function bonusesOf(value: 'attack' | 'life', { curBeast, collarSelected }: Pick<Props, 'curBeast' | 'collarSelected'>): Bonus[] {
  const { spirit, won } = curBeast
  const loyalty = getLoyaltyLevel(curBeast.loyalty, curBeast.timesPet)[value]
  const wins = getWinsBonus(won)
  const bonuses: (Bonus | false)[] = [
    !!spirit && { from: 'spirit', sign: 'icons/spirit', text: String(spirit[value]) },
    loyalty !== '' && { from: 'loyalty', sign: 'icons/heart', text: `+${loyalty}` },
    wins > 0 && { from: 'wins', sign: 'icons/shield', text: `+${wins}%` },
    !!collarSelected[value] && { from: 'collar', sign: getCollarImage(collarSelected.name), text: `+${collarSelected[value]}` },
  ]
  return bonuses.filter(bonus => bonus !== false)
}

/** Letters, in u. */
const BONUS = 2.6

type ValueProps = { own: number; bonuses?: readonly Bonus[]; pulse?: Animated.Value }

/** The beast's own values stand below each other at the end of their rows; what is added to them stays small. */
function Value({ own, bonuses = [], pulse }: ValueProps) {
  const { u } = useLayout()
  // Four bonuses leave no room for their signs, nor do three where the letters can't be smaller.
  const isFull = bonuses.length * Math.max(1, SMALLEST_TEXT / (BONUS * u)) > 3
  const plate: ViewStyle = { gap: 0.9 * u, paddingHorizontal: 0.8 * u, borderRadius: 2 * u, backgroundColor: 'rgba(14,14,58,.5)' }
  return (
    <Animated.View style={[styles.row, styles.value, { gap: u }, pulse && { transform: [{ scale: pulse }] }]}>
      {bonuses.length > 0 && (
        <View style={[styles.row, plate]}>
          {bonuses.map(({ from, text, sign }) => (
            <View key={from} style={[styles.row, { gap: 0.3 * u }]}>
              {!isFull && <Picture name={sign} size={2.7 * u} />}
              <Label size={BONUS} weight={700} color={isFull ? tint[from] : look.mist}>
                {text}
              </Label>
            </View>
          ))}
        </View>
      )}
      <Label size={4.6} weight={900}>
        {numberWithCommas(own)}
      </Label>
    </Animated.View>
  )
}

/** The values beat once when the beast's loyalty reaches a new level. */
function useStatPulse() {
  const [pulse] = useState(() => new Animated.Value(1))
  const [isRaised, setFeedPercentagePulse] = useState<0 | 1>(0)
  useEffect(() => {
    if (!isRaised) return
    pulse.setValue(1.3)
    const back = Animated.spring(pulse, { toValue: 1, ...springBack })
    back.start()
    return () => back.stop()
  }, [isRaised, pulse])
  return { pulse, setFeedPercentagePulse }
}

/** What the player's titles add to the main beast: a tap shows the numbers. */
function TitlesRow({ bonuses, language }: { bonuses: TitleBonuses; language: string }) {
  const { u } = useLayout()
  const [isOpen, setOpen] = useState(false)
  const { baseAttack, attackPercent, attack, baseLife, lifePercent, life } = bonuses
  const values = (base: number, percent: number, flat: number) => (
    <View style={[styles.row, { gap: 0.8 * u }]}>
      {base !== 0 && <Label size={3.2} weight={900} color={tint.titles}>{`+${base}B`}</Label>}
      {percent !== 0 && <Label size={3.2} weight={900}>{`+${percent}%`}</Label>}
      {flat !== 0 && <Label size={3.2} weight={900} color={tint.titles}>{`+${flat}`}</Label>}
    </View>
  )
  return (
    <SpringWrapper onPress={() => setOpen(!isOpen)} toValue={0.96} exact myStyle={[styles.row, { gap: u, minHeight: 4.4 * u }]}>
      <Sign name="up" size={3} color={tint.loyalty} outline={false} />
      {isOpen ? (
        <View style={[styles.row, styles.grow, { justifyContent: 'space-between' }]}>
          {values(baseAttack, attackPercent, attack)}
          {values(baseLife, lifePercent, life)}
        </View>
      ) : (
        <Label size={3.3} color={look.mist}>
          {loc('Titles Bonus', language)}
        </Label>
      )}
      <Sign name="down" size={3} color={tint.loyalty} outline={false} />
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1, minWidth: 0 },
  value: { flex: 1, justifyContent: 'flex-end' },
})
