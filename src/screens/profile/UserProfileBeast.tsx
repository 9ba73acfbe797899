import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, CornerButton, colors, Label, look, Panel, Picture, SpringWrapper, useLayout } from '../../kit'
import { SpiritBadge, WinsBadge } from '../../kit/beasts/badges'
import { LoyaltyBar } from '../../kit/beasts/LoyaltyBar'
import { OnGround, StandingBeast } from '../../kit/beasts/StandingBeast'
import { getLoyaltyLevel } from '../../rules/beasts/beastBonuses'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { CollarRecord } from '../../rules/beasts/beastRecords'
import { getCollarImage } from '../../rules/beasts/collars'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import type { Fighter } from './readProfile'

const ORANGE = 'rgb(230, 149, 42)'

type Props = {
  fighter: Fighter
  /** The player's own beast shows its blow. */
  isOwn: boolean
  setBeastSelected: () => void
  openSpirit: () => void
  showHelp: () => void
}

/** One beast of a player's line-up, with its values as its game has sent them. */
export function UserProfileBeast({ fighter: { beast, collar }, isOwn, setBeastSelected, openSpirit, showHelp }: Props) {
  const { u, responsiveHeight, responsiveWidth } = useLayout()
  const { level, current, total } = getLoyaltyLevel(beast.loyalty ?? 0, beast.timesPet)
  const size = Math.min(responsiveHeight(66), responsiveWidth(40))
  const facts: [name: string, value: number][] = [
    ['Attack:', Math.round(beast.attack)],
    ['Speed:', beast.speed],
    ['Life:', beast.life],
  ]
  const fill: ViewStyle = { flex: 1, marginTop: -5.6 * u, marginHorizontal: -0.3 * u, marginBottom: -0.3 * u }
  return (
    <View style={fill}>
      <View style={[StyleSheet.absoluteFill, styles.clip, { borderRadius: 2.3 * u }]}>
        <Picture name="meadow" fit="cover" style={StyleSheet.absoluteFill} />
      </View>
      <CornerButton sign="back" onPress={setBeastSelected} style={{ left: 0.8 * u, top: 0.8 * u }} />
      <View style={[styles.row, { padding: 2 * u, paddingTop: 12 * u, gap: 3 * u }]}>
        <Panel kind="night" style={{ width: 76 * u, maxWidth: '50%', padding: 2.4 * u, gap: u }}>
          <Label size="title" weight={900} lines={1} style={{ marginRight: 9 * u }}>
            {getBeastInfo('name', beast.img)}
          </Label>
          {beast.spirit && (
            <SpringWrapper onPress={openSpirit} label="Spirit" myStyle={{ position: 'absolute', right: 1.6 * u, top: u }}>
              <SpiritBadge rarity={beast.spirit.rarity} size={8.4 * u} />
            </SpringWrapper>
          )}
          <Value name="Level:" value={beast.level} />
          <SpringWrapper onPress={showHelp} toValue={0.97} myStyle={{ gap: u }}>
            {facts.map(([name, value]) => (
              <Value key={name} name={name} value={value} />
            ))}
            <View style={[styles.line, { gap: 1.4 * u }]}>
              <Label size={3.8}>Loyalty:</Label>
              <View style={styles.grow}>
                <LoyaltyBar level={level} current={current} total={total} backgroundColor={colors.green} />
              </View>
            </View>
            <View style={[styles.line, { gap: 1.4 * u }]}>
              <Value name="Battle Wins:" value={beast.won ?? 0} />
              <WinsBadge wins={beast.won} size={4.8 * u} />
            </View>
          </SpringWrapper>
          {collar && <CollarBox collar={collar} />}
        </Panel>
        <View style={styles.stage}>
          {isOwn ? (
            <OnGround size={size}>
              <Beast
                beast={beast.img}
                type="attack1"
                size={size}
                noScale
                style={{ width: size * 3.4, height: size, marginLeft: -size * 1.2 }}
              />
            </OnGround>
          ) : (
            <StandingBeast beast={beast.img} size={size} />
          )}
        </View>
      </View>
    </View>
  )
}

const Value = ({ name, value }: { name: string; value: number }) => (
  <Label size={3.8} color={look.mist}>
    {`${name} `}
    <Label size={3.8} weight={900}>
      {numberWithCommas(value)}
    </Label>
  </Label>
)

function CollarBox({ collar: { name, attack, life } }: { collar: CollarRecord }) {
  const { u } = useLayout()
  const value = (text: string | number) => (
    <Label size={3.3} weight={900} color={ORANGE}>
      {`+${text}`}
    </Label>
  )
  return (
    <Panel kind="pill" style={{ borderRadius: 2 * u, paddingHorizontal: 1.8 * u, paddingVertical: u, gap: u }}>
      <View style={styles.grow}>
        <Label size={3.6} weight={900} color={ORANGE} lines={1}>
          {name}
        </Label>
        <Label size={3.3}>
          {'Atk: '}
          {value(attack)}
          {'  Life: '}
          {value(life)}
        </Label>
      </View>
      <Picture name={getCollarImage(name)} size={8 * u} />
    </Panel>
  )
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
  line: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1, minWidth: 0 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
})
