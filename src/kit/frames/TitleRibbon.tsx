import type { PictureName } from '../../assets/pictures'
import { useLayout } from '../layout'
import { Picture } from '../pictures/Picture'
import { Label } from '../texts/Label'
import { Ribbon } from './Ribbon'

/** The name of a screen, in the middle of its upper edge. */
export function TitleRibbon({ title, picture }: { title?: string; picture: PictureName }) {
  const { u } = useLayout()
  return (
    <Ribbon height={9.6} style={{ top: 1.8 * u }}>
      <Picture name={picture} size={7.4 * u} />
      <Label size={5.4} outline lines={1}>
        {title}
      </Label>
    </Ribbon>
  )
}
