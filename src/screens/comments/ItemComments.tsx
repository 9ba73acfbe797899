import { useContext, useEffect, useRef, useState } from 'react'
import { FlatList, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Picture, Rays, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { useAsking } from '../../platform/asking'
import { useOwner } from '../../platform/owner'
import { written, writtenText } from '../../questions/written'
import { getComments } from '../../requests/comments'
import type { DiscussedItem } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import { openerOf } from '../../rules/modalProps'
import { mayRead, readerFields } from '../../rules/social/chatMessages'
import type { CommentRecord } from '../../rules/social/messageRecords'
import { Comment, type CommentEvents, UNTIL_DRAWN } from './Comment'
import { CreateComment } from './CreateComment'
import { readableComments, sortComments } from './commentOrder'

const fromGame = props('modalProps', 'showModal', ...readerFields)

/** An item of the course with what players have written about it. */
function ItemComments({ modalProps, showModal, ...reader }: Props<typeof fromGame>) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const { u, height, responsiveHeight } = useLayout()
  // A tablet has room for the whole beast.
  const isHigh = height > 120 * u
  const canComment = mayRead(reader, 'chat')
  const nothing = canComment ? 'No comment has been created, be the first!' : 'You do not have access to this area.'
  const list = useRef<FlatList>(null)
  const [comments, setComments] = useState<CommentRecord[]>()
  const item = openerOf<'vocabInfo'>(modalProps)
  const { id, spanish, english, translated } = item

  useEffect(
    () =>
      ask(
        () => getComments(game.state, id),
        found => setComments(sortComments(found)),
      ),
    [ask, game, id],
  )

  const add = (comment: CommentRecord) => setComments((shown = []) => sortComments([...shown, comment]))
  const scrollToEnd = () => owner.after(UNTIL_DRAWN, () => list.current?.scrollToEnd())
  const events: CommentEvents = {
    change: (changed, change) => setComments(shown => shown?.map(one => (one.id === changed ? { ...one, ...change } : one))),
    addReply: add,
    openProfile: ({ author, beast }) =>
      showModal('userProfile', { username: author, img: beast, back: 'vocabInfo', id, spanish, english, translated, scrollPosition: 0 }),
    // The keyboard comes from below.
    startWriting: comment => owner.after(UNTIL_DRAWN, () => list.current?.scrollToItem({ item: comment, animated: true })),
  }
  return (
    <FlatList
      ref={list}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      data={comments && readableComments(comments, reader)}
      keyExtractor={comment => String(comment.id)}
      onScrollToIndexFailed={() => {}}
      contentContainerStyle={{ gap: 2 * u }}
      renderItem={({ item: comment }) => <Comment comment={comment} vocabId={id} events={events} />}
      ListHeaderComponent={<Band item={item} onFix={() => showModal('fixMistake', { ...item })} />}
      ListEmptyComponent={
        <View style={{ minHeight: (isHigh ? 44 : 12) * u, alignItems: 'center', justifyContent: 'center' }}>
          {!comments ? <Waiting tryAgain={tryAgain} size={14} /> : isHigh ? <Empty text={nothing} large /> : <Empty text={nothing} />}
        </View>
      }
      ListFooterComponent={
        canComment && comments ? (
          <CreateComment
            item={item}
            onFocus={scrollToEnd}
            onCreated={comment => {
              add(comment)
              scrollToEnd()
            }}
            style={{ marginBottom: responsiveHeight(35) }}
          />
        ) : null
      }
    />
  )
}

export default withGame(fromGame, ItemComments)

/** The item itself, and the way to correct it. */
function Band({ item: { spanish, english, translated, type }, onFix }: { item: DiscussedItem; onFix: () => void }) {
  const { u } = useLayout()
  const isWord = type !== 'grammar' && type !== 'sentences'
  const size = isWord ? 8 : 4.4
  const band: ViewStyle = {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    columnGap: 2.6 * u,
    minHeight: 18 * u,
    paddingHorizontal: 2 * u,
    paddingVertical: 1.2 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    overflow: 'hidden',
  }
  return (
    <View style={band}>
      {/* They rise from below the band: where they meet there would be a star between the words. */}
      <Rays size={180 * u} opacity={0.1} style={{ position: 'absolute', left: '50%', marginLeft: -90 * u, top: -62 * u }} />
      <Label
        pieces={isWord ? written(joinParts(spanish)) : writtenText(joinParts(spanish))}
        size={size}
        weight={900}
        lines={3}
        align="center"
      />
      <View style={{ flexShrink: 1 }}>
        <Label verbatim size={size * 0.7} weight={900} color={look.gold}>
          {joinParts(english)}
        </Label>
        {type === 'grammar' && !!translated && (
          <Label verbatim size={size * 0.75}>
            {translated}
          </Label>
        )}
      </View>
      <Button
        kind="orange"
        label="Fix Mistake"
        icon={<Picture name="icons/wrench" size={6 * u} />}
        onPress={onFix}
        style={{ width: 10 * u, height: 10 * u, minHeight: 0, borderRadius: 10 * u, paddingHorizontal: 0 }}
      />
    </View>
  )
}
