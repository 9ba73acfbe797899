import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, Picture, Sign, useLayout } from '../../kit'
import type { ArenaResultRow, MatchRecord } from '../../rules/battles/battleRecords'
import { openerOf } from '../../rules/modalProps'
import { FighterColumn } from './FighterColumn'
import { MatchAnswers } from './MatchAnswers'

const fromGame = props('whichModal', 'modalProps', 'showModal')
type Own = { match: MatchRecord; results: readonly ArenaResultRow[]; setShowMatch: () => void }

/** One battle: both fighters, and every question between them. */
export const ArenaMatch = withGame(fromGame, ({ match, results, setShowMatch, ...game }: Own & Props<typeof fromGame>) => {
  const { whichModal: back, modalProps, showModal } = game
  const { u, width } = useLayout()
  // Profiles and pictures lead back to this list, with what it was opened with.
  const way = { back: back || undefined, modalProps: openerOf<'arenaMatchList'>(modalProps) }
  const open = (username: string, img?: string) => showModal('userProfile', { username, img, ...way })
  const share = () => showModal('shareMatch', { match, view: <MatchPicture match={match} results={results} />, ...way })
  const fighter = { match, onPress: open, size: 32, style: { width: width * 0.185 } }
  return (
    <View style={[styles.row, { gap: 1.6 * u }]}>
      <CornerButton sign="back" onPress={setShowMatch} style={{ top: -9.4 * u, left: 0 }} />
      <Button
        text="Share "
        icon={<Sign name="share" size={4.4} />}
        onPress={share}
        style={{ position: 'absolute', right: 2 * u, top: -9.6 * u, width: 25 * u, zIndex: 10 }}
      />
      <FighterColumn {...fighter} side="attacker" />
      <View style={[styles.middle, { marginTop: 1.6 * u }]}>
        <Picture name="logo" style={{ height: 10 * u, width: 20 * u, opacity: 0.8 }} />
        <MatchAnswers results={results} />
      </View>
      <FighterColumn {...fighter} side="defender" />
    </View>
  )
})

/** The card is narrow: everything on it is drawn larger, and then made smaller as a whole. */
const CARD = 0.6

/** The same for a card that stands upright. It fills its parent. */
function MatchPicture({ match, results }: Pick<Own, 'match' | 'results'>) {
  const { u } = useLayout()
  const half = { match, size: 38, style: styles.half }
  const share = `${100 / CARD}%` as const
  const frame: ViewStyle = { width: share, height: share, borderWidth: 1.5 * u, borderRadius: 5 * u, padding: 1.6 * u, gap: 1.6 * u }
  return (
    <View style={[styles.card, frame]}>
      <View style={[styles.fighters, { height: 68 * u, gap: u }]}>
        <FighterColumn {...half} side="attacker" />
        <FighterColumn {...half} side="defender" />
        <Label size={13} outline color="#ff6f61" align="center" style={{ position: 'absolute', left: 0, right: 0, top: 24 * u }}>
          {'VS'}
        </Label>
      </View>
      <Picture name="logo" style={{ height: 11 * u, width: 28 * u, alignSelf: 'center' }} />
      <MatchAnswers results={results} height={Math.min(7.2, 62 / Math.max(1, results.length))} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0 },
  middle: { flex: 1, alignItems: 'center', minWidth: 0 },
  card: {
    position: 'absolute',
    left: 0,
    top: 0,
    overflow: 'hidden',
    backgroundColor: '#e3cba6',
    borderColor: '#f2b23a',
    transformOrigin: 'top left',
    transform: [{ scale: CARD }],
  },
  fighters: { flexDirection: 'row' },
  half: { flex: 1 },
})
