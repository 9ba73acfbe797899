import { GRADUATE } from '../../src/rules/levelGates'
import { countForEvents } from '../events/scores'
import { addAward } from '../players/awards'
import type { Store } from '../store/store'
import type { Exam } from './schedule'

/** Counts a first place once, when its winner comes to see the results. Titles go by those won as a graduate. */
export async function noteWin(store: Store, { start, closes }: Exam, language: string, player: string): Promise<void> {
  await store.tx(async inner => {
    const [won] = await inner.query<{ grade: number }>(
      `update exam_results set won = true where player = $1 and language = $2 and exam = $3 and score > 0 and not won returning grade`,
      [player, language, start],
    )
    if (!won) return
    await countForEvents(inner, { player, language, type: 'exams', amount: 0, isFirstPlace: true }, closes - 1)
    if (won.grade < GRADUATE) return
    await addAward(inner, player, language, 'exam_wins')
  })
}
