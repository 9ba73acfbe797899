import { useContext, useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { look, Scenery, Tabs, useLayout } from '../../kit'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { getDifficulty } from '../../rules/course/studyAreas'
import { brightwayButtons } from '../../rules/course/studyCategories'
import { whereToSendInstitute } from '../../rules/school/institution'
import type { ScreenKey } from '../../rules/screenKeys'
import { screenOpenerOf } from '../../rules/screenProps'
import { AreaChoice } from './AreaChoice'
import { CategoryList } from './CategoryList'
import { categoriesOf, chooseCategory, type HubCategory, INSTITUTION, institutionOf, isBrightway, speechCategories } from './categories'
import { countMastered } from './countMastered'
import GoalBet from './GoalBet'
import NextGradeButton from './NextGradeButton'
import { PlayPanel } from './PlayPanel'

const fromGame = props('gameScreen', 'grade', 'xp')

/** Where the player trains: what, how hard, and one press into the fight. */
function StudyHub({ gameScreen, grade, xp }: Props<typeof fromGame>) {
  const game = useContext(GameContext)
  const { u, responsiveWidth } = useLayout()
  const [{ regular, counts, ...opened }] = useState(() => {
    const { vocabLetters, lastCategorySelected, difficultyFavorites, bwDifficultyFavorites, gameScreenProps } = game.state
    const regular = categoriesOf(!!vocabLetters?.length, grade)
    const { fromBack, bw, showHelp } = screenOpenerOf<'meadow'>(gameScreenProps)
    const last = fromBack || bw ? lastCategorySelected.id : undefined
    const selection = chooseCategory({ regular, grade, last, difficultyFavorites, bwDifficultyFavorites })
    const showBrightway = (!!bw && !showHelp) || (selection.isFavorite && isBrightway(selection.category))
    return { regular, counts: countMastered(game), selection, showBrightway }
  })
  const [{ category: selected, isFavorite }, select] = useState(opened.selection)
  const [showBrightway, setBrightway] = useState(opened.showBrightway)
  const area = getDifficulty(gameScreen, selected.name)

  useEffect(() => {
    game.updateBackEndData().catch(() => {})
    game.update({
      voiceSwitch: false,
      lastBrightwayType: undefined,
      sectionsToAdd: [],
      sectionsToRemove: [],
      lastCategorySelected: opened.selection.category,
    })
  }, [game, opened.selection])
  useEffect(() => {
    game.update({ studyDifficulty: getDifficulty(gameScreen).difficultyLevel })
  }, [game, gameScreen])

  const open = (category: HubCategory) => {
    if (speechCategories.includes(category)) game.setCustom('voiceSwitch', true)
    game.setCustom('lastCategorySelected', category)
    select({ category, isFavorite: isFavorite && category === selected })
    if (category.id === INSTITUTION) {
      whereToSendInstitute(grade, game.setScreen, { previousScreen: gameScreen })
      game.setCustom('animateLegendaryBeasts', false)
    } else if (isBrightway(category)) game.setScreen('brightwayVocab', { ...category })
    else game.setScreen(category.id as ScreenKey)
  }

  const heading: ViewStyle = {
    alignSelf: 'center',
    // A newcomer's hand reaches beyond its lower edge.
    zIndex: 1,
    width: 108 * u,
    paddingTop: 12.2 * u,
    paddingBottom: 1.2 * u,
    paddingHorizontal: 1.4 * u,
    backgroundColor: look.night,
    borderBottomLeftRadius: 2.6 * u,
    borderBottomRightRadius: 2.6 * u,
  }
  const columns: ViewStyle = {
    flex: 1,
    flexDirection: 'row',
    gap: responsiveWidth(1.2),
    paddingHorizontal: responsiveWidth(2),
    paddingTop: 1.8 * u,
    paddingBottom: 2 * u,
  }
  return (
    <View style={styles.fill}>
      <Scenery name={area.source ?? 'meadow'} />
      <TitleRibbon title={area.title} picture="ui/home_page/study-and-battle-icon" isLow />
      <View style={heading}>
        <GoalBet description={area.description} />
      </View>
      <View style={columns}>
        <View style={styles.fill}>
          <Tabs
            tabs={['Normal Categories', 'Brightway Categories'].map(text => ({ text }))}
            selected={showBrightway ? 1 : 0}
            onSelect={tab => setBrightway(tab === 1)}
          />
          <CategoryList
            key={String(showBrightway)}
            categories={showBrightway ? brightwayButtons : [...regular, ...speechCategories]}
            counts={counts}
            selected={selected}
            open={open}
          >
            {!showBrightway && <NextGradeButton isSelected={selected.id === INSTITUTION} onPress={() => open(institutionOf(grade))} />}
          </CategoryList>
        </View>
        <View style={[styles.fill, { gap: 2 * u }]}>
          <AreaChoice gameScreen={gameScreen} switchHandler={area => game.setScreen(area)} />
          <PlayPanel gameScreen={gameScreen} selected={selected} isFavorite={isFavorite} xp={xp} onPress={() => open(selected)} />
        </View>
      </View>
    </View>
  )
}

export default withGame(fromGame, StudyHub)

const styles = StyleSheet.create({ fill: { flex: 1 } })
