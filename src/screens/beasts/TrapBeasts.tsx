import { useMemo, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, Panel, Picture, useLayout } from '../../kit'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { TopBar } from '../../kit/frames/TopBar'
import { UpgradeAnimation } from '../../kit/motion/UpgradeAnimation'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useWindowPlace } from '../../platform/safeArea'
import { Vector } from '../../platform/vector'
import type { BeastKind } from '../../rules/beasts/beastRecords'
import { getGridSquares } from '../../rules/beasts/trapAreas'
import { openerOf } from '../../rules/modalProps'
import { screenOpenerOf } from '../../rules/screenProps'
import { Walkthrough } from '../shared/Walkthrough'
import { BeastiaryModal } from './BeastiaryModal'
import { TrapAreaModal } from './TrapAreaModal'
import { SIGHTING, TrapMapArea } from './TrapMapArea'
import { COLUMNS, cloudShapes, FIELD, MAP_SHAPE, placeOf, ROWS } from './trapMap'

const UNTIL_SCROLL = 50
/** The sightings, so that the place itself stays in sight. */
const SMALLER = 0.74

const fromGame = props(
  'traps',
  'mapExplored',
  'animateGrid',
  'explores',
  'grade',
  'trapBeastsTutorial',
  'gameScreenProps',
  'modalProps',
  'setCustom',
  'setShowWalkthrough',
  'showModal',
)

/** The map of the island: areas to be explored, and who lives in them. */
function TrapBeasts({ isModal, ...game }: Props<typeof fromGame> & { isModal?: boolean }) {
  const { traps, mapExplored, animateGrid, explores, grade, trapBeastsTutorial, gameScreenProps, modalProps } = game
  const { setCustom, setShowWalkthrough, showModal } = game
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const owner = useOwner()
  const isDrawn = useDrawn()
  const scroll = useRef<ScrollView>(null)
  const areas = useMemo(() => getGridSquares(mapExplored), [mapExplored])
  // Whoever comes back from a beast finds its area open.
  const [chosen, setChosen] = useState(isModal ? undefined : screenOpenerOf<'trapBeast'>(gameScreenProps).area)
  const [isBeastiaryOpen, setBeastiaryOpen] = useState(false)
  const [sighted, setSighted] = useState<{ area: number; beasts: readonly BeastKind[] }>()
  const step = grade === 1 ? trapBeastsTutorial : undefined
  // The game draws its tips below the modals.
  const [tip, setTip] = useState<string | false>(false)
  const showTip = isModal ? setTip : setShowWalkthrough

  // As a modal the map is drawn at the size of the modals' own screen.
  const width = responsiveWidth(isModal ? 105 : 100)
  const field = { width: width / COLUMNS, height: (width * MAP_SHAPE) / ROWS }
  const drawn = isDrawn ? areas : areas.slice(0, COLUMNS * Math.ceil(responsiveHeight(100) / field.height))

  useAtOpening(() => {
    const tip = step === 0 ? 'trapBeastsExplore' : step === 1 && 'trapBeastsTrap'
    const seen = animateGrid === false ? chosen : animateGrid
    if (seen !== undefined) owner.after(UNTIL_SCROLL, () => scroll.current?.scrollTo({ y: placeOf(seen).row * field.height }))
    const area = animateGrid === false ? undefined : areas[animateGrid]
    // The tip would lie over the area whose beasts are sighted.
    const sightings = area ? SIGHTING * (area.beasts.length + 1) : 0
    if (tip) owner.after(sightings, () => showTip(tip))
    if (animateGrid === false || !area) return
    owner.after(SIGHTING, () => {
      setCustom('animateGrid', false)
      area.beasts.forEach((_, place) => {
        owner.after(SIGHTING * place, () => setSighted({ area: animateGrid, beasts: area.beasts.slice(0, place + 1) }))
      })
    })
  })

  const opener = openerOf<'trapBeast'>(modalProps)
  const back = isModal && opener.back
  return (
    <View style={styles.screen}>
      <Backdrop />
      <TopBar>
        <View style={[styles.row, { left: responsiveWidth(8.4) }]}>
          <Panel kind="pill" style={{ height: 7.6 * u, paddingLeft: 8.6 * u, paddingRight: 2.6 * u, marginLeft: u }}>
            <Label size={4.6} weight={900}>{`x${traps}`}</Label>
          </Panel>
          <Picture name="icons/trap" size={9 * u} style={styles.trap} />
        </View>
        <TitleRibbon title="Map" picture="ui/home_page/trap-and-explore-icon" />
        <View style={[styles.row, { right: responsiveWidth(isModal ? 6 : 8.4) }]}>
          <Button
            kind="blue"
            text="Beastiary"
            iconFront={<Picture name="icons/paw" size={5.4 * u} />}
            onPress={() => setBeastiaryOpen(true)}
            style={{ height: 9.2 * u, width: 38 * u }}
          />
        </View>
        {!!back && <CornerButton sign="back" onPress={() => showModal(back, { ...opener, small: false })} />}
      </TopBar>
      <ScrollView ref={scroll} style={styles.fill} showsVerticalScrollIndicator={false}>
        <View style={{ width, height: width * MAP_SHAPE }}>
          <Picture name="mapDarkTrap" fit="fill" style={StyleSheet.absoluteFill} />
          <Clouds mapExplored={mapExplored} width={width} />
          <View style={styles.fields}>
            {drawn.map((item, area) => (
              <TrapMapArea
                key={item.title}
                item={item}
                size={field}
                isOpen={explores > 0}
                sighted={sighted?.area === area ? sighted.beasts.at(-1) : undefined}
                isPointed={step === (item.explored ? 1 : 0)}
                onPress={() => setChosen(area)}
              />
            ))}
          </View>
          {sighted && (
            <View style={aboveField(sighted.area, field, width)}>
              {sighted.beasts.map(({ name, face }, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a kind may be sighted twice, and the list only grows.
                <UpgradeAnimation key={place} text={{ text: `${name} sighting!`, img: face }} distance={12 / SMALLER} hasPlate />
              ))}
            </View>
          )}
        </View>
      </ScrollView>
      <Walkthrough showWalkthrough={tip} setShowWalkthrough={setTip} />
      <TrapAreaModal area={chosen} areas={areas} close={() => setChosen(undefined)} />
      <BeastiaryModal isOpen={isBeastiaryOpen} close={() => setBeastiaryOpen(false)} />
    </View>
  )
}

