import { type ReactNode, useContext, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { courseValues } from '../../game/courseValues'
import type { Game } from '../../game/game'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { look, Picture, Scenery, soundPlayer, useLayout, useTexts } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { RowList } from '../../kit/tables/RowList'
import { useAtOpening } from '../../platform/opening'
import { launchOf } from '../../rules/battles/battleLaunch'
import { LAST_INCORRECT } from '../../rules/course/studyCategories'
import type { State } from '../../state/state'
import { Arrow } from './Arrow'
import { getChosenTabs, getSelection, isSpoken } from './battleChoice'
import { isEmptyPack } from './chooseVocab'
import { getHeaderHeight, HeaderRow } from './HeaderRow'
import { type Opened, openCategory } from './openCategory'
import { PointRow } from './PointRow'
import { useShownRow } from './PressAndHold'
import type { RowEvents } from './rowPresses'
import { getRowStyles, LIST_EDGE } from './rowStyles'
import { SpeechFilterTabs } from './SpeechFilterTabs'
import { startFight } from './startFight'
import type { StudyRow } from './studyRows'
import { getStudyTabs, howToUnlock, type StudyTab } from './studyTabs'
import { useItemWindows } from './useItemWindows'
import { useStudyVisit } from './useStudyVisit'
import { useVocabList } from './useVocabList'
import { VocabItem } from './VocabItem'
import type { SearchProps } from './VocabSearch'
import { VocabTabs } from './VocabTabs'
import { VocabTop } from './VocabTop'

const fromGame = props(
  'gameScreen',
  'gameScreenProps',
  'grade',
  'xp',
  'language',
  'studyDifficulty',
  'vocabLetters',
  'sectionsToAdd',
  'sectionsToRemove',
  'tutorialStage',
  'tutorialFirst',
  'hiddenGrade',
  'clickedPercentage',
  'pressedPressAndHoldAnimation',
  'showNativeChars',
  'showWalkthrough',
)
type GameProps = Props<typeof fromGame> & ReturnType<typeof courseValues>

const POINTED_FROM_XP = 50

/** The items of one study category with what the player's answers have shown, and the way into its fight. */
function Vocab(view: GameProps) {
  const { gameScreen, gameScreenProps, language, sectionsToRemove, tutorialStage, tutorialFirst } = view
  const game = useContext(GameContext)
  const texts = useTexts()
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { visit, hints } = useStudyVisit(game)
  const [opened] = useState(() => openCategory(game.state))
  const { category } = opened

  const source = useCourse(view)
  const list = useVocabList({ screen: gameScreen, ...source, ...opened })
  const { course } = source
  const empty = useMemo(() => category?.items.filter(tab => isEmptyPack(course, category.name, tab)), [category, course])
  const { gradeSelected, whichSelected, shownRows, search, value } = list
  const [battleWithSearchResults, setBattleWithSearchResults] = useState(true)
  const [switchBool, setSwitch] = useState(() => startsInverted(gameScreen, language, category?.name))

  // A choice made in another category counts only where it names a tab of this one.
  const chosen = category ? view.sectionsToAdd.filter(name => category.items.includes(name)) : []
  const battle = { battleWithSearchResults, search, sectionsToRemove, sectionsToAdd: chosen }
  const { tabs, pressBar } = getStudyTabs(game, { ...view, screen: gameScreen, category, selected: whichSelected, chosen, empty })
  const pressTab = ({ locked, id }: StudyTab) => (locked ? game.setCustom('showAlert', howToUnlock(id)) : list.setGradeSelected(id))
  const start = () => {
    const chosenItems = category && chosen.length ? list.getAllSections(getChosenTabs(chosen, category.items)) : undefined
    startFight(game, { ...list, gameScreen, category, battleWithSearchResults, chosenItems, tab: gradeSelected })
  }
  useOpening(game, opened, start)

  const { windows, ...items } = useItemWindows()
  const [events] = useState((): RowEvents & Pick<SearchProps, 'toggleBattleWithSearchResults'> => ({
    ...items,
    addClick: () => visit.addClick(),
    setButtonPressed: () => visit.setButtonPressed(),
    toggleBattleWithSearchResults: () => setBattleWithSearchResults(isOn => !isOn),
  }))

  const hasFilters = gameScreen === 'brightwayVocab' && category?.id === LAST_INCORRECT
  const panel: ViewStyle = {
    flex: 1,
    marginHorizontal: responsiveWidth(LIST_EDGE),
    borderWidth: 0.5 * u,
    borderBottomWidth: 0,
    borderColor: look.ink,
    // Below tabs it is straight.
    borderTopLeftRadius: gameScreen === 'letters' ? 2.6 * u : 0,
    borderTopRightRadius: gameScreen === 'letters' ? 2.6 * u : 0,
    overflow: 'hidden',
    backgroundColor: look.ground,
  }
  return (
    <View style={styles.screen}>
      <Scenery name={getBackground(view.studyDifficulty, gameScreenProps)} />
      <VocabTop
        gameScreen={gameScreen}
        language={language}
        category={category}
        value={value}
        switchBool={switchBool}
        hints={hints}
        start={start}
        isEmpty={!shownRows.length && !search}
        tutorialFirst={tutorialFirst}
        hiddenGrade={view.hiddenGrade}
        maxValue={list.maxValue}
        setItems={list.setItems}
        toggleSwitch={() => setSwitch(!switchBool)}
        selection={getSelection({ ...battle, screen: gameScreen, items: category?.items, selected: whichSelected }, texts)}
      />
      {gameScreen !== 'letters' && (
        <VocabTabs tabs={tabs} selected={gradeSelected} follows={!category} isClose={hasFilters} onSelect={pressTab} onBar={pressBar} />
      )}
      <View style={panel}>
        {hasFilters && <SpeechFilterTabs {...list} />}
        <List
          view={view}
          events={events}
          search={search}
          battleWithSearchResults={battleWithSearchResults}
          rows={shownRows}
          begin={gradeSelected}
          inverted={switchBool}
          setSearch={list.setSearch}
          showLastIncorrect={category?.id === LAST_INCORRECT}
          isHinting={!view.pressedPressAndHoldAnimation && !hints.heldTwice && tutorialFirst !== 4 && !view.showWalkthrough}
        />
        {tutorialStage === 4 && <TutorialArrow turn="270deg" right={responsiveWidth(14)} top={responsiveHeight(14)} />}
      </View>
      {tutorialStage === 5 && hints.clicked && <TutorialArrow turn="180deg" right={responsiveWidth(46)} top={17 * u} />}
      {windows}
    </View>
  )
}

const Visit = withGame(fromGame, Vocab, courseValues)

/** Each opening is a visit of its own, also when one list follows another. */
export default withGame(props('screenCount'), ({ screenCount }: Pick<State, 'screenCount'>) => <Visit key={screenCount} />)

/** The course and how it is written. They stay the same until one of their lists changes. */
function useCourse({ language, useLetters, ...view }: GameProps) {
  const { vocabCommonWords, vocabNumbers, vocabVerbs, vocabSentences, vocabGrammar, vocabGrade } = view
  const vocabLetters = view.vocabLetters ?? undefined
  const course = useMemo(
    () => ({ vocabCommonWords, vocabNumbers, vocabVerbs, vocabSentences, vocabGrammar, vocabLetters, vocabGrade }),
    [vocabCommonWords, vocabNumbers, vocabVerbs, vocabSentences, vocabGrammar, vocabLetters, vocabGrade],
  )
  const writing = useMemo(() => ({ language, useLetters }), [language, useLetters])
  return { course, writing }
}

/** Whether the rows show the player's own language first. */
function startsInverted(screen: string, language: string, category?: string): boolean {
  if (screen === 'grammar') return language !== 'Thai'
  if (screen === 'brightwayVocab') return category !== 'Conjugation'
  return isSpoken(screen) && category !== 'Grammar'
}

/** What an opening brings: answers are spoken or not, newcomers get a tip, and some openers want the fight at once. */
function useOpening(game: Game, { showHelp, toBattle }: Opened, start: () => void): void {
  useAtOpening(() => {
    const voiceSwitch = isSpoken(game.state.gameScreen)
    if (game.state.voiceSwitch !== voiceSwitch) game.setCustom('voiceSwitch', voiceSwitch)
    if (showHelp) game.setShowWalkthrough('firstStudy')
    if (!toBattle) return
    const { gameScreenProps, lastBrightwayType } = game.state
    // Or coming back from the fight would start the next one.
    game.update({
      gameScreenProps: gameScreenProps && { ...gameScreenProps, toBattle: false },
      lastBrightwayType: lastBrightwayType && { ...lastBrightwayType, toBattle: false },
    })
    soundPlayer.playClick(null, game.remote.value.globalVolume)
    start()
  })
}

type ListProps = Pick<SearchProps, 'search' | 'setSearch'> & {
  view: GameProps
  rows: readonly StudyRow[]
  begin: unknown
  inverted: boolean
  battleWithSearchResults: boolean
  showLastIncorrect: boolean
  /** The hand shows what holding a row does. */
  isHinting: boolean
  events: RowEvents & Pick<SearchProps, 'toggleBattleWithSearchResults'>
}

function List({
  view,
  rows,
  begin,
  inverted,
  search,
  setSearch,
  battleWithSearchResults,
  showLastIncorrect,
  isHinting,
  events,
}: ListProps) {
  const { gameScreen, xp, clickedPercentage, showNativeChars } = view
  const layout = useLayout()
  const rowStyles = getRowStyles(layout)
  const hasSentences = useMemo(() => rows.some(({ sentenceMatches }) => sentenceMatches?.length), [rows])
  const isPointing = xp > POINTED_FROM_XP && !clickedPercentage
  const words = useMemo(() => rows.filter(row => !row.sectionHeader && !row.isPoint), [rows])
  const shown = useShownRow(isHinting, words)
  const renderRow = (word: StudyRow, index: number, top: number, isDrawn: boolean): ReactNode =>
    word.isPoint ? (
      <PointRow word={word} top={top} styles={rowStyles} />
    ) : word.sectionHeader ? (
      <HeaderRow
        word={word}
        search={search}
        setSearch={setSearch}
        styles={rowStyles}
        battleWithSearchResults={gameScreen === 'brightwayVocab' ? battleWithSearchResults : undefined}
        toggleBattleWithSearchResults={events.toggleBattleWithSearchResults}
      />
    ) : (
      <VocabItem
        word={word}
        top={top}
        inverted={inverted}
        showNativeChars={showNativeChars}
        showLastIncorrect={showLastIncorrect}
        events={events}
        styles={rowStyles}
        isVoice={isSpoken(gameScreen)}
        hasSentences={hasSentences}
        hasTools={isDrawn}
        isMasteredByVoice={gameScreen === 'speech'}
        isPointed={index === 1 && isPointing}
        isShown={word === shown}
      />
    )
  return (
    <>
      <RowList
        rows={rows}
        begin={begin}
        renderRow={renderRow}
        captionHeights={rows.filter(row => row.sectionHeader && !row.isPoint).map(row => getHeaderHeight(row, rowStyles))}
        rowHeight={rowStyles.rowHeight}
        height={layout.height - 26 * layout.u}
        fades
      />
      {rows.every(row => row.sectionHeader) && (
        <View style={styles.nothing}>
          {rows.length === 0 && <Picture name="library" fit="cover" style={StyleSheet.absoluteFill} />}
          <View style={rows.length === 0 && [styles.onFloor, { bottom: 3 * layout.u }]}>
            <Empty large={rows.length === 0} text={showLastIncorrect && !search ? 'No wrong answers yet.' : 'Nothing was found.'} />
          </View>
        </View>
      )}
    </>
  )
}

function TutorialArrow({ turn, right, top }: { turn: string; right: number; top: number }) {
  const { u } = useLayout()
  return (
    <View style={[styles.arrow, { right, top, width: 14 * u, height: 14 * u, transform: [{ rotate: turn }] }]}>
      <Arrow />
    </View>
  )
}

const scenes = new Map<unknown, PictureName>([
  ['forest', 'forest'],
  ['meadow', 'meadow'],
  ['caves', 'cave'],
  ['arena', 'arena'],
])

function getBackground(difficulty: number, gameScreenProps: State['gameScreenProps']): PictureName {
  const { backgroundImage, type } = launchOf(gameScreenProps)
  if (backgroundImage) return scenes.get(backgroundImage) ?? 'forest'
  if (type === 'exploreBattle') return 'forest'
  return difficulty === 1 ? 'meadow' : difficulty === 2 ? 'forest' : 'cave'
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  nothing: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  onFloor: { position: 'absolute', left: 0, right: 0 },
  arrow: { position: 'absolute', zIndex: 5, pointerEvents: 'none' },
})
