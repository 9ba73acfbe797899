/** What the arena is about. */
export const arenaHelp = [
  'The arena is the place to test your skills against all the other students.',
  'Every day you have three attacks in the league and three in your classroom. Your opponent then has 24 hours to defend the attack, or forfeits it. When somebody attacks you, you have 24 hours to defend as well.',
  'Speed matters most: whoever answers correctly first gets to attack. A level 1 beast can beat a level 70 beast by answering every question first. A higher level still helps, with more life and more strength.',
]

/**
 * Both outcomes of helpOfEvent have this shape. The list of paragraphs may be empty, so whoever
 * shows it has to manage with the title alone.
 */
type EventHelp = { title: string; paragraphs: string[] }

/** The weekly events by their type. */
const eventHelp = new Map<string, EventHelp>([
  [
    'evenArena',
    {
      title: 'Even Arena',
      paragraphs: ['An arena where everybody competes on an even field, with the same beast.', 'Make sure to move fast!'],
    },
  ],
  [
    'totalCorrect',
    {
      title: 'Correct Cup',
      paragraphs: [
        'This event counts how many questions you answer correctly within one week. The prizes are large.',
        'The best way to win is to practice.',
      ],
    },
  ],
  [
    'exams',
    {
      title: 'Exam Battle',
      paragraphs: ["The results of each student's 4 exams of the week are added up and ranked with a points system."],
    },
  ],
  [
    'theLeague',
    {
      title: 'Boss Royale',
      paragraphs: [
        'You can run The League 4 times a week, and your results are added up.',
        'You may use potions, and a stronger beast gets further.',
      ],
    },
  ],
])

/**
 * An empty event is falsy and stops before its type is read; a type that the map lacks gives
 * undefined. Both end at the general title without paragraphs, while { type: 'exams' } gives 'Exam
 * Battle'. A known event returns the map's own object, shared by all callers, so it must not be
 * changed; the general one is made anew on each call.
 */
export const helpOfEvent = (event: { type: string } | ''): EventHelp =>
  (event && eventHelp.get(event.type)) || { title: 'Weekly Events Help', paragraphs: [] }
