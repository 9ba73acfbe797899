import { useContext, useEffect, useMemo, useState } from 'react'
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../../game/withGame'
import { Label, look, Panel, SpringWrapper, Switch, SwitchComponent, Tabs, useLayout } from '../../../kit'
import { TabPage } from '../../../kit/frames/TabPage'
import { useFades } from '../../../kit/frames/useFades'
import { PlainPicture } from '../../../platform/plainPicture'
import { assetObjects, type Piece, type TileEntry, type TileTab, tileObjects } from '../../../rules/island/tileRegistry'
import { openerOf } from '../../../rules/modalProps'
import { isTester } from '../../../rules/social/userNames'
import { tilePicture } from '../tilePictures'
import { useTiles } from '../useTiles'
import { EditorCellForm } from './EditorCellForm'

const toPiece = ([code, entry]: [string, TileEntry]): Piece => ({ ...entry, name: entry.name ?? code })
const assets = Object.entries(assetObjects)
const ofType = (type?: TileTab) => assets.filter(([, entry]) => entry.type === type).map(toPiece)

/** In the order of the tabs. */
const lists = [
  { text: 'Tiles', pieces: Object.entries(tileObjects).map(toPiece) },
  { text: 'Assets', pieces: ofType() },
  { text: 'Town', pieces: ofType('town') },
  { text: 'Inner', pieces: ofType('inner') },
  { text: 'Items', pieces: ofType('item') },
  { text: 'Snow', pieces: ofType('snow') },
  { text: 'Mine', pieces: ofType('mine') },
]
const PER_ROW = 16

const fromGame = props(
  'modalProps',
  'username',
  'chooseTileIndex',
  'assetLevel',
  'assetIndex',
  'currentMapObject',
  'setCustom',
  'hideModal',
)

/** The box of pieces: what is chosen here goes into the selected cells. */
function EditorTiles({ modalProps, username, chooseTileIndex: tab, assetLevel, assetIndex, ...game }: Props<typeof fromGame>) {
  const { setCustom, hideModal } = game
  const { selectedPositions, setTile, setTileData } = openerOf<'chooseTile'>(modalProps)
  const { u } = useLayout()
  const [isMulti, setMulti] = useState(false)
  const [chosen, setChosen] = useState<readonly Piece[]>([])
  useTiles(true)

  const pieces = lists[tab]?.pieces
  const place = (list: readonly Piece[]) => {
    hideModal()
    setTile(selectedPositions, list, tab, assetLevel)
  }
  const press = (piece: Piece, index: number) => {
    const isOut = isMulti && chosen.includes(piece)
    if (!isOut) setCustom('assetIndex', index)
    if (isMulti) setChosen(isOut ? chosen.filter(other => other !== piece) : [...chosen, piece])
    else place([piece])
  }
  const hold = (piece: Piece) => {
    if (isMulti) place(chosen.includes(piece) ? chosen : [...chosen, piece])
  }
  const isChosen = (piece: Piece, index: number) => (isMulti ? chosen.includes(piece) : index === assetIndex)
  const cells = selectedPositions.map(({ x, y }) => `(${y},${x})`).join(' - ')
  const tabs = [...lists, ...(isTester(username) ? [{ text: 'Data' }] : [])]
  return (
    <View style={styles.fill}>
      <View style={[styles.line, { gap: 2 * u, minHeight: 8 * u, marginBottom: 1.6 * u }]}>
        <Panel kind="night" style={[styles.fill, { minHeight: 8 * u, justifyContent: 'center', paddingHorizontal: 2 * u }]}>
          <Label size={2.9} weight={800} verbatim lines={1}>{`${selectedPositions.length}:${cells}`}</Label>
          {chosen.length > 0 && (
            <Label size={2.7} color={look.gold} verbatim lines={1}>
              {`${chosen.length}: ${chosen.map(({ name }) => `${name}, `).join('')}`}
            </Label>
          )}
        </Panel>
        <Panel kind="pill" style={{ height: 8 * u, gap: 1.2 * u, paddingHorizontal: 2 * u }}>
          <Label size={3.2} weight={800}>
            {'Multi'}
          </Label>
          <Switch
            label="Multi"
            value={isMulti}
            onValueChange={value => {
              setMulti(value)
              setChosen([])
            }}
          />
        </Panel>
        <SwitchComponent
          label="Level 2"
          leftTitle="1"
          rightTitle="2"
          value={assetLevel === 2}
          onValueChange={() => setCustom('assetLevel', assetLevel === 2 ? 1 : 2)}
        />
      </View>
      <Tabs
        tabs={tabs}
        selected={tab}
        height={7.4}
        onSelect={index => setCustom({ chooseTileIndex: index, assetIndex: undefined, chooseTileScrollPosition: 0 })}
      />
      <TabPage style={[styles.paper, { padding: 1.4 * u, paddingBottom: 0 }]}>
        {pieces ? (
          <Pieces key={tab} pieces={pieces} isChosen={isChosen} press={press} hold={hold} />
        ) : (
          <EditorCellForm
            entry={game.currentMapObject}
            cells={selectedPositions}
            submit={entry => {
              hideModal()
              setTileData(selectedPositions, entry)
            }}
          />
        )}
      </TabPage>
    </View>
  )
}

