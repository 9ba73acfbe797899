import { Label, Spinner } from '../../kit'
import { ServicePanel } from './ServicePanel'

export default function LoadingAd() {
  return (
    <ServicePanel>
      <Label size="result" outline>
        {'Loading Ad'}
      </Label>
      <Spinner size={14} />
    </ServicePanel>
  )
}
