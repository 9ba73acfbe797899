import { View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { convertGradeToNumber, GRADUATE } from '../../rules/course/grades'
import type { GradeValue } from '../../rules/values'

type Slot = { title: string; key: string; gradeNeeded: number; beast?: { img: string } | null }
type Props = {
  /** The places of the line-up in their order. */
  orderedBeasts: readonly Slot[]
  grade: GradeValue
  indexSelected: number
  setIndex: (index: number) => void
  setScreen: (key: 'allBeasts', props: { previousScreen: 'home' }) => void
  setCustom: (name: 'showAlert', value: string) => void
}

/** The line-up at the foot of the cabin. */
export function CabinLineup({ orderedBeasts, grade, indexSelected, setIndex, setScreen, setCustom }: Props) {
  const { u } = useLayout()
  const place: ViewStyle = { alignItems: 'center', width: 16 * u, gap: 0.4 * u }
  const box: ViewStyle = { width: 11 * u, height: 11 * u, alignItems: 'center', justifyContent: 'center' }
  const lock: ViewStyle = {
    position: 'absolute',
    right: -1.2 * u,
    bottom: -0.6 * u,
    width: 5 * u,
    height: 5 * u,
    borderRadius: 5 * u,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: look.ink,
  }
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'center' }}>
      {orderedBeasts.map(({ title, key, gradeNeeded, beast }, index) => {
        const open = convertGradeToNumber(grade) >= gradeNeeded
        const choose = () => {
          if (beast) setIndex(index)
          else if (open) setScreen('allBeasts', { previousScreen: 'home' })
          else setCustom('showAlert', lockedText(gradeNeeded))
        }
        const name = beast ? title : `Slot ${index}`
        return (
          <SpringWrapper key={key} onPress={choose} label={name} selected={index === indexSelected} myStyle={place}>
            <Label size="label" weight={800} outline lines={1} align="center">
              {name}
            </Label>
            <View style={box}>
              <Picture
                name={beast && index === indexSelected ? 'ui/cabin/selected-box' : 'ui/cabin/unselected-box'}
                fit="fill"
                style={{ position: 'absolute', inset: 0 }}
              />
              {beast ? (
                <Beast beast={beast.img} type="face" size={8 * u} />
              ) : (
                <Label size={6} weight={900} outline={open} color={open ? look.white : '#9fb2e6'}>
                  {open ? '?' : 'X'}
                </Label>
              )}
              {!beast && !open && (
                <View style={lock}>
                  <Sign name="lock" size={3} outline={false} />
                </View>
              )}
            </View>
          </SpringWrapper>
        )
      })}
    </View>
  )
}

const lockedText = (gradeNeeded: number) =>
  gradeNeeded === GRADUATE
    ? 'You must graduate from The Institution to unlock this slot.'
    : `You must advance to grade ${gradeNeeded} to unlock this slot.`
