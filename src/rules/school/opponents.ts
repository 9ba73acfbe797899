/*
 * Joins the opponents' figures with their spoken lines into one table by key, and answers
 * questions about it. When the module loads, small builders turn compact rows into records, and
 * withDialogue adds the texts to them. The lookups then read from that table and return null for
 * an unknown key. The table is shared by all callers, so beasts and dialogue lines are handed out
 * as new objects. The builders and `say` are constants that run while the tables are being built,
 * so they have to stand above them.
 */
import type { LineupBeast, OpponentBeast } from '../beasts/beastRecords'
import { lookUp } from '../lookUp'
import { characters } from './characters'
import { type SpokenLine, teacherLines, trainerLines } from './opponentLines'
import type { DialogueLine, OpponentDialogue, OpponentRecord } from './schoolRecords'

/**
 * The exact keys of the texts. A teacher without lines, or lines without a teacher, therefore
 * fails to compile.
 */
type TeacherKey = keyof typeof teacherLines
type TrainerKey = keyof typeof trainerLines

/**
 * An opponent before the texts are added; withDialogue supplies the dialogue and so completes the
 * record.
 */
type Opponent = Omit<OpponentRecord, 'dialogue'>
/** Kind, level, attack, speed, life, battles won. */
type Figures = [img: string, level: number, attack: number, speed: number, life: number, won: number]

/**
 * Names the figures of a row. Five of the six are plain numbers, so the compiler can't notice two
 * that are swapped: ['lion', 6, 6, 5, 130, 100] is level 6, attack 6, speed 5, life 130 and 100
 * battles won.
 */
const beast = ([img, level, attack, speed, life, won]: Figures): LineupBeast => ({ img, level, attack, speed, life, won })

/**
 * A teacher brings two beasts with figures of their own, in fight order, and the coins are the
 * same for all teachers. autoFill is left out completely, not set to undefined, so the beast
 * records of a teacher don't have that key either.
 */
const teacher = (name: string, character: string, first: Figures, second: Figures): Opponent => ({
  name,
  character,
  coinsWon: 50,
  lineup: [beast(first), beast(second)],
})

/**
 * All beasts of a trainer share one set of level, attack, speed and life; only the kind and the
 * battles won differ. The order in which the kinds are written is the fight order, because
 * Object.entries keeps it for keys like these. A kind can appear only once per trainer, since it
 * is the key. Ragnar's [5, 5, 5, 20] with { lion: 50, wolf: 20, bear: 20 } gives three beasts of
 * level 5 and life 20, the lion first with 50 battles won.
 */
const trainer = (
  name: string,
  character: string,
  coinsWon: number,
  autoFill: number,
  [level, attack, speed, life]: [level: number, attack: number, speed: number, life: number],
  wonByKind: Record<string, number>,
): Opponent => ({
  name,
  character,
  coinsWon,
  autoFill,
  lineup: Object.entries(wonByKind).map(([img, won]) => beast([img, level, attack, speed, life, won])),
})

/**
 * In each pair the second beast has the higher level and more life, so a battle gets harder
 * towards its end. The second text is a key into `characters`, but its type is just string: a
 * misspelled one compiles and leaves the teacher without that portrait. The names are only for
 * display and needn't be unique.
 */
