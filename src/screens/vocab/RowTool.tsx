import { memo } from 'react'
import { View } from 'react-native'
import { type PictureName, pictures } from '../../assets/pictures'
import { RowButton } from '../../kit/buttons/RowButton'
import { PlainPicture } from '../../platform/plainPicture'
import { Text } from '../../platform/text'
import type { RowStyles } from './rowStyles'

type ToolProps = {
  label: string
  onPress: () => void
  styles: RowStyles
  picture: PictureName
  text?: string
  isHidden?: boolean
}

/** A tool at the end of a row: a drawn object, perhaps with a letter on it. It isn't drawn again when the row turns to another item. */
export const RowTool = memo(function RowTool({ label, onPress, styles: { styles }, text, picture, isHidden }: ToolProps) {
  return (
    <RowButton label={label} onPress={onPress} style={[styles.tool, isHidden && styles.hidden]}>
      <View style={styles.picture}>
        <PlainPicture source={pictures[picture]()} style={styles.drawing} />
        {!!text && <Text style={styles.toolText}>{text}</Text>}
      </View>
    </RowButton>
  )
})
