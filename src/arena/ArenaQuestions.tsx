import type { QuestionValues } from '../app/battleValues'
import { componentOf } from '../app/componentOf'
import { questionModes } from '../app/screens'
import { type Props, props, withGame } from '../app/withGame'
import type { AnswerRecord } from '../rules/records'

const modes = {
  questions: componentOf(questionModes.Questions),
  grammar: componentOf(questionModes.Grammar),
  sentences: componentOf(questionModes.Sentences),
  matching: componentOf(questionModes.Matching),
}

const fromGame = props('arenaQuestions', 'battling')
type Given = Props<typeof fromGame> & QuestionValues

/** Asks an attacker's questions again, each the way it was asked: the first of the list is the next one. */
export function ArenaQuestions({ arenaQuestions, battling, ...given }: Given) {
  const [arenaQuestion] = arenaQuestions
  if (!arenaQuestion || !battling || given.battleQuestions === 'unmount') return null
  const { which } = arenaQuestion
  if (!which || !Object.hasOwn(modes, which)) return null
  const Mode = modes[which] as React.ComponentType<QuestionValues & { arenaQuestion: AnswerRecord }>
  return <Mode {...given} arenaQuestion={arenaQuestion} />
}

export default withGame(fromGame, ArenaQuestions)
