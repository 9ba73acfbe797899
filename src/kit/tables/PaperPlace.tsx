import { View } from 'react-native'
import { Label, look, Picture, useLayout } from '..'

const medals = ['icons/medal-gold', 'icons/medal-silver', 'icons/medal-bronze'] as const

/** A place on paper: the first three wear medals. */
export function PaperPlace({ index, isOwn }: { index: number; isOwn?: boolean }) {
  const { u } = useLayout()
  const medal = medals[index]
  return (
    <View style={{ width: 6 * u, alignItems: 'center' }}>
      {medal ? (
        <Picture name={medal} size={6 * u} label={`${index + 1}`} />
      ) : (
        <Label size={3.5} weight={900} color={isOwn ? look.gold : look.ink} verbatim>
          {`${index + 1}.`}
        </Label>
      )}
    </View>
  )
}
