import { type ParentalControls, parentalFields } from '../rules/social/parentalControls'
import type { State } from '../state/state'
import { take } from '../state/state'
import { demandFilled } from './ask'

/** Tells what was decided here, and gives what holds for the account. */
export const keepParentalControls = (state: State): Promise<ParentalControls> =>
  demandFilled(state, 'keep-parental-controls', take(parentalFields, state))
