import { View } from 'react-native'
import { Label, look, Picture, useLayout } from '../../kit'

/** Stands for another main menu, for trying one out. No way leads here yet. */
export default function TrialMenu() {
  const { responsiveWidth, responsiveHeight } = useLayout()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'flex-end', overflow: 'hidden' }}>
      <Label size="title" color={look.ink}>
        {'Hello, World!'}
      </Label>
      <Picture name="ui/placeholder" style={{ width: responsiveWidth(65), height: responsiveHeight(100), flexShrink: 1 }} />
    </View>
  )
}
