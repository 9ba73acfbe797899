import type { Sounds } from '../sounds'

/** Most endings are silent, and a vowel before "n" is spoken through the nose: ã, ẽ and õ stand for these three sounds. */
export const french: Sounds = {
  keepsAccents: true,
  spellings: [
    [/œ/g, 'e'],
    [/ph/g, 'f'],
    [/(?<!c)h/g, ''],
    [/ç/g, 's'],
    [/^([^aeiouy]?)es$|^(e)s?t$|^ai$/, '$1é'],
    [/pt(?=$|e)/g, 't'],
    [/nc$/, 'n'],
    [/ill(?=es?$)|(?<=[aeu])il(?=s?$)/g, 'iye'],
    [/(?<=[aeiouyéèê].*)(er|ez)$/, 'é'],
    [/(ée?s?|ées)$/, 'é'],
    [/(?<=[aeiouyéèê].*[^m])ent$/, 'e'],
    [/(?<=[aeiouéèê])s(?=[aeiouyéèê])/g, 'z'],
    [/e?au|ô/g, 'o'],
    [/e(?=([^aeiouyéèê])\1|[rlcf](s|t|$)|r[^aeiouyéèê])|ai(?!n|m(?![aeiou]))|ei(?!n)|ê/g, 'è'],
    [/[ae][nm](?=[^aeiouyéèênm]|$)/g, 'ã'],
    [/(ai|ei|i|y|u)[nm](?=[^aeiouyéèênm]|$)/g, 'ẽ'],
    [/o[nm](?=[^aeiouyéèênm]|$)/g, 'õ'],
    [/ge(?=[ao])|g(?=[eiéèy])/g, 'j'],
    [/c(?=[eiéèẽy])/g, 's'],
    [/qu?|c(?!h)/g, 'k'],
    [/y/g, 'i'],
    [/(.)\1/g, '$1'],
    [/(?<=..|^[^aeiouéè]?[aou])[stdxzp]+$/, ''],
    [/(?<=.)e$/, ''],
    [/à/g, 'a'],
    [/ù/g, 'u'],
  ],
  // Here "vous" is nobody who does something.
  contractions: [
    [/(?<!\p{L})s'il (te|vous) pla[iî]t/gu, 'sil$1plaît'],
    // "C'est pas vrai, t'es là."
    [/(?<!\p{L})ce n'(?=est|était)/gu, "c'"],
    [/(?<!\p{L}|tu |ne |je )t'(?=(?:as|es|avais|étais)(?!\p{L}))/gu, 'tu '],
  ],
  articles: 'le un l/la une l/les des/du/de d',
  genders: 'le un/la une/les des',
  particles: 'ne n',
  negations: 'pas jamais rien personne sans aucun non',
  one: 'un une',
  and: 'et',
}
