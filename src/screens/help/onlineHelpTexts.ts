import { getTypeTitle } from '../../rules/contests/events'
import type { HelpEntry } from './HelpEntries'

/** What the arena is about. */
export const arenaHelp: readonly HelpEntry[] = [
  { text: 'The arena is the place to test your skills against all the other students.' },
  {
    picture: 'icons/hourglass',
    text: 'Every day you have eight attacks in the league and three in your class. Your opponent then has 24 hours to defend the attack, or forfeits it. When somebody attacks you, you have 24 hours to defend as well.',
  },
  {
    picture: 'icons/swords',
    text: 'Speed matters most: whoever answers correctly first gets to attack. A level 1 beast can beat a level 70 beast by answering every question first. A higher level still helps, with more life and more strength.',
  },
]

/** The weekly events by their type. */
const eventHelp = new Map<string, readonly HelpEntry[]>([
  [
    'evenArena',
    [
      { picture: 'icons/paw', text: 'An arena where everybody competes on an even field, with the same beast.' },
      { picture: 'icons/clock', text: 'Make sure to move fast!' },
    ],
  ],
  [
    'totalCorrect',
    [
      {
        picture: 'icons/trophy',
        text: 'This event counts how many questions you answer correctly within one week. The prizes are large.',
      },
      { picture: 'icons/icon-practice', text: 'The best way to win is to practice.' },
    ],
  ],
  [
    'exams',
    [
      {
        picture: 'ui/home_page/exam',
        text: "The results of each student's 4 exams of the week are added up and ranked with a points system.",
      },
    ],
  ],
  [
    'theLeague',
    [
      {
        picture: 'ui/home_page/league',
        text: 'You can fight in The League every day of the week, and your results are added up.',
      },
      { picture: 'icons/potion', text: 'You may use potions, and a stronger beast gets further.' },
    ],
  ],
])

export function helpOfEvent(event: { type: string } | ''): { title: string; entries: readonly HelpEntry[] } {
  const entries = event && eventHelp.get(event.type)
  return entries ? { title: getTypeTitle(event.type), entries } : { title: 'Weekly Events Help', entries: [] }
}
