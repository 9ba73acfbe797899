/*
 * Checks the ways in which a right answer may be worded otherwise: said to other people, with
 * words that count for each other, and with verb forms that follow a rule. The expected texts
 * depend on the word lists in the language folders as well as on the code, so a changed row there
 * can fail a test here. The replacing function is made once for each folder and then kept, so
 * tests of one language share it.
 */
import { toOthers } from './address'
import { courses, english } from './courses'
import { withSameWords } from './sameWords'
import { ruledForms } from './verbForms'

/**
 * Takes the language from the first course that studies it; a folder that no course studies throws
 * here.
 */
const language = (folder: string) => courses.find(({ study }) => study.folder === folder)!.study

// Each row holds the folder, the English prompt, the sentence and what it becomes when said to
// others. The prompt matters as much as the sentence, and an empty list means that no other form
// may be offered.
it.each([
  ['spanish', 'Where are you going?', '¿Adónde vas?', ['¿Adónde va?', '¿Adónde van?', '¿Adónde vais?']],
  [
    'spanish',
    'Do you remember me?',
    '¿Se acuerda usted de mí?',
    ['¿Te acuerdas tú de mí?', '¿Se acuerdan ustedes de mí?', '¿Os acordáis vosotros de mí?'],
  ],
  ['french', 'I understand you.', 'Je te comprends.', ['Je vous comprends.']],
  ['french', 'I saw you at the market.', 'Je vous ai vus au marché.', ["Je t'ai vus au marché."]],
  ['french', 'Do you understand me?', 'Vous me comprenez ?', ['Tu me comprends ?']],
  ['french', 'Hold the ladder, I am coming down!', "Tiens l'échelle, je descends !", ["Tenez l'échelle, je descends !"]],
  [
    'german',
    'You are free, so wash your socks!',
    'Du bist frei, also wasch deine Socken!',
    ['Sie sind frei, also waschen Sie Ihre Socken!', 'Ihr seid frei, also wascht eure Socken!'],
  ],
  [
    'spanish',
    'What is your name?',
    '¿Cómo se llama usted?',
    ['¿Cómo te llamas tú?', '¿Cómo se llaman ustedes?', '¿Cómo os llamáis vosotros?'],
  ],
  // On the tiles a question has no hyphen.
  ['french', 'Perhaps you are right.', 'Peut-être as tu raison.', ['Peut-être avez vous raison.']],
  ['french', 'The artist is behind you!', "L'artiste est derrière vous !", ["L'artiste est derrière toi !"]],
  ['german', 'How did you catch a cold?', 'Wie hast du dich erkältet?', ['Wie haben Sie sich erkältet?', 'Wie habt ihr euch erkältet?']],
  ['italian', 'Does the music bother you?', 'La musica La disturba?', ['La musica ti disturba?', 'La musica vi disturba?']],
  ['italian', 'Where are you?', 'Dove sei?', ["Dov'è?", 'Dove siete?']],
  ['german', 'Thank your aunt!', 'Bedank dich bei deiner Tante!', ['Bedanken Sie sich bei Ihrer Tante!', 'Bedankt euch bei eurer Tante!']],
  ['russian', 'You only call when you need something!', 'Ты звонишь, когда тебе что-то нужно!', ['Вы звоните, когда вам что-то нужно!']],
  ['thai', 'Thank you, where are you?', 'ขอบคุณ คุณอยู่ที่ไหน', ['ขอบคุณ เธออยู่ที่ไหน', 'ขอบคุณ พวกคุณอยู่ที่ไหน']],
  [
    'spanish',
    "Solve the riddle, or you can't cross the bridge!",
    '¡Resuelve el acertijo, o no podrás cruzar el puente!',
    [
      '¡Resuelva el acertijo, o no podrá cruzar el puente!',
      '¡Resuelvan el acertijo, o no podrán cruzar el puente!',
      '¡Resolved el acertijo, o no podréis cruzar el puente!',
    ],
  ],
  ['spanish', 'Wait for us!', '¡Espérennos!', ['¡Espéranos!', '¡Espérenos!', '¡Esperadnos!']],
  ['spanish', 'He waits here.', 'Él espera aquí.', []],
  [
    'spanish',
    'You can choose two things.',
    'Puedes elegir dos cosas.',
    ['Puede elegir dos cosas.', 'Pueden elegir dos cosas.', 'Podéis elegir dos cosas.'],
  ],
  ['portuguese', 'Is this your name?', 'É o nome do senhor?', ['É o nome da senhora?', 'É o nome de vocês?']],
  // One friend, a stranger, several people, an order, and nobody at all.
  ['german', 'Mom, where are you?', 'Mama, wo bist du?', ['Mama, wo sind Sie?']],
  ['german', 'How are you, Mr. Silva?', 'Wie geht es Ihnen, Herr Silva?', []],
  ['german', 'Are you hungry?', 'Habt ihr Hunger?', []],
  ['german', 'Thank God, nobody saw me!', 'Gott sei Dank, niemand hat mich gesehen!', []],
  ['portuguese', 'Mom, where are you?', 'Mãe, onde você está?', ['Mãe, onde a senhora está?']],
  ['german', 'Wash your hands!', 'Wasch dir deine Hände!', ['Waschen Sie sich Ihre Hände!', 'Wascht euch eure Hände!']],
  ['italian', 'The music is loud.', 'La musica è alta.', []],
])('%s: "%s" may be said to others', (folder, english, text, others) => {
  // The whole list is compared, so the order of the forms counts and a surplus form fails too.
  expect(toOthers(text, english, language(folder))).toEqual(others)
})