export default withGame(fromGame, TrapBeasts)

/** Where the sightings of an area rise: above the plate with its name, and wide enough for long ones. */
function aboveField(area: number, field: { width: number; height: number }, width: number): ViewStyle {
  const { column, row } = placeOf(area)
  const wide = 1.7 * field.width
  const left = Math.min(width - wide, Math.max(0, (column + 0.5) * field.width - wide / 2))
  return {
    position: 'absolute',
    left,
    top: (row - 0.18) * field.height,
    width: wide,
    height: field.height,
    transform: [{ scale: SMALLER }],
    pointerEvents: 'none',
  }
}

function Clouds({ mapExplored, width }: { mapExplored: readonly boolean[]; width: number }) {
  const shapes = useMemo(
    () => cloudShapes(Array.from({ length: COLUMNS * ROWS }, (_, area) => area).filter(area => !mapExplored[area])),
    [mapExplored],
  )
  const box: [number, number, number, number] = [0, 0, COLUMNS * FIELD.width, ROWS * FIELD.height]
  return <Vector box={box} shapes={shapes} width={width} height={width * MAP_SHAPE} style={StyleSheet.absoluteFill} />
}

/** The sky beyond the map, also where no control may stand. */
function Backdrop() {
  return <View style={[useWindowPlace(), { backgroundColor: '#3a2f7a' }]} />
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fill: { flex: 1 },
  fields: { flexDirection: 'row', flexWrap: 'wrap' },
  row: { position: 'absolute', flexDirection: 'row', alignItems: 'center' },
  // Over the left end of the number's plate
  trap: { position: 'absolute', left: 0 },
})
