import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, BeastHeader, Button, Label, look, Sign, SpringWrapper, soundPlayer } from '../../kit'
import { SpiritBadge } from '../../kit/beasts/badges'
import { Coin } from '../../kit/pictures/smallPictures'
import { useRemote } from '../../platform/remote'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { BeastRecord, SpiritRecord } from '../../rules/beasts/beastRecords'
import { beastFields } from '../../rules/beasts/lineupPlaces'
import { openerOf } from '../../rules/modalProps'
import { BeastFacts, ShownLeft } from './BeastView'
import { takeSpirit } from './lineupChanges'
import { SpiritStage } from './SpiritStage'
import { useCabinRoom } from './useCabinRoom'

type Own = { spirit: SpiritRecord; carrier: BeastRecord | null; isModal?: boolean }
const fromGame = props(...beastFields, 'beasts', 'server', 'modalProps', 'setCustom', 'showModal')

/** The selected spirit with the beast that carries it. */
export const SpiritView = withGame(
  fromGame,
  ({ spirit, carrier, isModal, beasts, server, modalProps, setCustom, showModal, ...lineup }: Own & Props<typeof fromGame>) => {
    const layout = useCabinRoom()
    const { u, top, edge, width, height, ground } = layout
    const { globalVolume } = useRemote()
    // The list itself may lead back to another modal.
    const opener = openerOf<'allBeasts'>(modalProps)
    const toList = isModal && { ...opener, back: 'allBeasts' as const, originalBack: opener.back }
    const removeSpirit = (beast: BeastRecord) => {
      setCustom(takeSpirit(lineup, beasts, beast.id), null, 'saveGame')
      const kind = getBeastInfo('name', beast.img)
      setCustom('showAlert', `Successfully removed ${spirit.name} from your level ${beast.level} ${kind}`)
      soundPlayer.playIncorrect(null, globalVolume)
    }
    const button: ViewStyle = { height: 10.4 * u, minWidth: 46 * u }
    const room = Math.min(height - top - 16 * u - ground + 4 * u, (width * 0.56 - edge - 3 * u) / 2)
    const card: ViewStyle = {
      position: 'absolute',
      left: 0,
      top: top + 17.8 * u,
      borderRadius: 3 * u,
      borderWidth: 0.6 * u,
      borderColor: look.ink,
      overflow: 'hidden',
    }
    const foot: ViewStyle = {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2 * u,
      paddingHorizontal: 2.4 * u,
      paddingVertical: u,
      backgroundColor: look.night,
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
        <SpringWrapper
          onPress={() => showModal('nftSpirit', { ...toList, small: true, details: spirit })}
          toValue={0.96}
          label={`Show the card of ${spirit.name}`}
          myStyle={card}
        >
          <SpiritStage spirit={spirit} server={server} width={2 * room} />
          <View style={foot}>
            <SpiritBadge rarity={spirit.rarity} size={6 * u} />
            <View style={{ flex: 1 }}>
              <Label size={4.6} weight={900} lines={1} verbatim>
                {spirit.name}
              </Label>
            </View>
            <Label size={3.4} color={look.mist}>{`Attack: ${spirit.attack}`}</Label>
            <Label size={3.4} color={look.mist}>{`Life: ${spirit.life}`}</Label>
          </View>
        </SpringWrapper>
        <View
          style={{ position: 'absolute', left: 0, right: 0, bottom: 1.4 * u, flexDirection: 'row', justifyContent: 'center', gap: 2 * u }}
        >
          <Button
            kind="deepBlue"
            text="CLAIM"
            icon={<Coin height={5.4 * u} />}
            onPress={() => alert('A new feature that is coming soon.')}
            style={{ height: 10.4 * u, minWidth: 26 * u }}
          />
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
