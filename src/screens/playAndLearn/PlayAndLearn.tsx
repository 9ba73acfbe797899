import { useContext, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { courseValues } from '../../game/courseValues'
import type { Game } from '../../game/game'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Scenery } from '../../kit'
import { useDrawn } from '../../kit/motion/useDrawn'
import { useOwner } from '../../platform/owner'
import { LAST_SECTION } from '../../rules/course/grades'
import { getCharacter } from '../../rules/school/characters'
import { getOpponentCharacter, getOpponentName } from '../../rules/school/opponents'
import { changeGradeBattlesObj, findSpotToHighlight, getBackgroundFromStarsToGoFor, type SectionStars } from '../../rules/school/starCounts'
import { gradeKeys } from '../../rules/screenKeys'
import { screenOpenerOf } from '../../rules/screenProps'
import { loc } from '../../rules/texts/loc'
import { BattleControls } from './BattleControls'
import { BattleSection } from './BattleSection'
import { getNextTeacher } from './nextTeacher'
import { SectionControls } from './SectionControls'
import type { SlideName } from './Sliding'
import { beginVisit, planVisit, type Visit } from './visit'

/** The old section leaves before the next one comes. */
const UNTIL_NEXT = 400

const noStars: SectionStars = { totalNeeded: 0, current: 0 }

/** The hub of studying and battling: one section of star-rated battles at a time, and the way to its teachers. */
function PlayAndLearn() {
  const game = useContext(GameContext)
  const [visit] = useState(() => planVisit(game))
  useLayoutEffect(() => beginVisit(game, visit), [game, visit])
  return (
    <View style={styles.fill}>
      <Scenery name="arena" />
      <Sections game={game} visit={visit} />
    </View>
  )
}

export default PlayAndLearn

const fromGame = props(
  'gameScreenProps',
  'gradeBattlesCurrentSection',
  'grade',
  'minimumStarsToTry',
  'totalVocabFromGrades',

  'tutorialFirst',
  'animateStudy',
  'studyDifficulty',
  'starRewards',
  'language',
  'setCustom',
  'setScreen',
  'showModal',
  'setDifficulty',
  'checkIfTeacherFinished',
)
type Shown = Props<typeof fromGame> & { game: Game; visit: Visit; vocabGrade: number; useLetters: boolean }

const Sections = withGame(
  fromGame,
  ({ game, visit, vocabGrade, useLetters, ...view }: Shown) => {
    const { grade, minimumStarsToTry, language, setCustom, setScreen, showModal, setDifficulty, checkIfTeacherFinished } = view
    const owner = useOwner()
    const isDrawn = useDrawn()
    const { gradeBattlesCurrentSection: remembered, gameScreenProps } = view
    // The section of another course may not be open in this one.
    const [section, setSection] = useState(remembered <= vocabGrade ? remembered : 0)
    const [{ shown, animation, won }, show] = useState({ shown: section, animation: 'slideInUp' as SlideName, won: visit.won })
    const stopTurning = useRef<() => void>(undefined)

    const isFirstVisit = useRef(!!screenOpenerOf<'playAndLearn'>(gameScreenProps).showHelp).current
    useLayoutEffect(() => {
      if (isFirstVisit) showModal('chooseLanguageLevel', { small: true })
    }, [isFirstVisit, showModal])

    const contentOf = (place: number) => changeGradeBattlesObj({ ...visit.sections[place]! }, grade)
    const starsOf = (place: number) => visit.stars.gradeArray[place] ?? noStars
    const content = contentOf(section)
    const isLocked = section >= vocabGrade
    const spot = findSpotToHighlight(content, grade, minimumStarsToTry, useLetters)

    const turnTo = (next: number, out: SlideName, into: SlideName) => {
      stopTurning.current?.()
      setSection(next)
      show(page => ({ ...page, animation: out }))
      setCustom('gradeBattlesCurrentSection', next)
      stopTurning.current = owner.after(UNTIL_NEXT, () => show({ shown: next, animation: into, won: undefined }))
    }
    const goToNextGrade = () => {
      if (isLocked) setCustom('showAlert', content.isBW ? ROAD_LOCKED : howToAdvance(starsOf(section), language))
      else if (section < LAST_SECTION) turnTo(section + 1, 'slideOutDown', 'slideInDown')
    }
    const goToPreviousGrade = () => {
      if (section > 0) turnTo(section - 1, 'slideOutUp', 'slideInUp')
    }

    const playHandler = () => {
      game.setTutorial(1, 'tutorialFirst')
      if (content.isBW) {
        setScreen('legendaryBeasts', { previousScreen: 'playAndLearn' })
        return
      }
      const attackInfo = { ...spot, currentGradeIndex: section }
      const { current, totalNeeded } = starsOf(section)
      const teacher = current >= totalNeeded && getNextTeacher(section, checkIfTeacherFinished)
      if (teacher) {
        showModal('playAndLearnConfirmation', {
          small: true,
          attackInfo,
          institutionResults: checkIfTeacherFinished(gradeKeys[section]!),
          characterSource: getCharacter(getOpponentCharacter(teacher.key)).portrait.source,
          opponentName: getOpponentName(teacher.key),
          firstOpenTeacher: teacher.key,
          boss: teacher.boss,
        })
      } else if (spot.category === 'none') goToNextGrade()
      else {
        const backgroundImage = getBackgroundFromStarsToGoFor(spot.starsToGoFor)
        setScreen(spot.category, { type: 'playAndLearn', item: attackInfo, backgroundImage })
        setDifficulty(spot.starsToGoFor)
      }
    }

    return (
      <>
        {/* It slides in from below: the first picture is the same without it. */}
        {isDrawn && (
          <BattleSection
            key={shown}
            content={contentOf(shown)}
            animation={animation}
            sectionStars={starsOf(shown)}
            currentIndex={shown}
            animateStar={won}
            grade={grade}
            useLetters={useLetters}
            minimumStarsToTry={minimumStarsToTry}
            language={language}
            setCustom={setCustom}
            setScreen={setScreen}
            showModal={showModal}
            setDifficulty={setDifficulty}
            checkIfTeacherFinished={checkIfTeacherFinished}
          />
        )}
        <SectionControls
          section={section}
          isLocked={isLocked}
          visit={visit}
          language={language}
          setCustom={setCustom}
          showModal={showModal}
          goToNextGrade={goToNextGrade}
          goToPreviousGrade={goToPreviousGrade}
          isBW={!!content.isBW}
          starRewards={view.starRewards}
          totalVocab={view.totalVocabFromGrades}
        />
        <BattleControls
          spot={spot}
          grade={grade}
          minimumStarsToTry={minimumStarsToTry}
          language={language}
          setCustom={setCustom}
          setScreen={setScreen}
          playHandler={playHandler}
          isBW={!!content.isBW}
          isPointed={view.tutorialFirst === 1}
          animateStudy={view.animateStudy}
          studyDifficulty={view.studyDifficulty}
        />
      </>
    )
  },
  game => {
    const { vocabGrade, useLetters } = courseValues(game)
    return { vocabGrade, useLetters }
  },
)

const ROAD_LOCKED = 'You must defeat more legendary beasts to advance and unlock more vocabulary.'

function howToAdvance({ totalNeeded, current }: SectionStars, language: string): string {
  const stars = totalNeeded - current
  return [
    loc('To advance and unlock more vocabulary:', language),
    stars > 0 ? loc('\n- Gather {string} more stars.', language, stars) : '',
    loc('\n- Defeat the 3 teachers in the Institution.', language),
  ].join('')
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
