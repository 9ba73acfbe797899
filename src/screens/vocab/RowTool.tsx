import { memo } from 'react'
import { View } from 'react-native'
import { RowButton } from '../../kit/buttons/RowButton'
import { type SignName, signs } from '../../kit/pictures/signs'
import { ListSign } from '../../platform/listSign'
import { Text } from '../../platform/text'
import type { RowStyles } from './rowStyles'

const GREY = '#5b5f7d'

type ToolProps = { label: string; onPress: () => void; styles: RowStyles; sign: SignName; text?: string; isHidden?: boolean }

/** A tool at the end of a row: a sign, or a button that has a letter too. It isn't drawn again when the row turns to another item. */
export const RowTool = memo(function RowTool({ label, onPress, styles: { styles, u }, text, sign, isHidden }: ToolProps) {
  const picture = <ListSign d={signs[sign]} color={GREY} size={(text ? 4.2 : 6.4) * u} />
  return (
    <RowButton label={label} onPress={onPress} style={[text ? styles.tool : styles.speaker, isHidden && styles.hidden]}>
      {text ? (
        <View style={styles.face}>
          <Text style={styles.toolText}>{text}</Text>
          {picture}
        </View>
      ) : (
        picture
      )}
    </RowButton>
  )
})
