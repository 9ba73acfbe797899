import { useContext } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, SpringWrapper, useLayout } from '../../kit'
import { Pointer } from '../../kit/buttons/Pointer'
import { Empty } from '../../kit/frames/Empty'
import { defenseDeadline, removeExpiredDefenses } from '../../rules/battles/arenaMatches'
import type { MatchRecord } from '../../rules/battles/battleRecords'
import { now } from '../../rules/clock'
import { fromNow } from '../../rules/texts/timeTexts'
import { LitPlace } from '../shared/Spotlight'
import { defend, stages, steps } from './attacking'

const fromGame = props('arenaDefenses', 'evenArenaDefenses', 'tutorialArena', 'tutorialStage')
type Own = { evenArena: boolean }

/** The attacks that wait for the player. */
export const ArenaDefenses = withGame(fromGame, ({ evenArena, ...game }: Own & Props<typeof fromGame>) => {
  const { arenaDefenses, evenArenaDefenses, tutorialArena, tutorialStage } = game
  const { u } = useLayout()
  const defenses = removeExpiredDefenses(evenArena ? evenArenaDefenses : arenaDefenses)
  const isPointed = tutorialArena === steps.defend || tutorialStage === stages.defend
  const caption = (text: string, cell: ViewStyle) => (
    <Label size={3} weight={800} color={look.mist} align={cell === styles.name ? 'left' : 'center'} lines={1} style={cell}>
      {text}
    </Label>
  )
  return (
    <Panel kind="night" style={[styles.box, { padding: 0.8 * u, gap: 0.6 * u }]}>
      <View style={[styles.row, { paddingHorizontal: 1.6 * u, height: 4.4 * u }]}>
        {caption('Username', styles.name)}
        {caption('Rating', styles.rating)}
        {caption('Expires', styles.time)}
        {caption('Defend', styles.go)}
      </View>
      {defenses.length === 0 && <Empty text="Currently no attacks to defend." />}
      {defenses.length > 0 && (
        <ScrollView bounces={false} contentContainerStyle={{ gap: 0.8 * u }}>
          {defenses.map((defense, place) => (
            <Defense key={defense.id} defense={defense} evenArena={evenArena} isPointed={isPointed} isFirst={place === 0} />
          ))}
        </ScrollView>
      )}
    </Panel>
  )
})

type DefenseProps = { defense: MatchRecord; evenArena: boolean; isPointed: boolean; isFirst: boolean }

function Defense({ defense, evenArena, isPointed, isFirst }: DefenseProps) {
  const game = useContext(GameContext)
  const { u } = useLayout()
  const { a_username, a_rating, clan_war, challenge, practice } = defense
  const press = () => defend(game, defense, evenArena)
  const sign = clan_war ? 'ui/home_page/clan-wars' : practice && (challenge ? 'icons/icon-challenge' : 'icons/icon-practice')
  const go = (
    <Button
      text="Go"
      onPress={press}
      showBadge={challenge ? 'rgb(237, 125, 6)' : practice ? 'gold' : 'red'}
      finger={isPointed && <Pointer />}
      style={{ width: 13 * u, height: 7.6 * u, minHeight: 0 }}
    />
  )
  return (
    <Panel style={[styles.row, { height: 9.6 * u, paddingHorizontal: 1.6 * u, borderRadius: 2 * u }]}>
      <SpringWrapper onPress={press} toValue={0.96} exact myStyle={[styles.row, styles.attack]}>
        <Label size={3.6} weight={900} lines={1} verbatim style={styles.name}>
          {a_username}
        </Label>
        <View style={styles.rating}>
          {sign ? (
            <Picture name={sign} size={6.6 * u} />
          ) : (
            <Label size={3.6} weight={900}>
              {a_rating}
            </Label>
          )}
        </View>
        <Label size={3} color={look.mist} align="center" lines={1} style={styles.time}>
          {fromNow(defenseDeadline(defense) - now())}
        </Label>
      </SpringWrapper>
      <View style={styles.go}>{isFirst ? <LitPlace name="defend">{go}</LitPlace> : go}</View>
    </Panel>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, minHeight: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 2.3, minWidth: 0 },
  rating: { flex: 1.2, alignItems: 'center' },
  time: { flex: 1.8 },
  go: { flex: 1.4, alignItems: 'center' },
  attack: { flex: 5.3, alignSelf: 'stretch', minWidth: 0 },
})
