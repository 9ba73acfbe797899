import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import type { WonStars } from '../../game/wonStars'
import { Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { RowOfTexts } from '../../kit/texts/RowOfTexts'
import { darker, lighter } from '../../kit/tones'
import { asOne } from '../../platform/asOne'
import type { GradeBattleCategory, GradeSection } from '../../rules/school/schoolRecords'
import {
  categoryTitles,
  findSpotToHighlight,
  getBackgroundFromStarsToGoFor,
  getUnlocked,
  gradeBattleCategories,
  type SectionStars,
} from '../../rules/school/starCounts'
import { loc } from '../../rules/texts/loc'
import { categoryPicture } from '../shared/categoryPictures'
import { SectionHeader } from './SectionHeader'
import { type SlideName, Sliding } from './Sliding'
import { StarBattle } from './StarBattle'

type Props = Pick<
  GameView,
  'grade' | 'minimumStarsToTry' | 'language' | 'setCustom' | 'setScreen' | 'showModal' | 'setDifficulty' | 'checkIfTeacherFinished'
> & {
  content: GradeSection
  animation: SlideName
  sectionStars: SectionStars
  currentIndex: number
  animateStar?: WonStars
  useLetters: boolean
}

/** The stages of a road that each column holds, counted from the start of the section. */
const roadTitles: Partial<Record<GradeBattleCategory, string>> = {
  commonWords: '1-5',
  numbers: '6-10',
  verbs: '11-15',
  sentences: '16-20',
  grammar: '21-25',
}

/** What a letter of a title and the picture before it take, in u. */
const LETTER = 2.1
const PICTURE = 8.2

/** Of a column's heading, and below it in the shade. */
const columnColors: Record<GradeBattleCategory, [heading: string, shade: string]> = {
  letters: ['#3b9c8f', '#28708f'],
  commonWords: ['#3f8fe8', '#2c62c8'],
  numbers: ['#7a5fe6', '#4f47bd'],
  verbs: ['#e0713a', '#964a5e'],
  sentences: ['#d4588f', '#8a4291'],
  grammar: ['#2f9f6e', '#1f7683'],
}

/** One section of Play and Learn: its teachers, and below them a column of battles for each category. */
export function BattleSection(props: Props) {
  const { content, animation, sectionStars, grade, currentIndex, useLetters, minimumStarsToTry, language } = props
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const next = findSpotToHighlight(content, grade, minimumStarsToTry, useLetters)
  const { setCustom, setScreen, checkIfTeacherFinished } = props
  const categories = gradeBattleCategories.filter(category => content[category] && (category !== 'letters' || useLetters))
  const longest = Math.max(...categories.map(category => loc(categoryTitles[category], language).length))
  const hasPictures = !content.isBW && longest * LETTER + PICTURE < responsiveWidth(90) / categories.length / u
  const panel: ViewStyle = {
    width: responsiveWidth(96),
    height: responsiveHeight(58),
    flexDirection: 'row',
    gap: responsiveWidth(0.8),
    paddingHorizontal: responsiveWidth(0.8),
    paddingVertical: 1.1 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.ground,
  }
  return (
    <Sliding animation={animation} style={{ alignItems: 'center', marginTop: responsiveHeight(1.2) }}>
      <SectionHeader
        content={content}
        sectionStars={sectionStars}
        grade={grade}
        currentIndex={currentIndex}
        hasWon={!!props.animateStar}
        language={language}
        setCustom={setCustom}
        setScreen={setScreen}
        checkIfTeacherFinished={checkIfTeacherFinished}
      />
      <View style={panel}>
        <RowOfTexts>
          {categories.map(category => (
            <Column
              key={category}
              {...props}
              category={category}
              hasPicture={hasPictures}
              highlighted={next.category === category ? next.index : -1}
              isGoingOn={next.category !== 'none'}
            />
          ))}
        </RowOfTexts>
      </View>
    </Sliding>
  )
}

type ColumnProps = Props & {
  category: GradeBattleCategory
  hasPicture: boolean
  highlighted: number
  /** Stars are left to win in this section. */
  isGoingOn: boolean
}

function Column({ category, hasPicture, highlighted, isGoingOn, ...props }: ColumnProps) {
  const { content, currentIndex, animateStar, minimumStarsToTry, language, setCustom, setScreen, showModal, setDifficulty } = props
  const { u, responsiveHeight } = useLayout()
  const [color, shade] = columnColors[category]
  const title = content.isBW ? (roadTitles[category] ?? '') : loc(categoryTitles[category], language)
  const stars = content[category] ?? []
  const isHidden = getHidden(stars, !!content.isBW)
  const open = () => {
    setScreen(category, { type: 'playAndLearn', backgroundImage: getBackgroundFromStarsToGoFor(minimumStarsToTry) })
    setDifficulty(minimumStarsToTry)
  }
  const won = animateStar?.currentGradeIndex === currentIndex && animateStar.category === category ? animateStar : undefined
  const slots = stars.map((count, index) => (
    <StarBattle
      // biome-ignore lint/suspicious/noArrayIndexKey: the place is what makes the slot.
      key={index}
      category={category}
      name={title}
      index={index}
      stars={count}
      beast={content[`${category}Beasts`]?.[index] ?? ''}
      isHidden={isHidden(index)}
      isHighlighted={index === highlighted}
      isBW={!!content.isBW}
      starsToAnimate={won?.index === index ? won.starsToGoFor : 0}
      starsBefore={won?.index === index ? won.stars : 0}
      currentIndex={currentIndex}
      setCustom={setCustom}
      showModal={showModal}
    />
  ))
  // It steps back behind those in which something is left to do.
  const isFinished = isGoingOn && !won && stars.every(count => count >= 3)
  // The heading's colour leads the eye down its column.
  const body: ViewStyle = { flex: 1, minWidth: 0, gap: 0.5 * u, borderRadius: 2 * u, backgroundColor: shade }
  const head: ViewStyle = {
    height: responsiveHeight(7.6),
    paddingHorizontal: u,
    paddingBottom: 0.4 * u,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    flexDirection: 'row',
    gap: 0.8 * u,
    backgroundColor: color,
    boxShadow: `inset 0 ${0.4 * u}px 0 ${lighter(color, 0.4)}, inset 0 ${-0.7 * u}px 0 ${darker(color, 0.2)}`,
  }
  return (
    <View style={[body, won && { zIndex: 2 }]}>
      <SpringWrapper onPress={open} toValue={0.94} exact myStyle={head}>
        {hasPicture && <Picture name={categoryPicture(category)} size={5.4 * u} />}
        <Label size={3.5} weight={800} outline lines={1} style={{ flexShrink: 1 }}>
          {title}
        </Label>
      </SpringWrapper>
      <View
        {...asOne}
        style={[{ flex: 1, gap: 0.6 * u, paddingHorizontal: 0.7 * u, paddingBottom: 0.7 * u }, isFinished && { opacity: 0.75 }]}
      >
        {slots.reverse()}
      </View>
    </View>
  )
}

/** A beast shows itself once the one before it is beaten; on a road the first one, too, only when it is. */
function getHidden(stars: readonly number[], isRoad: boolean): (index: number) => boolean {
  const last = getUnlocked(stars) + (stars[0] ? 1 : 0)
  return index => index > last || (isRoad && index === 0 && !stars[0])
}
