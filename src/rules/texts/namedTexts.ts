import { englishCourseOf, type Language, languages, otherLanguages } from '../course/languages'

/** English texts that are asked for by a name. All others are their own key. */
export const namedTexts: Readonly<Record<string, string>> = {
  'switch on': 'On',
  'switch off': 'Off',
  'Last day': 'Yesterday',
  'Last period': 'Last',
  /** After "Or". */
  'log in instead': 'Log In',
  /** Over those who may replace a finalist. A sentence has alternates, too. */
  'reserve racers': 'Alternates',
  grade0Stage0:
    "Oh! You're not from here, are you?\n\nQuillmere is a dangerous place. To survive, you must learn the language and command a beast.\n\nTake one of my baby beasts! Which one do you want?",
  grade0Stage1: "Great choice! You two will get along.\n\nNow let's find out how well you know the language.",
  grade0Stage2: 'That was close, but you did it!\n\nI never knew that people from below had such gifts.\n\nAre you ready to become fluent?',
  grade0Stage3:
    "You're on your way! And you have the partner you need for the battles and challenges of Quillmere.\n\nLook at that. I think your beast likes you!",
  grade0Stage4:
    'To become fluent and get back home, you must meet the Director of the Institution, the only person who ever went below.\n\nBut first, you must be accepted into the Institution.',
  grade0Stage1ButtonText: 'OK!',
  grade0Stage2ButtonText: 'Yes!',
  grade0Stage3ButtonText: 'A perfect partner.',
  grade0Stage4ButtonText: "That's what I'll do!",
  /** In the top bar, where little room is left beside the number. */
  coinsShort: 'Coins',
}

/** What English, and the language of each English course's players, is called there. */
export const languageNames: Readonly<Record<string, { English: string } & { [Name in Language]?: string }>> = {
  English: { English: 'English', ...Object.fromEntries(otherLanguages.map(name => [name, languages[name].english])) },
  ...Object.fromEntries(otherLanguages.map(name => [englishCourseOf(name), { English: name, [name]: languages[name].ownName }])),
}
