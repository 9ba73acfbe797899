import { type ReactNode, useContext } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props as GameProps, type props } from '../../game/withGame'
import { Badge, Button, Label, look, Panel, Picture, Switch, useLayout, useTexts } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { makeStringArray, removeDuplicates, WINS } from '../../rules/contests/clanWars'
import { CLAN_WARS_JOIN_LVL } from '../../rules/levelGates'
import { mayRead } from '../../rules/social/chatMessages'
import { Banner } from './Banner'
import { pages } from './ClanWarsTabs'
import type { Clan } from './useClan'

type Given = GameProps<ReturnType<typeof props<'username' | 'warDefenses' | 'curBeast' | 'animateClanChat' | 'showModal' | 'setCustom'>>>
type Props = Given & { visit: Clan; page: number; open: (page: number) => void }

/** Who the clan is, and what it wants from the player. */
export function ClanOverview(props: Props) {
  const { visit, animateClanChat, showModal, setCustom } = props
  const { u } = useLayout()
  const { clan, data } = visit
  if (!clan || !data) return <Join {...props} />
  const openChat = () => {
    showModal('chat', { clan })
    setCustom('animateClanChat', false, 'saveGame')
  }
  return (
    <View style={{ flex: 1, gap: 1.4 * u }}>
      <Button
        text="Clan Chat"
        icon={<Picture name="icons/chat" size={5.6 * u} />}
        badge={animateClanChat && <Badge />}
        onPress={openChat}
      />
      <ScrollView style={styles.scroll} contentContainerStyle={{ gap: 1.4 * u }} showsVerticalScrollIndicator={false}>
        <Card visit={visit} />
        <Night style={styles.row}>
          <Label size={3} weight={800} lines={1} style={{ flex: 1 }} onPress={visit.toggleReady}>
            {'Participate in next war'}
          </Label>
          <Switch value={!!data.ready_for_clanwar} onValueChange={visit.toggleReady} label="Participate in next war" />
        </Night>
        <Requests {...props} />
      </ScrollView>
      <WarAction {...props} />
    </View>
  )
}

const Night = ({ children, style }: { children: ReactNode; style?: ViewStyle }) => {
  const { u } = useLayout()
  return (
    <Panel kind="night" style={[{ paddingHorizontal: 1.8 * u, paddingVertical: 1.4 * u, gap: 0.6 * u }, style]}>
      {children}
    </Panel>
  )
}

function Card({ visit: { data = {} } }: Pick<Props, 'visit'>) {
  const { u } = useLayout()
  const { state } = useContext(GameContext)
  const line = (label: string, value: ReactNode) => (
    <View style={[styles.row, { gap: 0.8 * u, flexWrap: 'wrap' }]}>
      <Label size={3.1} color={look.mist}>
        {label}
      </Label>
      <Label size={3.1} weight={900} verbatim style={{ flexShrink: 1 }}>
        {value}
      </Label>
    </View>
  )
  return (
    <Night>
      <View style={[styles.row, { gap: 1.6 * u }]}>
        <Banner name={data.clan} size={13 * u} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Label size={4.4} weight={900} lines={2} verbatim>
            {data.clan}
          </Label>
          <Label size={3.4} weight={900} color={look.gold}>
            {`${data.wins ?? 0}-${data.losses ?? 0}-${data.ties ?? 0}`}
          </Label>
        </View>
      </View>
      {!!data.slogan && mayRead(state, 'chat', data.leader) && (
        <Label size={2.9} color={look.mist} verbatim>
          {data.slogan}
        </Label>
      )}
      {line('Leader:', data.leader)}
      {!!data.admins && line('Admins:', makeStringArray(data.admins).join(', '))}
      <View style={[styles.row, { gap: 0.8 * u }]}>
        <Label size={3.4} weight={900}>
          {`${data.count ?? 0}/${data.max_count ?? 0}`}
        </Label>
        <Label size={3.1} color={look.mist}>
          {'Members'}
        </Label>
      </View>
    </Night>
  )
}

