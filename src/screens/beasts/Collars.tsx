import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Label, look, Panel, Picture, Sign, SpringWrapper, soundPlayer, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { FadingList } from '../../kit/frames/FadingList'
import { useRemote } from '../../platform/remote'
import type { CollarRecord } from '../../rules/beasts/beastRecords'
import { convPercent, getCollarImage } from '../../rules/beasts/collars'
import { collarFields, wornCollars } from '../../rules/beasts/lineupPlaces'
import { openerOf } from '../../rules/modalProps'

const fromGame = props('collars', ...collarFields, 'modalProps', 'setCollar', 'showModal')

/** The player's collars, the strongest first, to put one on a beast of the line-up. */
function Collars(game: Props<typeof fromGame>) {
  const { collars, modalProps, setCollar, showModal } = game
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const { slot = 0 } = openerOf<'collars'>(modalProps)
  const worn = wornCollars(game)
  const isWorn = ({ id }: CollarRecord) => id !== undefined && worn.some(collar => collar.id === id)
  const toStore = () => showModal('store', { collars: 1 })

  if (!collars.length) {
    return (
      <Empty
        large
        text="Open treasure chests to get collars. Putting a collar on your beast makes it more powerful."
        more={
          <SpringWrapper onPress={toStore}>
            <Label size={3.9} color={look.ink}>
              {'Or '}
              <Label size={3.9} weight={900} color="#0b6ed0">
                {'click here'}
              </Label>
              {' to buy a collar.'}
            </Label>
          </SpringWrapper>
        }
      />
    )
  }

  const press = (collar: CollarRecord) => {
    if (isWorn(collar)) {
      alert('You cannot use a collar that is being used.')
      return
    }
    setCollar(collar, slot)
    soundPlayer.playCorrect(null, globalVolume)
  }
  const entries = collars.filter(collar => collar?.name).sort((one, other) => convPercent(other.attack) - convPercent(one.attack))
  return (
    <FadingList
      atFoot
      data={entries}
      showsVerticalScrollIndicator={false}
      keyExtractor={(collar, index) => `${collar.id ?? index}`}
      renderItem={({ item }) => <CollarRow collar={item} worn={isWorn(item)} onPress={() => press(item)} />}
      ListFooterComponent={
        <SpringWrapper
          onPress={toStore}
          myStyle={[styles.footer, { borderRadius: 2 * u, paddingVertical: u, paddingHorizontal: 2.4 * u, maxWidth: 142 * u }]}
        >
          <Label size="label" align="center">
            {'You can get the most powerful collars from online events and by purchasing them with coins. '}
            <Label size={3.4} weight={900} color={look.gold}>
              {'Click here'}
            </Label>
            {' to check out collars.'}
          </Label>
        </SpringWrapper>
      }
    />
  )
}

export default withGame(fromGame, Collars)

function CollarRow({ collar, worn, onPress }: { collar: CollarRecord; worn: boolean; onPress: () => void }) {
  const { u, responsiveHeight } = useLayout()
  const { name, attack, life, info } = collar
  const row: ViewStyle = {
    gap: 2.4 * u,
    paddingVertical: 0.2 * u,
    paddingHorizontal: 2.4 * u,
    marginBottom: 1.1 * u,
  }
  const chosen: ViewStyle = { backgroundColor: '#d9f5c8' }
  const box: ViewStyle = {
    width: 8 * u,
    height: 8 * u,
    borderRadius: 2 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
  }
  return (
    <Panel kind="paper" style={[styles.row, row, worn && chosen]}>
      <SpringWrapper onPress={onPress} role="checkbox" checked={worn} label={name} myStyle={[styles.middle, box]}>
        {worn && <Sign name="check" size={6} color={look.right} />}
      </SpringWrapper>
      <Picture name={getCollarImage(name)} size={responsiveHeight(15.9)} />
      <Label size={4.6} weight={900} color={look.ink} lines={2} style={styles.name}>
        {name}
      </Label>
      {!!info && (
        <Label color={look.soft} style={styles.name}>
          {info}
        </Label>
      )}
      <View style={{ gap: 0.6 * u }}>
        <Gain picture="icons/sword" text={`Atk:  ${attack}`} />
        <Gain picture="icons/heart" text={`Life:  ${life}`} />
      </View>
    </Panel>
  )
}

/** What a collar adds, with the sign of what it is added to. */
function Gain({ picture, text }: { picture: PictureName; text: string }) {
  const { u } = useLayout()
  return (
    <View
      style={[
        styles.row,
        { gap: u, minWidth: 27 * u, height: 6 * u, paddingHorizontal: 1.4 * u, borderRadius: 3 * u, backgroundColor: '#f0ebdd' },
      ]}
    >
      <Picture name={picture} size={4.4 * u} />
      <Label size={3.8} weight={900} color={look.ink}>
        {text}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1 },
  footer: { alignSelf: 'center', backgroundColor: look.night },
})
