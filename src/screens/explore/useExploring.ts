/*
 * Turns a tap on the map into a path, lets the stage play it, and at its end keeps the hero's new
 * place and works out what he meets there. That may become a talk, a sign, a reward, a battle or a
 * way to another map. Place and counts live in the game's state, while the hook's own state holds
 * what the player is shown just now.
 */
import { useContext, useState } from 'react'
import type { Game } from '../../game/game'
import { countsOf, keepCounts, keepOutcome } from '../../game/islandCounts'
import { GameContext } from '../../game/withGame'
import { useAtOpening } from '../../platform/opening'
import { type Owner, useOwner } from '../../platform/owner'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { createBeastiary } from '../../rules/beasts/beastiary'
import { beasts as kinds } from '../../rules/beasts/beastKinds'
import type { Direction, MapLocation } from '../../rules/island/mapRecords'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { openGates } from './drawnCells'
import type { CellItem } from './encounters'
import { type Cell, rowsOf } from './grid'
import { keepPlace, layersOf, type NewMap, openMap, setNewMap, startAtBeginning } from './journey'
import { prepareMap } from './mapPictures'
import { type Fight, type Line, meet } from './meet'
import { calculateAnimationPath } from './paths'
import type { useStage } from './useStage'

const KINDS_LEFT = 3
const UNTIL_LINES = 200
type Talk = { lines: readonly Line[]; after?: () => void }

