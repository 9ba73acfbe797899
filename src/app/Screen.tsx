import type { ComponentType } from 'react'
import { componentOf } from './componentOf'
import { type QuestionMode, route } from './router'
import { battlePieces, screens } from './screens'
import type { State } from './state'
import { withGame } from './withGame'

type Chosen = { Main?: ComponentType; mainKey?: string; Mode?: ComponentType; modeKey?: string }

/**
 * The screen of the moment.
 *
 * How a battle gets its question: `route` names the mode (`Questions`, `Matching`, `Sentences`, `Grammar`), and it is
 * mounted here beside `Battle`, anew for every question: its key is the question's number (`questionCount`). The battle
 * is mounted anew for every launch (`screenCount`). Neither gets a property from here: what is worked out for the
 * question (`question`, `hero`, the lists …) comes from `questionValues` in `battleValues.ts`, the third argument of the
 * mode's `withGame`.
 */
export const Screen = withGame(
  [],
  ({ Main, mainKey, Mode, modeKey }: Chosen) => (
    <>
      {Main && <Main key={mainKey} />}
      {Mode && <Mode key={modeKey} />}
    </>
  ),
  ({ state }): Chosen => {
    const place = route(state)
    if (place === 'empty') return {}
    if ('screen' in place) return { Main: componentOf(screens[place.screen]) }
    return { Main: componentOf(battlePieces.Battle), mainKey: `battle ${state.screenCount}`, ...questionOf(place.mode, state) }
  },
)

const questionOf = (mode: QuestionMode | undefined, { screenCount, questionCount }: State) =>
  mode ? { Mode: componentOf(battlePieces[mode]), modeKey: `question ${screenCount} ${questionCount}` } : {}
