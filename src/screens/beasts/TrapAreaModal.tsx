import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CustomAlert, Frame, Label, look, Panel, Picture, PopUp, useLayout, useTexts } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Pointer } from '../../kit/buttons/Pointer'
import { Vector } from '../../platform/vector'
import { getRarityIcon } from '../../rules/beasts/beastInfo'
import type { BeastKind, TrapArea } from '../../rules/beasts/beastRecords'
import { isOnRoad } from '../../rules/course/grades'
import { COLUMNS, cloudShapes, FIELD, MAP_SHAPE, placeOf } from './trapMap'

const fromGame = props('explores', 'grade', 'trapBeastsTutorial', 'setWhichGrid', 'setTutorial', 'setScreen')
type Own = { area?: number; areas: readonly TrapArea[]; close: () => void }

/** One area of the map: who lives there, and the way to them. */
export const TrapAreaModal = withGame(fromGame, ({ area, areas, close, ...game }: Own & Props<typeof fromGame>) => {
  const { explores, grade, trapBeastsTutorial, setWhichGrid, setTutorial, setScreen } = game
  const { u, responsiveWidth } = useLayout()
  const texts = useTexts()
  const [alert, setAlert] = useState('')
  const item = area === undefined ? undefined : areas[area]

  const pressHandler = () => {
    if (area === undefined || !item) return
    if (item.explored) {
      if (trapBeastsTutorial === 1) setTutorial(1, 'trapBeastsTutorial')
      return setScreen('adventure')
    }
    if (explores <= 0) {
      return setAlert(
        isOnRoad(grade)
          ? 'Every 10 legendary beasts you defeat you can explore a new area.'
          : 'Defeat teachers in the Institution to explore more areas.',
      )
    }
    close()
    if (trapBeastsTutorial === 0) setTutorial(0, 'trapBeastsTutorial')
    setWhichGrid(area)
  }

  const isPointed = grade === 1 && trapBeastsTutorial < 2
  const natives = item ? [...item.beasts].sort((one, other) => one.advantage - other.advantage) : []
  const room = responsiveWidth(90) - 19 * u
  return (
    <PopUp isVisible={!!item} animationIn="zoomIn" animationOut="zoomOut" onBackdropPress={close}>
      {item && area !== undefined && (
        <Frame ground="forest" style={{ width: responsiveWidth(90) }} contentStyle={{ gap: 2.4 * u, padding: 6.6 * u, paddingTop: 7 * u }}>
          <View style={[styles.row, styles.above, { gap: 2.4 * u }]}>
            <Piece area={area} isExplored={!!item.explored} />
            <View style={styles.fill}>
              <Label size={6} weight={900} outline lines={1}>{`${texts(item.title)}: `}</Label>
              <Label size={4.8} weight={900} outline color={item.explored ? '#7dff6a' : '#ff8a7a'}>
                {item.explored ? 'Explored' : 'Unexplored'}
              </Label>
            </View>
            <Button
              kind={item.explored || explores > 0 ? 'green' : 'grey'}
              size="big"
              text={item.explored ? 'Go Find' : 'Explore'}
              onPress={pressHandler}
              finger={isPointed && <Pointer />}
              style={{ width: 46 * u, height: 13 * u }}
            />
          </View>
          <Panel style={{ padding: 2 * u, gap: 2 * u, alignItems: 'center' }}>
            <Label size={3.6} color={look.mist}>
              {'The following beasts are native to this area'}
            </Label>
            <View style={styles.row}>
              {natives.map((kind, place) => (
                <Native
                  // biome-ignore lint/suspicious/noArrayIndexKey: a kind may live there twice, and the list doesn't change.
                  key={place}
                  kind={item.explored ? kind : undefined}
                  width={room / natives.length}
                />
              ))}
            </View>
          </Panel>
          <CustomAlert showAlert={alert} setCustom={() => setAlert('')} />
        </Frame>
      )}
    </PopUp>
  )
})

/** Its place on the map. */
function Piece({ area, isExplored }: { area: number; isExplored: boolean }) {
  const { u } = useLayout()
  const { row, column } = placeOf(area)
  const width = 25 * u
  const height = 15 * u
  const map = COLUMNS * width
  const box: ViewStyle = { width, height, borderRadius: 2.4 * u, borderWidth: 0.5 * u, borderColor: look.ink, overflow: 'hidden' }
  const place: ViewStyle = {
    position: 'absolute',
    left: -column * width,
    top: (-row * map * MAP_SHAPE) / 9,
    width: map,
    height: map * MAP_SHAPE,
  }
  return (
    <View style={box}>
      {isExplored ? (
        <Picture name="mapDarkTrap" fit="fill" style={place} />
      ) : (
        <Vector box={[20, 15, FIELD.width - 40, FIELD.height - 30]} shapes={cloudShapes([0])} width={width} height={height} />
      )}
    </View>
  )
}

/** Without a kind it is still unknown who it is. */
function Native({ kind, width }: { kind?: BeastKind; width: number }) {
  const { u } = useLayout()
  const size = Math.min(25 * u, width * 0.96)
  /** Eight names share the width of a small phone. */
  const letters = Math.min(3.2, width / u / 7)
  const unknown: ViewStyle = {
    width: size * 0.62,
    height: size * 0.62,
    borderRadius: size,
    backgroundColor: look.white,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={[styles.native, { width, gap: 1.4 * u }]}>
      <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
        {kind ? (
          <StandingBeast beast={kind.img} size={size} />
        ) : (
          <View style={unknown}>
            <Label size={(size / u) * 0.36} weight={900} color={look.ink}>
              {'?'}
            </Label>
          </View>
        )}
      </View>
      <View style={[styles.row, { gap: 0.6 * u, minHeight: 7 * u, paddingHorizontal: 0.4 * u }]}>
        {kind && <Picture name={getRarityIcon(kind.advantage)} size={letters * 1.3 * u} />}
        <Label size={letters} weight={800} lines={2} style={styles.name}>
          {kind ? kind.name : '???'}
        </Label>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The hand at the button reaches over the box below.
  above: { zIndex: 1 },
  fill: { flex: 1 },
  native: { alignItems: 'center' },
  name: { flexShrink: 1 },
})
