import { memo, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { Game } from '../../game/game'
import { alert, battleSounds, Label, look, Picture, Sign, SpringWrapper, useLayout, useTexts } from '../../kit'
import { BeastLevel } from '../../kit/beasts/BeastLevel'
import { SpiritBadge } from '../../kit/beasts/badges'
import { BeastBubble } from '../../kit/frames/BeastBubble'
import { makeLinks } from '../../kit/texts/makeLinks'
import { useRemote } from '../../platform/remote'
import { whyFailed } from '../../requests/ask'
import { likeChatMessage } from '../../requests/chat'
import { beastIn } from '../../rules/beasts/beastTexts'
import type { ChatMessage } from '../../rules/social/messageRecords'
import { isSameGroup, isSamePlayer } from '../../rules/social/userNames'
import { dayAndTime } from '../../rules/texts/timeTexts'

export type OpenProfile = (username: string | undefined, more?: object) => void
type Props = { message: ChatMessage; tab: number; game: Game; openProfile: OpenProfile }

/** What somebody has said, or what has happened in a clan. While the list moves it is drawn once. */
export const ChatLine = memo((props: Props) => (props.message.is_clan_action ? <ClanNotice {...props} /> : <Said {...props} />))

function Said({ message, tab, game, openProfile }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const { username: author, current_beast, class_name, clan_name, spirit_rarity, top_100_rank, timestamp, language } = message
  const { username, class: ownClass } = game.state
  // Whatever other games have sent, one message that can't be read closes no chat.
  const { img, level } = beastIn(current_beast)
  const beast = typeof img === 'string' ? img : undefined
  const isAdmin = class_name === 'Admin'
  const open = () => openProfile(author, { img: beast, item: message, languageSelected: language })
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.1 * u }
  return (
    <BeastBubble
      beast={beast}
      author={author}
      isOwn={author === username}
      isAdmin={isAdmin}
      onPress={open}
      isPressable
      badges={
        <>
          {!isAdmin && !!Number(level) && <BeastLevel level={Number(level)} />}
          {!!spirit_rarity && (
            <SpiritBadge rarity={spirit_rarity} size={4.6 * u} style={{ position: 'absolute', right: -0.6 * u, top: 8 * u }} />
          )}
        </>
      }
    >
      <View style={{ ...line, gap: 1.6 * u }}>
        <View style={{ flex: 1, minWidth: 0 }}>
          <View style={line}>
            <View style={{ ...line, flex: 1, minWidth: 0 }}>
              <Label verbatim size={3.1} weight={800} color={look.soft}>
                {author}
              </Label>
              {!!clan_name && (
                <Label verbatim size={3} weight={800} color="#01698a" lines={1}>
                  {`<${clan_name}>`}
                </Label>
              )}
              {isSameGroup(class_name, ownClass) && !isSamePlayer(author, username) && (
                <Picture name="icons/people" size={4 * u} label="Class" />
              )}
              {isAdmin && <Sign name="star" size={3.4} color={look.ink} outline={false} />}
              {!!top_100_rank && <Top100 rank={top_100_rank} />}
              <Label verbatim size="label" color="#6a6685" lines={1}>
                {dayAndTime(Number(timestamp), texts)}
              </Label>
            </View>
          </View>
          <Label verbatim size={4} weight={800} color={look.ink} style={{ lineHeight: 4.8 * u }}>
            {makeLinks(String(message.message ?? ''), isAdmin, 4, look.ink, openProfile)}
          </Label>
        </View>
        <Likes message={message} tab={tab} game={game} />
      </View>
    </BeastBubble>
  )
}

function Top100({ rank }: { rank: number }) {
  const { u } = useLayout()
  return (
    <>
      <View style={{ paddingHorizontal: 0.9 * u, borderRadius: 2 * u, backgroundColor: 'rgb(208, 24, 57)' }}>
        <Label size={2.6} weight={900}>
          {'100'}
        </Label>
      </View>
      <Label size={3} weight={900} color={look.ink}>
        {rank}
      </Label>
    </>
  )
}

function Likes({ message, tab, game }: Omit<Props, 'openProfile'>) {
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const [liked, setLiked] = useState<'sending' | 'now' | 'before'>()
  const { id, likes = 0, users_liked } = message
  const isLiked = !!liked || !!users_liked
  /** What is said counts: no rim, no lip. */
  const quiet: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.8 * u,
    minWidth: 12 * u,
    height: 7.6 * u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 4 * u,
    backgroundColor: isLiked ? '#cdf0c4' : '#e7eaf7',
  }
  const count = likes + (liked === 'sending' ? 1 : 0)

  const like = async () => {
    if (liked === 'before') return alert('You already liked this message.')
    // The player's own new message has no id until the room lists it.
    if (liked || id === undefined) return
    setLiked('sending')
    battleSounds.playDing(undefined, globalVolume)
    try {
      const isNew = await likeChatMessage(game.state, game.state.username, message, tab)
      if (isNew) game.setMessageLiked(tab, id, likes + 1)
      else alert('You have already liked this post.')
      setLiked(isNew ? 'now' : 'before')
    } catch (error) {
      setLiked(undefined)
      alert(whyFailed(error, 'Error liking message, please check internet connection and try again.'))
    }
  }
  return (
    <SpringWrapper label={`Like: ${count}`} selected={isLiked} onPress={like} sound="none" myStyle={quiet}>
      <Sign name="thumb" size={4.4} color={isLiked ? 'rgb(52, 198, 71)' : look.white} />
      {id !== undefined && (
        <Label size={3.4} weight={900} color={isLiked ? '#1d7f2a' : look.soft}>
          {count}
        </Label>
      )}
    </SpringWrapper>
  )
}

/** "Ann promoted Bob to clan admin today": of such a sentence the first and the third word are players. */
function ClanNotice({ message: { message, timestamp }, openProfile }: Props) {
  const { u } = useLayout()
  const texts = useTexts()
  const words = message.split(' ')
  const name = (word: string | undefined, color: string) => (
    <Label verbatim size={3.4} weight={900} color={color} onPress={() => openProfile(word)}>
      {word}
    </Label>
  )
  const isGood = /promote|join/.test(message)
  const band: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.6 * u,
    marginLeft: 14.4 * u,
    paddingHorizontal: 2.2 * u,
    paddingVertical: 1.2 * u,
    borderRadius: 4 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
  }
  return (
    <View style={band}>
      {isGood ? (
        <Sign name="thumb" size={3.8} color="#35d03b" outline={false} />
      ) : (
        <Label size={4} weight={900} color="#c8e03a">
          {'!'}
        </Label>
      )}
      <Label verbatim size={3.4} style={{ flex: 1 }}>
        {words.length <= 6 ? (
          `${words[0]} ${texts(words.slice(1).join(' '))}`
        ) : (
          <>
            {name(words[0], '#7ee06a')} {texts(words[1]!)} {name(words[2], '#ff9d94')} {texts(words.slice(3).join(' '))}
          </>
        )}
      </Label>
      <Label verbatim size="label" color={look.mist}>
        {dayAndTime(Number(timestamp), texts)}
      </Label>
    </View>
  )
}
