import type { QuestionValues } from '../../game/battleValues'
import { type Props, props, withGame } from '../../game/withGame'
import { componentOf } from '../../kit/componentOf'
import type { AnswerRecord } from '../../rules/battles/battleRecords'
import { plainModes } from './plainModes'

const modes = {
  questions: componentOf(plainModes.Questions),
  grammar: componentOf(plainModes.Grammar),
  sentences: componentOf(plainModes.Sentences),
  matching: componentOf(plainModes.Matching),
}

const fromGame = props('arenaQuestions', 'battling')
type Given = Props<typeof fromGame> & QuestionValues

/** Asks an attacker's questions again, each the way it was asked: the first of the list is the next one. */
function ArenaQuestions({ arenaQuestions, battling, ...given }: Given) {
  const [arenaQuestion] = arenaQuestions
  if (!arenaQuestion || !battling || given.battleQuestions === 'unmount') return null
  const { which } = arenaQuestion
  if (!which || !Object.hasOwn(modes, which)) return null
  const Mode = modes[which] as React.ComponentType<QuestionValues & { arenaQuestion: AnswerRecord }>
  return <Mode {...given} arenaQuestion={arenaQuestion} />
}

export default withGame(fromGame, ArenaQuestions)
