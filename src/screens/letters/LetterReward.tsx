/*
 * Shows the reward that lies in a letter as JSON text, and lets the recipient collect it. The
 * checks run from nothing there, through collected, sent and wrong language, down to the box with
 * the button. Collecting goes through the game, and onCollected then has the parent mark the
 * letter, which brings this component to its collected label.
 */
import { useContext, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, Beast, Button, Label, look, Picture, Pulse, useLayout } from '../../kit'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { whyFailed } from '../../requests/ask'
import { shownName } from '../../rules/beasts/beastNames'
import { getCollarImage } from '../../rules/beasts/collars'
import { parseJson } from '../../rules/json'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { MessageReward, PrivateMessage } from '../../rules/social/messageRecords'
import { withCommas } from '../../rules/texts/numberTexts'

type Props = { message: PrivateMessage; isSent: boolean; onCollected: () => void }

/** What lies in a letter, and the way to take it. */
export function LetterReward({ message, isSent, onCollected }: Props) {
  const { u, responsiveHeight } = useLayout()
  const game = useContext(GameContext)
  const [isBusy, setBusy] = useState(false)
  const reward = parseJson(message.reward) as MessageReward | null | undefined
  if (!reward) return null
  // Comes before the isSent check, so the sender of a letter also sees that its reward was
  // collected.
  if (message.reward_collected) {
    return (
      <Label size={3.1} weight={900} color="#2b8a34">
        {'REWARD COLLECTED'}
      </Label>
    )
  }
  if (isSent) return null
  const { language } = game.state
  // A reward can be taken only while the player is in the language of the letter. Until they
  // switch, the hint stands where the button would be.
  if (message.language !== language) {
    return (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: u, opacity: 0.7 }}>
        <Label size={3.2} color={look.ink}>{`Switch language to ${message.language}`}</Label>
        <CourseFlag course={message.language} height={2.9} />
        <Label size={3.2} color={look.ink}>
          {'to collect this reward.'}
        </Label>
      </View>
    )
  }

  const collect = async () => {
    setBusy(true)
    try {
      // There are three endings: a truthy answer marks the letter, a falsy one reports that the
      // reward was taken before, and an error gives its reason and leaves the letter uncollected
      // for another try.
      if (await game.collectLetter(message)) onCollected()
      else alert('This reward has already been collected.')
    } catch (error) {
      alert(whyFailed(error, 'Error collecting rewards, check internet and try again.'))
    }
    setBusy(false)
  }
  const box: ViewStyle = {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.6 * u,
    padding: u,
    paddingLeft: 2 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.4 * u,
    borderColor: '#e2b04a',
    backgroundColor: '#ffefc0',
  }
  // A beast without details is not treated as one. It falls back to the picture for its type and
  // to the amount as its name.
  const isBeast = reward.which === 'add' && reward.type === 'beast' && !!reward.details
  return (
    <View style={box}>
      {isBeast && (
        <Label size={4.6} weight={900} color={look.ink}>
          {`Level ${reward.details?.level}`}
        </Label>
      )}
      <Label size={4.6} weight={900} color={look.ink}>
        {nameOf(reward)}
      </Label>
      {isBeast && reward.details ? (
        <Beast beast={reward.details.img} type="idle" size={responsiveHeight(30)} />
      ) : (
        reward.which === 'add' && <Picture name={pictureOf(reward)} size={7 * u} isCounted />
      )}
      <Pulse active={!isBusy}>
        <Button
          kind="green"
          text={isBusy ? 'Loading' : 'Collect'}
          onPress={collect}
          textStyle={{ fontSize: 3.8 * u }}
          style={{ width: 27 * u, minHeight: 8.2 * u }}
        />
      </Pulse>
    </View>
  )
}

type Added = Extract<MessageReward, { which: 'add' }>

/**
 * A collar has its own picture by name. Without collar data the general picture of the type is
 * used.
 */
const pictureOf = (reward: Added) =>
  reward.type === 'collar' && reward.collar ? getCollarImage(reward.collar.name) : getImageSource(reward.type)

/**
 * Goes from the special to the general: other kinds of reward show their message, beasts and
 * collars their name, and the rest their amount. An 'add' of 500 coins reaches the last line and
 * is shown as 500.
 */
function nameOf(reward: MessageReward): string {
  if (reward.which !== 'add') return reward.message ?? ''
  if (reward.type === 'beast' && reward.details) return shownName(reward.details.name)
  if (reward.type === 'collar' && reward.collar) return reward.collar.name
  return String(withCommas(reward.amount) ?? '')
}