function Requests({ visit, username, showModal }: Props) {
  const { u } = useLayout()
  const names = removeDuplicates(makeStringArray(visit.data?.pending_requests))
  if (names.length === 0) return null
  const decides = visit.admins.includes(username)
  const tool = (text: string, onPress: () => void, kind: 'blue' | 'pale' = 'pale') => (
    <Button text={text} kind={kind} onPress={onPress} style={{ minHeight: 7 * u, paddingHorizontal: 1.2 * u }} />
  )
  return (
    <Night>
      <Label size={3.4} weight={900} color={look.gold}>
        {'Pending Requests'}
      </Label>
      {names.map(name => (
        <View key={name} style={{ gap: 0.8 * u, marginBottom: decides ? u : 0 }}>
          <View style={[styles.row, { gap: 0.8 * u }]}>
            <Label size={3.3} weight={800} lines={1} verbatim style={styles.fill}>
              {name}
            </Label>
            {decides && tool('Info', () => showModal('userProfile', { username: name }))}
          </View>
          {decides && (
            <View style={[styles.row, { gap: 0.8 * u }]}>
              <View style={styles.fill}>{tool('Accept', () => void visit.members.accept(name), 'blue')}</View>
              <View style={styles.fill}>{tool('Reject', () => void visit.members.reject(name))}</View>
            </View>
          )}
        </View>
      ))}
    </Night>
  )
}

/** What is next in the war. On the war's own page the same button stands larger. */
function WarAction({ visit, warDefenses, page, curBeast }: Props) {
  const { u } = useLayout()
  const { canAttack, awaited, result, attack, defend } = visit.war
  const quiet = page === pages.bosses || page === pages.league
  const action = (text: string, onPress: () => void, badge?: ReactNode) =>
    page !== pages.war && (
      <Button
        text={text}
        size={quiet ? 'small' : 'big'}
        kind={quiet ? 'blue' : 'green'}
        iconFront={<Picture name={text === 'Attack' ? 'icons/swords' : 'icons/shield'} size={(quiet ? 5 : 8) * u} />}
        onPress={onPress}
        badge={badge}
      />
    )
  if (canAttack) return action('Attack', attack)
  if (warDefenses.length > 0) return action('Defend', defend, <Badge />)
  const text = awaited
    ? awaited === 1
      ? 'Awaiting 1 opponent attack'
      : `Awaiting ${awaited} opponent attacks`
    : result &&
      (result.userWins >= WINS
        ? `You defeated ${result.enemyName} ${result.userWins}-${result.enemyWins}`
        : `${result.enemyName} defeated you ${result.enemyWins}-${result.userWins}`)
  if (!text) return makeStringArray(visit.data?.pending_requests).length === 0 && <InCamp beast={curBeast.img} size={25} />
  return (
    <Panel kind="night" style={{ padding: 1.6 * u, borderWidth: 0.4 * u, borderColor: look.yellow }}>
      <Label size={3.3} weight={900} color={look.gold} align="center" lines={2}>
        {text}
      </Label>
    </Panel>
  )
}

/** The player's beast on the grass. */
function InCamp({ beast, size }: { beast?: string; size: number }) {
  const { u } = useLayout()
  return (
    <View style={{ alignItems: 'center', paddingBottom: 2 * u }}>
      <StandingBeast beast={beast ?? 'wolf'} size={size * u} reverse />
    </View>
  )
}

function Join({ page, open, curBeast, setCustom }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const [before, after] = texts(`Need Level ${CLAN_WARS_JOIN_LVL} Beast`).split(String(CLAN_WARS_JOIN_LVL))
  const isReady = curBeast.level >= CLAN_WARS_JOIN_LVL
  const found = () => {
    if (isReady) return open(pages.found)
    setCustom('showAlert', `A level ${CLAN_WARS_JOIN_LVL} beast is required to create or join a clan.`)
  }
  return (
    <View style={{ flex: 1, justifyContent: 'space-between' }}>
      <Night style={{ alignItems: 'center', gap: 2 * u, paddingVertical: 2.4 * u }}>
        <Label size={4.2} weight={900} align="center" lines={3}>
          {'Join a clan to participate in wars'}
        </Label>
        {page !== pages.found && <Button text="Create Clan" onPress={found} style={{ alignSelf: 'stretch', minHeight: 10 * u }} />}
        {!isReady && (
          <View style={[styles.row, { gap: 0.8 * u }]}>
            <Label size={3.1} color={look.mist} verbatim>
              {before?.trim()}
            </Label>
            <Label size={3.6} weight={900} color="#ff8a7a">
              {CLAN_WARS_JOIN_LVL}
            </Label>
            <Label size={3.1} color={look.mist} verbatim>
              {after?.trim()}
            </Label>
          </View>
        )}
      </Night>
      <InCamp beast={curBeast.img} size={38} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  scroll: { flex: 1, minHeight: 0 },
  fill: { flex: 1, minWidth: 0 },
})
