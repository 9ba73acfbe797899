import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, withGame } from '../../game/withGame'
import { Button, look, Scenery, Spinner, useLayout } from '../../kit'
import { TabPage } from '../../kit/frames/TabPage'
import { TitleRibbon } from '../../kit/frames/TitleRibbon'
import { CustomTournamentsPage } from './CustomTournamentsPage'
import { TournamentOverview } from './TournamentOverview'
import { TournamentPage } from './TournamentPage'
import { TournamentTabs } from './TournamentTabs'
import { tournamentProps, useTournaments } from './useTournaments'

/** The league tournaments of the week, and those that players make. */
function Tournaments(game: Props<typeof tournamentProps>) {
  const { username } = game
  const { u, responsiveWidth } = useLayout()
  const visit = useTournaments(game)
  const { tabs, selected, cycle, currentTournament, isLoading, hasDefenses } = visit
  const record = tabs?.[selected]
  const top = 13.6 * u
  const page: ViewStyle = {
    padding: 1.4 * u,
    paddingBottom: 0.8 * u,
    backgroundColor: look.navy,
  }
  return (
    <>
      <Scenery name="arena" />
      <TitleRibbon title="Tournaments" picture="icons/trophy" />
      {!record || !cycle ? (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          {visit.hasFailed ? <Button text="Try again" onPress={visit.load} style={{ width: 34 * u }} /> : <Spinner size={18} />}
        </View>
      ) : (
        <>
          <View style={{ position: 'absolute', left: responsiveWidth(1), top, bottom: 1.4 * u, width: responsiveWidth(23.4) }}>
            <TournamentOverview
              record={record}
              cycle={cycle}
              currentTournament={currentTournament}
              username={username}
              isLoading={isLoading}
              hasDefenses={hasDefenses}
              size={visit.size}
              custom={visit.custom}
              attack={visit.attack}
              defend={visit.defend}
              join={() => void visit.join(record)}
              onCycleEnd={visit.comeBack}
            />
          </View>
          <View style={{ position: 'absolute', left: responsiveWidth(25), right: responsiveWidth(1), top, bottom: 1.4 * u }}>
            <TournamentTabs
              tabs={tabs}
              selected={selected}
              currentTournament={currentTournament}
              hasDefenses={hasDefenses}
              onSelect={visit.select}
            />
            <TabPage style={page}>
              {record.id === 'custom' ? (
                <CustomTournamentsPage setCustomTournament={visit.setCustomTournament} />
              ) : (
                <TournamentPage
                  key={record.tournament}
                  record={record}
                  cycle={cycle.cycle}
                  ownLeague={cycle.tourny_league}
                  currentTournament={currentTournament}
                  username={username}
                  isJoining={isLoading}
                  join={visit.join}
                  setUserCount={visit.setSize}
                />
              )}
            </TabPage>
          </View>
        </>
      )}
    </>
  )
}

export default withGame(tournamentProps, Tournaments)

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } })
