import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Frame, PopUp, soundPlayer, useLayout } from '../../kit'
import { useRemote } from '../../platform/remote'
import Business from './Business'
import Conversations from './Conversations'
import { Stall, Standing } from './StreetThings'
import TraderModal from './TraderModal'

const titles = { trader: 'Trader', girl: 'Lyss', guy: 'Liam', business: 'Your Shop' }
/** Whom or what the player has pressed. */
export type TownContent = keyof typeof titles

type Props = { content?: TownContent; isVisible: boolean; isLocked: boolean; onClose: () => void }

/** The town's one window. */
export function TownDialog({ content, isVisible, isLocked, onClose }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { globalVolume } = useRemote()
  const leave = () => {
    soundPlayer.playClick(null, globalVolume)
    onClose()
  }
  const frame: ViewStyle = { width: responsiveWidth(93), height: Math.min(responsiveHeight(87), 100 * u), marginTop: responsiveHeight(4) }
  return (
    <PopUp isVisible={isVisible} onBackdropPress={isLocked ? undefined : leave}>
      {content && (
        <Frame
          title={titles[content]}
          onClose={isLocked ? undefined : onClose}
          ground="town"
          style={frame}
          contentStyle={{ paddingTop: 9 * u }}
        >
          {content === 'business' ? (
            <Business />
          ) : (
            <Visit who={titles[content]}>
              {content === 'trader' ? <TraderModal hideModal={onClose} /> : <Conversations speaker={content} hideModal={onClose} />}
            </Visit>
          )}
        </Frame>
      )}
    </PopUp>
  )
}

/** Somebody of the town on the left, and what they are good for on the right. */
function Visit({ who, children }: { who: string; children: ReactNode }) {
  const { u, responsiveWidth } = useLayout()
  const width = Math.min(46 * u, responsiveWidth(22))
  return (
    <View style={[styles.row, { gap: 2.6 * u }]}>
      <View style={[styles.portrait, { width }]}>
        {who === 'Trader' && <Stall size={width * 1.1} style={{ position: 'absolute', bottom: 15 * u, left: -width * 0.05 }} />}
        <View style={{ marginBottom: 2.6 * u }}>
          <Standing who={who} size={width * 1.08} />
        </View>
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  portrait: { alignItems: 'center', justifyContent: 'flex-end' },
  content: { flex: 1, minWidth: 0 },
})
