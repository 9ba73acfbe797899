import { useEffect } from 'react'
import { type Props, props, withGame } from '../game/withGame'
import { useOwner } from '../platform/owner'
import { push } from '../platform/push'

const fromGame = props('setCustom')

/**
 * Draws nothing: it learns under which token messages reach this device. The next save keeps it, the next upload sends it. The token
 * holds whatever the player allows; reminders ask for that.
 */
export function RemotePushController({ setCustom }: Props<typeof fromGame>) {
  const owner = useOwner()
  useEffect(() => {
    owner.reply(push.getToken()).then(
      token => setCustom('notificationToken', token),
      () => {},
    )
  }, [owner, setCustom])
  return null
}

export default withGame(fromGame, RemotePushController)
