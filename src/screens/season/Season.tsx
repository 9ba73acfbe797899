import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Scenery, useLayout } from '../../kit'
import { levelIn } from '../../rules/rewards/seasonLevel'
import { SeasonHeader } from './SeasonHeader'
import { SeasonQuests } from './SeasonQuests'
import { SeasonRewardTrack } from './SeasonRewardTrack'

const fromGame = props(
  'brightwaySeason',
  'brightwayPoints',
  'brightwayQuests',
  'curBeast',
  'collectSeasonReward',
  'collectExtraReward',
  'setCustom',
  'setScreen',
  'showModal',
)

/** The season: its track of rewards, and the quests whose points lead along it. */
function Season({ brightwaySeason: season, brightwayPoints, ...game }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const [tab, setTab] = useState<0 | 1>(0)
  const band: ViewStyle = {
    flex: 1,
    borderTopWidth: 0.5 * u,
    borderColor: '#f0a62e',
    backgroundColor: 'rgba(43,35,102,.88)',
  }
  return (
    <View style={styles.fill}>
      <Scenery name="mainmenu" />
      {season && (
        <>
          <SeasonHeader season={season} level={levelIn(season, brightwayPoints)} tab={tab} setTab={setTab} />
          <View style={band}>
            {tab === 0 ? (
              <SeasonRewardTrack season={season} points={brightwayPoints} beast={game.curBeast.img} {...game} />
            ) : (
              <SeasonQuests {...game} />
            )}
          </View>
        </>
      )}
    </View>
  )
}

export default withGame(fromGame, Season)

const styles = StyleSheet.create({ fill: { flex: 1 } })
