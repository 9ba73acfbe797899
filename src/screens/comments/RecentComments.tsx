import { useContext, useEffect, useRef, useState } from 'react'
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { alert, Button, Label, look, Panel, SwitchComponent, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { whyFailed } from '../../requests/ask'
import { getRecentComments } from '../../requests/comments'
import { openerOf } from '../../rules/modalProps'
import { readerFields } from '../../rules/social/chatMessages'
import type { CommentList, CommentListName, CommentRecord, CommentsView } from '../../rules/social/messageRecords'
import { Comment, type CommentEvents, UNTIL_DRAWN } from './Comment'
import { getCommentInfo, readableComments, sortComments } from './commentOrder'

const fromGame = props('modalProps', 'username', 'showModal', 'setScreen', ...readerFields)

const pageSize = { newest: 10, best: 20 }

/** What players write about all items of the course: the newest or the best, of everybody or the player's own. */
function RecentComments({ modalProps, username, showModal, setScreen, ...reader }: Props<typeof fromGame>) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const { u } = useLayout()
  const list = useRef<FlatList>(null)
  const { backData } = openerOf<'recentComments'>(modalProps)
  const [view, setView] = useState<CommentsView>(backData ?? { isRecent: true, isOwn: false, lists: {} })
  const [isBusy, setBusy] = useState(false)
  const { isRecent, isOwn, lists } = view
  const order = isRecent ? 'newest' : 'best'
  const name: CommentListName = `${order}${isOwn ? 'Own' : 'OfAll'}`
  const shown = lists[name]

  const add = (comments: CommentRecord[], more?: Omit<CommentList, 'comments'>) =>
    setView(now => {
      const { comments: before = [], ...old } = now.lists[name] ?? { isComplete: false }
      const sorted = sortComments([...before, ...comments], isRecent, isOwn ? username : undefined)
      return { ...now, lists: { ...now.lists, [name]: { ...old, ...more, comments: sorted } } }
    })
  const read = async () => {
    const { timestamp = null, likes = null } = shown ?? {}
    const asked = { isTop: !isRecent, onlyUser: isOwn && username, afterTimestamp: timestamp, afterLikes: isRecent ? null : likes }
    const page = await owner.reply(getRecentComments(game.state, asked))
    const { count, ...next } = getCommentInfo(page)
    add(page, { isComplete: count !== pageSize[order], ...next })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each list is begun when it is first shown.
  useEffect(() => {
    if (!shown) ask(read, () => {})
  }, [name])
  const readMore = () => {
    setBusy(true)
    read()
      .catch(error => alert(whyFailed(error, 'Unable to get new comments, check your internet and try again.')))
      .finally(() => setBusy(false))
  }

  const events: CommentEvents = {
    change: (id, change) =>
      setView(now => ({
        ...now,
        lists: Object.fromEntries(
          Object.entries(now.lists).map(([name, listed]) => [
            name,
            { ...listed, comments: listed.comments.map(one => (one.id === id ? { ...one, ...change } : one)) },
          ]),
        ),
      })),
    addReply: reply => add([reply]),
    openProfile: ({ author, beast }) => showModal('userProfile', { username: author, img: beast, back: 'recentComments', backData: view }),
    startWriting: comment => owner.after(UNTIL_DRAWN, () => list.current?.scrollToItem({ item: comment, animated: true })),
  }
  const head: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }
  return (
    <View style={{ flex: 1, gap: 1.6 * u }}>
      <View style={head}>
        <SwitchComponent
          leftTitle="Top"
          rightTitle="Recent"
          value={isRecent}
          onValueChange={() => setView({ ...view, isRecent: !isRecent })}
          style={{ width: 46 * u }}
        />
        <Panel kind="night" style={{ paddingHorizontal: 4 * u, paddingVertical: 1.2 * u }}>
          <Label size={4} weight={900}>
            {isRecent ? 'Recent' : 'Top'}
          </Label>
        </Panel>
        <SwitchComponent
          leftTitle="Yours"
          rightTitle="All"
          value={!isOwn}
          onValueChange={() => setView({ ...view, isOwn: !isOwn })}
          style={{ width: 46 * u }}
        />
      </View>
      <FlatList
        key={name}
        ref={list}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        data={shown && readableComments(shown.comments, reader)}
        keyExtractor={({ id }) => String(id)}
        onScrollToIndexFailed={() => {}}
        contentContainerStyle={[{ gap: 1.6 * u, paddingBottom: u }, styles.list]}
        renderItem={({ item: comment }) => (
          <View>
            {!comment.parent_id && <ItemTab comment={comment} />}
            <Comment comment={comment} vocabId={comment.vocab_id ?? ''} events={events} isRanked={!isRecent} />
          </View>
        )}
        ListEmptyComponent={
          <View style={styles.middle}>
            {shown ? (
              <Empty
                large
                text="No comments found. Go to the vocab section and click the 'I' to comment."
                button={{ text: 'Vocab', icon: 'icons/book', onPress: () => setScreen('commonWords') }}
              />
            ) : (
              <Waiting tryAgain={tryAgain} size={14} />
            )}
          </View>
        }
        ListFooterComponent={
          shown && !shown.isComplete ? (
            <Button text="Read More Comments" loading={isBusy} onPress={readMore} style={{ alignSelf: 'center', width: 56 * u }} />
          ) : null
        }
      />
    </View>
  )
}

export default withGame(fromGame, RecentComments)

/** The item that a comment is about stands on the edge of its bubble. */
function ItemTab({ comment: { spanish, english, translated, type } }: { comment: CommentRecord }) {
  const { u } = useLayout()
  const tab: ViewStyle = {
    alignSelf: 'flex-start',
    maxWidth: '80%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 1.2 * u,
    marginLeft: 17.4 * u,
    marginBottom: -0.4 * u,
    paddingHorizontal: 2 * u,
    paddingVertical: u,
    borderTopLeftRadius: 2 * u,
    borderTopRightRadius: 2 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View style={tab}>
      <Label verbatim size={3.6} weight={800}>
        {spanish}
      </Label>
      <Label verbatim size={3.6} weight={900} color={look.gold}>
        {english}
      </Label>
      {type === 'grammar' && !!translated && (
        <Label verbatim size={3.2}>
          {translated}
        </Label>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