/** What the hero meets, and what the player is shown of it. */
export function useExploring(stage: ReturnType<typeof useStage>) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [areaName, setAreaName] = useState('')
  const [talk, setTalk] = useState<Talk>()
  const [signText, setSignText] = useState<string>()
  const [newItem, setNewItem] = useState<RewardItem>()
  // Worked out once, when the hook first runs, so later catches don't change it. With 100 kinds in
  // all, 'goldenpegasus' is sought from 97 owned on, unless it has been caught.
  const [nextBeast] = useState(() => {
    const { caughtGoldenPegasus, beasts } = game.state
    const owned = createBeastiary(beasts, kinds)
    return caughtGoldenPegasus || owned.beasts < owned.total - KINDS_LEFT ? undefined : 'goldenpegasus'
  })

  const showTour = () => {
    if (!game.state.achievements.distanceWalked) stage.tour()
  }

  useAtOpening(() => {
    if (game.state.xp >= 3) game.setTutorial(2, 'tutorialFirst')
    openMap(game)
    game.setNextSlot()
    setAreaName(game.state.currentMapObject.areaName ?? '')
    const { dialogue, coordsKey, winLose } = screenOpenerOf<'adventure'>(game.state.gameScreenProps)
    if (dialogue && winLose) {
      // The outcome is kept at once, but the lines wait for `UNTIL_LINES`, and the look for super
      // chests waits until the player ends the talk.
      if (coordsKey) keepOutcome(game, coordsKey, winLose)
      const lines = winLose === 'win' ? dialogue.defeatedEnemy : dialogue.lostToEnemy
      owner.after(UNTIL_LINES, () => setTalk({ lines, after: () => void game.checkForRoadSuperChests() }))
    } else if (game.state.character && !game.state.lastLocation.beastShowing) showTour()
  })

  const goToBattle = ({ screen, launch }: Fight) => stage.zoomIn(() => game.setScreen(screen, launch))

  /** The hero stands at a door, on this map or another. */
  const land = (looking: Direction | undefined) => {
    // `zoomIn` leaves the stage locked. This reset frees it, or no tap would start a walk on the
    // new map.
    stage.reset(looking)
    setAreaName(game.state.currentMapObject.areaName ?? '')
    game.hideModal()
  }
  const changeMap = (name: string, door: string | Cell, change?: NewMap) => land(setNewMap(game, name, door, change))

  const arrive = (end: Cell, item: CellItem | undefined) => {
    // Must come first: `afterWindow` remembers `lastLocation` as it is when called, and drops the
    // meeting if another object has taken its place.
    keepPlace(game, end)
    if (item) afterWindow(game, owner, () => meetThere(item))
  }

  const meetThere = (item: CellItem) => {
    // Read only when the meeting happens, since the state may have changed while a window was
    // open.
    const { grade, curBeast, character, lastLocation, studyDifficulty, animationsArray: figures } = game.state
    const { version = 0 } = lastLocation
    const { checkIfTeacherFinished } = game
    const met = meet(item, { grade, curBeast, character, version, figures, counts: countsOf(game.state), checkIfTeacherFinished })
    const { counts, beast, fight, door, lines, after, sign, reward } = met
    if (counts) keepCounts(game, counts)
    if (met.alert) game.update({ showAlert: met.alert })
    if (beast) keepPlace(game, { beastShowing: beast as MapLocation['beastShowing'], originalDifficulty: studyDifficulty })
    if (fight) game.setScreen(fight.screen, fight.launch)
    // A fight in `after` begins when the talk ends, while one in `fight` opens without a zoom.
    if (lines) setTalk({ lines, after: after && (() => goToBattle(after)) })
    if (sign !== undefined) setSignText(sign)
    if (reward) {
      setNewItem(reward)
      game.setRewards(reward)
    }
    if (door) {
      // Asked for before the zoom, so the pictures can use that time to get ready.
      prepareMap(door.map)
      stage.zoomIn(() => changeMap(door.map, door.which, { road: door.road }))
    }
  }

  return {
    areaName,
    talk,
    signText,
    newItem,
    changeMap,
    startAtBeginning: () => land(startAtBeginning(game)),
    forgetAreaName: () => setAreaName(''),
    closeSign: () => setSignText(undefined),
    forgetItem: () => setNewItem(undefined),
    endTalk: () => {
      // Cleared before `after` runs, so that a talk set by `after` would not be wiped. `talk` is
      // still the one of this drawing, so its `after` is not lost.
      setTalk(undefined)
      talk?.after?.()
    },

    /** `tap` in points on the map, whose cells are so large. */
    walkTo(tap: Cell, size: number): void {
      const { grade, studyDifficulty, currentMapObject, animationsArray, lastLocation } = game.state
      const counts = countsOf(game.state)
      const layers = openGates(layersOf(game.state), counts)
      // From points to cells: with a size of 40, a tap at x 130 falls on column 3.
      const target = { x: Math.floor(tap.x / size), y: Math.floor(tap.y / size) }
      if (!stage.isFree() || target.y >= rowsOf(layers)) return
      const path = calculateAnimationPath(lastLocation, target, {
        layers,
        data: currentMapObject,
        animations: animationsArray,
        counts,
        grade,
        version: lastLocation.version ?? 0,
        difficulty: studyDifficulty,
        nextBeast,
      })
      // Distances are signed, so 3 cells left and 2 down are -3 and 2, which makes 5. A leg of
      // distance 0 adds nothing, yet it is still played, because the hero may meet somebody right
      // beside him.
      const cells = path.reduce((sum, { distance }) => sum + Math.abs(distance), 0)
      if (cells > 0) game.setAchievements('distanceWalked', cells)
      // The path ends with the leg on which something is met, so only the last one can hold an
      // item. With an empty path the stage just shows the pin and never calls `arrive`.
      stage.walk(path, tap, end => arrive(end, path.at(-1)?.item))
    },

    /** The beast waits no longer, however the player has got away from it. */
    leaveBeast(battle?: { screen: Fight['screen']; launch: BattleLaunch }): void {
      keepPlace(game, { beastShowing: false })
      if (battle) goToBattle(battle)
      else {
        game.playSong('song', true)
        showTour()
      }
    },
  }
}

/** Nobody is torn out of what they have opened on the way, and who goes elsewhere from there has met nobody. */
function afterWindow(game: Game, owner: Owner, happen: () => void): void {
  const { lastLocation } = game.state
  const look = () => {
    const { isModalVisible, gameScreen, lastLocation: place } = game.state
    if (isModalVisible) return
    // Stops watching before anything happens, so changes made by `happen` can't set it off a
    // second time. The watch also ends when the hero has gone elsewhere.
    stop()
    if (gameScreen === 'adventure' && place === lastLocation) happen()
  }
  const stop = owner.own(game.watch(look))
  // Called by hand for the case that no window is open, and only now, because `look` needs `stop`.
  look()
}
