/*
 * Draws the League screen and mounts its content only once the entrance hook lets the player in.
 * Since useLeague is called inside Round, loading starts at that moment and not with the scenery.
 * Round then follows one value, league, through a spinner, a retry page or the table.
 */
import { useContext, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Scenery, Spinner, useLayout } from '../../kit'
import { NoAnswer } from '../../kit/frames/NoAnswer'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { LEAGUE_LVL } from '../../rules/levelGates'
import { useContestEntrance } from '../shared/useContestEntrance'
import { LeagueHeader } from './LeagueHeader'
import { LeagueTable, TITLE } from './LeagueTable'
import { useLeague } from './useLeague'

/** Everybody of a grade fights the same seven bosses, and the evening pays for the places. */
export default function TheLeague() {
  const { u } = useLayout()
  const mayEnter = useContestEntrance(LEAGUE_LVL, 'helpTheLeague')
  return (
    <View style={styles.fill}>
      <Scenery name="arena" dim={0.1} />
      <TitleRibbon title="THE LEAGUE" picture="ui/home_page/league" />
      <View style={{ height: TITLE * u }} />
      {mayEnter && <Round />}
    </View>
  )
}

function Round() {
  const game = useContext(GameContext)
  const { tab, list, tabPressHandler, league, ...moves } = useLeague()
  useEffect(() => game.setDifficulty(3), [game])
  // This check has to name 'failed', because that string is truthy and would pass the next one.
  // After both, league can only be a loaded League, which the table needs.
  if (league === 'failed') return <NoAnswer tryAgain={moves.load} />
  if (!league) {
    return (
      <View style={styles.middle}>
        <Spinner size={14} />
      </View>
    )
  }
  return (
    <LeagueTable
      league={league}
      tab={tab}
      list={list}
      tabPressHandler={tabPressHandler}
      header={<LeagueHeader league={league} {...moves} />}
    />
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
