import { type ComponentType, memo } from 'react'
import { StyleSheet } from 'react-native'
import { battleValues, questionValues } from '../game/battleValues'
import { withGame } from '../game/withGame'
import { componentOf } from '../kit/componentOf'
import { Fade } from '../kit/motion/Fade'
import type { ScreenKey } from '../rules/screenKeys'
import { type QuestionMode, route } from '../state/router'
import type { State } from '../state/state'
import { Loading } from './Loading'
import { ScreenName } from './ScreenName'
import { battle, type Load, questionModes, screens } from './screens'

export const mainOf = (load: Load) => componentOf(load, <Loading />)

type Shown = {
  screen?: ScreenKey
  Main?: ComponentType
  fadesIn?: boolean
  period?: string
  launch?: number
  Question?: ComponentType
  question?: number
}

/**
 * The screen of the moment.
 *
 * In a battle `route` names the mode that asks the current question, and it is mounted here beside the battle screen.
 * The battle is a new instance for each launch, the mode a new one for each question. Both take state fields and
 * operations from the game through their own `withGame`, and are handed as properties what has to be worked out first:
 * `battleValues` and `questionValues`. Don't ask the game for those names: `attackSpeed` there isn't the battle's.
 *
 * What lies over it comes and goes without drawing it anew.
 */
export const Screen = memo(
  withGame(
    [],
    ({ screen, Main, fadesIn, period, launch, Question, question }: Shown) => (
      <>
        {screen && <ScreenName screen={screen} />}
        {Main && !fadesIn && <Main key={`screen ${period}`} />}
        {Main && fadesIn && (
          <Fade key="menu" duration={300} style={styles.fill}>
            <Main />
          </Fade>
        )}
        {launch !== undefined && <BattleScreen key={`battle ${launch}`} />}
        {Question && <Question key={`question ${launch} ${question}`} />}
      </>
    ),
    ({ state }): Shown => {
      const place = route(state)
      if (place === 'empty') return {}
      if ('screen' in place) {
        const load = screens[place.screen]
        return { screen: place.screen, Main: mainOf(load), fadesIn: load === screens.mainMenu, period: periodOf(state, place.screen) }
      }
      return { launch: state.screenCount, Question: place.mode && questions[place.mode], question: state.questionCount }
    },
  ),
)

/** These show what a day or a week has brought: they are drawn anew when the next one has begun. */
const screensOfPeriods: readonly ScreenKey[] = ['rankings', 'theLeague', 'arena', 'weeklyEvents']
const periodOf = ({ nextDay, weeklyEventsReset, monthlyEventsReset }: State, screen: ScreenKey) =>
  screensOfPeriods.includes(screen) ? [nextDay, weeklyEventsReset, monthlyEventsReset].join() : undefined

const BattleScreen = withGame([], componentOf(battle, <Loading />), battleValues)

const questionOf = (mode: QuestionMode) => withGame([], componentOf(questionModes[mode]), game => questionValues(game, mode))
const questions: Record<QuestionMode, ComponentType> = {
  Questions: questionOf('Questions'),
  Matching: questionOf('Matching'),
  Sentences: questionOf('Sentences'),
  Grammar: questionOf('Grammar'),
  ArenaQuestions: questionOf('ArenaQuestions'),
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
