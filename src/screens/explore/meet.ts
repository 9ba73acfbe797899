/*
 * Decides what follows when the hero has arrived at a cell, and returns it as data for the caller
 * to carry out. `meet` first sorts out doors, beasts and the road, which use up no count, and only
 * then asks whether the cell is still live and spends it. Signs, texts, rewards and line-ups are
 * answered after that. Nothing here changes the hero or the counts passed in directly; new counts
 * travel back in the result.
 */
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { extractRoadLevel } from '../../rules/beasts/legendaryBeasts'
import { isOnRoad } from '../../rules/course/grades'
import type { DoorTarget, MapAnimation, TriggerCounts } from '../../rules/island/mapRecords'
import { getMap } from '../../rules/island/maps'
import { getDialogue } from '../../rules/island/storyDialogues'
import { parseJson } from '../../rules/json'
import { lookUp } from '../../rules/lookUp'
import type { RewardItem } from '../../rules/rewards/rewardRecords'
import { characters } from '../../rules/school/characters'
import { getIsLevelLocked } from '../../rules/school/institutionGrades'
import { getLineupDialogue, getOpponents } from '../../rules/school/opponents'
import type { DialogueLine, OpponentDialogue } from '../../rules/school/schoolRecords'
import type { TeacherProgress } from '../../rules/school/teacherProgress'
import type { BattleKey, ListKey, TeacherKey } from '../../rules/screenKeys'
import type { GradeValue } from '../../rules/values'
import type { State } from '../../state/state'
import type { CellItem } from './encounters'
import { getTrigger, isLive, spend } from './triggers'

/** Without `which` it is a text of nobody's. */
export type Line = Partial<DialogueLine> & { text: string; noBox?: true }
export type Fight = { screen: BattleKey | ListKey; launch: BattleLaunch }

/** What happens when the hero has arrived. */
type Meeting = {
  /** The counts of the map, if the cell was used. */
  counts?: TriggerCounts
  beast?: CellItem
  /**
   * Starts at once, unlike `after`, which waits for the lines.
   */
  fight?: Fight
  /** A way to another map; the road goes on or back by a segment. */
  door?: DoorTarget & { road?: 'plus' | 'minus' }
  /** Keeps the hero from going on. */
  alert?: string
  lines?: readonly Line[]
  /** The fight follows when the lines have been said. */
  after?: Fight
  /**
   * Empty when the sign was parsed but holds no text, so a truthiness test would miss it.
   */
  sign?: string
  reward?: RewardItem
}

type Hero = Pick<State, 'grade' | 'curBeast' | 'character'> & {
  /**
   * The segment of the road on which the hero stands, counted from 0.
   */
  version: number
  counts?: TriggerCounts
  /** Who stands on the map. */
  figures?: readonly MapAnimation[]
  checkIfTeacherFinished: (key: string) => TeacherProgress | undefined
}

export function meet(item: CellItem, hero: Hero): Meeting {
  if (item.to) return tryDoor(item.to, hero)
  if (item.beast) return { beast: item }
  if (item.isBrightwayRoad) return { fight: { screen: 'legendaryBeasts', launch: { previousScreen: 'adventure' } } }
  if (!isLive(item, hero.counts)) return {}
  // Spending comes first because a reward is given only if a count was really used; `answerOf`
  // learns that from its last argument.
  const counts = spend(item, hero.counts)
  return { ...answerOf(item, hero, !!counts), ...(counts && { counts }) }
}

const plainText = (text: string): Meeting => ({ lines: [{ text, noBox: true }] })

const BEASTS_PER_SEGMENT = 10

/** How many legendary beasts bar the way to the next segment of the road. */
function beastsLeft(grade: GradeValue, version: number): number {
  // The level in the grade is the beast still to be beaten, hence the minus one. Off the road this
  // gives -1, which makes the result 11 in segment 0.
  const beaten = (isOnRoad(grade) ? extractRoadLevel(grade) : 0) - 1
  // For L37, 36 are beaten and floor(36 / 10) is 3. That is above segment 2, so the way is open;
  // in segment 3 it leaves 10 - 6 = 4.
  return Math.floor(beaten / BEASTS_PER_SEGMENT) > version ? 0 : BEASTS_PER_SEGMENT - (beaten % BEASTS_PER_SEGMENT)
}

