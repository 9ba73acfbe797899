import type { Game } from '../../game/game'
import { alert } from '../../kit/frames/alerts'
import type { Owner } from '../../platform/owner'
import { challengeDenial } from '../../requests/arenaBattles'
import { getMatchListAttacks, joinArena } from '../../requests/arenaTables'
import { whyFailed } from '../../requests/ask'
import type { MatchRecord } from '../../rules/battles/battleRecords'
import { now, SECOND } from '../../rules/clock'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { secondsToHms } from '../../rules/texts/timeTexts'
import { type ArenaKind, arenas } from './arenas'
import { getNextOpponent } from './nextOpponent'

/** The old tutorial's stages on the way through the arena. */
export const stages = { join: 15, defend: 16, attack: 17 } as const
/** Those of the arena's own tutorial. */
export const steps = { join: 2, defend: 3, attack: 4 } as const

/** Moves both tutorials on if they stand there. */
export function passTutorial(game: Game, step: keyof typeof steps): void {
  game.passTutorialStage(stages[step])
  game.setTutorial(steps[step], 'tutorialArena')
}

const askerIn = ({ state }: Game, kind: ArenaKind) => ({
  username: state.username,
  evenArena: kind === 'even',
  isClass: kind === 'class',
  className: state.class,
})

const beastOfWeek = ({ state }: Game) => (state.weeklyEvent ? state.weeklyEvent.beast : undefined)

/** Joins the arena, and has its table brought with the player in it. */
export async function join(game: Game, kind: ArenaKind): Promise<void> {
  passTutorial(game, 'join')
  await game.reply(joinArena(game.state, askerIn(game, kind)))
  if (!(await game.getArenaRankings(kind === 'even', kind === 'class'))) throw new Error('No table')
  const { gameScreen, gameScreenProps, arenaDefenses } = game.state
  if (gameScreen === 'arena' && screenOpenerOf<'arena'>(gameScreenProps).showHelp)
    game.setShowWalkthrough(arenaDefenses.length > 0 ? 'arena' : 'arenaAttack')
}

const UNTIL_REFILL_IS_TOLD = SECOND

/** Seeks an opponent and spends an attack on the battle. Whoever leaves the arena meanwhile fights nobody. */
export async function attack(game: Game, owner: Owner, kind: ArenaKind, own: Partial<ArenaRow>): Promise<void> {
  const { counter, spends } = arenas[kind]
  const { useArenaAttack: spendAttack } = game
  const isOut = () => game.state[counter] <= 0 && game.state.arenaAttacksExtra <= 0
  if (isOut() && game.state.arenaAttacksNextFill <= now()) await owner.reply(game.refillArenaAttacks())
  if (isOut()) {
    const time = secondsToHms(Math.floor((game.state.arenaAttacksNextFill - now()) / SECOND)) || 'a moment'
    game.after(UNTIL_REFILL_IS_TOLD, () => game.setCustom('showAlert', `Your arena attacks will refill in ${time}`))
    passTutorial(game, 'attack')
    return
  }
  let attacks: MatchRecord[]
  try {
    attacks = await owner.reply(getMatchListAttacks(game.state, askerIn(game, kind)))
  } catch (error) {
    game.setCustom('showAlert', whyFailed(error, 'Server not responsing, please connect to internet.'))
    return
  }
  const { arenaRankings, classArenaRankings, curBeast } = game.state
  const opponent = getNextOpponent(own, arenaRankings, attacks, classArenaRankings, kind === 'class', curBeast)
  if (!opponent) game.setCustom('showAlert', 'Wait for more players before attacking.')
  else {
    const spent = { kind: spends, isExtra: game.state[counter] <= 0 }
    if (!spendAttack(spends)) return
    const evenArena = kind === 'even'
    const beast = (evenArena && beastOfWeek(game)) || opponent.beast
    game.setScreen('arenaBattleAttack', { ...opponent, beast, evenArena, classArena: kind === 'class', spent })
  }
  passTutorial(game, 'attack')
}

/** Answers an attack. A challenge asks first. */
export function defend(game: Game, defense: MatchRecord, evenArena: boolean, accepted = false): void {
  if (defense.challenge && !accepted) {
    askAboutChallenge(game, defense, evenArena)
    return
  }
  passTutorial(game, 'defend')
  game.setScreen('arenaBattleDefend', { ...defense, evenArena, ...(evenArena && { beast: beastOfWeek(game) ?? defense.beast }) })
}

function askAboutChallenge(game: Game, defense: MatchRecord, evenArena: boolean): void {
  const { id, a_username, challenge, practice } = defense
  const beasts = practice === 'even' ? 'Your beasts will be even with the same stats.' : 'Your beasts will have their current stats.'
  const deny = () => {
    game.removeDefense(id)
    // Without a line the server hears of it later.
    game.handIn(challengeDenial(id)).catch(() => {})
  }
  alert(
    `You have been challenged by ${a_username}!`,
    `If you defend this battle the results will be displayed in your ${challenge} chat. ${beasts}`,
    [
      { text: 'Accept Challenge', kind: 'green', onPress: () => defend(game, defense, evenArena, true) },
      { text: 'Deny Challenge', kind: 'red', onPress: deny },
      { text: 'Cancel', kind: 'blue', cancels: true },
    ],
  )
}
