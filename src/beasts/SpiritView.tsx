/*
 * Shows one spirit's picture, rarity and strength beside the facts of the beast that carries it.
 * The carrier decides the whole view: with one, the header shows that beast and the button takes
 * the spirit away; without one, the header is a placeholder, the spirit a silhouette, and the
 * button opens the dialog for placing it. Changes go through the game's setters, and this view
 * keeps no state of its own.
 */
import { View, type ViewStyle } from 'react-native'
import { useRemote } from '../app/remote'
import { type Props, props, withGame } from '../app/withGame'
import { Beast, BeastHeader, Button, Label, look, Panel, Sign, soundPlayer } from '../kit'
import { getBeastInfo } from '../rules/beastInfo'
import type { BeastRecord, SpiritRecord } from '../rules/records'
import { BeastFacts, ShownLeft } from './BeastView'
import { SpiritBadge } from './badges'
import { takeSpirit } from './lineupHelpers'
import { useCabinRoom } from './useCabinRoom'

/**
 * A null carrier means that no beast holds the spirit, and is an ordinary case here.
 */
type Own = { spirit: SpiritRecord; carrier: BeastRecord | null }
/**
 * The selected beast and the four slots are not named in the component's parameters; they gather
 * in `lineup` and go to takeSpirit together. A name added here without being picked out there
 * would end up in that object too.
 */
const fromGame = props('curBeast', 'slot1', 'slot2', 'slot3', 'slot4', 'beasts', 'setCustom', 'showModal')

/** The selected spirit with the beast that carries it. */
export const SpiritView = withGame(
  fromGame,
  ({ spirit, carrier, beasts, setCustom, showModal, ...lineup }: Own & Props<typeof fromGame>) => {
    const layout = useCabinRoom()
    const { u, top, height, ground } = layout
    const { globalVolume } = useRemote()
    // Takes the beast as an argument because the button exists only in the branch where the
    // carrier is not null, which spares a second check. The changed state is handed over with
    // 'saveGame' first, then the message and the sound follow.
    const removeSpirit = (beast: BeastRecord) => {
      setCustom(takeSpirit(lineup, beasts, beast.id), null, 'saveGame')
      // The message names the kind of beast and its level, as in "your level 12" followed by the
      // kind.
      const kind = getBeastInfo('name', beast.img)
      setCustom('showAlert', `Successfully removed ${spirit.name} from your level ${beast.level} ${kind}`)
      soundPlayer.playIncorrect(null, globalVolume)
    }
    const button: ViewStyle = { height: 10.4 * u, minWidth: 46 * u }
    // Top and bottom stretch the card between header and ground, but it never grows beyond 60% of
    // the height: with a height of 500 it stops at 300.
    const card: ViewStyle = {
      position: 'absolute',
      left: 0,
      right: 3 * u,
      top: top + 18 * u,
      bottom: ground - 3 * u,
      maxHeight: height * 0.6,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-evenly',
      padding: 2 * u,
    }
    return (
      <ShownLeft
        header={
          carrier ? (
            <BeastFacts beast={carrier} />
          ) : (
            <BeastHeader points={0} layout={layout} nameOverwrite="Find a Beast" levelOverwrite="?" />
          )
        }
      >
        <Panel style={card}>
          <Beast beast={spirit.beast} type={carrier ? 'fullImage' : 'silhouette'} size={38 * u} />
          <View style={{ gap: 1.6 * u, flexShrink: 1 }}>
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
              <SpiritBadge rarity={spirit.rarity} size={7 * u} />
              <Label size={5} weight={900} lines={2}>
                {spirit.name}
              </Label>
            </View>
            <Label size={4} color={look.mist}>{`Attack: ${spirit.attack}`}</Label>
            <Label size={4} color={look.mist}>{`Life: ${spirit.life}`}</Label>
          </View>
        </Panel>
        <View style={{ position: 'absolute', left: 0, right: 0, bottom: 1.4 * u, flexDirection: 'row', justifyContent: 'center' }}>
          {carrier ? (
            <Button
              kind="orange"
              text="REMOVE SPIRIT! "
              icon={<Sign name="minus" size={4} />}
              onPress={() => removeSpirit(carrier)}
              style={button}
            />
          ) : (
            <Button
              kind="green"
              text="PLACE SPIRIT "
              icon={<Sign name="plus" size={4} />}
              onPress={() => showModal('setSpirit', { img: spirit.beast, spirit })}
              style={button}
            />
          )}
        </View>
      </ShownLeft>
    )
  },
)
