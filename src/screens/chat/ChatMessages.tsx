import { memo, useCallback, useContext, useMemo } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { isNewestFirst } from '../../game/messageOrder'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import type { ModalProps } from '../../rules/modalProps'
import { insertIntoArray, readableOf, readerFields, sortChatMessages } from '../../rules/social/chatMessages'
import { rooms } from '../../rules/social/chatRooms'
import type { ChatMessage } from '../../rules/social/messageRecords'
import { ChatChallengeBar } from './ChatChallengeBar'
import { ChatLine, type OpenProfile } from './ChatLine'

const fromGame = props('globalMessages', 'classMessages', 'clanMessages', 'practiceMessages', 'showModal', ...readerFields)
type Own = { tab: number; opener: ModalProps['chat'] /** While nothing is being asked. */; tryAgain?: () => void }
type Row = ChatMessage | 'challenges'

const keyOf = (row: Row): string => (row === 'challenges' ? row : String(row.id ?? `own ${row.timestamp}`))

/** The words of a room, the newest at the bottom, and among them how the latest challenges ended. */
function Messages({
  tab,
  opener,
  tryAgain,
  showModal,
  blockedUsers,
  showChat,
  showPrivateMessages,
  ...lists
}: Props<typeof fromGame> & Own) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const room = rooms[tab] ?? 'global'
  const messages = room === 'news' ? false : lists[`${room}Messages`]
  const { normal, challenges, rows } = useMemo(() => {
    const { normal, challenges, firstIndex } = sortChatMessages(messages)
    const rows = insertIntoArray<Row>(readableOf(normal, { blockedUsers, showChat, showPrivateMessages }), 'challenges', firstIndex)
    return { normal, challenges, rows: isNewestFirst(room) ? rows : [...rows].reverse() }
  }, [messages, blockedUsers, showChat, showPrivateMessages, room])

  const openProfile = useCallback<OpenProfile>(
    (username, more) => showModal('userProfile', { username, back: 'chat', tabSelected: tab, clan: opener.clan, ...more }),
    [showModal, tab, opener],
  )

  if (normal.length === 0) {
    if (!messages || !tryAgain) return <Waiting tryAgain={tryAgain} size={14} />
    return (
      <View style={styles.empty}>
        <Empty large text="This chat is empty." />
      </View>
    )
  }
  return (
    <FlatList
      key={room}
      inverted
      bounces={false}
      keyboardShouldPersistTaps="handled"
      data={rows}
      keyExtractor={keyOf}
      initialNumToRender={6}
      windowSize={9}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 20 }}
      contentContainerStyle={{ paddingHorizontal: 1.8 * u, paddingVertical: 2 * u }}
      renderItem={({ item }) => (
        <View style={{ paddingVertical: 0.8 * u }}>
          {item === 'challenges' ? (
            <ChatChallengeBar challenges={challenges} openProfile={openProfile} />
          ) : (
            <ChatLine message={item} tab={tab} game={game} openProfile={openProfile} />
          )}
        </View>
      )}
    />
  )
}

export const ChatMessages = memo(withGame(fromGame, Messages))

const styles = StyleSheet.create({ empty: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
