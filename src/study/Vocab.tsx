/*
 * Puts together the study screen: it opens a category or a general list, lets the player choose
 * what goes into battle, and starts the fight. The category is settled at the first draw;
 * useVocabList then turns it and the course into rows, which RowList draws through renderRow. Rows
 * report back through one lasting events object, which fills the two pop-ups or counts clicks for
 * the visit. Choices of sections are written to the game's state, while the search switch, the
 * language order and the pop-ups live only as long as the visit.
 */
import { useContext, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { courseValues } from '../app/screenValues'
import type { State } from '../app/state'
import { GameContext, type Props, props, withGame } from '../app/withGame'
import { Arrow, look, Scenery, soundPlayer, useLayout } from '../kit'
import { getBackground } from '../quiz/vocabListHelpers'
import { BWVocabModal } from './BWVocabModal'
import { changeSections, changeTabs, getChosenTabs, getSelection } from './battleChoice'
import { getHeaderHeight, HeaderRow } from './HeaderRow'
import { openCategory } from './openCategory'
import { PressAndHold } from './PressAndHold'
import { RowList } from './RowList'
import type { RowEvents, WordSentences } from './rowPresses'
import { getRowStyles, LIST_EDGE } from './rowStyles'
import type { WordFigures } from './rowTexts'
import { SentencesModal } from './SentencesModal'
import { SpeechFilterTabs } from './SpeechFilterTabs'
import { getContext, whereToNavigate } from './startFight'
import { ALL, type StudyRow } from './studyRows'
import { getCategoryTabs, getListTabs, howToUnlock, type StudyTab } from './studyTabs'
import { useStudyVisit } from './useStudyVisit'
import { useVocabList } from './useVocabList'
import { VocabItem } from './VocabItem'
import type { SearchProps } from './VocabSearch'
import { VocabTabs } from './VocabTabs'
import { VocabTop } from './VocabTop'

/**
 * The Game type is derived from this list, so a field named here also becomes a prop of Vocab.
 */
const fromGame = props(
  ...(['gameScreen', 'gameScreenProps', 'grade', 'xp', 'language', 'studyDifficulty', 'vocabLetters', 'setCustom'] as const),
  ...(['sectionsToAdd', 'sectionsToRemove', 'tutorialStage', 'tutorialFirst', 'hiddenGrade'] as const),
  ...(['clickedPercentage', 'pressedPressAndHoldAnimation', 'showNativeChars'] as const),
)
type Game = Props<typeof fromGame> & ReturnType<typeof courseValues>

/**
 * The id of the category whose rows show lastIncorrect while they are held. On the brightwayVocab
 * screen it also gets SpeechFilterTabs.
 */
const LAST_INCORRECT = 9
/**
 * The hand needs more than this: at 50 xp it is absent, at 51 it can appear.
 */
const POINTED_FROM_XP = 50

/** The items of one study category with what the player's answers have shown, and the way into its fight. */
export function Vocab({ gameScreen, gameScreenProps, language, sectionsToAdd, sectionsToRemove, setCustom, ...view }: Game) {
  const game = useContext(GameContext)
  const layout = useLayout()
  const { u, responsiveWidth, responsiveHeight } = layout
  const { visit, hints } = useStudyVisit(game)
  // Read once, so that later changes of the state don't swap the category in the middle of a
  // visit. It also means that opened.toBattle stays as it was after forgetBattle has cleared the
  // state.
  const [opened] = useState(() => openCategory(game.state))
  const { category } = opened

  const { vocabCommonWords, vocabNumbers, vocabVerbs, vocabSentences, vocabGrammar, vocabGrade, useLetters } = view
  const vocabLetters = view.vocabLetters ?? undefined
  // Kept until one of its fields changes, so useVocabList gets the same object from draw to draw.
  // A field added to the object has to join the dependencies as well, or its changes would go
  // unnoticed.
  const course = useMemo(
    () => ({ vocabCommonWords, vocabNumbers, vocabVerbs, vocabSentences, vocabGrammar, vocabLetters, vocabGrade }),
    [vocabCommonWords, vocabNumbers, vocabVerbs, vocabSentences, vocabGrammar, vocabLetters, vocabGrade],
  )
  const writing = useMemo(() => ({ language, useLetters }), [language, useLetters])
  const list = useVocabList({ screen: gameScreen, course, writing, ...opened })
  const { gradeSelected, whichSelected, shownRows, tabRows, search, value } = list
  const [battleWithSearchResults, setBattleWithSearchResults] = useState(true)
  const [switchBool, setSwitch] = useState(() => startsInverted(gameScreen, language, category?.name))

  // sectionsToAdd can also hold names from elsewhere, and only those of this category count. With
  // A and B stored and a category of B and C, chosen is B.
  const chosen = category ? sectionsToAdd.filter(name => category.items.includes(name)) : []
  // Uses the values of the draw it was made in. With no section chosen, chosenItems is undefined
  // rather than an empty list, and the fight is given tabRows and shownRows to go by.
  const start = () =>
    whereToNavigate(game, {
      ...{ gameScreen, category, tabRows, shownRows, search, battleWithSearchResults, value },
      chosenItems: category && chosen.length ? list.getAllSections(getChosenTabs(chosen, category.items)) : undefined,
      tab: gradeSelected,
    })

  // A ref and not state: clearing it must hold at once and needs no new draw.
  const atOnce = useRef(opened.toBattle)
  // Stands before the effect that starts a fight, because effects run in their order: voiceSwitch
  // is set for this screen before start is called. It is switched off for the other screens too,
  // and written only if it differs.
  useEffect(() => {
    const isSpoken = gameScreen === 'speech' || gameScreen === 'handsFree'
    if (game.state.voiceSwitch !== isSpoken) setCustom('voiceSwitch', isSpoken)
    if (opened.showHelp) game.setShowWalkthrough('firstStudy')
  }, [game, gameScreen, opened, setCustom])
  // Has no dependencies and so runs after each draw, but the ref lets it act only once. The ref
  // and the stored toBattle flags are cleared before start, so that a draw or a return caused by
  // the fight finds nothing left to start.
  useEffect(() => {
    if (!atOnce.current) return
    atOnce.current = false
    forgetBattle()
    soundPlayer.playClick(null, game.remote.value.globalVolume)
    start()
  })
  /** Or coming back from the fight would start the next one. */
  function forgetBattle() {
    // Both records come fresh from the state, not from the props of this draw. Each is copied with
    // toBattle off, and one that is null or undefined stays so.
    const { gameScreenProps, lastBrightwayType } = game.state
    game.update({
      gameScreenProps: gameScreenProps && { ...gameScreenProps, toBattle: false },
      lastBrightwayType: lastBrightwayType && { ...lastBrightwayType, toBattle: false },
    })
  }

  const tabs = category
    ? getCategoryTabs(category, { screen: gameScreen, grade: view.grade, selected: whichSelected, sectionsToAdd: chosen })
    : getListTabs({ xp: view.xp, vocabGrade, grade: view.grade, sectionsToRemove })
  // Adds a section to the battle or takes it out. The two kinds of list store opposite things: a
  // category keeps the names that were added, a general list the ids that were removed. In explore
  // mode it stops before either is changed.
  const addRemoveSection = ({ name, id, isIn }: StudyTab) => {
    if (getContext(gameScreenProps).type === 'exploreBattle') {
      setCustom('showAlert', 'You cannot filter vocabulary in explore mode.')
      return
    }
    const action = isIn ? 'remove' : 'add'
    // Starts from chosen and not from sectionsToAdd, so names that aren't in this category are not
    // passed on.
    if (category) setCustom('sectionsToAdd', changeTabs(chosen, action, name, category.items))
    else setCustom('sectionsToRemove', changeSections(sectionsToRemove, action, id))
  }
  // The bar decides what goes into battle, while pressTab decides what the list shows. In a
  // general list, ALL clears the removals if it isn't in yet, and pressing it again does nothing.
  // In a category, ALL is treated like any other tab.
  const pressBar = (tab: StudyTab) => {
    if (tab.locked) setCustom('showAlert', 'You must unlock this vocab to use it in battle.')
    else if (category || tab.id !== ALL) addRemoveSection(tab)
    else if (!tab.isIn) setCustom('sectionsToRemove', [])
  }
  const pressTab = (tab: StudyTab) => (tab.locked ? setCustom('showAlert', howToUnlock(tab.id)) : list.setGradeSelected(tab.id))

  // Closing a pop-up only turns its flag off. The last figures and sentences stay until another
  // row replaces them.
  const [figures, setFigures] = useState<WordFigures>()
  const [showModal, setShowModal] = useState(false)
  const [sentences, setSentences] = useState<WordSentences>()
  const [showSentences, setShowSentences] = useState(false)
  // Made once, so that the memoised rows get the same object in each draw. The functions therefore
  // see the values of the first draw: they may use setters and visit, but a prop read here would
  // stay at its first value. For the same reason the toggle works from the value it is handed.
  const [events] = useState((): RowEvents & Pick<SearchProps, 'toggleBattleWithSearchResults'> => ({
    toggleBattleWithSearchResults: () => setBattleWithSearchResults(on => !on),
    addClick: () => visit.addClick(),
    setButtonPressed: () => visit.setButtonPressed(),
    showFigures: next => {
      setFigures(next)
      setShowModal(true)
    },
    showSentences: next => {
      setSentences(next)
      setShowSentences(true)
    },
  }))

  const styles = getRowStyles(layout)
  // One height for each caption, in the order of the rows: a caption, three items and another
  // caption give two heights. The other rows share styles.rowHeight.
  const captionHeights = shownRows.filter(row => row.sectionHeader).map(row => getHeaderHeight(row, styles))
  // Both spoken screens show the spoken answers, but only "speech" lets them count for the
  // mastered mark.
  const isVoice = gameScreen === 'speech' || gameScreen === 'handsFree'
  // The hand can point only at the row with index 1, and only if that is an item and not a
  // caption. It goes once clickedPercentage is set, which a press on a percentage does.
  const renderRow = (item: StudyRow, index: number, top: number) =>
    item.sectionHeader ? (
      <HeaderRow
        word={item}
        styles={styles}
        search={search}
        setSearch={list.setSearch}
        battleWithSearchResults={gameScreen === 'brightwayVocab' ? battleWithSearchResults : undefined}
        toggleBattleWithSearchResults={events.toggleBattleWithSearchResults}
      />
    ) : (
      <VocabItem
        word={item}
        top={top}
        inverted={switchBool}
        isVoice={isVoice}
        isMasteredByVoice={gameScreen === 'speech'}
        showNativeChars={view.showNativeChars}
        showLastIncorrect={category?.id === LAST_INCORRECT}
        isPointed={index === 1 && view.xp > POINTED_FROM_XP && !view.clickedPercentage}
        styles={styles}
        events={events}
      />
    )

  const panel: ViewStyle = {
    flex: 1,
    marginHorizontal: responsiveWidth(LIST_EDGE),
    borderWidth: 0.5 * u,
    borderBottomWidth: 0,
    borderColor: look.ink,
    backgroundColor: look.paper,
  }
  // PressAndHold stays away once the stored flag or hints.heldTwice is set, and during stage 4 of
  // tutorialFirst. The arrow of tutorial stage 5 also waits for a click.
  return (
    <View style={styleSheet.screen}>
      <Scenery name={getBackground(view.studyDifficulty, gameScreenProps)} />
      <VocabTop
        {...{ gameScreen, language, category, value, switchBool, hints, start }}
        maxValue={list.maxValue}
        setItems={list.setItems}
        toggleSwitch={() => setSwitch(!switchBool)}
        tutorialFirst={view.tutorialFirst}
        hiddenGrade={view.hiddenGrade}
        selection={getSelection({
          ...{ screen: gameScreen, items: category?.items, selected: whichSelected, search, battleWithSearchResults },
          ...{ sectionsToAdd: chosen, sectionsToRemove },
        })}
      />
      {gameScreen !== 'letters' && (
        <VocabTabs tabs={tabs} selected={gradeSelected} follows={!category} onSelect={pressTab} onBar={pressBar} />
      )}
      <View style={panel}>
        {category?.id === LAST_INCORRECT && gameScreen === 'brightwayVocab' && <SpeechFilterTabs {...list} />}
        <RowList
          rows={shownRows}
          captionHeights={captionHeights}
          rowHeight={styles.rowHeight}
          renderRow={renderRow}
          begin={gradeSelected}
          height={responsiveHeight(100) - 30 * u}
        />
        {!view.pressedPressAndHoldAnimation && !hints.heldTwice && view.tutorialFirst !== 4 && <PressAndHold />}
        {view.tutorialStage === 4 && <TutorialArrow turn="270deg" right={responsiveWidth(14)} top={responsiveHeight(14)} />}
      </View>
      {view.tutorialStage === 5 && hints.clicked && <TutorialArrow turn="180deg" right={responsiveWidth(46)} top={17 * u} />}
      <BWVocabModal modalData={figures} showModal={showModal} setShowModal={setShowModal} />
      <SentencesModal modalData={sentences} showSentences={showSentences} setShowSentences={setShowSentences} />
    </View>
  )
}

/**
 * Vocab counts on being mounted anew for each opening, since opened, atOnce and events are set
 * only then. The key below sees to it: a new screenCount discards the old visit with all its
 * state.
 */
const Visit = withGame(fromGame, Vocab, courseValues)

/** Each opening is a visit of its own, also when one list follows another. */
export default withGame(props('screenCount'), ({ screenCount }: Pick<State, 'screenCount'>) => <Visit key={screenCount} />)

/** Whether the rows show the player's own language first. */
function startsInverted(screen: string, language: string, category?: string): boolean {
  // Without a category the name is undefined, which differs from both names below: brightwayVocab,
  // speech and handsFree then start inverted. A screen not named here, such as letters, doesn't.
  if (screen === 'grammar') return language !== 'Thai'
  if (screen === 'brightwayVocab') return category !== 'Conjugation'
  return (screen === 'speech' || screen === 'handsFree') && category !== 'Grammar'
}

function TutorialArrow({ turn, right, top }: { turn: string; right: number; top: number }) {
  const { u } = useLayout()
  return (
    <View style={[styleSheet.arrow, { right, top, width: 14 * u, height: 14 * u, transform: [{ rotate: turn }] }]}>
      <Arrow />
    </View>
  )
}

const styleSheet = StyleSheet.create({
  screen: { flex: 1 },
  arrow: { position: 'absolute', zIndex: 5, pointerEvents: 'none' },
})
