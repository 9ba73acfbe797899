type EventFacts = { title: string; pointsKey: 'e_rating' | 'correct' | 'points' }

const events = new Map<string, EventFacts>([
  ['evenArena', { title: 'Even Arena', pointsKey: 'e_rating' }],
  ['totalCorrect', { title: 'Correct Cup', pointsKey: 'correct' }],
  ['exams', { title: 'Exam Battle', pointsKey: 'points' }],
])
const league: EventFacts = { title: 'Boss Royale', pointsKey: 'points' }

export const getTypeTitle = (type: string): string => (events.get(type) ?? league).title

/** The field of a ranking row by which an event is decided. */
export const getWhichPointsKey = (type: string): EventFacts['pointsKey'] => (events.get(type) ?? league).pointsKey

/** What the player can do in the week's event. */
export function getWeeklyEventText(type: string, pendingDefenses: readonly unknown[], attacksLeft: number): string {
  if (type === 'totalCorrect') return 'Get battling!'
  if (type === 'exams') return "Don't miss an exam!"
  if (type !== 'evenArena') return 'Use your league attacks!'
  if (pendingDefenses.length > 0) return 'You have been attacked!'
  return attacksLeft > 0 ? 'Use your attacks!' : 'Attacks refill daily.'
}
