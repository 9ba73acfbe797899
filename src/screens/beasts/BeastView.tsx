import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, BeastHeader, Button, Label, look, Panel, Picture, Spinner } from '../../kit'
import { WinsBadge } from '../../kit/beasts/badges'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Coin } from '../../kit/pictures/smallPictures'
import { getBeastInfo, getBeastPrice, getRarityIcon, getRarityObject } from '../../rules/beasts/beastInfo'
import { shownName } from '../../rules/beasts/beastNames'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { lineupPlaces } from '../../rules/beasts/lineupPlaces'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { useCabinRoom } from './useCabinRoom'

type Lineup = readonly (BeastRecord | false | null | undefined)[]
type Own = { beast: BeastRecord; lineup: Lineup; isModal?: boolean }
const fromGame = props('sellBeast', 'setCustom', 'showModal')

/** "Main slot" or "Slot 1" to "Slot 4", or false for a beast without a place. */
function slotOf(lineup: Lineup, id: BeastRecord['id']): string | false {
  const place = lineup.findIndex(held => held && held.id === id)
  if (place < 0) return false
  return place === 0 ? 'Main slot' : (lineupPlaces[place]?.title ?? false)
}

/** The selected beast at full size, to be sold or put into the line-up. */
export const BeastView = withGame(fromGame, ({ beast, lineup, isModal, sellBeast, setCustom, showModal }: Own & Props<typeof fromGame>) => {
  const { u } = useCabinRoom()
  const [isSelling, setSelling] = useState(false)
  const slot = slotOf(lineup, beast.id)

  const confirmationAlert = () => {
    if (isSelling) return
    if (slot) return setCustom('showAlert', `You cannot sell a beast in your lineup. ${slot}.`)
    setSelling(true)
    const price = getBeastPrice(beast.img)
    const stop = () => setSelling(false)
    const sell = () => {
      sellBeast(beast.id, price)
      stop()
    }
    alert('Are you sure?', `Are you sure you want to sell ${shownName(beast.name)} for ${price} coins?`, [
      { text: 'Cancel', onPress: stop },
      { text: 'OK', onPress: sell },
    ])
  }
  const button: ViewStyle = { height: 11.4 * u, minWidth: 46 * u }
  return (
    <ShownLeft
      img={beast.img}
      header={
        <>
          <BeastFacts beast={beast} />
          <Panel kind="night" style={[styles.figures, { paddingHorizontal: 2.4 * u, paddingVertical: 1.2 * u, gap: 0.6 * u }]}>
            {(['attack', 'speed', 'life', 'loyalty'] as const).map(value => (
              <View key={value} style={[styles.row, { gap: 2.4 * u, justifyContent: 'space-between' }]}>
                <Label size={3.1} color={look.mist}>
                  {value[0]!.toUpperCase() + value.slice(1)}
                </Label>
                <Label size={4} weight={900}>
                  {numberWithCommas(beast[value])}
                </Label>
              </View>
            ))}
          </Panel>
        </>
      }
    >
      <View style={[styles.foot, { gap: 2 * u, bottom: 1.4 * u }]}>
        {isSelling ? (
          <View style={[button, styles.middle]}>
            <Spinner size={7} color={look.gold} />
          </View>
        ) : (
          <Button
            kind={slot ? 'grey' : 'deepBlue'}
            text="SELL BEAST "
            icon={<Coin height={4.4 * u} />}
            onPress={confirmationAlert}
            textStyle={{ fontSize: 3 * u }}
            style={{ height: 8.6 * u, minHeight: 0 }}
          />
        )}
        <Button
          kind="green"
          text={slot ? 'SWITCH ' : 'SET AS  '}
          icon={<Picture name="ui/cabin/main-icon" size={6 * u} />}
          onPress={() => showModal('setBeastSlot', { beast, isModal: !!isModal })}
          textStyle={{ fontSize: 4.4 * u }}
          style={button}
        />
      </View>
    </ShownLeft>
  )
})

/** The room left of the list: a beast on the floor, and its header above. */
export function ShownLeft({ img, header, children }: { img?: string; header: React.ReactNode; children: React.ReactNode }) {
  const { u, width, height, top, edge, sizeOf } = useCabinRoom()
  const room = width * 0.56 - edge
  const { tall } = sizeOf(img ?? '')
  // Between the figures and the list, above the buttons.
  const figures = 30 * u
  const ground = 15.4 * u
  const size = Math.min(room - figures, (height - top - 17.6 * u - ground) / tall)
  const right = 1.5 * u + (room - figures - size) / 2
  return (
    <View style={[styles.side, { left: edge, width: room }]}>
      {!!img && (
        <>
          {/* So that the beast stands in the room, and isn't stuck on it. */}
          <Picture
            name="ui/light/glow"
            size={size * 1.5}
            style={{ position: 'absolute', right: right - size * 0.25, bottom: ground - size * 0.28, opacity: 0.55 }}
          />
          <StandingBeast beast={img} size={size} reverse style={{ position: 'absolute', right, bottom: ground }} />
        </>
      )}
      <View style={{ position: 'absolute', left: 0, top, gap: u }}>{header}</View>
      {children}
    </View>
  )
}

/** A beast's level and kind, and beneath them how rare it is and what it has done. */
export function BeastFacts({ beast }: { beast: BeastRecord }) {
  const layout = useCabinRoom()
  const { u } = layout
  const advantage = getBeastInfo('advantage', beast.img)
  return (
    <>
      <BeastHeader curBeast={beast} points={0} layout={layout} />
      <Panel kind="pill" style={{ alignSelf: 'flex-start', gap: 1.2 * u, paddingHorizontal: 2 * u, height: 6.4 * u }}>
        <Picture name={getRarityIcon(advantage)} size={4.6 * u} />
        <Label size={3.2} weight={900}>
          {getRarityObject(advantage).title}
        </Label>
        <Label size={3.2} color={look.mist}>
          {`${beast.won ?? 0} Wins`}
        </Label>
        <WinsBadge wins={beast.won} size={4.4 * u} />
        {!!beast.timesPet && (
          <>
            <Picture name="icons/hand" size={4.4 * u} label="Petted" />
            <Label size={3.2} color={look.mist}>
              {beast.timesPet}
            </Label>
          </>
        )}
      </Panel>
    </>
  )
}

const styles = StyleSheet.create({
  side: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'center' },
  figures: { alignSelf: 'flex-start' },
  foot: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
})
