/*
 * Holds the word filter between two mistakes: refusing harmless names that contain or resemble a
 * rude word, and missing rude words behind capitals, spaces, digits or asterisks. A change to the
 * word list has to satisfy both tables.
 */
import { badWords, containsProfanity } from './profanity'

it.each([
  'Cassandra',
  'Dickens',
  'EmilyDickinson',
  'Hancock',
  'Peacock7',
  'Scunthorpe United',
  'Penistone',
  'MattWatson',
  'josh17',
  'JoshYT',
  'Georgy',
  'Sheila',
  'Ignazio',
  'Yamashita',
  'Harshit',
  'Somporn',
  'Phuket',
  'Fukuoka',
  'EnglishItalian',
  'RabbitChaser',
  'Assassin',
  'ClassClown',
  'Therapist',
  'Basement',
  'Saturday',
  'Japan',
  'Carbonero',
  'Desmoronar',
  'Disputa',
  'Reputación',
  'Document',
  'Titan',
  'Essex',
  'Analysis',
  'Grape',
  'Michelle',
  'Raccoon',
  'SpikeyHair',
  'Kike',
  'Guido',
])('lets %s pass', name => {
  expect(containsProfanity(name)).toBe(false)
})

it.each(['shit', 'xXBULLSHITXx', 'Mc Fuckface', 'f*ck you', 'Go To Hell', 'my b1tch'])('refuses %s', name => {
  expect(containsProfanity(name)).toBe(true)
})

it('finds every word of the list inside a longer one', () => {
  // The filter keeps the words that were missed, so a failure prints exactly those instead of a
  // bare false.
  expect(badWords.filter(word => !containsProfanity(`x${word.toUpperCase()}x`))).toEqual([])
  expect(containsProfanity('')).toBe(false)
  expect(containsProfanity(undefined)).toBe(false)
})
