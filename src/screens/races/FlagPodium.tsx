import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, Picture, useLayout } from '../../kit'
import { Reveal } from '../../kit/motion/Reveal'
import { Flag } from '../../kit/pictures/CourseFlag'
import { podiumStep } from '../../kit/tables/Podium'
import type { MedalRow } from '../../rules/contests/races'

/** As they stand, from left to right. */
const stands = [
  { place: 2, height: '27%' },
  { place: 1, height: '36%' },
  { place: 3, height: '22%' },
] as const

type Props = { rows: readonly MedalRow[]; by: 'points' | 'gold' | 'silver' | 'bronze' }

/** The flags of the first three, each on its step. */
export function FlagPodium({ rows, by }: Props) {
  const { u } = useLayout()
  return (
    <View style={[styles.stage, { borderWidth: 0.55 * u, borderRightWidth: 0, borderBottomLeftRadius: 2.6 * u }]}>
      <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
      {stands.map(({ place, height }) => {
        const row = rows[place - 1]
        const pole: ViewStyle = { width: 1.2 * u, height: 6 * u, backgroundColor: '#e0a23a', borderWidth: 0.3 * u, borderColor: look.ink }
        return (
          <View key={place} style={styles.place}>
            {!!row?.flag && (
              <Reveal at={250 * (4 - place)} style={styles.flag}>
                <Flag icon={row.flag} height={place === 1 ? 9 : 7.4} />
                <View style={pole} />
              </Reveal>
            )}
            <View style={[podiumStep(place, u, { corner: 1.6, shade: 5 }), { height }]}>
              <Label size={3} weight={900} color={look.ink}>
                {place}
              </Label>
              {row && (
                <Label size={4.2} weight={900} color={look.ink} verbatim>
                  {row[by]}
                </Label>
              )}
            </View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  stage: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'flex-end',
    overflow: 'hidden',
    borderColor: look.ink,
    paddingHorizontal: 4,
  },
  place: { flex: 1, minWidth: 0, height: '100%', justifyContent: 'flex-end' },
  flag: { alignItems: 'center' },
})
