/*
 * Holds what the load run asks for: requests that are posted with a body, by name, and paths that
 * are fetched without one. The caller adds the language, a username and a token to each body, so
 * an empty object here still makes a full request. The bodies are built once, when the module
 * loads; the start of the week among them is that of this moment.
 */
import { now } from '../../src/rules/clock'
import { weekOf } from '../calendar/periods'

/**
 * Serves both as the beast of a saved game and as the one in an arena defense.
 */
const beast = { img: 'wolf', name: 'Rex', level: 1, attack: 4, life: 40, speed: 5, loyalty: 50 }
/**
 * The three arena requests that take this ask for the same table.
 */
const table = { evenArena: false, isClass: false, className: '3' }

/** What games ask for all day, with bodies like theirs. */
export const asked: Readonly<Record<string, object>> = {
  'update-user': { stored_data: JSON.stringify({ notes: 'x'.repeat(200_000) }), lastDataUpload: 9e12, xp: 500, curBeast: beast },
  'get-user-data': {},
  'get-languages': {},
  'get-remote-rewards': {},
  'get-user-profile': {},
  'get-user-ranking-data': { amount: 1 },
  'get-language-vocab': { dateUpdatedVocab: 9e15, dateUpdatedBooks: 9e15 },
  'submit-total-correct': { shouldDoWeekly: true, correct: 5000, incorrect: 3, shouldDoClass: true, dailyTotal: 800, weeklyTotal: 900 },
  'get-weekly-event': {},
  'get-weekly-event-rankings': {},
  'get-monthly-event-leaderboard': {},
  'get-last-weeks-results': {},
  'get-last-arena-season': {},
  'get-ranks': {},
  'get-league-data': { grade: 4, beast: 'Adult Wolf', level: 20 },
  'get-specific-league-users': { grade: 9 },
  'get-exam-data': { grade: 4 },
  'get-specific-exam-users': { grade: 'all', className: '3' },
  'get-class-competition-totals': { className: '3' },
  'get-arena-defenses': { evenArena: true, dataToUpdate: { curBeast: beast, xp: 500 } },
  'get-arena-rankings': table,
  'get-match-list': table,
  'get-attacks': table,
  'get-clan-data': {},
  'get-clan-rankings': {},
  'get-all-clan-wars': { clan: 'Clan 1' },
  'get-current-wars': {},
  'get-clan-war-seasons': {},
  'get-member-rankings': { clan: 'Clan 1' },
  'get-bosses-phase-and-members': { clan: 'Clan 1' },
  'get-bosses-clans': { timestamp_key: weekOf(now()).start },
  'get-messages-with-clan': {},
  'get-private-messages': {},
}

/** Tables that are read without a body. */
export const read: readonly string[] = ['get-users/all/Spanish', 'get-users/3/Spanish']
