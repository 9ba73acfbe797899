import { Label, look, Picture, useLayout } from '../../kit'
import { remoteConfig } from '../../platform/remoteConfig'
import { ServicePanel } from './ServicePanel'

const dazed = { name: 'daze' }

export default function BannedScreen() {
  const { u } = useLayout()
  return (
    <ServicePanel beast="griffin" act={dazed} isSad>
      <Picture name="icons/lock" size={11 * u} />
      <Label size="title" weight={900} color={look.ink} align="center">
        {'This account has been banned.'}
      </Label>
      <Label size="word" color={look.soft} align="center">
        {`If you feel there was some mistake, email ${remoteConfig.getText('support_email')}`}
      </Label>
    </ServicePanel>
  )
}
