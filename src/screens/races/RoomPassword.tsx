import type { StyleProp, ViewStyle } from 'react-native'
import { TextField } from '../../kit'
import type { FormProps } from './Rooms'

type Props = Pick<FormProps, 'form' | 'change'> & { style: StyleProp<ViewStyle> }

/** Of a private room: its host sets it, and whoever comes enters it. */
export const RoomPassword = ({ form, change, style }: Props) => (
  <TextField
    label="Room Password"
    placeholder="Room Password"
    secureTextEntry
    value={form.password}
    onChangeText={text => change({ password: text })}
    maxLength={60}
    style={style}
  />
)
