import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Panel, Picture, useLayout, useTexts } from '../../kit'
import { Blink, Reveal } from '../../kit/motion/Reveal'
import { PlaceMedal } from '../../kit/tables/PlaceMedal'
import type { EventRewardEntry } from '../../rules/contests/rankingRecords'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { withCommas } from '../../rules/texts/numberTexts'

/** What flies in comes from the edge of its own panel. */
function Side({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return <Panel style={[styles.side, { padding: u, gap: 0.8 * u }]}>{children}</Panel>
}

type Placed = { place?: number; name: string; score?: number | string; isOwn?: boolean }

/** Who stands below a podium, on its left. Their numbers wait for them from the start. */
export function LowerPlaces({ rows }: { rows: readonly Placed[] }) {
  const { u } = useLayout()
  return (
    <Side>
      {rows.map(({ place = 0, name, score, isOwn }) => (
        <View key={name} style={[styles.bed, { gap: 0.6 * u, borderRadius: 1.6 * u, paddingRight: u }]}>
          <PlaceMedal place={place} size={5.6} color={look.mist} />
          <Reveal at={2_500} from="left" style={styles.fill}>
            <Blink at={3_500} style={[styles.line, { gap: 0.6 * u }]}>
              <Label size={3.3} weight={900} color={isOwn ? look.gold : look.white} lines={1} verbatim style={styles.fill}>
                {name}
              </Label>
              <Label size={3.3} weight={900} color={look.gold} verbatim>
                {score}
              </Label>
            </Blink>
          </Reveal>
        </View>
      ))}
    </Side>
  )
}

type Prize = Partial<EventRewardEntry> & Pick<EventRewardEntry, 'key' | 'reward'>
type PrizesProps = { title?: string; prizes: readonly Prize[] /** The places among which the player stands. */; own?: string }

/** What the places bring, on the podium's right. */
export function PlacePrizes({ title, prizes, own }: PrizesProps) {
  return (
    <Side>
      <Reveal at={500} from="right" style={styles.fill}>
        <Blink at={1_500} style={styles.column}>
          {title && (
            <Label size={4.2} weight={900} color={look.gold} align="center">
              {title}
            </Label>
          )}
          {prizes.map((prize, line) => (
            <PrizeOfPlace key={prize.key} prize={prize} place={line + 1} isOwn={prize.key === own} />
          ))}
        </Blink>
      </Reveal>
    </Side>
  )
}

type PrizeProps = { prize: Prize /** From 1. Several places may share a line. */; place: number; isOwn: boolean }

function PrizeOfPlace({ prize: { key, reward, amount, title, details }, place, isOwn }: PrizeProps) {
  const { u } = useLayout()
  const texts = useTexts()
  const line: ViewStyle = {
    gap: u,
    minHeight: 5 * u,
    paddingHorizontal: 0.6 * u,
    borderRadius: 1.6 * u,
    borderWidth: 0.4 * u,
    borderColor: isOwn ? look.gold : 'transparent',
    backgroundColor: isOwn ? '#3f7ee8' : undefined,
  }
  const kind = details && 'img' in details ? details.img : undefined
  return (
    <View style={[styles.line, line]}>
      {place < 4 && <PlaceMedal place={place} size={5} />}
      <Label verbatim size={3.4} weight={900} color={isOwn ? look.white : look.mist} style={styles.grows}>
        {`${texts(key)}:`}
      </Label>
      <Label size={3.4} weight={900} lines={1}>
        {title ?? withCommas(amount)}
      </Label>
      {reward === 'beast' && kind ? (
        <Beast beast={kind} type="faceProfile" size={5 * u} />
      ) : (
        <Picture name={getImageSource(reward)} size={5 * u} isCounted />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  side: { width: '23%', overflow: 'hidden' },
  column: { flex: 1, justifyContent: 'space-evenly' },
  bed: { flex: 1, flexDirection: 'row', alignItems: 'center', overflow: 'hidden', backgroundColor: look.pill },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  grows: { flexGrow: 1 },
})