it('lets words count for each other, and endings behind a star', () => {
  const same = withSameWords(language('italian'))
  // The word found in the text comes first in its brackets and the others of its row follow.
  expect(same('La bicicletta è qui.')).toBe('La [bicicletta/bici] è [qui/qua].')
  // The star catches "preoccup" and puts it into both forms. The result is spelt as the row has
  // it, which is why the capital of "Sono" is gone.
  expect(same('Sono preoccupato.')).toBe('[sono preoccupato/sono preoccupata].')
})

it('lets a word stand for another, and not the other way round', () => {
  const same = withSameWords(language('french'))
  // Only what stands before the ">" of a row is searched for. What stands behind it is merely
  // offered, so "on a" in the next text is left as it is.
  expect(same('Alors nous avons faim.')).toBe('Alors [nous avons/on a] faim.')
  expect(same('On a volé mon vélo.')).toBe('On a volé mon vélo.')
})

it('takes "also" for the "too" that ends a sentence, not for too much', () => {
  const same = withSameWords(english)
  // The full stop belongs to the listed word, so "too" before "much" does not match.
  expect(same('I see her too.')).toBe('I see her [too./also./as well.]')
  expect(same('You eat too much.')).toBe('You eat too much.')
})

it('parts words that the prompt tells apart', () => {
  const same = withSameWords(language('thai'))
  const prompts = ['Then I sleep.', 'I sleep too.']
  // An empty alternative in the brackets means that the word may be left out. The second prompt
  // has "too", which tells the word apart, so there it must stay.
  expect(prompts.map(prompt => same('ฉันก็นอน', prompt))).toEqual(['ฉัน[ก็/]นอน', 'ฉันก็นอน'])
  // The prompt still says "too", but ด้วย says it again in the text itself, so ก็ may be left out
  // once more.
  expect(same('ฉันก็นอนด้วย', 'I sleep too.')).toBe('ฉัน[ก็/]นอนด้วย')
})

it('says the forms of verbs that a whole language has', () => {
  const verbs: Record<string, string[]> = { 'to see': ['ver'], 'to work': ['trabajar'], 'to wash': ['lavarse'] }
  // The lookup is a small record instead of a course's lists, and a verb that it lacks gives an
  // empty list.
  const formsOf = ruledForms('spanish', english => verbs[english] ?? [])
  expect(['I will see', 'he saw', 'you worked (informal)', 'I will wash', 'I see'].map(formsOf)).toEqual([
    ['voy a ver'],
    ['ha visto'],
    ['has trabajado'],
    [],
    [],
  ])
})
