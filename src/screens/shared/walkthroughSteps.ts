import type { LitName } from './Spotlight'

/** Which touches a tip lets through to the screen below. */
type TouchMode =
  /** All of them: the player goes on, and the tip stays. */
  | 'pass'
  /** All but those on veil and bubble, which close the tip. */
  | 'own'
  /** None. */
  | 'block'

type Veil = { opacity: number; top: number; bottom: number; left: number; right: number }
export type WalkthroughStep = {
  text: string
  /** Offsets from the screen's own edges: beyond them where negative. */
  veil?: Veil
  /** The control that stays bright. Without one the veil lies over the whole. */
  lights?: LitName
  top: number
  left: number
  touch: TouchMode
  closesAfter?: number
  /** It comes so late: first the player sees what there is to see. */
  comesAfter?: number
}

const veil = (opacity: number, top: number, bottom: number, left: number, right: number): Veil => ({ opacity, top, bottom, left, right })
const SHOWN = 4000
/** Time for a first look at a place, or at what a press has brought. */
const FIRST_LOOK = 1500

/** Every tip by its key. All places are in percent of the screen's width, the vertical ones too. */
export const walkthroughSteps: Readonly<Record<string, WalkthroughStep>> = {
  mainMenuToBattle: {
    text: 'walkthrough_1',
    veil: veil(0.5, 20.5, 0, 0, 0),
    top: 22.5,
    left: 27,
    touch: 'pass',
    lights: 'playAndLearn',
    comesAfter: FIRST_LOOK,
  },
  firstStudy: { text: 'walkthrough_2', veil: veil(0.5, 0, -25, -50, -50), top: 12.5, left: 25, touch: 'block', lights: 'ready' },
  cabin: {
    text: 'walkthrough_3',
    veil: veil(0.7, -35, -25, -50, 0),
    top: 10.5,
    left: 32,
    touch: 'pass',
    lights: 'addPoint',
    comesAfter: FIRST_LOOK / 2,
  },
  cabinFood: {
    text: 'walkthrough_4',
    veil: veil(0.7, -41, -45, -50, -50),
    top: 30.5,
    left: 32,
    touch: 'pass',
    lights: 'feed',
    comesAfter: FIRST_LOOK,
  },
  library: { text: 'walkthrough_5', veil: veil(0.7, -43, -50, -50, 0), top: 15.5, left: 50, touch: 'block', lights: 'shelf' },
  finishFirstTutorial: {
    text: 'walkthrough_6',
    veil: veil(0.7, 0, -25, -50, -50),
    top: 15.5,
    left: 25,
    touch: 'block',
    lights: 'playAndLearn',
  },
  arena: { text: 'walkthrough_7', veil: veil(0.7, -14, -45, -50, 0), top: 10.5, left: 45, touch: 'pass', lights: 'defend' },
  arenaAttack: { text: 'walkthrough_8', veil: veil(0.7, -24, -37, -50, 0), top: 21.5, left: 45, touch: 'pass', lights: 'attack' },
  arenaAttackFirst: { text: 'walkthrough_9', veil: veil(0.7, 0, 0, 0, 0), top: 15.5, left: 25, touch: 'block' },
  arenaDefenseStart: { text: 'walkthrough_10', veil: veil(0.7, 0, 0, 0, 0), top: 15.5, left: 25, touch: 'block' },
  arenaDefenseAttackedFirst: { text: 'walkthrough_11', top: 5.5, left: 47, touch: 'own', closesAfter: SHOWN },
  arenaDefenseOpponentAttackedFirst: {
    text: 'walkthrough_12',
    veil: veil(0, 0, 0, 0, 0),
    top: 5.5,
    left: 2,
    touch: 'block',
    closesAfter: SHOWN,
  },
  arenaDefenseIncorrect: { text: 'walkthrough_13', veil: veil(0, 0, 0, 0, 0), top: 5.5, left: 2, touch: 'own', closesAfter: SHOWN },
  trapBeastsExplore: { text: 'walkthrough_14', veil: veil(0, 0, -50, 0, -50), top: 5.5, left: 47, touch: 'pass' },
  trapBeastsTrap: { text: 'walkthrough_15', veil: veil(0, 0, -50, 0, -50), top: 30.5, left: 49, touch: 'pass' },
}
