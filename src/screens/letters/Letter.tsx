/*
 * Draws one letter as a row: the correspondent on the left, then the text with any invitation or
 * reward, then the tools, flag and age. The same component serves received and sent letters, and
 * isSent decides which name, tools and offers appear. It keeps only the unfolded and busy states
 * itself. Changes to the message go up through events, and the letter is drawn anew from the
 * changed message.
 */
import { type ReactNode, useContext, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, Beast, Button, Label, look, Picture, Sign, SpringWrapper, useLayout, useTexts } from '../../kit'
import { BeastLevel } from '../../kit/beasts/BeastLevel'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { makeLinks } from '../../kit/texts/makeLinks'
import { asOne } from '../../platform/asOne'
import { requestToJoin } from '../../requests/clans'
import { beastIn } from '../../rules/beasts/beastTexts'
import { isFromGame, sinceThen } from '../../rules/social/chatMessages'
import type { PrivateMessage } from '../../rules/social/messageRecords'
import { fromNow } from '../../rules/texts/timeTexts'
import { LetterReward } from './LetterReward'
import { isToOne, threadOf } from './letterRules'

export type LetterEvents = {
  answer: (message: PrivateMessage) => void
  remove: (message: PrivateMessage) => void
  /**
   * Takes only the fields that differ, which are laid over the message with this id.
   */
  change: (id: PrivateMessage['id'], change: Partial<PrivateMessage>) => void
}
type Props = { message: PrivateMessage; isSent: boolean; events: LetterEvents }

/** A letter: on the left whom it is from, or whom it went to. */
export function Letter({ message, isSent, events }: Props) {
  const { u } = useLayout()
  const [isOpen, setOpen] = useState(false)
  const texts = useTexts()
  // The first part is shown at once and the others only after unfolding. With a single part there
  // is no link and the row can't be pressed. thread[0] is read without a check, so threadOf must
  // give at least one part.
  const thread = threadOf(message.message)
  const hasMore = thread.length > 1
  const unfold = () => setOpen(!isOpen)
  const sheet: ViewStyle = {
    flexDirection: 'row',
    borderRadius: 2.6 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    overflow: 'hidden',
  }
  // With minWidth 0 the column can become narrower than its content, so a long word doesn't push
  // the tools out of the row.
  const words: ViewStyle = { flex: 1, minWidth: 0, paddingHorizontal: 2.2 * u, paddingTop: 1.6 * u, paddingBottom: 1.4 * u, gap: 1.4 * u }
  // Only letters from the game go through texts. What a player wrote is passed on word for word.
  // The second argument of makeLinks is true only when the sender's class is 'Admin'.
  const written = (part: string) => (
    <Label verbatim size={3.7} color={look.ink} style={{ lineHeight: 4.5 * u }}>
      {makeLinks(isFromGame(message.from_username) ? texts(part) : part, message.from_class === 'Admin', 3.7, look.ink)}
    </Label>
  )
  // A collected reward comes back as reward_collected: 1 through events.change, and LetterReward
  // then draws its collected label. Reply is offered only for a received letter from a player,
  // since a sent letter and one from the game have nobody to answer.
  return (
    <View style={sheet}>
      <Correspondent message={message} isSent={isSent} />
      <Unfolding onPress={hasMore ? unfold : undefined}>
        <View style={words}>
          {written(thread[0]!)}
          {!!message.invite_to_clan && <Invitation message={message} isSent={isSent} events={events} />}
          <LetterReward message={message} isSent={isSent} onCollected={() => events.change(message.id, { reward_collected: 1 })} />
          {isOpen &&
            thread.slice(1).map((part, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a thread only grows at its front, and then it is another letter.
              <View key={place} style={{ borderTopWidth: 0.3 * u, borderColor: '#c9c4da', paddingTop: 1.2 * u }}>
                {written(part)}
              </View>
            ))}
          {hasMore && (
            <SpringWrapper onPress={unfold} disableAnimation exact myStyle={{ alignSelf: 'flex-start' }}>
              <Label size={3.1} weight={900} color="#0b6ed0">
                {isOpen ? 'HIDE ALL REPLIES' : 'VIEW ALL REPLIES'}
              </Label>
            </SpringWrapper>
          )}
        </View>
        <View style={{ alignItems: 'flex-end', justifyContent: 'space-between', gap: u, padding: 1.4 * u }}>
          <View style={{ flexDirection: 'row', gap: 1.4 * u }}>
            {!isSent && !isFromGame(message.from_username) && <Tool sign="reply" label="Reply" onPress={() => events.answer(message)} />}
            <Tool sign="bin" label="Delete" onPress={() => events.remove(message)} />
          </View>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }}>
            <View {...asOne} style={{ opacity: 0.8 }}>
              <CourseFlag course={message.language} height={2.9} />
            </View>
            <Label size="label" color="#6a6685">
              {fromNow(sinceThen(message.timestamp))}
            </Label>
          </View>
        </View>
      </Unfolding>
    </View>
  )
}

