/*
 * Loads the League, keeps it as state and carries out joining, posting a score and starting a
 * battle. Opening the screen runs load: earlier results are sent, the league is fetched, a score
 * brought back from battle is posted, and in classroom mode the class table follows. The league is
 * undefined while loading and 'failed' after an error, so callers must rule out both.
 */
import { useContext, useRef, useState } from 'react'
import { GameContext } from '../../game/withGame'
import { alert } from '../../kit'
import { useAtOpening } from '../../platform/opening'
import { useOwner } from '../../platform/owner'
import { Refusal, whyFailed } from '../../requests/ask'
import {
  fighterOf,
  getLeagueData,
  getSpecificLeagueUsers,
  joinLeague,
  type League,
  leagueResult,
  orderMembers,
} from '../../requests/league'
import { getSecondWord } from '../../rules/beasts/beastNames'
import {
  attackKeys,
  compare,
  getAttackAndLife,
  getNextAttack,
  type LeagueHeader,
  type LeagueMemberRow,
  organizeLeagueUsers,
  type ScoredAttack,
} from '../../rules/contests/league'
import { GRADUATE } from '../../rules/course/grades'
import { screenOpenerOf } from '../../rules/screenProps'
import type { State } from '../../state/state'
import { CLASS, OWN, type Tab, useContestTables } from '../shared/useContestTables'

export type LeagueRow = LeagueMemberRow | LeagueHeader

const NO_CONNECTION = 'Connect to internet to begin playing. You will only need internet to choose your username.'
const isRefused = (error: unknown, status: number) => error instanceof Refusal && error.status === status

/** What the last battle has brought back. */
function readScore(gameScreenProps: State['gameScreenProps']): ScoredAttack | undefined {
  // The name must be one of attackKeys, otherwise there is no score. A percentage of 0 still
  // counts, because only undefined is turned away.
  const { attackName, percentage } = screenOpenerOf<'theLeague'>(gameScreenProps)
  const attack = attackKeys.find(key => key === attackName)
  return attack && percentage !== undefined ? { attackName: attack, percentage } : undefined
}

/** The running League: its tables, and what a player does there. */
export function useLeague() {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [league, setLeague] = useState<League | 'failed'>()
  const { tab, list, select, show, forget } = useContestTables<LeagueRow>()
  const [isJoining, setJoining] = useState(false)
  /** It is posted once: as soon as the server has it, it is forgotten. */
  const scored = useRef(readScore(game.state.gameScreenProps))

  const getFighter = () => fighterOf(game.state)

  const load = async () => {
    setLeague(undefined)
    forget()
    select(OWN)
    try {
      // Awaited before the league is requested. If it fails, the league is not fetched and the
      // screen shows the failure.
      await owner.reply(game.sendResults())
      const loaded = await owner.reply(getLeagueData(game.state, getFighter()))
      // The last reward can be collected until the next attacks begin.
      if (loaded.fighting && game.state.leagueRewardCollected) game.setRewards(false, false, 'theLeague')
      // Set before the score is posted, so the table is already there while that request runs.
      setLeague(loaded)
      await postScore(loaded)
      if (game.state.classroomMode) show(CLASS, fetchList(loaded))
    } catch (error) {
      if (isRefused(error, 401)) alert('Username already in system')
      setLeague('failed')
    }
  }

  const postScore = async (loaded: League) => {
    const { own } = loaded
    const score = scored.current
    if (!score) return
    // A new League has begun meanwhile, or the score is known.
    if (!own || Number(own[score.attackName]) > 0) {
      scored.current = undefined
      return
    }
    const fought = { ...own, [score.attackName]: score.percentage }
    setLeague({ ...loaded, own: fought })
    try {
      // leagueResult gets the row from before the battle, with the score beside it, and not the
      // changed copy already on screen.
      await owner.reply(game.handIn(leagueResult(game.state, own, score)))
      scored.current = undefined
      // The player's row is swapped in by username and the members are ordered again, so the place
      // follows the new score.
      const members = orderMembers(loaded.members.map(member => (member.username === own.username ? fought : member)))
      setLeague({ ...loaded, own: fought, members })
    } catch (error) {
      // Too late: the score is dropped and the loaded league takes back the one shown early. After
      // other errors the ref stays filled, and 'Try again' depends on that.
      if (isRefused(error, 409)) {
        scored.current = undefined
        setLeague(loaded)
        alert('This attack came too late to count.')
      } else if (isRefused(error, 401)) alert('Username already in system')
      else
        alert(whyFailed(error, NO_CONNECTION), undefined, [
          { text: 'Cancel', cancels: true },
          { text: 'Try again', onPress: () => void postScore(loaded) },
        ])
    }
  }

  // Called in two steps: the league comes first, and the function it returns takes the tab. A tab
  // other than CLASS gets the users of GRADUATE.
  const fetchList =
    ({ isWeekly }: League) =>
    async (name: Tab): Promise<LeagueRow[]> => {
      const { state } = game
      if (name === CLASS) return organizeLeagueUsers(await getSpecificLeagueUsers(state, 'all', state.class), isWeekly)
      return (await getSpecificLeagueUsers(state, GRADUATE)).sort(compare)
    }

  const join = async (known: League) => {
    setJoining(true)
    game.setCustom('animateTheLeague', false)
    try {
      const joined = await owner.reply(joinLeague(game.state, getFighter(), game.state.class, known))
      setLeague(joined)
      select(OWN)
    } catch (error) {
      if (isRefused(error, 401)) alert('Username already in system')
      alert(whyFailed(error, NO_CONNECTION))
    }
    setJoining(false)
  }

  /** Fights the next boss, as strong as it is against this league. */
  const attack = ({ own, bosses, grade, isWeekly }: League) => {
    // Without an own row, a next attack or a boss at its index, nothing happens. Index 2 means the
    // third boss.
    const next = own && getNextAttack(own)
    const boss = next && bosses[next.index]
    if (!boss) return
    const [attack, life] = getAttackAndLife(grade, isWeekly)
    // The two names pick fields of the boss. Where such a field is missing or 0, its plain attack
    // or life is used.
    const strength = { attack: boss[attack] || boss.attack, life: boss[life] || boss.life }
    game.setScreen('theLeagueBattle', { boss: { ...boss, ...strength, name: getSecondWord(boss.name) }, attackName: next.attack, own })
  }

  useAtOpening(() => void load())

  // A press does nothing until a league is loaded, as fetchList needs one.
  const tabPressHandler = (next: Tab) => league && league !== 'failed' && show(next, fetchList(league))
  return { league, tab, list, isJoining, load, join, attack, tabPressHandler }
}
