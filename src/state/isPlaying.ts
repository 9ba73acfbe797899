import { battleKeys } from '../rules/screenKeys'
import type { State } from './state'

type View = Pick<State, 'gameScreen' | 'examStarted' | 'isInLiveDash'>

/** The player is in a battle, an exam or a race: nothing may come in between. */
export const isPlaying = ({ gameScreen, examStarted, isInLiveDash }: View): boolean =>
  (battleKeys as readonly string[]).includes(gameScreen) ||
  (gameScreen === 'exams' && examStarted) ||
  (gameScreen === 'verbathlon' && isInLiveDash)
