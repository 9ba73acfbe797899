/*
 * Gives the Italian data for comparing sounds: accents vanish from the spelling, and `hasStress`
 * has the written words compared for them.
 */
import type { Sounds } from '../sounds'

export const italian: Sounds = {
  hasStress: true,
  spellings: [
    [/[àáâ]/g, 'a'],
    [/[èéê]/g, 'e'],
    [/[ìí]/g, 'i'],
    [/[òó]/g, 'o'],
    [/[ùú]/g, 'u'],
    [/(?<![cg])h/g, ''],
    [/y/g, 'i'],
    [/ss$/, 's'],
  ],
  articles: 'il un l lo uno/la una l/i gli/le',
  negations: 'non mai nessuno niente nulla senza',
  one: 'un una uno',
  and: 'e',
}
