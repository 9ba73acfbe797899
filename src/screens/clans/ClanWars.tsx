import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Scenery, Spinner, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { TabPage } from '../../kit/frames/TabPage'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { removeExpiredDefenses } from '../../rules/battles/arenaMatches'
import { ChosenPage } from './ChosenPage'
import { ClanFaces } from './ClanFaces'
import { ClanOverview } from './ClanOverview'
import { ClanWarsTabs, pages } from './ClanWarsTabs'
import { useBosses } from './useBosses'
import { clanProps, useClan } from './useClan'

const fromGame = props(
  ...clanProps,
  'gameScreen',
  'gameScreenProps',
  'curBeast',
  'animateClanChat',
  'usedBossesTry',
  'collectedBossesAllAttacks',
  'setRewards',
)

/** The player's clan: its wars, its bosses, its members, and all other clans. */
function ClanWars(game: Props<typeof fromGame>) {
  const { gameScreen, username, usedBossesTry } = game
  const warDefenses = useMemo(() => removeExpiredDefenses(game.warDefenses), [game.warDefenses])
  const { u, responsiveWidth } = useLayout()
  const [id, setId] = useState<number>(gameScreen === 'clanWarBosses' ? pages.bosses : pages.war)
  const visit = useClan(
    game,
    useCallback(() => setId(pages.members), []),
    useCallback(() => setId(pages.clans), []),
  )
  const { clan, data } = visit
  const bosses = useBosses(game, clan, data?.count, data !== undefined)
  const isLoaded = data !== undefined

  // The lists behind the pages are fetched at the first visit of their page.
  const latest = useRef(visit)
  latest.current = visit
  useEffect(() => {
    const { lists, war } = latest.current
    if (!isLoaded) return
    // The panel beside every page tells of the war.
    if (id !== pages.war && war.current === undefined) war.load()
    if (id === pages.clans && !lists.rankings) lists.loadRankings()
    if (id === pages.wars && !lists.wars?.length) lists.loadWars()
  }, [id, isLoaded])

  const open = (page: number) => {
    if (page === pages.bosses && !clan) setId(pages.league)
    else if (page === pages.league && clan && !bosses.weeks) alert('Wait for current screen to load.')
    else setId(page)
  }
  const top = 12.6 * u
  const isTable = ![pages.war, pages.found].some(page => page === id)
  const panel: ViewStyle = {
    padding: isTable ? 0 : 1.2 * u,
    paddingBottom: isTable ? 0 : 0.6 * u,
    borderTopRightRadius: clan ? 2.6 * u : 0,
  }
  return (
    <View style={StyleSheet.absoluteFill}>
      <Scenery name="camp" />
      <TitleRibbon title="Clans" picture="ui/home_page/clan-wars" />
      {!isLoaded ? (
        <View style={[StyleSheet.absoluteFill, styles.middle, { gap: 3 * u }]}>
          {visit.isOffline ? (
            <Button text="Try again" onPress={() => void visit.load()} style={{ width: 34 * u }} />
          ) : (
            <Spinner size={18} />
          )}
        </View>
      ) : (
        <>
          {!!clan && (
            <ClanFaces
              members={visit.members.rows}
              username={username}
              style={{ left: responsiveWidth(7.6), bottom: '100%', marginBottom: -top - 1.4 * u }}
            />
          )}
          <View style={{ position: 'absolute', left: responsiveWidth(1), top, bottom: 1.4 * u, width: responsiveWidth(24.2) }}>
            <ClanOverview {...game} visit={visit} warDefenses={warDefenses} open={open} page={id} />
          </View>
          <View style={{ position: 'absolute', left: responsiveWidth(26), right: responsiveWidth(1), top, bottom: 1.4 * u }}>
            <ClanWarsTabs
              id={id}
              clan={clan}
              open={open}
              hasWarNews={warDefenses.length > 0 || visit.war.canAttack}
              hasBossNews={!!clan && !usedBossesTry}
            />
            <TabPage style={panel}>
              <ChosenPage {...game} id={id} visit={visit} bosses={bosses} warDefenses={warDefenses} open={setId} />
            </TabPage>
          </View>
        </>
      )}
    </View>
  )
}

export default withGame(fromGame, ClanWars)

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
})
