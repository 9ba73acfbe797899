import { type ReactNode, useContext } from 'react'
import { View, type ViewStyle } from 'react-native'
import { alert, Button, Label, look, Sign, TextField, useLayout } from '../../kit'
import { OwnBeastContext } from '../../kit/beasts/ownBeast'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { getInfo } from '../../rules/course/wordFixes'

type RowProps = {
  /** The key of its explanation. */
  help: string
  /** The language that is learnt. */
  language: string
  onAdd?: () => void
  onRemove?: () => void
  /** Says what can be added while there is nothing. */
  empty?: string | false
  children: ReactNode
}

/** A line of a form for corrections: it explains itself, and may grow. */
export function FixRow({ help, language, onAdd, onRemove, empty, children }: RowProps) {
  const { u } = useLayout()
  const square: ViewStyle = { width: 9 * u, paddingHorizontal: 0 }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.5 * u }}>
      <Button
        kind="pale"
        label={`Help: ${help}`}
        customText="i"
        textStyle={{ fontSize: 4.6 * u }}
        onPress={() => alert(getInfo(help, language) ?? '')}
        style={square}
      />
      <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 1.3 * u }}>
        {empty && <Label color={look.mist}>{empty}</Label>}
        {children}
      </View>
      {onAdd && <Button label="Add" icon={<Sign name="plus" size={4} />} onPress={onAdd} style={square} />}
      {onRemove && (
        <Button
          kind="pale"
          label="Remove"
          icon={<Sign name="minus" size={4} color={look.ink} outline={false} />}
          onPress={onRemove}
          style={square}
        />
      )}
    </View>
  )
}

/** Sends the form; the player's beast waits beside it. */
export function SubmitFixes({ isSending, onPress }: { isSending: boolean; onPress: () => void }) {
  const { u } = useLayout()
  const beast = useContext(OwnBeastContext)
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 * u }}>
      <StandingBeast beast={beast} size={14 * u} reverse style={{ marginTop: -3 * u }} />
      <Button
        kind="green"
        size="big"
        text={isSending ? 'Loading' : 'Submit Fixes'}
        textStyle={{ fontSize: 5 * u }}
        onPress={onPress}
        style={{ width: 56 * u, minHeight: 11 * u }}
      />
      {/* Keeps the button in the middle. */}
      <View style={{ width: 14 * u }} />
    </View>
  )
}

type TextProps = { label: string; value: string; onChange: (text: string) => void; color?: string; isListed?: boolean }

export function FixText({ label, value, onChange, color, isListed }: TextProps) {
  const { u } = useLayout()
  return (
    <TextField
      label={label}
      placeholder={label}
      autoCapitalize="none"
      autoCorrect={false}
      value={value}
      onChangeText={onChange}
      textStyle={color ? { color } : undefined}
      style={{ flexGrow: 1, flexBasis: 26 * u, maxWidth: isListed ? '49.5%' : undefined, minHeight: 9 * u }}
    />
  )
}

type ListProps = { label: string; texts: string | readonly string[]; onChange: (texts: string[]) => void; firstColor?: string }

/** A field for each entry of a list. */
export function FixList({ label, texts, onChange, firstColor }: ListProps) {
  const list = typeof texts === 'string' ? [texts] : texts
  return list.map((text, place) => (
    <FixText
      // biome-ignore lint/suspicious/noArrayIndexKey: entries come and go at the end only.
      key={place}
      isListed
      label={`${label} ${place + 1}`}
      value={text}
      onChange={changed => onChange(list.map((one, at) => (at === place ? changed : one)))}
      color={place === 0 ? firstColor : undefined}
    />
  ))
}