const teachers: Record<TeacherKey, Opponent> = {
  entranceOne: teacher('Selon', 'brunette-red', ['wolf', 5, 5, 5, 120, 50], ['lion', 6, 6, 5, 130, 100]),
  entranceTwo: teacher('Romul', 'shaved-bearded', ['gorilla', 6, 7, 6, 160, 50], ['silverback', 7, 7, 6, 190, 100]),
  entranceThree: teacher('Shadow', 'blackhair-female', ['griffin', 6, 7, 6, 160, 100], ['moongriffin', 7, 7, 6, 190, 200]),
  gradeOneOne: teacher('Andrea', 'redhead-female-teacher', ['boa', 8, 8, 7, 450, 100], ['anaconda', 9, 12, 11, 550, 200]),
  gradeOneTwo: teacher('Asa', 'peasant-female', ['wolf', 9, 11, 10, 500, 100], ['blackwolf', 10, 14, 12, 600, 200]),
  gradeOneThree: teacher('Ganch', 'blonde', ['anaconda', 10, 12, 10, 600, 150], ['dragon', 11, 16, 12, 700, 300]),
  gradeTwoOne: teacher('Lestel', 'trader-black', ['blackbull', 11, 15, 15, 650, 100], ['elephant', 13, 18, 16, 900, 250]),
  gradeTwoTwo: teacher('Malsie', 'redhead-female', ['stallion', 13, 16, 16, 900, 100], ['femaletroll', 14, 19, 16, 1000, 250]),
  gradeTwoThree: teacher('Devrion', 'fancy', ['troll', 13, 16, 16, 1000, 150], ['minotaur', 15, 20, 17, 1100, 500]),
  gradeThreeOne: teacher('Sam', 'mexican', ['tiger', 15, 18, 17, 1100, 100], ['whitetiger', 17, 22, 18, 1400, 250]),
  gradeThreeTwo: teacher('Deslie', 'brown', ['grizzlybear', 16, 18, 20, 1200, 200], ['bear', 18, 22, 21, 1500, 250]),
  gradeThreeThree: teacher('Saul', 'longhair', ['spottedstallion', 17, 20, 20, 1300, 150], ['unicorn', 19, 23, 20, 1700, 500]),
  gradeFourOne: teacher('Roggle', 'brown', ['alligator', 19, 21, 21, 1900, 100], ['crocodile', 22, 28, 21, 2500, 500]),
  gradeFourTwo: teacher('Remen', 'bald', ['bull', 21, 25, 22, 2000, 400], ['blackbull', 23, 31, 22, 2800, 750]),
  gradeFourThree: teacher('Kal', 'blonde-green', ['crocodile', 21, 26, 22, 2200, 550], ['trex', 24, 34, 22, 3100, 1000]),
  gradeFiveOne: teacher('Tau', 'asian', ['stallion', 25, 32, 24, 2800, 100], ['blackstallion', 27, 40, 24, 4000, 1000]),
  gradeFiveTwo: teacher('Kayla', 'asian-female', ['gorilla', 25, 35, 25, 3400, 100], ['yeti', 28, 45, 25, 4500, 1000]),
  gradeFiveThree: teacher('Velos', 'adventurer', ['unicorn', 27, 40, 26, 3800, 150], ['snowunicorn', 29, 50, 26, 5000, 1500]),
  gradeSixOne: teacher('Aaliyah', 'latina', ['griffin', 28, 48, 26, 4800, 500], ['firephoenix', 31, 60, 26, 6000, 750]),
  gradeSixTwo: teacher('Kral', 'viking', ['lion', 30, 52, 26, 5500, 50], ['whitelion', 32, 67, 26, 6500, 500]),
  gradeSixThree: teacher('Yerion', 'armor', ['anaconda', 31, 56, 26, 5500, 150], ['redtrex', 34, 76, 26, 7000, 1750]),
  gradeSevenOne: teacher('Poppy', 'greenhair-female', ['elephant', 36, 80, 26, 7500, 300], ['woollymamoth', 38, 95, 26, 8500, 1000]),
  gradeSevenTwo: teacher('Skye', 'bandit-female', ['anaconda', 36, 95, 26, 8000, 100], ['basilisk', 39, 110, 26, 10000, 1500]),
  gradeSevenThree: teacher('Tormenta', 'candy', ['dragon', 38, 100, 26, 10000, 450], ['icedragon', 40, 120, 26, 12000, 2000]),
  gradeEightOne: teacher('Theo', 'black-teacher', ['blackwolf', 43, 115, 30, 12000, 700], ['direwolf', 46, 145, 30, 16000, 2000]),
  gradeEightTwo: teacher('Ryder', 'redhead-peasant', ['pegasus', 45, 145, 30, 15000, 900], ['blackpegasus', 48, 175, 30, 20000, 2250]),
  gradeEightThree: teacher(
    'Unicorn Beggar',
    'sorceress',
    ['snowunicorn', 48, 175, 33, 20000, 1150],
    ['blackunicorn', 50, 210, 33, 25000, 2500],
  ),
}

