import { type ReactNode, useContext, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Badge, Button, Label, look, Panel, Picture, Pulse, Spinner, useLayout } from '../../kit'
import { Pointer, PointerFromAbove } from '../../kit/buttons/Pointer'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useOwner } from '../../platform/owner'
import type { ArenaRow } from '../../rules/contests/rankingRecords'
import { isAllNumbers } from '../../rules/texts/numberTexts'
import { LitPlace } from '../shared/Spotlight'
import { ArenaDefenses } from './ArenaDefenses'
import { ArenaStage } from './ArenaStage'
import { ArenaStanding } from './ArenaStanding'
import { type ArenaKind, arenas, scoreOf } from './arenas'
import { attack, join, passTutorial, stages, steps } from './attacking'

type Own = {
  kind: ArenaKind
  /** The player's row, once the player has joined. */
  own?: ArenaRow
  /** The place in the league, or in the class. */
  place: number
  /** The table has arrived: whoever isn't in it may join. */
  canJoin: boolean
  giftButton: ReactNode
}

/** The player's side of the arena: the beast, its standing, and what to do now. */
export function ArenaOverview(props: Own) {
  return props.own ? <Joined {...props} own={props.own} key={props.kind} /> : <Join {...props} key={props.kind} />
}

// ---------------------------------------------------------------- before the player has joined

const toJoin = props('curBeast', 'class', 'tutorialArena', 'tutorialStage', 'showModal')

const Join = withGame(toJoin, ({ kind, canJoin, ...game }: Own & Props<typeof toJoin>) => {
  const { curBeast, class: className, tutorialArena, tutorialStage, showModal } = game
  const { u } = useLayout()
  const whole = useContext(GameContext)
  const [isJoining, setJoining] = useState(false)
  const press = () => {
    if (kind === 'class' && isAllNumbers(className)) return showModal('createClass')
    setJoining(true)
    join(whole, kind)
      .catch(() => {})
      .finally(() => setJoining(false))
  }
  const isPointed = tutorialArena === steps.join || tutorialStage === stages.join
  return (
    <View style={[styles.join, { gap: 5 * u }]}>
      <ArenaStage beast={curBeast.img} size={46 * u} />
      <View style={{ height: 14 * u, justifyContent: 'center' }}>
        {isJoining && <Spinner size={11} />}
        {!isJoining && canJoin && (
          <Pulse>
            <Button
              kind="green"
              size="big"
              text={arenas[kind].join}
              iconFront={<Picture name="icons/swords" size={9 * u} />}
              onPress={press}
              finger={isPointed && <PointerFromAbove left={-1} />}
              style={{ width: 80 * u, height: 14 * u }}
            />
          </Pulse>
        )}
      </View>
    </View>
  )
})

// ---------------------------------------------------------------- the player's standing

const toFight = props(
  'arenaAttacks',
  'arenaAttacksMax',
  'classArenaAttacks',
  'classArenaAttacksMax',
  'evenArenaAttacks',
  'evenArenaAttacksMax',
  'arenaAttacksExtra',
  'tutorialArena',
  'tutorialStage',
  'weeklyEvent',
  'showModal',
  'setScreen',
)

const Joined = withGame(toFight, ({ kind, own, place, giftButton, ...game }: Own & { own: ArenaRow } & Props<typeof toFight>) => {
  const { arenaAttacksExtra, weeklyEvent, showModal, setScreen } = game
  const { u } = useLayout()
  const owner = useOwner()
  const whole = useContext(GameContext)
  const [isSeeking, setSeeking] = useState(false)
  useEffect(() => {
    if (whole.state.tutorialStage === stages.join) passTutorial(whole, 'join')
  }, [whole])
  const press = async () => {
    setSeeking(true)
    await attack(whole, owner, kind, own).finally(() => setSeeking(false))
  }
  const { title, matches, attack: caption, counter, max } = arenas[kind]
  const left = game[counter]
  const event = kind === 'even' && weeklyEvent ? weeklyEvent : undefined
  const season = kind === 'class' ? undefined : event ? event.season : own.season
  const ends = Number(event ? event.date_cron_ends : own.season_ends)
  const isPointed = game.tutorialArena === steps.attack || game.tutorialStage === stages.attack
  return (
    <View style={[styles.column, { gap: 1.5 * u }]}>
      <ArenaStanding score={scoreOf(own, kind)} place={place} giftButton={giftButton} />
      <Panel kind="night" style={[styles.row, { height: 9.8 * u, paddingLeft: 2 * u, paddingRight: 0.8 * u }]}>
        <View style={[styles.row, styles.fill, { flexWrap: 'wrap', columnGap: u }]}>
          <Label size={3.6} weight={900} lines={1}>
            {title}
          </Label>
          {season !== undefined && (
            <Label size={3.6} weight={900} color={look.gold} lines={1}>
              {`Season ${season}`}
            </Label>
          )}
        </View>
        {ends > 0 && <TimeLeft key={ends} until={ends} withDays size={3.9} onEnd={() => setScreen('mainMenu')} />}
      </Panel>
      <View style={[styles.row, { gap: 1.2 * u }]}>
        <View style={{ width: 27 * u, alignItems: 'center' }}>
          <Button text="Match List" onPress={() => showModal(matches)} style={{ alignSelf: 'stretch' }} />
          <Label size={2.9} outline lines={1}>
            {`Extra Attacks: ${arenaAttacksExtra}`}
          </Label>
        </View>
        <LitPlace name="attack" style={styles.fill}>
          {isSeeking ? (
            <View style={[styles.middle, { height: 14 * u }]}>
              <Spinner size={11} />
            </View>
          ) : (
            <Pulse active={left > 0}>
              <Button
                kind={left > 0 || arenaAttacksExtra > 0 ? 'green' : 'grey'}
                size="big"
                text={`${caption} (${left}/${game[max]})`}
                iconFront={<Picture name="icons/swords" size={9 * u} />}
                onPress={press}
                textStyle={{ fontSize: (kind === 'class' ? 4.4 : 5.6) * u }}
                badge={left > 0 && <Badge kind="gold" />}
                finger={isPointed && <Pointer />}
                style={{ height: 14 * u }}
              />
            </Pulse>
          )}
        </LitPlace>
      </View>
      <ArenaDefenses evenArena={kind === 'even'} />
    </View>
  )
})

const styles = StyleSheet.create({
  join: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  column: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1, minWidth: 0 },
})
