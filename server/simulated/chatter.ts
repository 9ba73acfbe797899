/*
 * Makes up the recent chat of a room from nothing but the room, the language, the owner and the
 * time. Time is cut into slots of equal length, and each slot yields at most one message, whose
 * moment, speaker and text are drawn with luckOf from the slot's number. A later call therefore
 * finds the same messages again, and nothing has to be stored. chatterIn walks the slots backwards
 * and messageOf dresses each hit as a chat record.
 */
import { loadCourse } from '../../content'
import { HOUR } from '../../src/rules/clock'
import { convertGradeToString } from '../../src/rules/course/grades'
import type { ChatMessage } from '../../src/rules/social/messageRecords'
import { luckOf, pick } from './luck'
import { beastOf, careerOf, type SimulatedPlayer, simulatedPlayers } from './players'

/** What players say to each other when nothing much happens. */
const lines = [
  'Good morning from a rainy town!',
  'Anyone up for a challenge?',
  'My beast just reached the next age, look at that!',
  'How do you all remember the irregular verbs?',
  'I read the words aloud before I sleep. It helps!',
  'That last teacher was tough.',
  'Finally trapped one after three tries.',
  'Ten minutes a day, every day. That is my whole secret.',
  'Thanks for the battle earlier, that was close.',
  'Which book should I read next?',
  'My streak is still alive!',
  'Potions or points, what do you spend your coins on?',
  'I keep mixing up those two words, every single time.',
  'Good luck to everyone in the event!',
  'Who else is studying on the train right now?',
  'The speech battles are so much fun.',
  'I understood a whole song today!',
  'Feed your beasts, people.',
  'New here, hello everybody!',
  'Welcome! Ask if you need anything.',
  'The exam starts soon, see you there.',
  'I had a conversation with my neighbor today, a real one!',
  'Slow and steady. My accent is getting better.',
  'That spirit animation is beautiful.',
]

type Room = 'global' | 'class' | 'practice'
/** About so much time lies between two messages of a room. */
const quiet: Readonly<Record<Room, number>> = { global: 3 * HOUR, class: 9 * HOUR, practice: 7 * HOUR }
/**
 * So many slots are looked at, which makes this the most messages that a call can return.
 */
const REMEMBERED = 15

/** Sentences of the first sections, in the language that the course teaches. */
function practiceLines(language: string): string[] {
  // A language without a course gives an empty list, and chatterIn then returns no messages for
  // the practice room.
  const sections = loadCourse(language)?.vocab.sentencesList.slice(0, 3) ?? []
  return sections.flatMap(({ words }) => words.flatMap(({ spanish }) => (Array.isArray(spanish) ? [spanish.join('')] : [])))
}

/** What simulated players have lately written in a room, the newest message first. `owner` is the class. */
export function chatterIn(room: Room, language: string, owner: string, now: number): ChatMessage[] {
  const everybody = simulatedPlayers(language)
  const speakers = room === 'class' ? everybody.filter(({ className }) => className === owner) : everybody
  const texts = room === 'practice' ? practiceLines(language) : lines
  if (speakers.length === 0 || texts.length === 0) return []

  const pause = quiet[room]
  const last = Math.floor(now / pause)
  // Starts with the slot that is running now and goes back, so the list comes out newest first
  // without sorting.
  return Array.from({ length: REMEMBERED }, (_, back) => last - back).flatMap(slot => {
    const place = [room, language, owner, slot]
    // A message falls into the first nine tenths of its slot, so two neighbours stay at least
    // about a tenth of a pause apart and never change order. In the global room with luck 0.5,
    // slot 100 gives 100.45 pauses of three hours.
    const timestamp = Math.floor((slot + 0.9 * luckOf('moment', ...place)) * pause)
    // The running slot may hold a message whose moment is still to come; it appears once that time
    // is reached.
    if (timestamp > now) return []
    // Neighbouring slots lie 5 to 9 places apart in the list, so the 24 general lines never repeat
    // back to back.
    const text = texts[(slot * 7 + Math.floor(3 * luckOf('text', ...place))) % texts.length]!
    return [messageOf(pick(speakers, 'speaker', ...place), `${language}-${room}-${owner}-${slot}`, text, timestamp)]
  })
}

/**
 * The figures are those of the message's own time, not of the request, so an old message does not
 * change as the player grows.
 */
function messageOf(player: SimulatedPlayer, id: string, message: string, timestamp: number): ChatMessage {
  const { gradeNumber, correct, loginStreak } = careerOf(player, timestamp)
  const { name, level, attack, speed, life, loyalty, img } = beastOf(player, timestamp)
  return {
    id,
    username: player.username,
    message,
    timestamp,
    language: player.language,
    class_name: player.className,
    clan_name: null,
    grade: convertGradeToString(gradeNumber),
    questions_answered_correctly: correct,
    login_streak: loginStreak,
    spirit_rarity: null,
    current_beast: JSON.stringify({ name, level, attack, speed, life, loyalty, img }),
  }
}
