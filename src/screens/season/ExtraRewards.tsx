import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Badge, Label, Light, Picture, Pulse, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { PassLevel, SeasonRecord } from '../../rules/rewards/rewardRecords'
import { Road, roadHeight, WalkingBeast } from './SeasonRoad'

type Props = { season: SeasonRecord; level: PassLevel; beast?: string; size: number; width: number; onPress: () => void }

/** The end of the road: one box for all the rewards that follow the last row. */
export function ExtraRewards({ season, level, beast, size, width, onPress }: Props) {
  const { u, responsiveHeight } = useLayout()
  const reward = season.extraRewards[0]?.reward
  if (!reward) return null
  const way = 1.33 * size - width / 2
  const box: ViewStyle = {
    ...buttonFace(buttonKinds.orange, u),
    width: Math.min(responsiveHeight(30), 34 * u),
    height: Math.min(responsiveHeight(57), 60 * u),
    borderRadius: 2.6 * u,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.4 * u,
  }
  const waiting = level.unclaimedExtra
  return (
    <View style={styles.row}>
      <View style={{ width: way, height: roadHeight(u), zIndex: 1 }}>
        <Road share={Number(beast !== undefined)} style={{ left: 0, right: 0 }} />
        {beast && <WalkingBeast beast={beast} middle={way / 2} />}
      </View>
      <Pulse active={waiting > 0} growsTo={1.03}>
        <SpringWrapper onPress={onPress} toValue={0.95} label={`${reward.amount} ${reward.type}: ${waiting}`} myStyle={box}>
          <View style={[StyleSheet.absoluteFill, styles.rays]}>
            <Light size={responsiveHeight(80)} opacity={0.4} glow={0} />
          </View>
          <Picture name={getTypeSources(reward.type, reward.collar)} size={16 * u} />
          <Label size={4.4} outline lines={1}>
            {`${reward.amount} ${reward.type}`}
          </Label>
          <Badge size={6.4} kind="purple">
            {waiting}
          </Badge>
        </SpringWrapper>
      </Pulse>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  rays: { overflow: 'hidden', pointerEvents: 'none' },
})
