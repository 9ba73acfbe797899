import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../app/withGame'
import { Button, CornerButton, Picture, Sign, useLayout } from '../kit'
import type { ArenaResultRow, MatchRecord } from '../rules/records'
import { Exchanges } from './Exchanges'
import { FighterColumn } from './FighterColumn'

const fromGame = props('whichModal', 'modalProps', 'showModal')
type Own = { match: MatchRecord; results: readonly ArenaResultRow[]; setShowMatch: () => void }

/** One battle: both fighters, and every question between them. */
export const ArenaMatchListItem = withGame(fromGame, ({ match, results, setShowMatch, ...game }: Own & Props<typeof fromGame>) => {
  const { whichModal: back, modalProps, showModal } = game
  const { u, width } = useLayout()
  // Profiles and pictures lead back to this list, with what it was opened with.
  const way = { back, modalProps: modalProps || undefined }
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
        <Exchanges results={results} />
      </View>
      <FighterColumn {...fighter} side="defender" />
    </View>
  )
})

/** The same for a card that stands upright. It fills its parent. */
export function MatchPicture({ match, results }: Pick<Own, 'match' | 'results'>) {
  const { u } = useLayout()
  const half = { match, size: 24, style: styles.half }
  return (
    <View style={styles.card}>
      <View style={[styles.fighters, { height: 44 * u }]}>
        <FighterColumn {...half} side="attacker" />
        <FighterColumn {...half} side="defender" />
      </View>
      <Picture name="logo" style={{ height: 9 * u, width: 20 * u, alignSelf: 'center' }} />
      <Exchanges results={results} height={Math.min(7.2, 60 / Math.max(1, results.length))} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0 },
  middle: { flex: 1, alignItems: 'center', minWidth: 0 },
  card: { flex: 1 },
  fighters: { flexDirection: 'row' },
  half: { flex: 1 },
})
