import { View } from 'react-native'
import { useTitle } from '../kit/frames/titleId'
import { useNames } from '../kit/texts/useTexts'
import type { ScreenKey } from '../rules/screenKeys'

/** Screens on which no title stands. */
const names: { readonly [Key in ScreenKey]?: string } = {
  mainMenu: 'Menu',
  mainMenuAlt: 'Menu',
  library: 'Library',
  playAndLearn: 'Play & Learn',
  home: 'Cabin',
  allBeasts: 'Beasts',
  town: 'Town',
  superChest: 'Super Chests',
  brightway: 'Brightway',
}

/** Whoever doesn't see where they have come hears it. */
export function ScreenName({ screen }: { screen: ScreenKey }) {
  const name = names[screen]
  return name ? <Unseen key={screen} name={name} /> : null
}

function Unseen({ name }: { name: string }) {
  const title = useTitle()
  return <View {...title} aria-label={useNames()(name)} style={tiny} />
}

const tiny = { position: 'absolute', width: 1, height: 1 } as const
