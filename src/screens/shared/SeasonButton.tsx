import { View, type ViewStyle } from 'react-native'
import { Badge, Label, Picture, Pulse, useLayout } from '../../kit'
import { type ButtonKind, buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { RefillingBar } from '../../kit/progress/RefillingBar'
import type { SeasonRecord } from '../../rules/rewards/rewardRecords'
import { levelIn } from '../../rules/rewards/seasonLevel'
import { loc } from '../../rules/texts/loc'
import { Swing } from './Swing'

type Props = { brightwaySeason: SeasonRecord | false; brightwayPoints: number; language: string; style?: ViewStyle }
const kind: ButtonKind = 'purple'

/** The way to the season: how far the next reward is, and how many wait. What lies around it takes the press. */
export function SeasonButton({ brightwaySeason, brightwayPoints, language, style }: Props) {
  const { u, responsiveWidth } = useLayout()
  if (!brightwaySeason) return null
  const { current, total, index, unclaimedRewards: waiting } = levelIn(brightwaySeason, brightwayPoints)
  const box: ViewStyle = {
    ...buttonFace(buttonKinds[kind], u),
    width: responsiveWidth(18),
    height: 12 * u,
    borderRadius: 2.6 * u,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.2 * u,
    paddingBottom: u,
  }
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 0.6 * u }
  return (
    <View style={[box, style]}>
      <View style={row}>
        <Picture name="ui/home_page/scroll-icon" size={5.2 * u} style={{ marginVertical: -0.6 * u }} />
        <Label size={3.4} outline lines={1}>
          {loc('BRIGHTWAY', language)}
        </Label>
      </View>
      <View style={row}>
        <Picture name="icons/bw-point" size={4.2 * u} />
        <RefillingBar
          current={current}
          total={total}
          index={index}
          backgroundColor="#ffc83d"
          style={{ width: responsiveWidth(waiting > 0 ? 9.4 : 11.4) }}
        />
        {waiting > 0 && (
          <Pulse>
            <Picture name="icons/chest" size={4.6 * u} />
          </Pulse>
        )}
      </View>
      {waiting > 0 && (
        <Swing style={{ position: 'absolute', right: 0, top: 0, zIndex: 5 }}>
          <Badge size={waiting < 10 ? 5 : 4.6}>{waiting}</Badge>
        </Swing>
      )}
    </View>
  )
}
