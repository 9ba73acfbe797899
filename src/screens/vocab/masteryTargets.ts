import type { WordKind } from '../../rules/course/courseRecords'
import { getWhichAvg, mastery } from '../../rules/course/mastery'
import { joinParts } from '../../rules/course/wordKeys'

const MET = 'rgb(17, 212, 0)'
const MISSED = 'red'
/** Speaking takes longer than tapping. */
const SPOKEN_DELAY: Record<string, number> = { Word: 2, Grammar: 1, Sentence: 0 }
/** Seconds by which an average may miss its target. */
const TOLERANCE = 0.4

/** What an item needs to be mastered, as its card shows it. */
export function createItemObj(type: WordKind | undefined, text: string | string[]) {
  const list = type === 'sentences' || type === 'grammar' ? type : 'words'
  const { total, percent, avg } = mastery[list]
  const title = { sentences: 'Sentence', grammar: 'Grammar', words: 'Word' }[list]
  const speed = (list === 'sentences' ? getWhichAvg(joinParts(text)) : avg) / 1000
  return { title, speed: speed.toFixed(1), total, percent }
}

type Figure = number | string | false | undefined
type Figures = { percent?: Figure; speed?: Figure; total?: Figure; vPercent?: Figure; vSpeed?: Figure; vTotal?: Figure }

/** Which of an item's figures meet their targets. */
export function createColorObj(item: Figures, targets: ReturnType<typeof createItemObj>, byVoice = false) {
  const [percent, speed, total] = byVoice ? [item.vPercent, item.vSpeed, item.vTotal] : [item.percent, item.speed, item.total]
  const slowest = Number(targets.speed) + TOLERANCE + (byVoice ? (SPOKEN_DELAY[targets.title] ?? 0) : 0)
  const colorOf = (figure: Figure, isMet: (value: number) => boolean) =>
    figure !== false && figure !== undefined && figure !== '' && isMet(Number(figure)) ? MET : MISSED
  return {
    percent: colorOf(percent, value => value >= targets.percent),
    speed: colorOf(speed, value => value <= slowest),
    total: colorOf(total, value => value >= targets.total),
  }
}
