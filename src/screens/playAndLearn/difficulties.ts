import type { ButtonKind } from '../../kit'

/** The three ways to battle: so many stars each, with the colour of their buttons. */
export const difficulties: readonly { stars: 1 | 2 | 3; name: string; kind: ButtonKind; starText: string; change: string }[] = [
  { stars: 1, name: 'Easy', kind: 'green', starText: '1 star', change: 'Difficulty set to Easy' },
  { stars: 2, name: 'Normal', kind: 'blue', starText: '2 stars', change: 'Difficulty set to Normal' },
  { stars: 3, name: 'Hard', kind: 'red', starText: '3 stars', change: 'Difficulty set to Hard' },
]