/** Their beasts take the averages of the player's own line-up, so the figures here only rank the trainers. */
const trainers: Record<TrainerKey, Opponent> = {
  first: trainer('Douglas', 'bald', 50, 2, [5, 5, 5, 20], { lion: 50, wolf: 20, bear: 20 }),
  ragnar: trainer('Ragnar', 'adventurer', 50, 2, [5, 5, 5, 20], { lion: 50, wolf: 20, bear: 20 }),
  sam: trainer('Sam', 'shaved-bearded', 30, 2, [4, 4, 6, 18], { stallion: 15, blackstallion: 15, unicorn: 40 }),
  alex: trainer('Alex', 'middle-eastern', 40, 2, [5, 6, 4, 22], { anaconda: 45, boa: 18, pegasus: 18 }),
  floyd: trainer('Fisherman', 'redhead-peasant', 40, 3, [5, 6, 4, 22], { alligator: 45, crocodile: 18, basilisk: 18 }),
  fitz: trainer('Fitz', 'redhead-peasant', 60, 3, [6, 7, 7, 25], { femaleminotaur: 55, grizzlybear: 22, minotaur: 22 }),
  witch: trainer('Snow Witch', 'older-female', 70, 3, [7, 8, 8, 30], { grizzlybear: 25, bear: 65, snowunicorn: 25 }),
  anna: trainer('Anna', 'lightbrown-female', 280, 3, [28, 29, 29, 135], { stallion: 130, gorilla: 130, forestfairy: 275 }),
  sebastian: trainer('Sebastian', 'blonde', 90, 3, [9, 10, 10, 40], { unicorn: 35, gorilla: 35, nightdragon: 85 }),
  ket: trainer('Ket', 'amish', 70, 3, [8, 9, 9, 35], { minotaur: 75, troll: 30, dragon: 30 }),
  kroll: trainer('Kroll', 'viking', 100, 3, [10, 11, 11, 45], { grizzlybear: 95, dragon: 40, nightdragon: 40 }),
  noah: trainer('Noah', 'asian', 110, 3, [11, 12, 12, 50], { lion: 105, moonunicorn: 45, dreamphoenix: 45 }),
  maximus: trainer('Maximus', 'mighty', 160, 3, [16, 17, 17, 75], { moonunicorn: 155, basilisk: 70, blackpegasus: 70 }),
  oliver: trainer('Oliver', 'strategic', 130, 3, [13, 14, 14, 60], { pegasus: 125, firefairy: 55, snowunicorn: 55 }),
  grace: trainer('Grace', 'colorful-female', 140, 3, [14, 15, 15, 65], { unicorn: 60, blackstallion: 60, forestfairy: 135 }),
  ethan: trainer('Ethan', 'strategic', 130, 3, [13, 14, 14, 60], { pegasus: 125, firefairy: 55, snowunicorn: 55 }),
  aria: trainer('Aria', 'enchanting', 140, 3, [14, 15, 15, 65], { forestfairy: 135, nightdragon: 60, moonunicorn: 60 }),
  artemis: trainer('Artemis', 'mysterious', 150, 3, [15, 16, 16, 70], { dreamphoenix: 145, basilisk: 65, firefairy: 65 }),
  felralan: trainer('Felralan', 'strategic', 170, 3, [17, 18, 18, 80], { pegasus: 165, dreamphoenix: 75, moongriffin: 75 }),
  kral: trainer('Kral', 'enchanting', 140, 3, [14, 15, 15, 65], { forestfairy: 135, nightdragon: 60, moonunicorn: 60 }),
  jaray: trainer('Jaray', 'mysterious', 150, 3, [15, 16, 16, 70], { dreamphoenix: 145, basilisk: 65, firefairy: 65 }),
  benjamin: trainer('Benjamin', 'charismatic', 180, 3, [18, 19, 19, 85], { pegasus: 175, firefairy: 80, forestfairy: 80 }),
  william: trainer('William', 'valiant', 190, 3, [19, 20, 20, 90], { lion: 185, moongriffin: 85, blackpegasus: 85 }),
  ravenna: trainer('Ravenna', 'charismatic', 180, 3, [18, 19, 19, 85], { pegasus: 175, firefairy: 80, forestfairy: 80 }),
  kadric: trainer('Kadric', 'valiant', 190, 3, [19, 20, 20, 90], { lion: 185, moongriffin: 85, blackpegasus: 85 }),
  michael: trainer('Michael', 'knowledgeable', 200, 3, [20, 21, 21, 95], { phoenix: 195, basilisk: 90, unicorn: 90 }),
  olivia: trainer('Olivia', 'swift', 160, 3, [16, 17, 17, 75], { thunderbird: 155, blackpegasus: 70, firefairy: 70 }),
  ella: trainer('Ella', 'divine', 220, 3, [22, 23, 23, 100], { angel: 215, basilisk: 95, forestfairy: 95 }),
  joiha: trainer('Joiha', 'divine', 220, 3, [22, 23, 23, 100], { angel: 215, basilisk: 95, forestfairy: 95 }),
  sophia: trainer('Sophia', 'enigmatic', 210, 3, [21, 22, 22, 95], { nightdragon: 205, moonunicorn: 90, basilisk: 90 }),
  lucas: trainer('Lucas', 'mighty', 230, 3, [23, 24, 24, 105], { dragon: 225, nightdragon: 100, basilisk: 100 }),
  victoria: trainer('Victoria', 'graceful', 170, 3, [17, 18, 18, 80], { moonunicorn: 165, firefairy: 75, forestfairy: 75 }),
}

