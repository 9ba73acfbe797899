/*
 * Runs the letters window with its three tabs. Received letters live in the game state, while sent
 * ones are fetched when their tab is first chosen and kept in this component. Both go through the
 * same list, and its events come back here to delete, answer or change a letter. In either tab
 * undefined means still waiting and an empty list means no letters, so the two must not be mixed
 * up.
 */
import { useContext, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { SocialWindow } from '../../kit/frames/SocialWindow'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { getSentMessages, setDeletedForUser } from '../../requests/messages'
import { openerOf } from '../../rules/modalProps'
import { readerFields } from '../../rules/social/chatMessages'
import type { PrivateMessage } from '../../rules/social/messageRecords'
import { Letter, type LetterEvents } from './Letter'
import { filterDeleted, isToOne, organizeReply } from './letterRules'
import { type Answered, WriteLetter } from './WriteLetter'

/**
 * blockedUsers is read from view below but not named here, so it has to come in through
 * readerFields.
 */
const fromGame = props(
  'modalProps',
  'privateMessages',
  'deletedBulkMessages',
  ...readerFields,
  'hideModal',
  'setCustom',
  'setPrivateMessages',
  'deletePrivateMessage',
  'addToDeletedBulkMessages',
)
const tabs = [{ text: 'INBOX' }, { text: 'SENT' }, { text: 'COMPOSE' }]
/**
 * These are positions in tabs, so both lines must keep the same order.
 */
const [INBOX, SENT, COMPOSE] = [0, 1, 2]

/** Letters between players: those that came, those that went off, and the one that is being written. */
function Letters(view: Props<typeof fromGame>) {
  const { modalProps, privateMessages, deletedBulkMessages, blockedUsers, hideModal, setCustom } = view
  const game = useContext(GameContext)
  const { ask, tryAgain } = useAsking()
  // A separate asking for the inbox, so that each tab's retry repeats its own request.
  const { ask: askInbox, tryAgain: askInboxAgain } = useAsking()
  const { u } = useLayout()
  // Kept from the first drawing; later changes of modalProps don't move the player to another tab
  // or recipient.
  const [opener] = useState(openerOf<'messages'>(modalProps))
  const [tab, setTab] = useState(opener.messageUser ? COMPOSE : INBOX)
  const [sent, setSent] = useState<PrivateMessage[]>()
  const [answered, setAnswered] = useState<Answered>()
  const [isInboxThere, setInboxThere] = useState(privateMessages.length > 0)

  // What is there when the window opens has been seen.
  const see = () => {
    // Read from game.state, because after fetchInbox the privateMessages of this drawing would
    // still be the old list. An empty inbox saves nothing but still counts as there, which ends
    // the waiting.
    const [newest] = game.state.privateMessages
    if (newest) setCustom({ lastPrivateMessageId: newest.id, animateMessages: false }, null, 'saveGame')
    setInboxThere(true)
  }
  const fetchInbox = async () => {
    // A falsy answer becomes an error, so a failed request offers a retry and is not taken for an
    // empty inbox.
    if (!(await view.setPrivateMessages())) throw new Error('No answer')
  }
  useAtOpening(() => {
    if (isInboxThere) see()
    else askInbox(fetchInbox, see)
  })
  const select = (next: number) => {
    setTab(next)
    // A list already fetched is not asked for again. After a failure sent is still undefined, so
    // choosing the tab once more asks anew.
    if (next !== SENT || sent) return
    // Names whose entry is false are left out: { Bob: true, Eve: false } gives ['Bob'].
    const blocked = Object.keys(blockedUsers).filter(name => blockedUsers[name])
    ask(
      () => getSentMessages(game.state, blocked),
      list => setSent(list.filter(({ id }) => !game.state.deletedBulkMessages[String(id)])),
    )
  }

  const isSent = tab === SENT
  const remove = (message: PrivateMessage) => {
    const { id } = message
    // The letter leaves the screen at once, without waiting for the server, and a failed request
    // is passed over silently. Only a letter to one person is deleted there; one to many is just
    // remembered by its id, which the filters of both lists then use.
    if (isSent) setSent(list => list?.filter(one => one.id !== id))
    else view.deletePrivateMessage(id)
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
      setAnswered({ id, reply_id, toUser: from_username, clan: from_clan, quoted: organizeReply(message, from_username) })
      setTab(COMPOSE)
    },
    // Builds a new list from the current state and replaces only the letter with this id. Sent
    // letters are held elsewhere and are not touched.
    change: (id, change) =>
      game.update({ privateMessages: game.state.privateMessages.map(one => (one.id === id ? { ...one, ...change } : one)) }),
  }
  const inbox = isInboxThere ? filterDeleted(privateMessages, deletedBulkMessages, view) : undefined
  const letters = isSent ? sent : inbox
  // The key on LetterList gives each tab a list of its own, so the scroll position and unfolded
  // letters of one don't carry over to the other.
  return (
    <SocialWindow tabs={tabs} selected={tab} onSelect={select} onClose={hideModal}>
      {tab === COMPOSE ? (
        <WriteLetter opener={opener} answered={answered} setAnswered={setAnswered} />
      ) : letters?.length === 0 ? (
        <View style={[styles.room, { paddingTop: 20 * u }]}>
          <Empty
            large
            text={isSent ? 'No letters sent yet.' : 'No letters yet.'}
            more="Write to a friend, and I will deliver your letter!"
            button={{ text: 'Write a Letter', icon: 'icons/envelope', onPress: () => setTab(COMPOSE) }}
          />
        </View>
      ) : letters ? (
        <LetterList key={tab} letters={letters} isSent={isSent} events={events} />
      ) : (
        <Waiting tryAgain={isSent ? tryAgain : askInboxAgain} size={14} />
      )}
    </SocialWindow>
  )
}

export default withGame(fromGame, Letters)

function LetterList({ letters, isSent, events }: { letters: PrivateMessage[]; isSent: boolean; events: LetterEvents }) {
  const { u } = useLayout()
  return (
    <FlatList
      bounces={false}
      data={letters}
      keyExtractor={({ id }) => String(id)}
      initialNumToRender={5}
      contentContainerStyle={{ padding: 1.8 * u, gap: 1.6 * u }}
      renderItem={({ item }) => <Letter message={item} isSent={isSent} events={events} />}
    />
  )
}

const styles = StyleSheet.create({
  // The beast stands on the floor of the cabin.
  room: { flex: 1 },
})
