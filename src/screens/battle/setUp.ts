import { isStudyBattle } from '../../rules/battles/battleKinds'
import { type BattleLaunch, bossNumber, bossRecord } from '../../rules/battles/battleLaunch'
import { fightsWithLineup as fightsWithAll } from '../../rules/battles/battleRules'
import { createBossEnemy } from '../../rules/battles/bossEnemies'
import { buildEnemyObject, createAutoFillLineup, createExploreEnemy, getExtraAttack, selectWhichEnemy } from '../../rules/battles/enemies'
import {
  ARENA_FLOOR,
  EVEN_CLAN_BOSS_HERO,
  type Hero,
  raiseToFloor,
  SPEECH_TEACHER_HERO,
  TRAINER_HERO,
} from '../../rules/battles/evenBeasts'
import { getTotalAttack, getTotalLife } from '../../rules/beasts/beastBonuses'
import type { BeastRecord, EnemyRecord, LineupRow } from '../../rules/beasts/beastRecords'
import { orderBeasts } from '../../rules/beasts/lineup'
import type { LineupField } from '../../rules/beasts/lineupPlaces'
import { type Chance, chance } from '../../rules/chance'
import { parseJson } from '../../rules/json'
import { extractNumber } from '../../rules/texts/numberTexts'
import type { State } from '../../state/state'

export type Sides = {
  hero: Hero
  /** The player's line-up, in battles fought with all of it. */
  orderedBeasts: LineupRow[] | null
  enemy: EnemyRecord
  /**
   * Null unless the launch brings a line-up; then its first entry is also the enemy.
   */
  enemyOrderedBeasts: EnemyRecord[] | null
}

type Player = Pick<State, LineupField | 'titles' | 'xp' | 'grade' | 'speechRoadLevel'>

/** Both sides of a battle as they stand before the first question. */
export function setUpSides(key: string, launch: BattleLaunch, player: Player, luck: Chance = chance): Sides {
  // A launch with a line-up needs the player's beasts too, since an opponent that fills itself in
  // is measured against them.
  const orderedBeasts = fightsWithAll(key) || launch.lineup ? orderBeasts(player, player.titles) : null
  const hero = getHero(launch, player)
  const sides: Sides = { hero, orderedBeasts, enemy: placeholder(), enemyOrderedBeasts: null }
  if (launch.lineup) meetLineup(sides, launch.lineup)

  if (isStudyBattle(key) || key === 'handsFreeFight' || key === 'explore') {
    // The opponent is picked from the hero's attack before the extra below is added, so the extra
    // doesn't influence the choice.
    if (!launch.lineup) sides.enemy = meetWildBeast(launch, player, hero, luck)
    sides.hero = { ...hero, attack: hero.attack + getExtraAttack(hero.level) }
  } else if (key === 'theLeagueBattle') sides.enemy = getLeagueBoss(launch) ?? sides.enemy
  else if (key === 'clanBossesBattle') {
    sides.enemy = getClanBoss(launch) ?? sides.enemy
    if (launch.even_beasts) sides.hero = { ...hero, ...EVEN_CLAN_BOSS_HERO }
  } else if (key === 'arenaBattleAttack') meetDefender(sides, launch)
  else if (key === 'arenaBattleDefend') meetAttacker(sides, launch)
  else if (!launch.lineup) meetTeacher(sides, key, launch, player, luck)
  return sides
}

/** Stands in the way until the real opponent is known. */
const placeholder = (): EnemyRecord => ({
  name: 'Buck',
  img: 'wolf',
  level: 3,
  attack: 3,
  speed: 5,
  life: 35,
  eCurLife: 35,
  attackSpeed: 2000,
})

function getHero(launch: BattleLaunch, { curBeast, collarSelected, titles }: Player): Hero {
  // A recorded beast counts only in an even or class arena, and its numbers are used as they are,
  // without the player's bonuses.
  const given = launch.evenArena || launch.classArena ? readBeast(launch.beast) : undefined
  if (given) return asPlayers(given, curBeast)
  const { attack, life, loyalty, won, spirit, timesPet, id } = curBeast
  // Attack and life take the same bonuses in the same order; as const keeps this a tuple, so that
  // it can be spread into both calls.
  const bonuses = [collarSelected, loyalty, won, spirit, timesPet, titles, 0, id] as const
  return { ...curBeast, attack: getTotalAttack(attack, ...bonuses), life: getTotalLife(life, ...bonuses) }
}

/** The values of one beast with the looks of the player's. */
const asPlayers = (values: BeastRecord, { name, img, spirit, timesPet }: BeastRecord): Hero => ({ ...values, name, img, spirit, timesPet })

/** Another player's record: without numbers to fight with it is no beast. */
function readBeast(text: unknown): BeastRecord | undefined {
  const beast = (typeof text === 'string' ? parseJson(text) : text) as Partial<BeastRecord> | null | undefined
  // Life must be above zero and attack a finite number. A record with attack 9 but no life gives
  // NaN, fails the comparison and comes back as undefined, so callers use their fallback.
  return Number(beast?.life) > 0 && Number.isFinite(Number(beast?.attack)) ? (beast as BeastRecord) : undefined
}

