import { memo } from 'react'
import { RowButton } from '../../kit/buttons/RowButton'
import { type SignName, signs } from '../../kit/pictures/signs'
import { Text } from '../../platform/text'
import { Vector } from '../../platform/vector'
import type { RowStyles } from './rowStyles'

const GREY = '#5b5f7d'

type ToolProps = { label: string; onPress: () => void; styles: RowStyles; text?: string; sign?: SignName; isHidden?: boolean }

/** A tool at the end of a row. It isn't drawn again when the row turns to another item. */
export const RowTool = memo(function RowTool({ label, onPress, styles: { styles, u }, text, sign, isHidden }: ToolProps) {
  return (
    <RowButton label={label} onPress={onPress} style={[text ? styles.tool : styles.speaker, isHidden && styles.hidden]}>
      {!!text && <Text style={styles.toolText}>{text}</Text>}
      {sign && <Vector box={[0, 0, 24, 24]} shapes={[{ d: signs[sign], fill: GREY }]} width={7 * u} height={7 * u} />}
    </RowButton>
  )
})
