/*
 * Builds three lists of ready-made messages, for the attack, a win and a loss, and mixes phrases
 * of the studied language into English ones. One game phrase serves both the win and the lose
 * list, with a different fallback in each.
 */
import { type Language, taughtIn } from '../course/languages'

/** In the language being learnt. */
const phrases = {
  Spanish: { luck: 'Buena Suerte!', game: 'Buen juego!' },
  French: { luck: 'Bonne chance!', game: 'Bien joué!' },
  German: { luck: 'Viel Glück!', game: 'Gut gespielt!' },
  Italian: { luck: 'In bocca al lupo!', game: 'Bella partita!' },
  Japanese: { luck: '幸運を', game: 'お疲れ様' },
  Chinese: { luck: '祝你好运', game: '太棒了' },
  Russian: { luck: 'Удачи!', game: 'Хорошая партия!' },
  Korean: { luck: '행운을 빕니다', game: '잘뒀습니다' },
  Portuguese: { luck: 'Boa Sorte!', game: 'Bom Jogo!' },
  Arabic: { luck: 'اللهُ مَعَكَ', game: 'لعبة جيدة' },
  // They say it in English.
  Thai: undefined,
  English: undefined,
} satisfies Record<Language, { luck: string; game: string } | undefined>

/** What a player can say to the opponent after a battle. */
export function quickMessages(language: string): { attack: string[]; win: string[]; lose: string[] } {
  // Thai and English have no phrases, so the empty object leaves both names undefined and each
  // list takes its own fallback. For "English-es" the second win message becomes "Honorable" and
  // the first lose message "Master...".
  const { luck, game } = phrases[taughtIn(language)] ?? {}
  return {
    attack: ['Have fun!', luck ?? 'Good luck!', 'Great beast!', "I'm feeling lucky!", 'Whoops'],
    win: ['Good game!', game ?? 'Honorable', 'Intense!', 'Well played.', 'Respect!', 'Lady luck was on my side today!', 'Cool spirit!'],
    lose: [
      game ?? 'Master...',
      'So close!',
      'You are so fast!',
      'Oops!',
      'Back to studying...',
      "I'll get you next time.",
      'Well played.',
      'WHYYY?',
      'Good Game!',
      'Teach me!',
      'Nice!',
      'Wow!',
      "You're amazing!",
      'Impressive spirit!',
    ],
  }
}
