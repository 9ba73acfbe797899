/*
 * Collects the texts of src, server and the island's maps, compares them with the Spanish tables
 * in both directions and prints what is left over. findEnglish gives the texts that lack Spanish,
 * findUnasked the Spanish keys that no text leads to. All of it runs once at the top level on
 * paths relative to the working directory, so it has to start in the root of the repository.
 * Either kind of finding makes the exit code 1.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { otherLanguages } from '../../src/rules/course/languages'
import { languageNames, namedTexts } from '../../src/rules/texts/namedTexts'
import { spanishCountries } from '../../src/rules/texts/spanish/countries'
import { spanishTalk } from '../../src/rules/texts/spanish/island'
import { spanishMails } from '../../src/rules/texts/spanish/mails'
import { spanishStory } from '../../src/rules/texts/spanish/story'
import { spanishTexts } from '../../src/rules/texts/spanish/texts'
import { spanishTitles } from '../../src/rules/texts/spanish/titles'
import { findEnglish, findUnasked } from './compareTexts'
import { readMap, readTexts, type Text } from './readTexts'

/** No text, or one whose Spanish stands beside it or is checked elsewhere. */
const otherFiles = [
  /^src\/(?:platform|questions)\//,
  /^src\/rules\/(?:texts\/(?:namedTexts|helpPages|countries|timeTexts|opponentPhrase)|course\/languages|island\/tile)/,
  /^src\/rules\/(?:school\/(?:gradeStory|opponents|teachers)|social\/(?:quickMessages|profanity))/,
  /^src\/screens\/(?:story\/storyScenes|town\/talks)/,
  // What only those read who make or run the game.
  /^src\/(?:screens\/(?:explore\/editor|account\/AdminTools|menu\/TrialMenu)|requests\/maps)/,
  /^server\/(?:store|load|simulated|help|health|main|settings|move|order|app|chests\/spirits|players\/(?:banning|orders))/,
]

/** Keys, names that stay, and pieces of a text. */
const otherTexts = new Set([
  ...[
    'One',
    'Two',
    'Three',
    'Own',
    'Hands',
    'XP',
    'even',
    'global',
    'DD',
    'HH',
    'MM',
    'SS',
    'QX',
    'Tollan7',
    'GAME-unreadable',
    'Spanish2English2',
    'Infant GrizzlyBear',
  ],
  ...['System', 'Montserrat{string}', 'Montserrat500', 'Montserrat600'],
  ...['If you speak English', 'Si hablas español', 'Estar vs Ser', 'Para Vs Por', 'bo{string} ({string})'],
  ...['Animations', 'Choose Tile', 'Feedback from {string}, on {string} ({string})'],
])

/**
 * Compared with the keys exactly as the tables spell them, so the closing space of 'The level '
 * counts.
 */
const askedElsewhere = new Set([
  // By the settings of a server, or older data.
  ...['LANGUAGE JOURNEY', 'Forest', 'Caves', 'Referral', 'Watch Ad', 'Buy Chests', 'Ages: 5 - 80'],
  ...['The level ', 'You were attacked by a level '],
  // The heroes are called by the names of their pictures, and races and corrections by several words.
  ...['BlackHair', 'BrownHair', 'RedHead', 'Blonde', 'Brunette', 'BlackSkin', 'BrownSkin'],
  ...['All 40', 'Matching 10', 'Translated:'],
])

const maps = 'src/rules/island/maps'
/**
 * The Spanish tables have to stay out: findUnasked looks at inner texts too, so a table read as
 * code would ask for its own quoted keys.
 */
const isCode = (file: string) =>
  /\.tsx?$/.test(file) && !/\.test\.|\/test[A-Z]|^src\/(?:assets|rules\/texts\/(?:spanish|spelling))/.test(file)
/**
 * The folder is put back in front because the patterns of otherFiles begin at the root. Subfolders
 * are listed as well: isCode drops them by their ending, but maps go unfiltered, so that folder
 * may hold JSON files only.
 */
const filesIn = (folder: string) => readdirSync(folder, { recursive: true }).map(name => `${folder}/${name}`)
const read = (file: string) => readFileSync(file, 'utf8')

const texts = [
  ...[...filesIn('src'), ...filesIn('server')].filter(isCode).flatMap(file => readTexts(file, read(file))),
  ...filesIn(maps).flatMap(file => readMap(file, read(file))),
]
/** What is told under the keys of a table. */
const names: Text[] = otherLanguages.map(text => ({ file: 'src/rules/course/languages.ts', line: 1, text, use: 'name' }))
const tables = [spanishCountries, spanishTalk, spanishStory, spanishMails, spanishTexts, spanishTitles]
/**
 * A wording that stands in two tables comes twice here, and is printed twice if nothing asks for
 * it.
 */
const keys = tables.flatMap(table => Object.keys(table))

/** A server's short texts are commands. */
const isTold = ({ file, text }: Text) =>
  !otherFiles.some(other => other.test(file)) && !otherTexts.has(text) && (!file.startsWith('server/') || /^\p{Lu}.*[.!?]$/su.test(text))

const english = findEnglish([...texts.filter(isTold), ...names], [...keys, ...Object.keys(languageNames)])
/**
 * Takes the texts without the filter of isTold, since one that needs no check for Spanish can
 * still be what asks for a key.
 */
const unasked = findUnasked([...texts, ...names], keys).filter(key => !askedElsewhere.has(key) && !Object.hasOwn(namedTexts, key))

if (english.length) console.log('Without Spanish. Add it to src/rules/texts/spanish/texts.ts, under the English wording:')
for (const { file, line, text } of english) console.log(`  ${file}:${line}  ${JSON.stringify(text)}`)
if (unasked.length) console.log('Spanish in src/rules/texts/spanish/ that no text asks for:')
for (const key of unasked) console.log(`  ${JSON.stringify(key)}`)
// Setting the code rather than calling exit lets the lines above be written out first.
if (english.length || unasked.length) process.exitCode = 1
