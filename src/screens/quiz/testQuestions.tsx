import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import type { ModeProps } from '../../questions/contract'
import type { CourseList, WordRecord } from '../../rules/course/courseRecords'

type Node = ReturnType<typeof screen.getByText>

/** Tests only: a host that asks one question and notes what the mode tells it. */

const word = (spanish: string, english: string, which: WordRecord['which'] = 'commonWords'): WordRecord => ({
  type: 'questions',
  which,
  spanish,
  english,
  grade: 0,
  pairs: [],
  word: 'empty.mp3',
})
export const words = [word('sol', 'sun'), word('luna', 'moon'), word('perro', 'dog'), word('gato', 'cat'), word('pan', 'bread')]
export const sentence: WordRecord = {
  type: 'sentences',
  english: ['I ', 'have ', 'a ', 'dog.'],
  spanish: ['Yo ', 'tengo ', 'un ', 'perro.'],
  options: ['un', 'gato', 'tiene'],
  alt: [['Un ', 'perro ', 'tengo ', 'yo.']],
  grade: 0,
}
export const grammar: WordRecord = {
  type: 'grammar',
  english: 'El ___ es gris.',
  spanish: ['gato', 'gata', 'gatos', 'gatas'],
  translated: 'The cat is grey.',
  grade: 0,
}
const listOf = (...items: WordRecord[]): CourseList => [{ words: items }]

const callbacks = [
  ...['attack', 'setCurXp', 'setWordData', 'confuseHero', 'consecutiveQuestionsAnswered', 'setCorrect', 'setBattleQuestions'],
  ...['addQuestionToArena', 'setCustom', 'playCorrect', 'playIncorrect', 'addToArrayOfLoaded', 'setAs'],
]

const NOW = Date.UTC(2026, 0, 1)

/** Shows a mode in a battle on a few words. `calls` has a line for each thing the battle is told. */
export function ask(Mode: ComponentType<ModeProps>, more: Partial<ModeProps> = {}) {
  jest.useFakeTimers({ now: NOW })
  const told: [name: string, ...values: unknown[]][] = []
  const host = Object.fromEntries(callbacks.map(name => [name, (...values: unknown[]) => void told.push([name, ...values])]))
  const battle: ModeProps = {
    language: 'Spanish',
    gameScreen: 'commonWordsFight',
    grade: 0,
    studyDifficulty: 2,
    questionCount: 2,
    battleQuestions: 1,
    vocabCommonWords: listOf(...words),
    sentences: listOf(sentence),
    vocabGrammar: listOf(grammar),
    attackSpeed: 900,
    ...host,
    ...more,
  }
  const drawn = render(<Mode {...battle} />)
  return {
    told,
    /** What the host was told under a name since the last look. */
    heard(name: string) {
      const found = told.filter(([called]) => called === name).map(([, ...values]) => values)
      told.splice(0, told.length, ...told.filter(([called]) => called !== name))
      return found
    },
    update: (change: Partial<ModeProps>) => drawn.rerender(<Mode {...battle} {...change} />),
    close: drawn.unmount,
  }
}

export const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms))

function* parentsOf(node: Node) {
  for (let parent: Node | null = node; parent; parent = parent.parent) yield parent
}
const isOpen = (node: Node) => [...parentsOf(node)].find(({ props }) => 'onPress' in props)?.props.disabled !== true

/** Presses what reads so, if it can be pressed: words of a sentence may stand there twice. */
export function press(text: string) {
  const found = screen.getAllByText(text)
  fireEvent.press(found.find(isOpen) ?? found[0]!)
}

/** How much of a text is left to see: others than the right answer fade after a miss. */
export const opacityOf = (text: string): number =>
  Math.min(...[...parentsOf(screen.getByText(text))].map(({ props }) => Number(StyleSheet.flatten(props.style)?.opacity ?? 1)))

/** The colour behind a text: what tells the player how an answer was judged. */
export function colorBehind(text: string): unknown {
  for (const node of parentsOf(screen.getByText(text))) {
    const { backgroundColor } = StyleSheet.flatten(node.props.style) ?? {}
    if (backgroundColor) return backgroundColor
  }
}
