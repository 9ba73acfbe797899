import { useContext, useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { colors, look, Picture, useLayout } from '../../kit'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { TOP_BAR, TopBar } from '../../kit/frames/TopBar'
import { useFades } from '../../kit/frames/useFades'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { useSafeArea } from '../../platform/safeArea'
import { isOnRoad } from '../../rules/course/grades'
import { getBrightwayGrade } from '../../rules/school/institutionGrades'
import { teachersFields } from '../../rules/school/teacherProgress'
import InstitutionFoot from './InstitutionFoot'
import { InstitutionPlace } from './InstitutionPlace'
import { getScroll, institutionNodes, lookAt, type MapView } from './institutionNodes'

const MAP_HEIGHT = 1200
/** The phone for which the map is that high. On a wider screen it grows, so that its places keep their distance. */
const MAP_WIDTH = 844
const UNTIL_SCROLL = 1000
const UNTIL_MAP_CHANGES = 500

const fromGame = props(
  'gameScreen',
  'grade',
  'curBeast',
  'speechInstitution',
  'voiceSwitch',
  ...teachersFields,
  'setScreen',
  'setCustom',
  'toggleVoiceSwitch',
)

/** The school ladder: the entrance and eight grades with three teachers each, and the road that follows. */
function Institution({ gameScreen, grade, curBeast, speechInstitution, voiceSwitch, ...game }: Props<typeof fromGame>) {
  const { setScreen, setCustom } = game
  const { u, width } = useLayout()
  const owner = useOwner()
  const current = useContext(GameContext)
  const scroll = useRef<ScrollView>(null)
  const { follow, fades } = useFades(look.navy)
  const unit = Math.max(1, width / MAP_WIDTH)
  const view: MapView = {
    grade,
    beastLevel: curBeast.level,
    teachers: { ...game, entrance: game.entrance0 },
    road: getBrightwayGrade(grade),
    speech: voiceSwitch ? speechInstitution : undefined,
  }
  const latest = useRef(view)
  latest.current = view

  const scrollTo = () =>
    owner.after(UNTIL_SCROLL, () => {
      const place = getScroll(latest.current)
      if (place !== undefined) scroll.current?.scrollTo({ y: place * unit })
    })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the map looks for the player when it opens, and when another of its keys does.
  useEffect(() => {
    scrollTo()
    if (gameScreen === 'speechRoad') setCustom('voiceSwitch', true)
  }, [gameScreen])

  // The battles of the Speech Institute are spoken. Whoever goes elsewhere answers by touch again.
  useAtOpening(() => () => {
    if (current.state.gameScreen !== 'speechInstitution') setCustom('voiceSwitch', false)
  })

  const changeMaps = () => {
    if (!isOnRoad(grade)) {
      setCustom('showAlert', 'You need to graduate before you are allowed into the Speech Institute.')
      return
    }
    scroll.current?.scrollTo({ y: 0, animated: false })
    owner.after(UNTIL_MAP_CHANGES, scrollTo)
    game.toggleVoiceSwitch()
  }
  // The map lies between the bar of the title, under which it begins, and that of the buttons.
  const head = TOP_BAR * u
  const { left, right } = useSafeArea()
  const beside = { marginLeft: -left, marginRight: -right }
  return (
    <View style={{ flex: 1, backgroundColor: colors.buttonColor }}>
      <TopBar>
        <TitleRibbon
          title={voiceSwitch ? ' Speech Institute' : ' The Institution'}
          picture={voiceSwitch ? 'icons/microphone' : 'ui/home_page/institution-icon'}
        />
      </TopBar>
      <View style={[styles.map, beside]}>
        <ScrollView ref={scroll} {...follow} bounces={false} showsVerticalScrollIndicator persistentScrollbar>
          <View style={{ height: MAP_HEIGHT * unit, marginTop: -head, marginLeft: left, marginRight: right }}>
            <Beyond side="left" room={left} map={width} />
            <Beyond side="right" room={right} map={width} />
            <Picture name="mapDark" fit="fill" style={{ position: 'absolute', width: '100%', height: '100%' }} />
            {institutionNodes.map(node => (
              <InstitutionPlace key={node.grade} node={node} look={lookAt(node, view)} isSpeech={voiceSwitch} setScreen={setScreen} />
            ))}
          </View>
        </ScrollView>
        {fades}
      </View>
      <InstitutionFoot changeMaps={changeMaps} />
    </View>
  )
}

export default withGame(fromGame, Institution)

/** Beside the notches the map goes on as its own mirror image. */
function Beyond({ side, room, map }: { side: 'left' | 'right'; room: number; map: number }) {
  if (!room) return null
  const strip: ViewStyle = { position: 'absolute', top: 0, bottom: 0, width: room, [side]: -room, overflow: 'hidden' }
  const picture = { position: 'absolute', top: 0, width: map, height: '100%', [side === 'left' ? 'right' : 'left']: 0 } as const
  return (
    <View style={strip}>
      <Picture name="mapDark" fit="fill" flip style={picture} />
    </View>
  )
}

const styles = StyleSheet.create({ map: { flex: 1, minHeight: 0 } })
