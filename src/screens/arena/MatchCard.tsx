import { type ReactNode, useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Beast, Label, look, Panel, Picture, Sign, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { RowButton } from '../../kit/buttons/RowButton'
import { Tile } from '../../kit/pictures/PictureTile'
import { rowColors } from '../../kit/tables/columns'
import { RowAction } from '../../kit/tables/RowAction'
import { interpretStatus } from '../../rules/battles/arenaMatches'
import type { MatchRecord } from '../../rules/battles/battleRecords'
import { now, SECOND } from '../../rules/clock'
import { mayRead } from '../../rules/social/chatMessages'
import { spellRight } from '../../rules/texts/spelling'
import { fromNow } from '../../rules/texts/timeTexts'

/** Shares of the width: a name of fifteen letters has room on the smallest phone. */
const columns = [
  { title: 'Attacker', share: 2.45, isLeft: true },
  { title: '', share: 0.4 },
  { title: 'Defender', share: 2.5, isLeft: true },
  { title: 'Status', share: 1.3 },
  { title: 'Match', share: 0.9 },
  { title: 'Life %', share: 1.05 },
  { title: 'When', share: 1 },
  { title: '+/-', share: 0.85 },
]

/** Of a card in a short list, in u: there is room for whole beasts. */
type Size = { tall?: number }

function Columns({ cells, tall }: Size & { cells: readonly ReactNode[] }) {
  const { u } = useLayout()
  return columns.map(({ title, share, isLeft }, place) => (
    <View key={title} style={[styles.cell, { flex: share }, isLeft && !tall && [styles.left, { paddingRight: 1.8 * u }]]}>
      {cells[place]}
    </View>
  ))
}

export function MatchTitles({ tall }: Size) {
  const { u } = useLayout()
  const titles = columns.map(({ title }) => (
    <Label key={title} size={2.9} weight={800} color={look.mist} lines={1}>
      {title}
    </Label>
  ))
  return (
    <Panel kind="night" style={[styles.row, { height: 5.6 * u, paddingHorizontal: 1.8 * u, marginBottom: 1.2 * u }]}>
      <Columns cells={titles} tall={tall} />
    </Panel>
  )
}

/** Where nothing has been decided yet. */
const QUIET = '#b3a58c'
const colors = { open: '#ffd27a', won: '#8fdc78', lost: '#c9c3da' }

type Props = Size & {
  match: MatchRecord
  username: string
  /** A battle of two others: the winner stands out, otherwise the player. */
  isPair: boolean
  onPress: () => void
}

/** A battle, with both beasts face to face. */
export function MatchCard({ match, username, isPair, tall, onPress }: Props) {
  const { u } = useLayout()
  const { winner, a_username, d_username, a_won, d_won, a_percent, d_percent } = match
  const isWon = winner === username
  const color = isPair || !winner ? look.paper : isWon ? rowColors.won : rowColors.lost
  const card: ViewStyle = {
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: color,
    boxShadow: `inset 0 ${-0.9 * u}px 0 rgba(59,29,110,.16)`,
    paddingHorizontal: 1.3 * u,
    paddingBottom: 0.9 * u,
    marginBottom: 1.2 * u,
  }
  const fighter = (name: string, img: string, reverse: boolean) => (
    <View style={[tall ? styles.cell : styles.row, styles.fighter, { gap: (tall ? 0.6 : 1) * u }]}>
      {tall ? (
        <StandingBeast beast={img} size={(tall - 9) * u} reverse={reverse} />
      ) : (
        <Tile size={11} color={!winner ? colors.open : winner === name ? colors.won : colors.lost}>
          <Beast beast={img} type="face" size={9.6 * u} reverse={reverse} />
        </Tile>
      )}
      <Name name={name} isOwn={name === username} isHeavy={name === (isPair ? winner : username)} />
    </View>
  )
  const pair = (attacker: string | number, to: string, defender: string | number) => (
    <Label size={3.7} color={winner ? look.ink : QUIET} align="center" lines={1}>
      <Heavy isHeavy={winner === a_username}>{attacker}</Heavy>
      {to}
      <Heavy isHeavy={winner === d_username}>{defender}</Heavy>
    </Label>
  )
  return (
    <RowButton onPress={onPress} style={card}>
      <View style={[styles.row, { height: (tall ?? 13.4) * u }]}>
        <Columns
          tall={tall}
          cells={[
            fighter(a_username, match.a_img, true),
            <Arrow key="to" />,
            fighter(d_username, match.d_img, false),
            match.results ? (
              <RowAction key="status" text={interpretStatus(match.status)} onPress={onPress} />
            ) : (
              <Status key="status" isOpen={!winner} isTall={!!tall} text={interpretStatus(match.status)} />
            ),
            pair(a_won ?? '', ' - ', d_won ?? ''),
            pair(shortPercent(a_percent), '-', shortPercent(d_percent)),
            <Label key="when" size={3} weight={700} color={look.soft} align="center" lines={2}>
              {fromNow(Math.min(-1, match.updated * SECOND - now()))}
            </Label>,
            isPair || match.clan_war ? (
              <Picture key="points" name="ui/home_page/clan-wars" size={7 * u} label="Clan war" />
            ) : (
              <Label key="points" size={5.2} weight={900} color={!winner ? QUIET : isWon ? '#1d7a2a' : '#c1271f'} lines={1}>
                {pointsOf(match, username)}
              </Label>
            ),
          ]}
        />
      </View>
      <Words match={match} username={username} />
    </RowButton>
  )
}

const Heavy = ({ isHeavy, children }: { isHeavy: boolean; children: string | number }) => (
  <Label size={3.7} weight={isHeavy ? 900 : 700} color={look.ink}>
    {children}
  </Label>
)

/** The player's own is navy, as in every table. */
function Name({ name, isOwn, isHeavy }: { name: string; isOwn: boolean; isHeavy: boolean }) {
  const { u } = useLayout()
  const plate: ViewStyle = { borderRadius: 2 * u, paddingHorizontal: 1.4 * u, paddingVertical: 0.7 * u, backgroundColor: look.pill }
  return (
    <View style={[styles.name, isOwn && plate]}>
      <Label size={3.7} weight={isHeavy ? 900 : 700} color={isOwn ? look.white : look.ink} lines={1} verbatim>
        {name}
      </Label>
    </View>
  )
}

/** From the attacker to the defender. */
function Arrow() {
  const { u } = useLayout()
  const disc: ViewStyle = {
    width: 5 * u,
    height: 5 * u,
    borderRadius: 5 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: '#e5483f',
    justifyContent: 'center',
  }
  return (
    <View style={[styles.cell, disc]}>
      <Sign name="right" size={2.6} outline={false} />
    </View>
  )
}

/** How far a battle is that can't be looked at yet: what waits for somebody has a sign. */
function Status({ isOpen, isTall, text }: { isOpen: boolean; isTall: boolean; text: string }) {
  const { u } = useLayout()
  const plate: ViewStyle = { padding: (isTall ? 0.8 : 0.4) * u, borderRadius: 2 * u, backgroundColor: '#ffe6ad' }
  return (
    <View style={[styles.cell, isOpen && plate]}>
      {isOpen && <Picture name="icons/hourglass" size={(isTall ? 6 : 4.2) * u} />}
      <Label size={3} weight={900} color={isOpen ? look.won : look.ink} align="center" lines={2}>
        {text}
      </Label>
    </View>
  )
}

const shortPercent = (percent?: number | null): string => (percent == null ? '' : String(Math.round(percent * 100) / 100))

/** What the battle has brought the player, or cost. */
function pointsOf({ winner, w_points, l_points }: MatchRecord, username: string): string {
  const [sign, points] = winner === username ? ['+', w_points] : ['-', l_points]
  return points === 0 ? '0' : sign + (points ?? '')
}

/** What the other side has said. */
function Words({ match, username }: Pick<Props, 'match' | 'username'>) {
  const { u } = useLayout()
  const { state } = useContext(GameContext)
  const { a_username, d_username, a_message, d_message, winner } = match
  const isAttacker = username === a_username
  const [speaker, message] = isAttacker ? [d_username, d_message] : [a_username, a_message]
  if (!message || !mayRead(state, 'chat', speaker)) return null
  const after = isAttacker ? (winner === d_username ? 'winning' : 'losing') : 'attacking'
  return (
    <View style={[styles.row, styles.words, { borderRadius: 2 * u, paddingHorizontal: 2 * u, paddingVertical: 0.8 * u }]}>
      <Label size={3.2} weight={900} color={look.ink} lines={1}>
        {`${speaker} said after ${after}: `}
      </Label>
      <Label size={3.2} color={look.ink} lines={1} verbatim>
        {`"${spellRight(message)}"`}
      </Label>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { minWidth: 0, alignItems: 'center' },
  left: { alignItems: 'flex-start' },
  fighter: { maxWidth: '100%' },
  name: { flexShrink: 1, minWidth: 0 },
  words: { backgroundColor: 'rgba(255,253,244,.75)', alignSelf: 'flex-start', maxWidth: '100%' },
})
