import { useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { beastHeights } from '../../assets/beastHeights'
import { Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { SpiritBadge, WinsBadge } from '../../kit/beasts/badges'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { getBeastInfo, getRarityIcon } from '../../rules/beasts/beastInfo'
import { getCollarImage } from '../../rules/beasts/collars'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { lookUp } from '../../rules/lookUp'
import { type Fighter, fightersOf } from './readProfile'

/**
 * In u, and of the screen's width at most, by the place in the line-up. Over each beast so much of the meadow is taken: in the middle by
 * the ribbon, at the sides by the tools.
 */
const sizes = [
  { high: 42, wide: 22, over: 3 },
  { high: 33, wide: 16, over: 9 },
  { high: 33, wide: 16, over: 9 },
  { high: 27, wide: 13, over: 9 },
  { high: 27, wide: 13, over: 9 },
]
/** The plate at the feet, in u. */
const PLATE = 8

type Props = { profile: Partial<ProfileRecord>; openBeast: (fighter: Fighter) => void; openSpirit: (fighter: Fighter) => void }

/** The player's beasts on their meadow. */
export function ProfileLineup({ profile, openBeast, openSpirit }: Props) {
  const { u, responsiveWidth } = useLayout()
  const fighters = useMemo(() => fightersOf(profile), [profile])
  // What the texts below leave differs with the language.
  const [room, setRoom] = useState(42 * u)
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.meadow}>
      <View style={[styles.row, { paddingBottom: 0.8 * u }]}>
        {fighters.map(fighter => {
          const { beast, collar, slot } = fighter
          const { high, wide, over } = sizes[slot]!
          const tall = lookUp(beastHeights, beast.img.toLowerCase()) ?? 0.94
          const size = Math.min(high * u, responsiveWidth(wide), (room - (over + PLATE) * u) / tall)
          const name = getBeastInfo('name', beast.img)
          return (
            <View key={slot} style={[styles.place, { zIndex: 5 - slot }]}>
              <SpringWrapper onPress={() => openBeast(fighter)} toValue={0.95} label={`${name}, level ${beast.level}`} exact>
                <View style={styles.place}>
                  {slot === 0 && (
                    <Picture name="ui/light/glow" size={size * 1.5} style={{ position: 'absolute', top: -size * 0.16, opacity: 0.7 }} />
                  )}
                  <StandingBeast beast={beast.img} size={size} />
                  <NamePlate beast={beast} isMain={slot === 0} />
                </View>
              </SpringWrapper>
              <View style={[styles.badges, { right: -1.6 * u, bottom: 7.4 * u, gap: 0.5 * u }]}>
                {beast.spirit && (
                  <SpringWrapper onPress={() => openSpirit(fighter)} label="Spirit">
                    <SpiritBadge rarity={beast.spirit.rarity} size={5.4 * u} />
                  </SpringWrapper>
                )}
                <WinsBadge wins={beast.won} size={4.6 * u} fontSize={2.4 * u} />
                {collar && <Picture name={getCollarImage(collar.name)} size={5.4 * u} />}
              </View>
            </View>
          )
        })}
      </View>
    </View>
  )
}

/** Level, rarity and name, at the beast's feet: above it the title's ribbon hangs. */
function NamePlate({ beast: { img, level }, isMain }: { beast: Fighter['beast']; isMain: boolean }) {
  const { u } = useLayout()
  const size = isMain ? 4.2 : 3.1
  const plate: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 0.7 * u,
    height: size * 1.5 * u,
    paddingRight: 1.3 * u,
    marginTop: 0.8 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    overflow: 'hidden',
  }
  return (
    <View style={plate}>
      <View style={[styles.level, { paddingHorizontal: 0.9 * u, backgroundColor: isMain ? buttonKinds.orange : buttonKinds.deepBlue }]}>
        <Label size={size} outline={isMain} weight={900}>
          {level}
        </Label>
      </View>
      <Picture name={getRarityIcon(getBeastInfo('advantage', img))} size={(size - 0.2) * u} />
      <Label size={size} weight={900} lines={1}>
        {getBeastInfo('name', img)}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  // As high as the window leaves it, however large the beasts were before.
  meadow: { flexGrow: 1, flexBasis: 0, minHeight: 0 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-evenly' },
  place: { alignItems: 'center' },
  badges: { position: 'absolute', alignItems: 'center' },
  level: { alignSelf: 'stretch', justifyContent: 'center' },
})
