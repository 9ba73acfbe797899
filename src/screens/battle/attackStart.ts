import { submitStartAttack } from '../../requests/arenaBattles'
import type { Fight } from './fight'

/** Announces an arena attack to the server, which gives it an id. The battle doesn't wait for it. */
export function startAttack({ game, launch, state }: Fight, runs?: number): Promise<string | undefined> {
  const { username, arenaUserData, classArenaUserData, class: className } = game.state
  const own = launch.classArena && !launch.practice ? classArenaUserData : arenaUserData
  return submitStartAttack(game.state, launch, { username, own, className, hero: state.hero, opponent: state.enemy }, runs)
}
