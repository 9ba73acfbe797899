/** The colours that screens use by name. */
export const colors = {
  buttonColor: 'rgb(0, 148, 255)',
  orangeRed: 'rgb(255, 92, 0)',
  purple: 'rgb(98, 58, 228)',
  green: 'rgb(52, 198, 71)',
  darkBlue: '#2c58ba',
  royalRed: 'rgb(208, 24, 57)',
  navColor: 'rgb(51, 51, 51)',
  darkGreen: 'rgb(0, 121, 32)',
  /** The right answer, shown after a miss. */
  correct: 'red',
  lightBlue: '#179bff',
  bloodRed: 'rgb(208, 50, 50)',
}

/** The colours that the interface is drawn with. */
export const look = {
  ink: '#2a1a3a',
  white: '#ffffff',
  paper: '#fffdf4',
  /** Quieter text on paper, and an amount there that is won. */
  soft: '#4a3d66',
  won: '#9a4a00',
  /** What can't be pressed now, on its pale ground. */
  quiet: '#4c4670',
  /** Quiet text on blue and navy. */
  mist: '#e2ebff',
  /** One line at a time, on navy only. */
  gold: '#ffec87',
  /** Grounds are dusk-blue, so that the bright blue is left for what can be pressed. */
  frame: '#3b4aa3',
  /** Below the cards of a list, and of the panels around it. */
  ground: '#323f94',
  /** Sunk into the ground of frames and lists. */
  sunk: '#262f78',
  /** Sunk into navy: boxes of a countdown, the bed of a bar. */
  well: '#131a45',
  /** A tab or pill that isn't chosen, and its upper edge. */
  tab: '#3f63c6',
  tabEdge: '#7d9bea',
  /** On paper and on the own row: a figure for what hasn't happened yet. */
  nothing: '#6d6689',
  ownNothing: '#a99d70',
  navy: '#232a63',
  pill: '#1c2f6b',
  night: 'rgba(31,37,98,.92)',
  deepBlue: '#27307d',
  dim: 'rgba(32,22,88,.68)',
  right: '#13db21',
  next: '#23e348',
  hidden: '#8d93ad',
  red: '#d8362f',
  yellow: '#ffc83d',
}

/** What a percentage of right answers looks like; the text on it is ink, or white on red. */
export function percentColors(percent?: number): { back: string; text: string } {
  if (percent === undefined) return { back: '#dadada', text: look.ink }
  if (percent >= 90) return { back: '#5fd052', text: look.ink }
  if (percent >= 60) return { back: '#ffcf3f', text: look.ink }
  return { back: '#c9302a', text: look.white }
}