/**
 * Puts the opponent on the left and the player on the right. 'Enemy' is a placeholder that
 * withSpeakers later replaces with the opponent's name, and it compares the exact spelling, so
 * both places must agree. The portrait is added there, too, because the hero isn't known yet when
 * the table is built.
 */
const say = (line: SpokenLine): DialogueLine =>
  typeof line === 'string' ? { which: 'Enemy', text: line, isLeft: true } : { which: 'Me', text: line.me, isLeft: false }

/**
 * The shared Key makes the compiler insist that figures and lines cover the same opponents. The
 * result has plain string keys, so that the entries of teachers and trainers fit into one table.
 */
function withDialogue<Key extends string>(
  opponents: Record<Key, Opponent>,
  lines: Record<Key, Record<keyof OpponentDialogue, readonly SpokenLine[]>>,
): [string, OpponentRecord][] {
  // Object.keys is typed as string[], so the cast brings the key type back. It holds because both
  // tables are object literals checked against their key types, which leaves no room for extra
  // keys.
  return (Object.keys(opponents) as Key[]).map(key => {
    const { beginning, defeatedEnemy, lostToEnemy } = lines[key]
    const dialogue = { beginning: beginning.map(say), defeatedEnemy: defeatedEnemy.map(say), lostToEnemy: lostToEnemy.map(say) }
    // A new record with the dialogue added. The copy is shallow: the line-up is still the array
    // from the figures above, which is one reason why getOpponents copies the beasts.
    return [key, { ...opponents[key], dialogue }]
  })
}

/** Everybody whom the player fights with a line-up: the teachers of the Institution and the trainers on the maps. */
export const opponentTable: Readonly<Record<string, OpponentRecord>> = Object.fromEntries([
  ...withDialogue(teachers, teacherLines),
  ...withDialogue(trainers, trainerLines),
])

