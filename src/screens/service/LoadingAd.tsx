import { Label, look, Spinner } from '../../kit'
import { ServicePanel } from './ServicePanel'

export default function LoadingAd() {
  return (
    <ServicePanel beast="wolf">
      <Label size="result" weight={900} color={look.ink}>
        {'Loading Ad'}
      </Label>
      <Spinner size={14} color={look.frame} />
    </ServicePanel>
  )
}
