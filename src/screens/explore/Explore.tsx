import { useContext, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { countsOf, mapNameOf } from '../../game/islandCounts'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { CornerButton, Label, PopUp, useLayout } from '../../kit'
import { useWindowPlace } from '../../platform/safeArea'
import { extractRoadLevel } from '../../rules/beasts/legendaryBeasts'
import { isOnRoad } from '../../rules/course/grades'
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { MapCells } from '../../rules/island/mapRecords'
import type { ModalProps } from '../../rules/modalProps'
import { isTester } from '../../rules/social/userNames'
import { AttackedModal } from './AttackedModal'
import { cameraAt, type View as MapView } from './camera'
import { Dialogue } from './Dialogue'
import { EditorControls } from './editor/EditorControls'
import { useEditor } from './editor/useEditor'
import { seenRowsOf } from './grid'
import { layersOf } from './journey'
import { Land } from './Land'
import { DARK } from './MapCells'
import { BeastInfo, Counter, MapAreaNameAnimation, NewItemAnimation } from './MapOverlays'
import { SelectCharacter } from './SelectCharacter'
import { useSighting } from './Sighting'
import { SignBoard } from './SignBoard'
import { countTeachers } from './triggers'
import { useExploring } from './useExploring'
import { useStage } from './useStage'

const fromGame = props(
  'character',
  'lastLocation',
  'currentMap',
  'currentAssetMap',
  'currentAssetMapAbove',
  'currentMapObject',
  'animationsArray',
  'triggers',
  'grade',
  'curBeast',
  'traps',
  'username',
  'isModalVisible',
  'achievements',
  'checkIfTeacherFinished',
  'showModal',
  'setTutorial',
)

/** The hero walks the island. */
export function Explore(state: Props<typeof fromGame>) {
  const { character, lastLocation, currentMapObject, animationsArray, grade, curBeast, traps, showModal } = state
  const game = useContext(GameContext)
  const { u, width, height } = useLayout()
  const { currentMap } = state
  const rows = useMemo(() => seenRowsOf({ tiles: currentMap }), [currentMap])
  const view: MapView = useMemo(() => ({ cell: width / GRID_SIZE_HORIZONTAL, rows, height }), [width, height, rows])
  const stage = useStage(() => game.state.lastLocation, view, width)
  const exploring = useExploring(stage)
  const window = useWindowPlace()
  const editor = useEditor(exploring.changeMap)
  const { sighted, isWindowOpen } = useSighting(lastLocation.beastShowing, !!character)
  if (!character) return <SelectCharacter />

  const { talk, signText, newItem, areaName } = exploring
  const { beastShowing, originalDifficulty, version = 0 } = lastLocation
  const { institutionLevel, brightwayRoadBeastLocations } = currentMapObject
  const isRoad = !!brightwayRoadBeastLocations
  const menu: ModalProps['exploreModal'] = {
    ...editor.menu,
    mapName: mapNameOf(state),
    startAtBeginning: exploring.startAtBeginning,
    setNewMap: (name, door, record, newName) => exploring.changeMap(name, door, { record, newName, ...(newName && { editor: 'enter' }) }),
  }
  const openMenu = () => {
    state.setTutorial(3, 'tutorialFirst')
    showModal('exploreModal', menu)
  }
  return (
    <>
      <View style={[window, styles.dark]} />
      <View style={styles.screen}>
        <Land
          name={mapNameOf(state)}
          {...layersOf(state)}
          data={currentMapObject}
          figures={animationsArray}
          counts={countsOf(state)}
          grade={grade}
          version={version}
          view={view}
          scene={stage.scene}
          pin={stage.pin}
          hero={lastLocation}
          character={character}
          onTap={tap => !beastShowing && exploring.walkTo(tap, view.cell)}
          sighted={sighted}
          isNewcomer={!beastShowing && !state.achievements.distanceWalked}
          editor={editor.isEditor ? editor : undefined}
        />
        {institutionLevel !== undefined && !talk && (
          <View style={[styles.corner, { right: 4 * u, bottom: 2 * u }]}>
            <Label size={4} outline>{`Teachers Defeated: ${countTeachers(institutionLevel, state.checkIfTeacherFinished)}/3`}</Label>
          </View>
        )}
        {isRoad && (
          <View style={[styles.corner, { right: 2 * u, bottom: 2 * u }]}>
            <Counter picture="icons/paw" count={`${beastsBeaten(grade, version)}/10`} />
          </View>
        )}
        <View style={[styles.head, { right: editor.isEditor ? width * 0.075 : 2 * u, top: 1 * u, gap: 2 * u }]}>
          <Counter picture="icons/trap" count={traps} isFaint={isOverWay(currentMapObject) && cameraAt(lastLocation.y, view) === 0} />
          {!editor.isEditor && <BeastInfo curBeast={curBeast} onPress={() => showModal('home', { small: true })} />}
        </View>
        {isTester(state.username) && <EditorControls {...editor} setIsEditor={editor.menu.setIsEditor} showModal={showModal} />}
        {!!areaName && !sighted && (
          <MapAreaNameAnimation key={areaName} areaName={areaName} segment={isRoad ? version : undefined} done={exploring.forgetAreaName} />
        )}
        <CornerButton sign="menu" onPress={openMenu} />
        {newItem && <NewItemAnimation reward={newItem} distance={12} done={exploring.forgetItem} />}
        {talk && <Dialogue dialogue={talk.lines} close={exploring.endTalk} />}
        {signText !== undefined && <SignBoard signText={signText} closeSign={exploring.closeSign} />}
        <PopUp isVisible={isWindowOpen && !state.isModalVisible} animationIn="slideInUp" backdropOpacity={0.35}>
          {beastShowing && (
            <AttackedModal
              item={beastShowing}
              opening={originalDifficulty}
              runAway={() => exploring.leaveBeast()}
              goToBattle={(screen, launch) => exploring.leaveBeast({ screen, launch })}
            />
          )}
        </PopUp>
      </View>
    </>
  )
}

export default withGame(fromGame, Explore)

/** The counters in the upper corner begin at this column, if there is much to count. */
const FIRST_COLUMN = 22

/** A way out at the upper edge lies below the counters, which let it be seen. */
const isOverWay = ({ entrance, exit }: Partial<MapCells>): boolean =>
  [entrance, exit].some(way => !!way?.to && way.y === 0 && way.x >= FIRST_COLUMN)

/** Of the ten legendary beasts of a segment of the road. */
function beastsBeaten(grade: Props<typeof fromGame>['grade'], version: number): number {
  const beaten = isOnRoad(grade) ? extractRoadLevel(grade) - 1 : 0
  return Math.floor(beaten / 10) > version ? 10 : beaten % 10
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  dark: { backgroundColor: DARK },
  corner: { position: 'absolute', pointerEvents: 'none' },
  head: { position: 'absolute', flexDirection: 'row', alignItems: 'center', zIndex: 10, pointerEvents: 'box-none' },
})
