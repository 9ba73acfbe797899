/*
 * Holds the filter between two lists: names that must pass although they contain or resemble a
 * listed word, and texts that must be refused. The last test runs the whole word list through the
 * filter, so new entries are covered as well.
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
  'Shital',
  'Dikshita',
  'Kshitij',
  'Ryan',
  'Sean',
  'Nazish',
  'Slutsky',
  'SkyKeeper',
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
  'Ryan4life',
  'Sean4Liverpool',
  'Ian4Zidane',
  'Shahnaz1990',
  'Dildora',
  'Chris3x',
  'Nick1Kevin',
  'Josh1Tiger',
  'Top5hits',
  'Philip4King',
])('lets %s pass', name => {
  expect(containsProfanity(name)).toBe(false)
})

it.each(['shit', 'Shit7', 'YouSlut', 'xXBULLSHITXx', 'Mc Fuckface', 'f*ck you', 'Go To Hell', 'my b1tch', 'bullsh1t', 'Dildo7'])(
  'refuses %s',
  name => {
    expect(containsProfanity(name)).toBe(true)
  },
)

it('finds the words of the list inside longer ones, except for a few that stand in names', () => {
  // The small "x" before capitals parts the word in front, but the one behind stays attached, so
  // the four lone words go unnoticed. A new entry that fails here is hidden by an exception.
  expect(badWords.filter(word => !containsProfanity(`x${word.toUpperCase()}x`))).toEqual(['shit', 'slut', 'kyke', 'nazis'])
  expect(badWords.filter(word => !containsProfanity(word))).toEqual([])
  expect(containsProfanity('')).toBe(false)
  expect(containsProfanity(undefined)).toBe(false)
})
