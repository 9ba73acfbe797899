/*
 * Gives the German spellings, contractions and small words by which what was heard is compared
 * with an answer.
 */
import type { Sounds } from '../sounds'

/**
 * The order of the spelling rows counts: "fuß" becomes "fuss" and only then "fus", while "stadt"
 * and "statt" both end as "stat".
 */
export const german: Sounds = {
  keepsAccents: true,
  spellings: [
    [/ß/g, 'ss'],
    [/äu/g, 'eu'],
    [/ä/g, 'e'],
    [/ph|v/g, 'f'],
    [/th|dt/g, 't'],
    [/(?<=[aeouöü])h(?=[^aeiouöü]|$)/g, ''],
    [/([aeo])\1/g, '$1'],
    [/ss(?=t|$)/g, 's'],
    [/tt$/, 't'],
    [/d$/, 't'],
    [/b$/, 'p'],
    [/y/g, 'i'],
    [/ai/g, 'ei'],
  ],
  // "Ich hab", "'nen Hund".
  silentEnd: /(?<=^ich \p{L}{2,})e$/u,
  contractions: [
    [/(?<!\p{L})'?n(en|er|em|e)(?!\p{L})/gu, 'ein$1'],
    [/(?<!\p{L})(gibt|geht|ist|war|hat|hab|wird|sag|nimm|mach)'?s(?!\p{L})/gu, '$1 es'],
    [/(?<!\p{L})(hab|hätt|würd|könnt|möcht|mach|geh|brauch|glaub|find|seh|wohn)(?= ich(?!\p{L}))/gu, '$1e'],
  ],
  articles: 'der ein/die eine/das ein/den einen/dem einem/des eines/der einer',
  genders: 'der ein/die eine/das ein',
  negations: 'nicht kein keine keinen keinem keiner nie niemand nichts ohne nein',
  one: 'ein eine einen eins',
  and: 'und',
}
