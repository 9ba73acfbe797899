import type { PictureName } from '../../assets/pictures'
import { useLayout } from '../layout'
import { Picture } from '../pictures/Picture'
import { Label } from '../texts/Label'
import { Ribbon } from './Ribbon'

type Props = {
  title?: string
  picture: PictureName
  /** Lower, where a line follows below it. */
  isLow?: boolean
}

/** The name of a screen, in the middle of its upper edge. */
export function TitleRibbon({ title, picture, isLow }: Props) {
  const { u } = useLayout()
  return (
    <Ribbon height={isLow ? 7 : 8.6} style={{ top: 1.8 * u }}>
      <Picture name={picture} size={(isLow ? 6 : 7.4) * u} />
      <Label size={isLow ? 4.6 : 5.4} outline lines={1}>
        {title}
      </Label>
    </Ribbon>
  )
}
