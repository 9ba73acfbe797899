import { type ReactNode, useEffect } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Label, look, Panel, useLayout } from '../../kit'
import { linesFor, scaleFor, weightFor } from '../../kit/texts/roomForText'
import { useStudied } from '../../kit/texts/useTexts'
import { tell } from '../../platform/tell'
import { lettersOf, type Piece } from '../../questions/written'

type Props = {
  children: string
  /** How it is drawn, if it is a text of the course. */
  pieces?: readonly Piece[]
  /** In u. */
  size?: number
  /** Further lines. */
  below?: ReactNode
  isTextSmall?: boolean
  /** Leaves more room below. */
  isLow?: boolean
}

/** What is asked, on paper. */
export function Prompt({ children: plain, pieces: given, size = 6.6, below, isTextSmall, isLow }: Props) {
  const { u } = useLayout()
  const pieces = given ?? [{ text: plain }]
  const text = lettersOf(pieces)
  const studied = useStudied()
  const spoken = given && studied
  useEffect(() => tell(text, spoken), [text, spoken])
  const paper: ViewStyle = {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    flexShrink: 0,
    minWidth: '50%',
    maxWidth: '100%',
    minHeight: (isTextSmall || isLow ? 8 : 12) * u,
    paddingHorizontal: 3 * u,
    paddingTop: (isLow ? 0.3 : 0.8) * u,
    paddingBottom: (isLow ? 1.2 : 1.7) * u,
  }
  return (
    <Panel kind="paper" style={paper}>
      <View style={{ maxWidth: '100%', alignItems: 'center' }}>
        <Label
          pieces={pieces}
          isMeaning={!given}
          size={size * scaleFor(text) * (isTextSmall ? 0.66 : 1)}
          weight={900}
          color={look.ink}
          lines={linesFor(text, 2)}
          align="center"
          style={weightFor(text)}
        />
        {below}
      </View>
    </Panel>
  )
}
