/*
 * Turns pairs of amount and kind into the exams' rewards, once on loading.
 */
import { rewardsText } from '../calendar/placeRewards'

export const rewards = rewardsText([
  [600, 'coins'],
  [450, 'coins'],
  [300, 'coins'],
  [5, 'traps'],
  [3, 'potions'],
  [80, 'coins'],
  [1, 'potions'],
])
