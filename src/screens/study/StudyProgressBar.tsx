import type { StyleProp, ViewStyle } from 'react-native'
import { Bar } from '../../kit'

type Props = { amount: number; total: number /** In u. */; height?: number; style?: StyleProp<ViewStyle> }

/** An amount out of a total, in numbers too. */
export const StudyProgressBar = ({ amount, total, height, style }: Props) => (
  <Bar percent={total && Math.floor((amount / total) * 100)} text={`${amount}/${total}`} height={height} style={style} />
)