function meetLineup(sides: Sides, given: NonNullable<BattleLaunch['lineup']>): void {
  const { orderedBeasts, hero } = sides
  // Filling in writes into the rows, so it works on a copy and the launch keeps its own.
  const lineup = structuredClone(given)
  const [first] = lineup
  const own = orderedBeasts?.filter(({ beast }) => beast)
  // The first row alone decides whether the line-up is filled in. If no place of the player's
  // holds a beast, the hero serves as the only measure.
  if (first?.autoFill) createAutoFillLineup(lineup, own?.length ? own : [hero])
  const enemies = createExploreEnemy(lineup)
  sides.enemyOrderedBeasts = enemies
  sides.enemy = enemies[0] ?? sides.enemy
}

function meetWildBeast(launch: BattleLaunch, { curBeast, xp }: Player, { life, attack }: Hero, luck: Chance): EnemyRecord {
  // Without a type the launch's item is ignored, and the index falls back to 0.
  const item = launch.type ? launch.item : undefined
  return selectWhichEnemy(curBeast, life, xp, item, attack, item?.index ?? 0, luck)
}

function getLeagueBoss(launch: BattleLaunch): EnemyRecord | undefined {
  const boss = bossRecord(launch)
  if (!boss) return undefined
  // A 3 taken from the attack's name gives level 15.
  const level = 5 * extractNumber(launch.attackName ?? '')
  return buildEnemyObject('Your league opponent', level, boss.attack, 26, boss.life, boss.name?.toLowerCase())
}

function getClanBoss(launch: BattleLaunch): EnemyRecord | undefined {
  const boss = bossRecord(launch)
  return boss && buildEnemyObject('Clan Boss', 70, boss.attack, 26, boss.life, boss.img?.toLowerCase())
}

// ---------------------------------------------------------------- arena

function meetDefender(sides: Sides, launch: BattleLaunch): void {
  const { hero } = sides
  // Without a usable record the defender is the hero's double with a wolf's picture, stripped of
  // wins and spirit.
  const given = readBeast(launch.beast) ?? { ...hero, img: 'wolf', won: undefined, spirit: undefined }
  const opponent = launch.evenArena ? given : raiseToFloor(given)
  // Outside an even arena both sides are raised, each separately: a hero with attack 100 enters
  // with 400.
  if (!launch.evenArena) sides.hero = raiseToFloor(hero)
  const { level, attack, life, img, won, spirit } = opponent
  sides.enemy = buildEnemyObject(launch.username ?? '', level, attack, 26, life, img.toLowerCase(), won, spirit)
}

function meetAttacker(sides: Sides, launch: BattleLaunch): void {
  // These defaults replace only fields that are undefined; the floor's attack and life stand in
  // for missing numbers.
  const { a_username = '', a_level = 1, a_attack = ARENA_FLOOR.attack, a_life = ARENA_FLOOR.life, a_img = 'wolf', a_beast_wins } = launch
  const spirit = readBeast(launch.beast)?.spirit
  sides.enemy = buildEnemyObject(a_username, a_level, a_attack, 26, a_life, a_img.toLowerCase(), a_beast_wins, spirit)
  if (!launch.evenArena) sides.hero = raiseToFloor(sides.hero)
}

/** What a practice with even beasts or a class arena has laid down for the defender. It counts from the battle's start on. */
export function asRecorded(hero: Hero, launch: BattleLaunch, curBeast: BeastRecord): Hero {
  const even = launch.practice === 'even' ? readBeast(launch.beast) : undefined
  const own = even ? asPlayers(even, curBeast) : hero
  // All three must be set, and a life or attack of 0 counts as not set. The recorded numbers then
  // win even over those of an even practice.
  return launch.class && launch.d_life && launch.d_attack ? { ...own, life: launch.d_life, attack: launch.d_attack } : own
}

// ---------------------------------------------------------------- teachers, the road, tests

function meetTeacher(sides: Sides, key: string, launch: BattleLaunch, player: Player, luck: Chance): void {
  const { opponentName, item, finished, redo } = launch
  // A named opponent below grade index 3 halves the trainer's numbers; a missing index counts as 3
  // and leaves them whole.
  const factor = opponentName && (item?.currentGradeIndex ?? 3) < 3 ? 0.5 : 1
  // A finished road still at level 0 counts as 1.
  const roadLevel = finished ? player.speechRoadLevel || 1 : undefined
  const { grade, curBeast } = player
  const enemy = createBossEnemy(key, grade, bossNumber(launch), roadLevel, curBeast.img, redo, opponentName ?? undefined, factor, luck)
  sides.enemy = enemy ?? sides.enemy
  if (key === 'speechInstitution') sides.hero = { ...sides.hero, ...SPEECH_TEACHER_HERO }
  if (!opponentName) return
  const { attack, speed, life } = TRAINER_HERO
  // Comes last, so a trainer's numbers override those set above. Speed isn't scaled: with factor
  // 0.5, attack 50 and life 1000 become 25 and 500, while speed stays 25.
  sides.hero = { ...sides.hero, attack: attack * factor, speed, life: life * factor }
}
