import { type ReactNode, useContext } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { CourseContext, Label, look, Panel, Picture, Switch, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { loc } from '../../rules/texts/loc'

/** Settings, two to a line. */
export function SettingList({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return <FadingScroll contentStyle={[styles.list, { rowGap: 1.6 * u }]}>{children}</FadingScroll>
}

export function SettingHeading({ text, icon }: { text: string; icon: PictureName }) {
  const { u } = useLayout()
  return (
    <View style={[styles.heading, { gap: 1.4 * u, paddingTop: 2 * u }]}>
      <Picture name={icon} size={6.6 * u} />
      <Label size={5} outline lines={1}>
        {text}
      </Label>
    </View>
  )
}

type SettingProps = {
  title: string
  help?: ReactNode
  /** What sets it, at the right end. */
  control?: ReactNode
  /** Below the help. */
  children?: ReactNode
  wide?: boolean
  /** What it is about. */
  sign: PictureName
  /** Among its neighbours, for the colour of the picture's tile. What is off has none. */
  place?: number
}

/** What it is about, what it does, and at the end what sets it: so the eye runs down one line of switches. */
export function Setting({ title, help, control, children, wide, sign, place }: SettingProps) {
  const { u } = useLayout()
  const row: ViewStyle = {
    width: wide ? '100%' : '49.5%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * u,
    minHeight: 13 * u,
    paddingVertical: 1.4 * u,
    paddingHorizontal: 1.6 * u,
  }
  return (
    <Panel kind="paper" style={row}>
      <PictureTile name={sign} place={place} size={11} />
      <View style={[styles.text, { gap: 0.6 * u }]}>
        <Label size={3.9} weight={900} color={look.ink} lines={2}>
          {title}
        </Label>
        {!!help && (
          <Label size="label" color={look.soft}>
            {help}
          </Label>
        )}
        {children}
      </View>
      {control}
    </Panel>
  )
}

type SwitchProps = Omit<SettingProps, 'control'> & {
  value: boolean
  onChange: () => void
  /** Stands below the switch. */
  word?: string
}

export function SwitchSetting({ value, onChange, word, ...setting }: SwitchProps) {
  const { u } = useLayout()
  const course = useContext(CourseContext)
  const control = (
    <Switch value={value} onValueChange={onChange} label={setting.title} style={{ width: 13 * u, alignItems: 'center', gap: 0.6 * u }}>
      <Label size={3.1} weight={900} color={look.ink} lines={1} align="center">
        {word ?? loc(value ? 'switch on' : 'switch off', course)}
      </Label>
    </Switch>
  )
  return <Setting {...setting} place={value ? setting.place : undefined} control={control} />
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  heading: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1, minWidth: 0 },
})
