import { View } from 'react-native'
import { Label, look, Panel, Picture, useLayout } from '../../kit'

/** A page that has nothing to show says why. */
export function EmptyPage({ picture, text }: { picture: 'icons/people' | 'icons/hourglass'; text: string }) {
  const { u } = useLayout()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Panel kind="paper" style={{ flexDirection: 'row', alignItems: 'center', gap: 2.4 * u, padding: 3 * u, maxWidth: '82%' }}>
        <Picture name={picture} size={14 * u} />
        <Label size={4} weight={800} color={look.ink} style={{ flexShrink: 1 }}>
          {text}
        </Label>
      </Panel>
    </View>
  )
}
