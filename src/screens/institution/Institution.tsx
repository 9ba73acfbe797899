import { useEffect, useRef, useState } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, colors, Picture, useLayout } from '../../kit'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { TOP_BAR, TopBar } from '../../kit/frames/TopBar'
import { useOwner } from '../../platform/owner'
import { useSafeArea } from '../../platform/safeArea'
import { isOnRoad } from '../../rules/course/grades'
import { checkIfSpeechFinished, getBrightwayGrade } from '../../rules/school/institutionGrades'
import { GraduationNotice } from '../shared/GraduationNotice'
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
  'speechRoadLevel',
  'voiceSwitch',
  'entrance0',
  'gradeOne',
  'gradeTwo',
  'gradeThree',
  'gradeFour',
  'gradeFive',
  'gradeSix',
  'gradeSeven',
  'gradeEight',
  'setScreen',
  'setCustom',
  'toggleVoiceSwitch',
)

/** The school ladder: the entrance and eight grades with three teachers each, and the road that follows. */
function Institution({ gameScreen, grade, curBeast, speechInstitution, voiceSwitch, ...game }: Props<typeof fromGame>) {
  const { setScreen, setCustom } = game
  const { u, width, responsiveWidth, responsiveHeight } = useLayout()
  const owner = useOwner()
  const scroll = useRef<ScrollView>(null)
  const [isModalVisible, setModalVisible] = useState(false)
  const unit = Math.max(1, width / MAP_WIDTH)
  const isGraduate = isOnRoad(grade)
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

  const changeMaps = () => {
    if (!isGraduate) {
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
  // The map goes on below both buttons, in the shade.
  const shade: ViewStyle = {
    position: 'absolute',
    left: -left - 20 * u,
    right: -right - 20 * u,
    bottom: 0,
    height: 34 * u,
    boxShadow: `inset 0 ${-15 * u}px ${12 * u}px ${-7 * u}px rgba(24,22,66,.82)`,
    pointerEvents: 'none',
  }
  const corner: ViewStyle = { position: 'absolute', bottom: 1.5 * u, height: Math.min(responsiveHeight(12), 12 * u) }
  const hasRoad = isGraduate && (!voiceSwitch || checkIfSpeechFinished(speechInstitution))
  return (
    <View style={{ flex: 1, backgroundColor: colors.buttonColor }}>
      <TopBar>
        <TitleRibbon
          title={voiceSwitch ? ' Speech Institute' : ' The Institution'}
          picture={voiceSwitch ? 'icons/microphone' : 'ui/home_page/institution-icon'}
        />
      </TopBar>
      <ScrollView ref={scroll} bounces={false} showsVerticalScrollIndicator persistentScrollbar style={beside}>
        <View style={{ height: MAP_HEIGHT * unit, marginTop: -head, marginLeft: left, marginRight: right }}>
          <Beyond side="left" room={left} map={width} />
          <Beyond side="right" room={right} map={width} />
          <Picture name="mapDark" fit="fill" style={{ position: 'absolute', width: '100%', height: '100%' }} />
          {institutionNodes.map(node => (
            <InstitutionPlace key={node.grade} node={node} look={lookAt(node, view)} isSpeech={voiceSwitch} setScreen={setScreen} />
          ))}
        </View>
      </ScrollView>
      <View style={shade} />
      {hasRoad ? (
        <Button
          text={voiceSwitch ? `SPEECH ROAD ${game.speechRoadLevel || 1}` : 'BRIGHTWAY ROAD'}
          icon={<Picture name="ui/home_page/brightway_road" size={7 * u} />}
          onPress={() =>
            voiceSwitch ? setScreen('speechInstitution', { finished: true, boss: 1 }) : setScreen('legendaryBeasts', { isDirect: true })
          }
          style={[corner, { left: responsiveWidth(2) }]}
        />
      ) : (
        <Button
          kind="orange"
          text="Graduation Rewards  "
          icon={<Picture name="icons/chest" size={7 * u} />}
          onPress={() => setModalVisible(true)}
          style={[corner, { left: responsiveWidth(2) }]}
        />
      )}
      {gameScreen !== 'speechRoad' && (
        <Button
          kind={voiceSwitch || isGraduate ? 'blue' : 'grey'}
          text={voiceSwitch ? 'The Institution ' : 'Speech Institute '}
          icon={<Picture name={voiceSwitch ? 'ui/home_page/institution-icon' : 'icons/microphone'} size={7 * u} />}
          onPress={changeMaps}
          style={[corner, { right: responsiveWidth(3) }]}
        />
      )}
      <GraduationNotice isModalVisible={isModalVisible} _hideModal={() => setModalVisible(false)} voiceSwitch={voiceSwitch} />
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