/** The opponent's beasts in fight order. They are new records, which the battle may change. */
export function getOpponents(key: string): OpponentBeast[] | null {
  // The table is an ordinary object, so a direct index with 'constructor' would find an inherited
  // function and the code below would fail on its missing line-up. The tests expect null for such
  // keys.
  const opponent = lookUp(opponentTable, key)
  if (!opponent) return null
  // Takes the line-up and the dialogue out, so that `shared` holds just what belongs on every
  // beast: name, character, coins and, for trainers, autoFill.
  const { lineup, dialogue, ...shared } = opponent
  // One new object per beast and call. A shallow copy is enough as long as a beast consists of
  // plain texts and numbers; a nested object would be shared between battles. Figures of the beast
  // win over shared ones of the same name.
  return lineup.map(beast => ({ ...shared, ...beast }))
}

/**
 * An unknown key would leave undefined here; `?? null` makes the answer the same null that the
 * other lookups give.
 */
export const getOpponentCharacter = (key: string): string | null => lookUp(opponentTable, key)?.character ?? null

export const getOpponentName = (key: string): string | null => lookUp(opponentTable, key)?.name ?? null

/** What the opponent says, with the names and portraits of both sides. `hero` is the character that the player chose. */
export function getLineupDialogue(key: string, hero: string): OpponentDialogue | null {
  const opponent = lookUp(opponentTable, key)
  if (!opponent) return null
  const { name, character, dialogue } = opponent
  // The character comes before the name. Both are texts, so swapping them would compile, but then
  // the character's key would be shown as the speaker and the portrait looked up by the name.
  const fill = (lines: readonly DialogueLine[]) => withSpeakers(lines, character, name, hero)
  // Filled anew on each call, since the hero can differ. withSpeakers creates new lines, so the
  // placeholders in the table stay in place for the next call.
  return { beginning: fill(dialogue.beginning), defeatedEnemy: fill(dialogue.defeatedEnemy), lostToEnemy: fill(dialogue.lostToEnemy) }
}

/** The same lines with the opponent's name for "Enemy" and each speaker's portrait. Story scripts have neither character nor name. */
export function withSpeakers(lines: readonly DialogueLine[], character: string | null, name: string | null, hero: string): DialogueLine[]
/**
 * For a script that isn't there the result is typed as null, while callers who pass a list get a
 * list and needn't check.
 */
export function withSpeakers(lines: null | undefined, character: string | null, name: string | null, hero: string): null
/**
 * Callers see just the two signatures above. Here the lines are unknown, because one body has to
 * serve both.
 */
export function withSpeakers(lines: unknown, character: string | null, name: string | null, hero: string): DialogueLine[] | null {
  // Whatever isn't a list gives null. An empty list is a list and comes back empty.
  if (!Array.isArray(lines)) return null
  // The annotation is needed because Array.isArray makes the elements `any`. It isn't checked at
  // run time: every line has to bring a text in `which`, or toLowerCase throws.
  return lines.map((line: DialogueLine) => {
    // Upper and lower case don't matter for the player, so 'Me' and 'me' both get the hero's
    // portrait. 'Enemy' below is compared exactly. A hero without a portrait gives undefined, and
    // the search goes on.
    const heroPortrait = line.which.toLowerCase() === 'me' ? portraitOf(hero) : undefined
    // The spread comes first so that the new speaker and portrait replace the old ones. The first
    // portrait found wins: the hero's, the opponent's, the one under the line's id, and last the
    // source that the line already has. The hero's must lead, since in a line-up dialogue the
    // opponent's character is passed for the player's lines as well. In a story script the
    // character is null, so an enemy line with the id 'lyss' gets its portrait through the id.
    return {
      ...line,
      which: line.which === 'Enemy' && name ? name : line.which,
      source: heroPortrait ?? portraitOf(character) ?? portraitOf(line.id) ?? line.source,
    }
  })
}

/**
 * Gives undefined for a character that is missing or unknown, which lets the `??` chain in
 * withSpeakers move on to its next choice. It may stand below its users because they call it only
 * after the module has loaded; a call while the tables are built would fail.
 */
const portraitOf = (character: string | null | undefined) => lookUp(characters, character)?.portrait.source
