/*
 * Gives the Portuguese data by which heard words and answers are compared.
 */
import type { Sounds } from '../sounds'

/**
 * A single "s" between vowels must become "z" before "ss" shrinks: "casa" gives "caza", but
 * "passo" gives "paso" and not "pazo".
 */
export const portuguese: Sounds = {
  hasStress: true,
  spellings: [
    [/[àâ]/g, 'a'],
    [/ê/g, 'e'],
    [/(?<![cln])h/g, ''],
    [/(?<=[aeiouáéíóúâêôãõ])s(?=[aeiouáéíóúâêôãõ])/g, 'z'],
    [/ç|ss|c(?=[ei])|z$/g, 's'],
    [/qu(?=[ei])/g, 'k'],
    [/ch/g, 'x'],
    [/y/g, 'i'],
  ],
  contractions: [
    [/(?<!\p{L})tá(?!\p{L})/gu, 'está'],
    [/(?<!\p{L})tô(?!\p{L})/gu, 'estou'],
    [/(?<!\p{L})pra(?!\p{L})/gu, 'para'],
  ],
  // Men and women thank with their own word.
  alike: 'obrigado obrigada',
  articles: 'o um/a uma/os uns/as umas',
  negations: 'não nunca ninguém nada nem sem',
  one: 'um uma',
  twos: 'dois duas',
  and: 'e',
}
