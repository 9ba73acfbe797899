import { getTypeTitle } from '../../rules/contests/events'

/** What the arena is about. */
export const arenaHelp = [
  'The arena is the place to test your skills against all the other students.',
  'Every day you have eight attacks in the league and three in your class. Your opponent then has 24 hours to defend the attack, or forfeits it. When somebody attacks you, you have 24 hours to defend as well.',
  'Speed matters most: whoever answers correctly first gets to attack. A level 1 beast can beat a level 70 beast by answering every question first. A higher level still helps, with more life and more strength.',
]

/** The weekly events by their type. */
const eventHelp = new Map<string, string[]>([
  ['evenArena', ['An arena where everybody competes on an even field, with the same beast.', 'Make sure to move fast!']],
  [
    'totalCorrect',
    [
      'This event counts how many questions you answer correctly within one week. The prizes are large.',
      'The best way to win is to practice.',
    ],
  ],
  ['exams', ["The results of each student's 4 exams of the week are added up and ranked with a points system."]],
  [
    'theLeague',
    [
      'You can fight in The League every day of the week, and your results are added up.',
      'You may use potions, and a stronger beast gets further.',
    ],
  ],
])

export function helpOfEvent(event: { type: string } | ''): { title: string; paragraphs: string[] } {
  const paragraphs = event && eventHelp.get(event.type)
  return paragraphs ? { title: getTypeTitle(event.type), paragraphs } : { title: 'Weekly Events Help', paragraphs: [] }
}
