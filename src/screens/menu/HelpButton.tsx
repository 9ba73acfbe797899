import { View, type ViewStyle } from 'react-native'
import type { GameView } from '../../game/withGame'
import { Button, CornerButton, Picture, useLayout } from '../../kit'
import { NoticeBadge } from '../../kit/buttons/NoticeBadge'
import { studyAreas } from '../../rules/course/studyAreas'
import { lookUp } from '../../rules/lookUp'
import { allOf, gradeKeys, type ModalKey, type ScreenKey } from '../../rules/screenKeys'
import { isAllNumbers } from '../../rules/texts/numberTexts'

const helpPages: { [Key in ScreenKey]?: ModalKey } = {
  mainMenu: 'help',
  battleOnline: 'helpBattleOnline',
  town: 'helpTown',
  exams: 'helpExams',
  arena: 'helpArena',
  theLeague: 'helpTheLeague',
  weeklyEvents: 'helpWeeklyEvents',
  ...allOf(['library', 'libraryBook'], 'helpLibrary'),
  ...allOf(gradeKeys, 'helpInstitution'),
  ...allOf(studyAreas, 'helpStudyAndPractice'),
  ...allOf(['commonWords', 'numbers', 'verbs', 'sentences', 'grammar', 'letters'], 'helpVocab'),
  rankings: 'rankings',
  ...allOf(['home', 'allBeasts'], 'helpHome'),
  trapBeast: 'helpTrapBeasts',
  clanWars: 'helpClanWars',
  brightway: 'helpBrightway',
  tournaments: 'helpTournaments',
  superChest: 'helpSuperChests',
  verbathlon: 'helpVerbathlon',
  playAndLearn: 'helpPlayAndLearn',
}

/** The help page of a screen, or false. */
const helpPageOf = (screen: string): ModalKey | false => lookUp(helpPages, screen) ?? false

/** A button beside the help of a screen. Width in percent of the screen's. */
type Side = { text: string; opens: ModalKey; width: number }
const comments: Side = { text: 'Comments', opens: 'recentComments', width: 11 }
const sides: { [Key in ScreenKey]?: Side } = {
  ...allOf(studyAreas, comments),
  rankings: { text: 'Create Class', opens: 'createClass', width: 11 },
  arena: { text: 'Legends', opens: 'arenaHallOfFame', width: 9 },
  clanWars: { text: 'Hall of Fame', opens: 'clanWarsHallOfFame', width: 17 },
  verbathlon: { text: 'Medal Rankings', opens: 'medalRankings', width: 15 },
  tournaments: { text: 'Past Results', opens: 'tournamentsResults', width: 15 },
}

type Props = Pick<GameView, 'gameScreen' | 'showModal' | 'setCustom' | 'animateComments'> & { className: string | null }

/** In the upper right corner: the help of the current screen, and on some screens one thing more. */
export function HelpButton({ gameScreen, showModal, setCustom, animateComments, className }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const page = helpPageOf(gameScreen)
  const side = gameScreen === 'rankings' && !isAllNumbers(className) ? undefined : sides[gameScreen]
  if (!page) return null
  const row: ViewStyle = {
    position: 'absolute',
    right: responsiveWidth(1),
    top: responsiveHeight(1.4),
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(0.8),
    pointerEvents: 'box-none',
  }
  const openSide = ({ opens }: Side) => {
    showModal(opens)
    if (opens === 'recentComments') setCustom('animateComments', false)
  }
  return (
    <View style={row}>
      {side && (
        <Button
          text={side.text}
          onPress={() => openSide(side)}
          icon={gameScreen === 'clanWars' && <Picture name="ui/home_page/rankings-icon" size={5 * u} />}
          badge={side === comments && animateComments && <NoticeBadge isQuiet />}
          style={{ width: Math.max(responsiveWidth(side.width), (side.text.length * 2.4 + 6.5) * u), paddingHorizontal: u }}
        />
      )}
      <CornerButton sign="?" side="right" onPress={() => showModal(page)} style={{ position: 'relative', right: 0, top: 0 }} />
    </View>
  )
}
