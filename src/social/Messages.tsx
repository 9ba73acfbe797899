/*
 * Shows the letters of a player in three tabs and carries out what is done to them. The inbox
 * comes from the game, while the sent letters are fetched on the first visit to their tab and kept
 * in this window. Rows report through one set of events; answering one fills `answered` and moves
 * on to the compose tab, where MessagesSend takes over.
 */
import { useContext, useEffect, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { useOwner } from '../app/owner'
import { GameContext, type Props, props, withGame } from '../app/withGame'
import { alert, Spinner, useLayout } from '../kit'
import type { PrivateMessage } from '../rules/records'
import { filterDeleted, isToOne, organizeReply } from './letters'
import { type Answered, MessagesSend } from './MessagesSend'
import { type LetterEvents, MessagesTableRow } from './MessagesTableRow'
import { getSentMessages, setDeletedForUser } from './privateMessagesApi'
import { SocialWindow } from './SocialWindow'

const fromGame = props(
  ...(['modalProps', 'privateMessages', 'deletedBulkMessages', 'blockedUsers'] as const),
  ...(['hideModal', 'setCustom', 'deletePrivateMessage', 'addToDeletedBulkMessages'] as const),
)
const tabs = [{ text: 'INBOX' }, { text: 'SENT' }, { text: 'COMPOSE' }]
/**
 * These are positions in `tabs`, so both must keep the same order.
 */
const [INBOX, SENT, COMPOSE] = [0, 1, 2]

/** Letters between players: those that came, those that went off, and the one that is being written. */
export function Messages(view: Props<typeof fromGame>) {
  const { modalProps, privateMessages, deletedBulkMessages, blockedUsers, hideModal, setCustom } = view
  const game = useContext(GameContext)
  const owner = useOwner()
  // Kept from the first render, so later changes of modalProps don't touch a letter being written.
  const [opener] = useState<{ messageUser?: string; alreadyInClan?: string | null }>(modalProps || {})
  const [tab, setTab] = useState(opener.messageUser ? COMPOSE : INBOX)
  const [sent, setSent] = useState<PrivateMessage[]>()
  const [answered, setAnswered] = useState<Answered>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is there when the window opens has been seen.
  useEffect(() => {
    // Takes the first letter as the newest; an empty inbox saves nothing.
    const [newest] = privateMessages
    if (newest) setCustom({ lastPrivateMessageId: newest.id, animateMessages: false }, null, 'saveGame')
  }, [])
  const select = (next: number) => {
    setTab(next)
    // A list that has arrived is not fetched again while the window is open.
    if (next !== SENT || sent) return
    // A name can stand in the record with a false value, and such a player is not blocked.
    const blocked = Object.keys(blockedUsers).filter(name => blockedUsers[name])
    owner.reply(getSentMessages(game.state, blocked)).then(
      list => setSent(list.filter(({ id }) => !game.state.deletedBulkMessages[String(id)])),
      // Without an answer it stays with the spinner, and the next visit asks again.
      () => {},
    )
  }

  const isSent = tab === SENT
  const remove = (message: PrivateMessage) => {
    const { id } = message
    // Sent letters live only in this window's state, those of the inbox in the game, so each is
    // taken out where it is kept.
    if (isSent) setSent(list => list?.filter(one => one.id !== id))
    else view.deletePrivateMessage(id)
    // A letter to one player is marked as deleted by a request. For one to many, the id is
    // remembered in the game instead, and both lists are filtered by those ids.
    if (isToOne(message)) setDeletedForUser(game.state, id, isSent).catch(() => {})
    else view.addToDeletedBulkMessages(id)
  }
  const events: LetterEvents = {
    remove: message =>
      alert('Are you sure you want to delete this message?', 'After deleting a conversation, you will not be able to retrieve it again.', [
        { text: 'Delete', kind: 'red', onPress: () => remove(message) },
        { text: 'Cancel', cancels: true },
      ]),
    answer: ({ id, reply_id, from_username, from_clan, message }) => {
      // The quoted text is prepared here, with the sender's name, so the compose tab gets
      // everything it needs at once.
      setAnswered({ id, reply_id, toUser: from_username, clan: from_clan, quoted: organizeReply(message, from_username) })
      setTab(COMPOSE)
    },
    // Reads the letters from the game at the time of the call, not from this render, so changes
    // made in between are kept. Only the inbox is changed, not `sent`.
    change: (id, change) =>
      game.update({ privateMessages: game.state.privateMessages.map(one => (one.id === id ? { ...one, ...change } : one)) }),
  }
  // This is undefined only while the sent letters haven't arrived, which brings up the spinner; an
  // empty list is still shown as a list.
  const letters = isSent ? sent : filterDeleted(privateMessages, deletedBulkMessages, blockedUsers)
  return (
    <SocialWindow tabs={tabs} selected={tab} onSelect={select} onClose={hideModal}>
      {tab === COMPOSE ? (
        <MessagesSend opener={opener} answered={answered} setAnswered={setAnswered} />
      ) : letters ? (
        <Letters key={tab} letters={letters} isSent={isSent} events={events} />
      ) : (
        <View style={styles.middle}>
          <Spinner size={14} />
        </View>
      )}
    </SocialWindow>
  )
}

export default withGame(fromGame, Messages)

/**
 * The tab is its key above, so switching between inbox and sent builds a new list and the scroll
 * position isn't carried over.
 */
function Letters({ letters, isSent, events }: { letters: PrivateMessage[]; isSent: boolean; events: LetterEvents }) {
  const { u } = useLayout()
  return (
    <FlatList
      bounces={false}
      data={letters}
      keyExtractor={({ id }) => String(id)}
      initialNumToRender={5}
      contentContainerStyle={{ padding: 1.8 * u, gap: 1.6 * u }}
      renderItem={({ item }) => <MessagesTableRow message={item} isSent={isSent} events={events} />}
    />
  )
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
