import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Picture, useLayout, useTexts } from '../../kit'
import { podiumStep } from '../../kit/tables/Podium'
import { SMALLEST_TEXT } from '../../kit/texts/fit'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'
import { rewardPicture, rewardText } from './contestParts'

export type Prize = {
  /** "1st", "4th-5th" … */
  place: string
  text: string
  /** Of a size in points. */
  picture: (size: number) => ReactNode
}

export const prizesOf = (rewards: readonly ArenaRankReward[]): Prize[] =>
  rewards.map(reward => ({
    place: reward.name,
    text: rewardText(reward),
    picture: size => <Picture name={rewardPicture(reward)} size={size} />,
  }))

/** As they stand, from the left, and how high, in u. They are read from the first to the third. */
const steps = [
  { name: '1st', place: 1, left: '33%', height: 13 },
  { name: '2nd', place: 2, left: '0%', height: 10.6 },
  { name: '3rd', place: 3, left: '66%', height: 8.8 },
] as const

/** On small phones letters can't be smaller: they need the room around them. */
const isTight = (u: number) => TEXT * u < SMALLEST_TEXT

/** Letters of a prize that needs two lines. */
const LONG = 13

type Props = {
  prizes: readonly Prize[]
  /** The places among which the player stands. */
  own?: string
  /** Of a prize on the steps, in u. */
  size?: number
  style?: ViewStyle
}

/** What there is to win: the first three prizes stand on their steps. */
export function PrizeSteps({ prizes, own, size = 9, textSize = 3.3, style }: Props & { textSize?: number }) {
  const { u } = useLayout()
  const texts = useTexts()
  return (
    <View style={[{ alignSelf: 'stretch', height: (size + steps[0].height) * u }, style]}>
      {steps.map(({ name, place, left, height }) => {
        const prize = prizes.find(prize => prize.place === name)
        const isOwn = own === name
        const step: ViewStyle = {
          ...podiumStep(place, u, { corner: 1.8, shade: 2.4 }),
          ...(isOwn && { borderColor: look.white, borderWidth: 0.7 * u }),
          height: height * u,
          paddingHorizontal: (isTight(u) ? 0.2 : 0.8) * u,
          alignSelf: 'stretch',
        }
        return (
          prize && (
            <View key={name} style={[styles.step, { left }]}>
              <View style={{ marginBottom: -0.6 * u }}>{prize.picture(size * u)}</View>
              <View style={step}>
                <Label verbatim size={2.9} weight={800} color={look.ink} lines={1}>
                  {`${texts(name)}:`}
                </Label>
                <Label
                  size={prize.text.length > LONG ? 2.7 : textSize}
                  weight={900}
                  color={look.ink}
                  align="center"
                  lines={prize.text.length > LONG ? 2 : 1}
                >
                  {prize.text}
                </Label>
              </View>
            </View>
          )
        )
      })}
    </View>
  )
}

/** Of the places after the third, in u. */
const TEXT = 2.8
/** Letters of a prize that leaves no room for another one beside it, where they can't be smaller. */
const WIDE = 12

/** What the places after the third bring, in as many columns as there is room for. */
export function OtherPrizes({ prizes, own, columns: most = 2 }: Props & { columns?: 1 | 2 }) {
  const { u } = useLayout()
  const texts = useTexts()
  const others = prizes.filter(({ place }) => steps.every(({ name }) => name !== place))
  const columns = isTight(u) && others.some(({ text }) => texts(text).length > WIDE) ? 1 : most
  const rows = Math.ceil(others.length / columns)
  const gap = (isTight(u) ? 0.8 : 2.4) * u
  const line = (isOwn: boolean): ViewStyle => ({
    height: 4.8 * u,
    gap: 0.5 * u,
    paddingHorizontal: 0.4 * u,
    borderRadius: 1.4 * u,
    backgroundColor: isOwn ? '#3b7be6' : 'transparent',
  })
  return (
    <View style={[styles.others, { gap }]}>
      {Array.from({ length: columns }, (_, column) => (
        // Each is as wide as its prizes need.
        <View key={String(column)} style={styles.column}>
          {others.slice(column * rows, (column + 1) * rows).map(({ place, text, picture }) => (
            <View key={place} style={[styles.line, line(place === own)]}>
              <Label verbatim size={TEXT} weight={700} color={look.mist} lines={1} style={styles.grow}>
                {`${texts(place)}:`}
              </Label>
              <Label size={2.9} weight={800} lines={1} style={styles.shrink}>
                {text}
              </Label>
              {picture(4 * u)}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  step: { position: 'absolute', bottom: 0, width: '34%', alignItems: 'center' },
  others: { alignSelf: 'stretch', flexDirection: 'row' },
  column: { flexGrow: 1, flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  grow: { flexGrow: 1 },
  shrink: { flexShrink: 1 },
})
