import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { DropIn } from '../../kit/motion/DropIn'
import { PlaceDisc } from '../../kit/tables/PlaceDisc'
import { halves } from '../../kit/tones'
import { type RacePlayer, UNFINISHED } from '../../rules/contests/raceRecords'

const steps = [
  { place: 2, height: 15, light: '#d8dff4', dark: '#bfc2e0' },
  { place: 1, height: 20, light: '#ffcb3d', dark: '#f0b03a' },
  { place: 3, height: 12, light: '#e59c5e', dark: '#d18a50' },
] as const

/** The first three, as they arrive. */
export function RacePodium({ standings, idRef }: { standings: readonly RacePlayer[]; idRef: string }) {
  const { u } = useLayout()
  const finished = standings.filter(({ time }) => time && time < UNFINISHED)
  return (
    <View style={[styles.podium, { paddingHorizontal: 1.4 * u }]}>
      {steps.map(({ place, height, light, dark }) => {
        const racer = finished[place - 1]
        const step: ViewStyle = {
          height: height * u,
          alignItems: 'center',
          paddingTop: u,
          paddingHorizontal: 0.6 * u,
          borderTopLeftRadius: 2 * u,
          borderTopRightRadius: 2 * u,
          borderWidth: 0.5 * u,
          borderBottomWidth: 0,
          borderColor: look.ink,
          ...halves(light, dark, 56),
        }
        const isOwn = racer?.id === idRef
        return (
          <View key={place} style={styles.place}>
            {racer && (
              <DropIn key={racer.id} style={styles.beast}>
                <StandingBeast beast={racer.icon} size={(place === 1 ? 24 : 19) * u} reverse={place !== 3} />
              </DropIn>
            )}
            <View style={step}>
              <PlaceDisc place={place} size={5} />
              {racer && (
                <View style={isOwn && { backgroundColor: look.pill, borderRadius: 3 * u, paddingHorizontal: 1.2 * u, maxWidth: '100%' }}>
                  <Label verbatim weight={900} color={isOwn ? look.gold : look.ink} lines={1} align="center">
                    {racer.nickname || racer.username}
                  </Label>
                </View>
              )}
            </View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  podium: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
  place: { flex: 1, minWidth: 0 },
  beast: { alignItems: 'center', marginBottom: -4 },
})
