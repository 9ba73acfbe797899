/*
 * Holds the table of areas and turns it into the grid that other code reads by position. When the
 * module loads, each kind's key is replaced by its catalogue entry, so all areas naming a kind
 * share one object, and repeated keys stay repeated to keep their weight in a draw. The order of
 * the table is part of the data: inserting, removing or moving a row would make stored positions
 * point to other areas. New areas are therefore only harmless to existing places at the end.
 */
import { beasts, type KindKey } from './beastKinds'
import type { TrapArea } from './beastRecords'

/** The areas and the kinds found there; a kind named twice is drawn twice as often. */
const areas: readonly [title: string, kinds: readonly KindKey[]][] = [
  ['The Western Skies', ['grizzlybear', 'blackbear', 'bear', 'unicorn', 'stallion', 'blackstallion', 'snowunicorn']],
  ["Yeti's Ravine", ['blackbear', 'wolf', 'cougar', 'bear', 'grizzlybear', 'cougar', 'yeti']],
  ['Saber Tooth Mountains', ['cougar', 'bear', 'grizzlybear', 'blackbear', 'woollymamoth', 'sabertoothtiger']],
  ['East Peak', ['wolf', 'cougar', 'grizzlybear', 'blackwolf', 'whitetiger']],
  ['The Sky Trees', ['wolf', 'boa', 'anaconda', 'gorilla', 'silverback', 'griffin', 'direwolf']],
  ['Meadow', ['stallion', 'spottedstallion', 'wolf', 'cheetah', 'bull', 'blackbull', 'bigfoot']],
  ['Cabin', ['wolf', 'grizzlybear', 'blackbear', 'stallion', 'bull', 'blackstallion', 'unicorn']],
  ["Trail's Edge", ['bull', 'cougar', 'stallion', 'spottedstallion', 'anaconda', 'blackstallion', 'unicorn']],
  ['The Great Forest', ['boa', 'tiger', 'gorilla', 'silverback', 'wolf', 'griffin', 'moongriffin']],
  ['Whispering Wood', ['tiger', 'gorilla', 'elephant', 'boa', 'anaconda', 'grizzlybear', 'femaleminotaur', 'minotaur']],
  ['Crystal Lake', ['tiger', 'alligator', 'anaconda', 'crocodile', 'cougar', 'pegasus']],
  ['Traders Plateau', ['alligator', 'spottedstallion', 'spottedstallion', 'blackbull', 'troll', 'femaletroll']],
  ['The Ember Caves', ['lion', 'bull', 'grizzlybear', 'crocodile', 'troll', 'femaleminotaur', 'dragon']],
  ['Basilisk River', ['boa', 'elephant', 'anaconda', 'tiger', 'lioness', 'basilisk']],
  ["King's Path", ['lion', 'lioness', 'cougar', 'alligator', 'crocodile', 'whitelion', 'nightdragon']],
  ['The Floating City', ['stallion', 'spottedstallion', 'wolf', 'cheetah', 'blackbull', 'troll', 'eviltroll']],
  ['The Dark Hedges', ['wolf', 'cougar', 'tiger', 'gorilla', 'anaconda', 'whitetiger', 'forestfairy']],
  ["Trapper's Trail", ['crocodile', 'femaletroll', 'troll', 'evilfemaletroll']],
  ['Crocodile Creek', ['boa', 'gorilla', 'alligator', 'crocodile']],
  ['The Floating Isles', ['boa', 'cheetah', 'stallion', 'griffin', 'unicorn', 'pegasus', 'blackpegasus']],
  ['Edgegrove', ['wolf', 'anaconda', 'tiger', 'femaletroll', 'trex']],
  ['Waterfall Village', ['alligator', 'anaconda', 'boa', 'elephant', 'unicorn', 'basilisk']],
  ['Fairy Falls', ['alligator', 'wolf', 'crocodile', 'anaconda', 'boa', 'whitetiger', 'aquafairy']],
  ['Misty Mountain', ['blackbear', 'stallion', 'spottedstallion', 'cougar', 'grizzlybear', 'blackunicorn']],
  ['Windy Cliffs', ['bull', 'spottedstallion', 'lioness', 'pegasus']],
  ['Volcano Village', ['stallion', 'blackbull', 'femaletroll', 'evilfemaletroll']],
  ['Misty Prarie', ['cheetah', 'lion', 'minotaur', 'troll', 'eviltroll']],
  ['Misty Village', ['tiger', 'blackbear', 'anaconda', 'elephant', 'trex']],
  ['Crystal Pillars', ['wolf', 'bull', 'blackwolf', 'femaleminotaur', 'minotaur', 'redtrex']],
  ['The Fire Chasms', ['cheetah', 'bull', 'blackbull', 'lion', 'lioness', 'firephoenix']],
  ['The Southern Slopes', ['stallion', 'spottedstallion', 'blackstallion', 'unicorn']],
  ["Dragon's Landing", ['boa', 'anaconda', 'alligator', 'crocodile', 'dragon', 'nightdragon']],
  ['The Cliffs of Insanity', ['bull', 'blackbull', 'wolf', 'blackwolf', 'direwolf']],
  ['South Ridge', ['blackbear', 'bear', 'stallion', 'blackstallion', 'unicorn', 'snowunicorn']],
  ['The End of the World', ['cheetah', 'stallion', 'bull', 'pegasus', 'evilfemaletroll']],
  ["Doom's Drop", ['boa', 'dragon', 'blackpegasus', 'gorilla', 'silverback', 'skyphoenix']],
]

/** The grid of areas. Maps, road segments and explored flags name an area by its place here. */
export const trapAreas: readonly TrapArea[] = areas.map(([title, kinds]) => ({
  title,
  beasts: kinds.map(kind => beasts[kind]!),
}))

/**
 * Joins each area with the flag at the same index: a true flag at place 6 marks "Cabin", the
 * seventh row. The grid decides the length of the result, so a list of flags that is too short
 * leaves the remaining areas unexplored, and surplus flags have no effect. Each call builds new
 * area objects and leaves `trapAreas` without flags, but the lists of beasts inside are shared
 * with it and must not be changed.
 */
export const getGridSquares = (mapExplored: readonly boolean[]): TrapArea[] =>
  trapAreas.map((area, place) => ({ ...area, explored: mapExplored[place] ?? false }))
