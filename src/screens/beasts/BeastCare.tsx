import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Badge, Button, Label, Panel, Picture, Pulse, SpringWrapper } from '../../kit'
import { SpiritBadge } from '../../kit/beasts/badges'
import { LevelProgress } from '../../kit/beasts/LevelProgress'
import { preloadOwn } from '../../kit/beasts/spiritCache'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { Pointer } from '../../kit/buttons/Pointer'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useAtOpening } from '../../platform/opening'
import { getPointsOfFiveToAdd, TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import { getBeastInfo } from '../../rules/beasts/beastInfo'
import type { BeastRecord, CollarRecord } from '../../rules/beasts/beastRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { loc } from '../../rules/texts/loc'
import { convertNumber } from '../../rules/texts/numberTexts'
import { LitPlace } from '../shared/Spotlight'
import { BeastStats } from './BeastStats'
import { CabinStock } from './CabinStock'
import type { LevelLine } from './cabinCare'
import { Petting } from './Petting'
import { useCabinRoom } from './useCabinRoom'
import { useMood } from './useMood'

type Own = LevelLine & {
  curBeast: BeastRecord
  /** Its place in the line-up. */
  indexSelected: number
  collarSelected: CollarRecord | Record<string, never>
  isTimerReady: boolean
  letFeed: boolean
  addPoint: () => void
  feedPressHandler: () => void
  openList: () => void
  isModal?: boolean
}

const fromGame = props(
  'language',
  'titles',
  'points',
  'food',
  'xp',
  'tutorialFirst',
  'achievements',
  'gameScreenProps',
  'server',
  'showModal',
  'setTutorial',
  'setShowWalkthrough',
)
type FromGame = Props<typeof fromGame>

const POINTS_A_LEVEL = 5

/** One beast of the line-up and all that its player can do for it. */
function BeastCare({ openList, ...panel }: Own & FromGame) {
  const { curBeast, indexSelected, collarSelected, server } = panel
  const { u, top, left, slots, responsiveHeight } = useCabinRoom()
  const { mood, think } = useMood(curBeast)
  const isDrawn = useDrawn()
  // Only for the beast that the cabin opens with.
  useAtOpening(() => preloadOwn([curBeast.spirit], server))
  return (
    <>
      <Petting curBeast={curBeast} indexSelected={indexSelected} collarSelected={collarSelected} mood={mood} think={think} />
      <View style={[styles.column, left, { top, bottom: Math.max(slots.bottom, responsiveHeight(2)) }]}>
        <Panel kind="night" style={{ paddingHorizontal: 2.4 * u, paddingVertical: 1.6 * u, gap: 2 * u }}>
          {/* A tip lights the button with the figures that it changes. */}
          <LitPlace name="addPoint" style={{ gap: 1.2 * u }}>
            <Title {...panel} />
            <AddPoint {...panel} />
          </LitPlace>
          <LitPlace name="feed" style={{ gap: 1.2 * u }}>
            <BeastStats {...panel} />
            <Feed {...panel} think={think} />
          </LitPlace>
        </Panel>
      </View>
      {isDrawn && <CabinStock collarSelected={collarSelected} indexSelected={indexSelected} openList={openList} />}
    </>
  )
}

export default withGame(fromGame, BeastCare)

type PanelProps = Omit<Own, 'openList'> & FromGame

function Title({ curBeast, weight, color, language, showModal }: PanelProps) {
  const { u, responsiveHeight } = useCabinRoom()
  const { level, pointsOfFive, spirit } = curBeast
  // The point that raised the level left the count one step above a multiple of five.
  const towardsNext = (pointsOfFive + POINTS_A_LEVEL - getPointsOfFiveToAdd(level)) % POINTS_A_LEVEL
  return (
    <View style={{ gap: 0.8 * u }}>
      <View style={styles.row}>
        <Label size={5} weight={900} lines={1} style={styles.grow}>
          {loc(getBeastInfo('name', curBeast.img), language)}
        </Label>
        {spirit && (
          <SpringWrapper onPress={() => showModal('nftSpirit', { small: true, details: spirit })} label="Spirit">
            <SpiritBadge rarity={spirit.rarity} size={6 * u} />
          </SpringWrapper>
        )}
      </View>
      <View style={[styles.row, { gap: 1.6 * u }]}>
        <Label size={3.8} weight={weight} color={color} style={{ minWidth: 16 * u }}>
          {`Level: ${level}`}
        </Label>
        <View style={styles.grow}>
          <LevelProgress curBeast={curBeast} pointsOfFive={towardsNext || 0} isHome width={() => 37 * u} height={responsiveHeight} />
        </View>
      </View>
    </View>
  )
}

function AddPoint(panel: PanelProps) {
  const { curBeast, points, language, achievements, gameScreenProps, addPoint, setTutorial, setShowWalkthrough } = panel
  const { u } = useCabinRoom()
  const { level } = curBeast
  const { showHelp } = screenOpenerOf<'home'>(gameScreenProps)
  const isMaxed = level >= TOP_LEVEL
  const press = () => {
    if (points <= 0) return
    setTutorial(3, 'tutorialFirst')
    if (showHelp && !achievements.feedBeast) setShowWalkthrough('cabinFood')
    addPoint()
  }
  const canAdd = points > 0 && !isMaxed
  return (
    <Button
      text={level > TOP_LEVEL ? '' : loc(isMaxed ? 'Maxed' : 'Add a Point', language)}
      color={canAdd ? buttonKinds.purple : buttonKinds.grey}
      onPress={press}
      iconFront={<Picture name="icons/add-point" size={6 * u} />}
      badge={canAdd && <Badge kind="purple">{convertNumber(points)}</Badge>}
      finger={isPointPointed(panel) && <Pointer />}
      textStyle={{ fontSize: 4 * u }}
      style={{ height: 10.4 * u }}
    />
  )
}

export const isPointPointed = ({
  tutorialFirst,
  points,
  xp,
  curBeast,
}: Pick<PanelProps, 'tutorialFirst' | 'points' | 'xp'> & { curBeast: Pick<BeastRecord, 'level'> }): boolean =>
  (tutorialFirst === 3 && points > 0) || (points >= 4 && xp < 150) || (points >= 10 && xp < 2_000 && curBeast.level < TOP_LEVEL)

function Feed(panel: PanelProps & { think: (fed: true) => void }) {
  const { curBeast, food, isTimerReady, letFeed, achievements, tutorialFirst, language, feedPressHandler, think } = panel
  const { u } = useCabinRoom()
  const canFeed = food > 0 && (isTimerReady || letFeed)
  const press = () => {
    feedPressHandler()
    think(true)
  }
  return (
    <Pulse active={canFeed} growsTo={1.03}>
      <Button
        text={`${loc('Feed', language)} ${loc(getBeastInfo('name', curBeast.img), language)}`}
        color={canFeed ? buttonKinds.green : buttonKinds.grey}
        onPress={press}
        iconFront={<Picture name="icons/food" size={6 * u} />}
        finger={!achievements.feedBeast && tutorialFirst === 4 && <Pointer />}
        textStyle={{ fontSize: 4 * u }}
        style={{ height: 10.4 * u }}
      />
    </Pulse>
  )
}

const styles = StyleSheet.create({
  column: { position: 'absolute', justifyContent: 'center', pointerEvents: 'box-none' },
  row: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1, minWidth: 0 },
})
