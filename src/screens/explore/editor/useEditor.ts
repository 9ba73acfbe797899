import { useContext, useRef, useState } from 'react'
import { mapNameOf } from '../../../game/islandCounts'
import { GameContext } from '../../../game/withGame'
import { alert } from '../../../kit'
import { useOwner } from '../../../platform/owner'
import { loadMap, saveMap } from '../../../requests/maps'
import { now } from '../../../rules/clock'
import type { CellPosition } from '../../../rules/island/mapRecords'
import type { ModalProps } from '../../../rules/modalProps'
import { describeCells, mapOf, type NewMap } from '../journey'
import { getSelectedTiles, lay, layerOf, toggle, withLast } from './editing'

const DOUBLE_PRESS = 400

type Chosen = ModalProps['chooseTile']
type ChangeMap = (name: string, door: 'entrance' | CellPosition, change?: NewMap) => void

/** Changes the map that the hero is on: cells are selected, and what is chosen goes into all of them. */
export function useEditor(changeMap: ChangeMap) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [isEditor, setIsEditor] = useState(false)
  const [showData, setShowData] = useState(true)
  const [selected, setSelected] = useState<readonly CellPosition[]>([])
  const [startSelect, setStartSelect] = useState<CellPosition>()
  const lastPress = useRef(0)

  const setTile: Chosen['setTile'] = (cells, pieces, tab, level) => {
    const layer = layerOf(pieces, tab, level)
    if (!layer) return alert('Error setting tile.')
    const field = ({ tiles: 'currentMap', assets: 'currentAssetMap', assetsAbove: 'currentAssetMapAbove' } as const)[layer]
    game.setCustom(field, lay(game.state[field], cells, pieces), 'saveGame')
    setSelected([])
  }
  const setTileData: Chosen['setTileData'] = (cells, entry) => {
    describeCells(game, cells, entry)
    setSelected([])
  }

  return {
    isEditor,
    showData,
    selected,
    isSelecting: !!startSelect,
    letGo: () => setSelected([]),

    press(cell: CellPosition): void {
      const time = now()
      if (time - lastPress.current >= DOUBLE_PRESS) {
        lastPress.current = time
        setSelected(selected => toggle(selected, [cell]))
        return
      }
      const selectedPositions = withLast(selected, cell)
      setSelected(selectedPositions)
      const chosen: Chosen = { selectedPositions, setTile, setTileData }
      game.showModal('chooseTile', { ...chosen, noAnimation: true, width: { width: game.layout.responsiveWidth(76) } })
    },
    hold: setStartSelect,
    release(cell: CellPosition): void {
      if (startSelect) setSelected(selected => toggle(selected, getSelectedTiles(startSelect, cell)))
      setStartSelect(undefined)
    },

    /** What the menu's rows do. */
    menu: {
      isEditor,
      showData,
      setShowData,
      setIsEditor(isEditor: boolean): void {
        setIsEditor(isEditor)
        setStartSelect(undefined)
      },
      saveMap: () => void saveMap(game.state, mapNameOf(game.state), game.state.username, mapOf(game.state)),
      async loadMap(name: string): Promise<void> {
        const record = await owner.reply(loadMap(game.state, name, game.state.username))
        if (record !== undefined) changeMap(name, 'entrance', { record, editor: 'enter' })
      },
      resetToNormalPosition(): void {
        const { normalPosition } = game.state.lastLocation
        if (normalPosition) {
          changeMap(normalPosition.mapName, normalPosition, { editor: 'leave' })
          setIsEditor(false)
        } else alert('Unable to reset')
      },
    },
  }
}
