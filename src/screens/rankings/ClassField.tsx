import { View, type ViewStyle } from 'react-native'
import { Label, TextField, useLayout } from '../../kit'

const LONGEST_PASSWORD = 20

/** What the name of a class can be made of. */
export const toClassName = (text: string, longest: number): string => text.replace(/[^a-z\d]/gi, '').slice(0, longest)
export const toPassword = (text: string): string => text.slice(0, LONGEST_PASSWORD)

type Props = {
  title: string
  value: string
  onChange: (text: string) => void
  onSubmit?: () => void
  hidden?: boolean
  style?: ViewStyle
}

/** A field of the forms for classes, under its title. */
export function ClassField({ title, value, onChange, onSubmit, hidden, style }: Props) {
  const { u } = useLayout()
  return (
    <View style={[{ gap: 0.8 * u }, style]}>
      <Label size={3.4} weight={800}>
        {title}
      </Label>
      <TextField
        label={title}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        secureTextEntry={hidden}
        autoCorrect={false}
        autoCapitalize="none"
      />
    </View>
  )
}
