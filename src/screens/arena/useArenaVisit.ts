import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit'
import { useOwner } from '../../platform/owner'
import { getArenaRank, getUserRewards } from '../../rules/battles/arenaMatches'
import { now } from '../../rules/clock'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { ARENA_LVL } from '../../rules/levelGates'
import { isAllNumbers } from '../../rules/texts/numberTexts'
import { isTableOf } from './arenas'

const DIFFICULTY = 3
const UNTIL_GATE_IS_TOLD = 800

type Visit = {
  /** Whether the tables have arrived, so that the player may join. */
  isThere: boolean
  isClassThere: boolean
  /** Asks for the classroom arena, once. */
  askForClass: () => void
}

/** What happens when the player comes into the arena. */
export function useArenaVisit(evenArena: boolean, showsHelp: boolean): Visit {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [isThere, setThere] = useState(false)
  const [isClassThere, setClassThere] = useState(false)
  const askedForClass = useRef(false)

  const [isShut] = useState(() => game.state.curBeast.level < ARENA_LVL && isAllNumbers(game.state.class))
  // Before the first picture: whoever may not enter never leaves the online modes.
  useLayoutEffect(() => {
    if (!isShut) return
    game.setScreen('battleOnline')
    game.after(UNTIL_GATE_IS_TOLD, () => alert(`Requires a level ${ARENA_LVL} beast to enter.`))
  }, [game, isShut])
  useEffect(() => {
    const { state } = game
    const isOld = !isTableOf(state.arenaRankings, evenArena, now())
    game.setCustom({ arenaRankingsLoaded: false, ...(isOld && { arenaRankings: [], arenaUserData: {} }) })
    if (isShut) return
    game.setDifficulty(DIFFICULTY)
    game.checkArenaAttacksRefill()
    const table = game.getArenaRankings(evenArena)
    void owner.reply(table).then(setThere)
    // Whoever stays among the online modes would hear of new attacks in the main menu only.
    const defenses = game.getArenaDefenses(evenArena)
    void owner.reply(Promise.all([game.checkUnseenAttacks(evenArena), table, defenses])).then(([isAnswered]) => {
      const { achievements, arenaDefenses, arenaUserData } = game.state
      const mayAttack = arenaUserData.username !== undefined && arenaDefenses.length === 0
      if (isAnswered && !showsHelp && !achievements.arenaAttacks && mayAttack) game.setShowWalkthrough('arenaAttack')
    })
  }, [game, owner, evenArena, showsHelp, isShut])

  const [askForClass] = useState(() => () => {
    if (askedForClass.current) return
    askedForClass.current = true
    void owner.reply(game.getArenaRankings(false, true)).then(setClassThere)
    game.checkUnseenAttacks(false, true)
  })
  return { isThere, isClassThere, askForClass }
}

/** What a new row of the player's in the global table brings: the rank, a title, the day's reward and the end of the season. */
export function useOwnStanding(own: ArenaRow | undefined, evenArena: boolean): void {
  const game = useContext(GameContext)
  useEffect(() => {
    const { state } = game
    if (!own || evenArena || !state.arenaRankingsLoaded) return
    if (own.rank !== state.arenaRank) game.setCustom('arenaRank', own.rank)
    // Everybody begins a season with a place, but only battles reach one.
    if (own.rank && (own.wins || own.losses)) game.setAchievements('arenaTopRank', own.rank, true, 'weekly')
    if (own.rating) game.checkForStartingTitles(undefined, own.rating)

    const rank = getArenaRank(state.arenaRankings, state.username)
    const reward = !state.arenaRewardCollected && getUserRewards(rank, state.arenaRewards)
    if (reward) game.setArenaReward({ rank, reward })

    // The results of a season that is over are shown first.
    const ends = Number(own.season_ends)
    const isPending = state.nextArenaSeasonEnd <= now()
    if (ends > 0 && ends !== state.nextArenaSeasonEnd && !isPending) game.setCustom('nextArenaSeasonEnd', ends, 'saveGame')
  }, [game, own, evenArena])
}
