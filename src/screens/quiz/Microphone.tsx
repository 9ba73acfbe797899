import { View, type ViewStyle } from 'react-native'
import { look, Picture, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'

const flashing = {
  poses: soft([
    { at: 0, opacity: 1 },
    { at: 0.5, opacity: 0.3 },
    { at: 1, opacity: 1 },
  ]),
  duration: 1200,
  times: endless,
}

/** Flashes while it listens. */
export function Microphone({ flashes }: { flashes: boolean }) {
  const { u } = useLayout()
  const still = useReducedMotion()
  const disc: ViewStyle = {
    width: 13 * u,
    height: 13 * u,
    borderRadius: 13 * u,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.white,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    marginVertical: 0.8 * u,
  }
  return (
    <View style={disc}>
      <Moving motion={flashes && !still ? flashing : undefined}>
        <Picture name="icons/microphone" size={9.1 * u} />
      </Moving>
    </View>
  )
}
