/**
 * Titles, names and messages are looked up, sent and stored by their first wording. Its slips are mended only where it is drawn:
 * these words, and whole ones.
 */
const slips: Readonly<Record<string, string>> = {
  Chamption: 'Champion',
  Competions: 'Competitions',
  Conquerer: 'Conqueror',
  Instiution: 'Institution',
  Jewlery: 'Jewelry',
  Mamoth: 'Mammoth',
  Prarie: 'Prairie',
  Succesfully: 'Successfully',
  competetive: 'competitive',
  competion: 'competition',
  competions: 'competitions',
  disconneected: 'disconnected',
  errupts: 'erupts',
  programatically: 'programmatically',
  pronounciation: 'pronunciation',
  pronuncation: 'pronunciation',
  responsing: 'responding',
  spirt: 'spirit',
  unlimmited: 'unlimited',

  '1v1(PvP)': '1v1 (PvP)',
  'League attacks(min': 'League attacks (min',
  'the bug happened(what': 'the bug happened (what',
  "'Practice your speaking": 'Practice your speaking',
  'Are you sure want to': 'Are you sure you want to',
  "Hey let's": "Hey, let's",
  'Graduate from Speech the Institution': 'Graduate from the Speech Institution',
  'Made from the teeth of an alligator': 'Made from the teeth of a crocodile',
  'Only a hand full were ever made..': 'Only a handful were ever made.',
  'Our of Clan?': 'Out of Clan?',
  'The Verbathlon are starting': 'The Verbathlon is starting',
  'Time to run for you life!': 'Time to run for your life!',
  'Until Next Next Event': 'Until Next Event',
  'You answered incorrect!': 'You answered incorrectly!',
  'able join again': 'able to join again',
  'and his level': 'and their level',
  'at last 3 characters': 'at least 3 characters',
  'beat Your league opponent': 'beat your league opponent',
  'in the Arena with 45 days': 'in the Arena within 45 days',
  'rewarded 1 coins for each': 'rewarded 1 coin for each',

  'a Tu rival': 'a tu rival',
  'Boa Sorte!': 'Boa sorte!',
  'Bom Jogo!': 'Bom jogo!',
  'Buen juego!': '¡Buen juego!',
  'Buena Suerte!': '¡Buena suerte!',
  'I, you, he, she, use, they': 'I, you, he, she, we, they',
}

const asPattern = (slip: string) => slip.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
const anySlip = new RegExp(`(?<![\\p{L}¡])(?:${Object.keys(slips).map(asPattern).join('|')})(?!\\p{L})`, 'gu')

/** For a text that is about to be drawn. */
export const spellRight = (text: string): string => text.replace(anySlip, slip => slips[slip]!)
