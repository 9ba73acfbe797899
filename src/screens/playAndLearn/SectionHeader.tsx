import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Label, look, Picture, Pulse, SpringWrapper, Star, useLayout } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
import { RefillingBar } from '../../kit/progress/RefillingBar'
import { Vector } from '../../platform/vector'
import { getCharacter } from '../../rules/school/characters'
import { getOpponentCharacter, getOpponentName } from '../../rules/school/opponents'
import type { GradeSection } from '../../rules/school/schoolRecords'
import type { SectionStars } from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import { UnknownFace } from '../shared/UnknownFace'
import { getNextTeacher, getTeachers } from './nextTeacher'

type Props = Pick<GameView, 'grade' | 'language' | 'setCustom' | 'setScreen' | 'checkIfTeacherFinished'> & {
  content?: GradeSection
  sectionStars: SectionStars
  currentIndex: number
  /** A star has just been added. */
  hasWon?: boolean
}

const remaining = (stars: number) =>
  `Remaining: ${stars} ⭐\n\nYou need ${stars} more star${stars > 1 ? 's' : ''} to unlock the Institution.`

/** The name of the section and, in the Institution, the way to its teachers: the stars open it. */
export function SectionHeader({ content, sectionStars, currentIndex, hasWon, grade, language, ...game }: Props) {
  const { setCustom, setScreen, checkIfTeacherFinished } = game
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  if (!content) return null
  const { current, totalNeeded } = sectionStars
  const next = getNextTeacher(currentIndex, checkIfTeacherFinished)
  const isOpen = !content.isBW && current >= totalNeeded && next !== undefined

  const press = () => {
    if (current < totalNeeded) setCustom('showAlert', remaining(totalNeeded - current))
    else if (isOpen) {
      const { key, boss } = next
      setScreen(key, { type: 'playAndLearn', opponentName: getOpponentName(key), boss, item: { currentGradeIndex: currentIndex } })
    } else setCustom('showAlert', 'You have already defeated all the teachers in this grade.')
  }
  const box: ViewStyle = {
    width: responsiveWidth(31),
    minHeight: responsiveHeight(19.6),
    alignItems: 'center',
    justifyContent: 'center',
    gap: responsiveHeight(0.6),
    borderTopLeftRadius: 3 * u,
    borderTopRightRadius: 3 * u,
    // Stands on the panel below without a line.
    marginBottom: -0.55 * u,
    zIndex: 1,
    borderWidth: 0.55 * u,
    borderBottomWidth: 0,
    borderColor: look.ink,
    backgroundColor: look.ground,
  }
  const title = loc(content.name, language)
  const name = (
    <Label outline lines={1} style={{ fontSize: responsiveHeight(4.8), lineHeight: responsiveHeight(5.4) }}>
      {title}
    </Label>
  )
  return (
    <SpringWrapper onPress={press} toValue={0.96} label={`${title}: ${content.isBW ? grade : `${current}/${totalNeeded}`}`} myStyle={box}>
      {content.isBW ? (
        <>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
            <Picture name="ui/home_page/scroll-icon" size={responsiveHeight(6)} />
            {name}
            <Picture name="ui/home_page/scroll-icon" size={responsiveHeight(6)} flip />
          </View>
          <Label outline lines={1} style={{ fontSize: responsiveHeight(3.9), marginBottom: responsiveHeight(3) }}>
            {grade}
          </Label>
        </>
      ) : (
        <>
          <Pulse active={isOpen}>{name}</Pulse>
          <Pulse active={isOpen} style={{ flexDirection: 'row', gap: responsiveWidth(0.3) + 0.4 * u }}>
            {getTeachers(currentIndex, checkIfTeacherFinished).map(({ key, isBeaten }) => (
              <Teacher key={key} teacher={key} isBeaten={isBeaten} isNext={isOpen && next.key === key} />
            ))}
          </Pulse>
          <Pulse active={isOpen || hasWon} times={isOpen ? undefined : 3} growsTo={isOpen ? undefined : 1.12}>
            <RefillingBar
              current={current}
              total={totalNeeded}
              backgroundColor={buttonKinds.green}
              extra={<Star height={responsiveHeight(3.4)} />}
              textStyle={{ fontSize: responsiveHeight(3.3) }}
              style={{ width: responsiveWidth(22), height: responsiveHeight(4.5), backgroundColor: '#2c58b9' }}
            />
          </Pulse>
        </>
      )}
    </SpringWrapper>
  )
}

/** From corner to corner, and thin: the face behind it stays a face. */
const cross = [{ d: 'M3.5 3.5L20.5 20.5M20.5 3.5L3.5 20.5', stroke: look.ink, strokeWidth: 2.8, opacity: 0.5 }]

/** The portrait of a teacher who is beaten or waits; the others are still unknown. */
function Teacher({ teacher, isBeaten, isNext }: { teacher: string; isBeaten: boolean; isNext: boolean }) {
  const { u, responsiveHeight } = useLayout()
  const size = responsiveHeight(6.5)
  if (!isBeaten && !isNext) return <UnknownFace size={size} letter={responsiveHeight(5)} corner={size / 4} />
  const { source, flipped } = getCharacter(getOpponentCharacter(teacher)).portrait
  const square: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size / 4,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: '#bcd7f5',
    overflow: 'hidden',
  }
  return (
    <View style={square}>
      <Picture name={source} flip={flipped} fit="cover" style={{ width: '100%', height: '100%' }} />
      {isBeaten && (
        <Vector
          box={[0, 0, 24, 24]}
          shapes={cross}
          width={size}
          height={size}
          style={{ position: 'absolute', left: -0.4 * u, top: -0.4 * u }}
        />
      )}
    </View>
  )
}
