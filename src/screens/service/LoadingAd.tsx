import { Label, look, Spinner } from '../../kit'
import { useLeaps } from '../../kit/beasts/useLeaps'
import { ServicePanel } from './ServicePanel'

export default function LoadingAd() {
  const joy = useLeaps(600, 2600, 4600, 6600, 8600)
  return (
    <ServicePanel beast="wolf" act={joy} width={38}>
      <Label size="result" weight={900} color={look.ink} align="center">
        {'Loading Ad'}
      </Label>
      <Spinner size={14} color={look.frame} />
    </ServicePanel>
  )
}