export default withGame(fromGame, EditorTiles)

type PiecesProps = {
  pieces: readonly Piece[]
  isChosen: (piece: Piece, index: number) => boolean
  press: (piece: Piece, index: number) => void
  hold: (piece: Piece) => void
}

function Pieces({ pieces, isChosen, press, hold }: PiecesProps) {
  const game = useContext(GameContext)
  const { responsiveWidth } = useLayout()
  const size = responsiveWidth(3.6)
  const height = size * 1.06
  const { follow, fades } = useFades(look.paper)
  const rows = useMemo(
    () => Array.from({ length: Math.ceil(pieces.length / PER_ROW) }, (_, row) => pieces.slice(row * PER_ROW, (row + 1) * PER_ROW)),
    [pieces],
  )
  const [list, setList] = useState<FlatList<readonly Piece[]> | null>(null)
  useEffect(() => list?.scrollToOffset({ offset: game.state.chooseTileScrollPosition, animated: false }), [list, game])
  return (
    <>
      <FlatList
        {...follow}
        ref={setList}
        data={rows}
        keyExtractor={row => row[0]?.source ?? `${row[0]?.name}`}
        getItemLayout={(_, index) => ({ index, length: height, offset: index * height })}
        onScroll={event => {
          follow.onScroll(event)
          game.write({ chooseTileScrollPosition: Math.max(0, event.nativeEvent.contentOffset.y) })
        }}
        renderItem={({ item: row, index }) => (
          <View style={[styles.line, { height, justifyContent: 'space-between' }]}>
            {row.map((piece, column) => {
              const place = index * PER_ROW + column
              return (
                <Square
                  key={place}
                  piece={piece}
                  size={size}
                  isChosen={isChosen(piece, place)}
                  onPress={() => press(piece, place)}
                  onLongPress={() => hold(piece)}
                />
              )
            })}
            {Array.from({ length: PER_ROW - row.length }, (_, gap) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: gaps are all alike.
              <View key={gap} style={{ width: size }} />
            ))}
          </View>
        )}
      />
      {fades}
    </>
  )
}

type SquareProps = { piece: Piece; size: number; isChosen: boolean; onPress: () => void; onLongPress: () => void }

function Square({ piece, size, isChosen, ...press }: SquareProps) {
  const { u } = useLayout()
  const picture = piece.source ? tilePicture(piece.name) : undefined
  const box: ViewStyle = {
    width: size,
    height: size,
    borderRadius: 0.6 * u,
    overflow: 'hidden',
    backgroundColor: piece.name === 'clearS' ? look.ink : '#e4e6f2',
    borderColor: isChosen ? look.yellow : look.ink,
    borderWidth: isChosen ? 0.8 * u : piece.source ? 0 : 1,
  }
  return (
    <SpringWrapper exact label={piece.name} selected={isChosen} toValue={0.92} myStyle={box} {...press}>
      {picture !== undefined && <PlainPicture source={picture} style={{ width: '100%', height: '100%' }} />}
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  paper: { backgroundColor: look.paper },
})