/** Nothing is pressed where there is nothing more to read. */
function Unfolding({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  const row: ViewStyle = { flex: 1, minWidth: 0, flexDirection: 'row' }
  // Both branches share the row style, so a letter is laid out alike whether or not it can be
  // pressed.
  if (!onPress) return <View style={row}>{children}</View>
  return (
    <SpringWrapper role="group" onPress={onPress} disableAnimation myStyle={row}>
      {children}
    </SpringWrapper>
  )
}

function Tool({ sign, label, onPress }: { sign: 'reply' | 'bin'; label: string; onPress: () => void }) {
  const { u } = useLayout()
  return (
    <Button
      kind="pale"
      label={label}
      icon={<Sign name={sign} size={4.4} color={look.ink} outline={false} />}
      onPress={onPress}
      style={{ width: 9.4 * u, minHeight: 7.8 * u, paddingHorizontal: 0 }}
    />
  )
}

/** Whom the letter is from, with the face of their beast, or whom it went to. A press opens their profile. */
function Correspondent({ message, isSent }: Omit<Props, 'events'>) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const { from_username, to_username, to_all, to_clan, to_class, from_clan, from_class, beast, language } = message
  const { img, level } = beastIn(beast)
  // The picture is used only if it is a string. Otherwise both the face and the profile window get
  // undefined.
  const kind = typeof img === 'string' ? img : undefined
  // A press needs a single player to lead to. A sent letter must have gone to one person, and a
  // received one must not be from the game. For a letter sent to a whole clan the press is
  // disabled.
  const leads = isSent ? isToOne(message) : !isFromGame(from_username)
  const open = () => {
    // The profile is that of the other side: the recipient of a sent letter, the sender of a
    // received one.
    const username = isSent ? to_username : from_username
    game.showModal('userProfile', {
      username,
      item: { current_beast: beast },
      beastImg: kind,
      back: 'messages',
      languageSelected: language,
    })
  }
  const block: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.4 * u,
    paddingHorizontal: 1.4 * u,
    backgroundColor: '#dfe8fb',
    borderRightWidth: 0.3 * u,
    borderColor: '#b9c8ec',
  }
  const size = 10.6 * u
  // Used for received letters only. The order matters: a letter to all, or one from 'Admin', gets
  // the logo before clan or class is looked at, and the beast is left for letters to one player.
  // The !! before the level turns 0 into false, because React Native can't draw a bare 0 outside a
  // text.
  const face = () => {
    if (to_all || from_class === 'Admin') return <Picture name="logo" size={size} />
    if (to_clan) return <Picture name="ui/home_page/clan-wars" size={size} />
    if (to_class) return <Picture name="icons/people" size={size} />
    return (
      <View>
        <Beast beast={kind} type="faceProfile" size={size} />
        {!!Number(level) && <BeastLevel level={Number(level)} />}
      </View>
    )
  }
  // The widest audience wins. With to_all set the result is 'All Users' even if a clan is named
  // too; with only to_clan 'Hawks' it is 'Clan Hawks'; with none of the three it is the username.
  const recipients = to_all ? 'All Users' : to_clan ? `Clan ${to_clan}` : to_class ? `Class ${to_class}` : to_username
  // A letter to class 7 gives '-7-', and one without a class from a member of Hawks gives
  // '<Hawks>'. The line is drawn only if from_clan is filled, so '<null>' doesn't appear.
  const group = to_class ? `-${to_class}-` : `<${from_clan}>`
  return (
    <SpringWrapper onPress={open} disabled={!leads} toValue={0.96} myStyle={[styles.sender, block]}>
      {!isSent && face()}
      <View style={{ flex: 1, minWidth: 0 }}>
        {isSent && (
          <Label size="label" color="#5b6180">
            {'To:'}
          </Label>
        )}
        <Label verbatim size={3.6} weight={900} color={look.ink} lines={1}>
          {isSent ? recipients : from_username}
        </Label>
        {!isSent && !!from_clan && !to_all && (
          <Label verbatim size="label" weight={800} color="#01698a" lines={1}>
            {group}
          </Label>
        )}
      </View>
    </SpringWrapper>
  )
}

/** An invitation to the sender's clan. */
function Invitation({ message, isSent, events }: Props) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const [isBusy, setBusy] = useState(false)
  const clan = message.from_clan ?? ''
  // Stands below the hooks, which React needs to run in the same order at each drawing. The sender
  // gets a note in place of the buttons, as only the recipient can act on the invitation.
  if (isSent) return <Note text="AWAITING CLAN INVITE" color="#b0690c" />

  const ask = async () => {
    // Read at the press and not at drawing, so a clan joined in the meantime is noticed. That
    // check comes before setBusy, and leaving there doesn't keep the button on 'Loading'.
    const { state } = game
    if (state.clan) return alert('You are already in a clan')
    setBusy(true)
    try {
      // The request carries the letter's language in a copy of the state, so the course the player
      // is in stays as it is. A letter without a language falls back to the current one.
      await requestToJoin({ ...state, language: message.language || state.language }, clan, message.id)
      // Only after the request has succeeded. The 0 makes Letter stop drawing the invitation,
      // whereas after an error it stays and can be pressed again.
      events.change(message.id, { invite_to_clan: 0 })
    } catch (error) {
      alert((error as Error).message)
    }
    setBusy(false)
  }
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 1.4 * u }}>
      <Button
        kind="pale"
        text="VIEW CLAN"
        onPress={() => game.showModal('clanModal', { data: { name: clan }, startBack: 'messages' })}
        style={{ minHeight: 7.8 * u, paddingHorizontal: 3 * u }}
      />
      <Button
        text={isBusy ? 'Loading' : `Request to join ${clan}`}
        onPress={ask}
        style={{ minHeight: 7.8 * u, minWidth: 30 * u, paddingHorizontal: 3 * u }}
      />
    </View>
  )
}

function Note({ text, color, style }: { text: string; color: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={style}>
      <Label size={3.1} weight={900} color={color}>
        {text}
      </Label>
    </View>
  )
}

/**
 * A quarter of the row goes to the correspondent, and the unfolding part fills the rest with flex
 * 1.
 */
const styles = StyleSheet.create({ sender: { width: '25%' } })
