import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Picture, useLayout } from '../../kit'
import { remoteConfig } from '../../platform/remoteConfig'
import { ServicePanel } from './ServicePanel'

const dazed = { name: 'daze' }

const fromGame = props('username', 'accountCreated', 'logOut', 'showModal')

/** Others may want to play on this device: whoever could lose a game by that is asked first. */
function BannedScreen({ username, accountCreated, logOut, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const isOnlyHere = username !== '' && !accountCreated
  return (
    <ServicePanel beast="griffin" act={dazed} isSad>
      <Picture name="icons/lock" size={11 * u} />
      <Label size="title" weight={900} color={look.ink} align="center">
        {'This account has been banned.'}
      </Label>
      <Label size="word" color={look.soft} align="center">
        {`If you feel there was some mistake, email ${remoteConfig.getText('support_email')}`}
      </Label>
      <Button text="Log Out" onPress={() => (isOnlyHere ? showModal('logOut') : void logOut())} style={{ width: 48 * u }} />
    </ServicePanel>
  )
}

export default withGame(fromGame, BannedScreen)
