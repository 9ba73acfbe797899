import { useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, look, Picture, useLayout } from '../../kit'
import { useSafeArea } from '../../platform/safeArea'
import { isOnRoad } from '../../rules/course/grades'
import { checkIfSpeechFinished } from '../../rules/school/institutionGrades'
import { GraduationNotice } from '../shared/GraduationNotice'

const fromGame = props('gameScreen', 'grade', 'speechInstitution', 'speechRoadLevel', 'voiceSwitch', 'setScreen')
type Own = { changeMaps: () => void }

/** The road, or what waits for those who graduate, and the way between both institutes. On the map its buttons would lie over places. */
function InstitutionFoot({
  gameScreen,
  grade,
  speechInstitution,
  speechRoadLevel,
  voiceSwitch,
  setScreen,
  changeMaps,
}: Props<typeof fromGame> & Own) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { left, right, bottom } = useSafeArea()
  const [isModalVisible, setModalVisible] = useState(false)
  const isGraduate = isOnRoad(grade)
  const hasRoad = isGraduate && (!voiceSwitch || checkIfSpeechFinished(speechInstitution))
  const foot: ViewStyle = {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 1.4 * u,
    paddingBottom: 1.2 * u,
    paddingHorizontal: responsiveWidth(2),
  }
  const ground: ViewStyle = {
    position: 'absolute',
    left: -left,
    right: -right,
    top: 0,
    bottom: -bottom,
    borderTopWidth: 0.6 * u,
    borderColor: look.ink,
    backgroundColor: look.navy,
  }
  const button: ViewStyle = { height: Math.min(responsiveHeight(12), 10.4 * u), paddingHorizontal: 2.4 * u }
  return (
    <>
      <View style={foot}>
        <View style={ground} />
        {hasRoad ? (
          <Button
            text={voiceSwitch ? `SPEECH ROAD ${speechRoadLevel || 1}` : 'BRIGHTWAY ROAD'}
            icon={<Picture name="ui/home_page/brightway_road" size={7 * u} />}
            onPress={() =>
              voiceSwitch ? setScreen('speechInstitution', { finished: true, boss: 1 }) : setScreen('legendaryBeasts', { isDirect: true })
            }
            style={button}
          />
        ) : (
          <Button
            kind="orange"
            text="Graduation Rewards  "
            icon={<Picture name="icons/chest" size={7 * u} />}
            onPress={() => setModalVisible(true)}
            style={button}
          />
        )}
        {gameScreen !== 'speechRoad' && (
          <Button
            kind={voiceSwitch || isGraduate ? 'blue' : 'grey'}
            text={voiceSwitch ? 'The Institution ' : 'Speech Institute '}
            icon={<Picture name={voiceSwitch ? 'ui/home_page/institution-icon' : 'icons/microphone'} size={7 * u} />}
            onPress={changeMaps}
            style={button}
          />
        )}
      </View>
      <GraduationNotice isModalVisible={isModalVisible} _hideModal={() => setModalVisible(false)} voiceSwitch={voiceSwitch} />
    </>
  )
}

export default withGame(fromGame, InstitutionFoot)
