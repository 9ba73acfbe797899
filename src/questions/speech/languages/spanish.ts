/*
 * Gives the Spanish data by which heard words and answers are compared.
 */
import type { Sounds } from '../sounds'

/**
 * Soft "c" goes before hard "c": "cinco" becomes "sinco", then "sinko".
 */
export const spanish: Sounds = {
  hasStress: true,
  spellings: [
    [/(?<!c)h/g, ''],
    [/v/g, 'b'],
    [/ll/g, 'y'],
    [/y$/, 'i'],
    [/qu(?=[ei])/g, 'k'],
    [/z|c(?=[ei])/g, 's'],
    [/c(?!h)/g, 'k'],
    [/g(?=[ei])/g, 'j'],
    [/([stnm])\1/g, '$1'],
  ],
  slurred: [/rr/g, 'r'],
  articles: 'el un/la una/los unos/las unas',
  negations: 'no nunca nadie nada ni sin tampoco',
  one: 'un una uno',
  and: 'y',
}