function tryDoor(to: DoorTarget, { grade, version, curBeast }: Hero): Meeting {
  // Only the way forward is barred. Going back through 'exit' asks for no beasts.
  const left = to.isAuto && to.which === 'entrance' ? beastsLeft(grade, version) : 0
  if (left > 0) return { alert: `You must defeat ${left} more Legendary Beast(s) to advance.` }
  const { institutionLevel } = getMap(to.map).data
  // Holds the level to show in the text when the door is locked, and something falsy when it is
  // open.
  const needed = institutionLevel !== undefined && getIsLevelLocked(institutionLevel, curBeast.level, true)
  if (needed) return plainText(`Your main beast must be at least level ${needed} to enter this Institution.`)
  // `road` is added for automatic doors alone. Without it `setNewMap` takes the hero off the road,
  // to segment 0.
  return { door: { ...to, ...(to.isAuto && { road: to.which === 'exit' ? 'minus' : 'plus' }) } }
}

/**
 * The order matters: a trigger that lacks its `dialogue` or `which` falls through to the line-up,
 * and at last to the story dialogue.
 */
function answerOf(item: CellItem, hero: Hero, wasUsed: boolean): Meeting {
  const { trigger, dialogue, which, lineup } = item
  if (trigger === 'sign') return readSign(dialogue)
  if (trigger === 'text' && dialogue) return plainText(dialogue)
  if (trigger === 'reward' && which) return { reward: wasUsed ? getTrigger(which) : undefined }
  if (lineup) return challenge(item, lineup, hero)
  return { lines: (dialogue && getDialogue(dialogue, hero.character)) || undefined }
}

function readSign(dialogue: string | undefined): Meeting {
  const read = parseJson(dialogue)
  // Valid JSON that isn't an object, such as a bare number, is refused as well.
  if (!read || typeof read !== 'object') return { alert: 'Error parsing sign.' }
  const { text } = read as { text?: unknown }
  return { sign: typeof text === 'string' ? text : '' }
}

/** Trainers without a portrait of their own show that of the figure in front of the hero. */
function withFace(dialogue: OpponentDialogue, key: string, figures: readonly MapAnimation[] = []): OpponentDialogue {
  const [row = 0, column = 0] = key.split(',').map(Number)
  // A figure is drawn from one row above its feet, so `y + 1` is the row it stands on. A distance
  // of 1 means directly beside the cell, not diagonal and not on it.
  const figure = figures.find(({ x, y }) => Math.abs(x - column) + Math.abs(y + 1 - row) === 1)
  const face = lookUp(characters, figure?.which)?.portrait.source
  // A portrait that the line already has wins. With no figure nearby the source stays undefined.
  const fill = (lines: readonly DialogueLine[]) => lines.map(line => ({ ...line, source: line.source ?? face }))
  const { beginning, defeatedEnemy, lostToEnemy } = dialogue
  return { beginning: fill(beginning), defeatedEnemy: fill(defeatedEnemy), lostToEnemy: fill(lostToEnemy) }
}

/** A teacher fights until beaten, a trainer once. After that they only talk. */
function challenge({ trigger, key = '' }: CellItem, lineup: string, hero: Hero): Meeting {
  const lines = getLineupDialogue(lineup, hero.character)
  if (!lines) return {}
  const dialogue = withFace(lines, key, hero.figures)
  const isTeacher = trigger === 'institution'
  // A teacher's result comes from the school progress, never from the cell's count, so a lost
  // fight can be tried again. A trainer's 'win' or 'lose' is read from the counts as they were
  // before spending.
  const ended = isTeacher ? hero.checkIfTeacherFinished(lineup)?.isCurrentFinished && 'win' : hero.counts?.[key]
  if (ended === 'win') return { lines: dialogue.defeatedEnemy }
  if (ended === 'lose') return { lines: dialogue.lostToEnemy }
  const launch: BattleLaunch = { type: 'exploreBattle', lineup: getOpponents(lineup) ?? [], dialogue, coordsKey: key }
  // For a teacher the name of the line-up is also the key of the screen.
  return { lines: dialogue.beginning, after: { screen: isTeacher ? (lineup as TeacherKey) : 'allCategories', launch } }
}
