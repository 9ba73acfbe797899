import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { alert, Button, Label, look, Sign, SpringWrapper, TextField, useLayout } from '../../kit'
import { buttonKinds } from '../../kit/buttons/buttonLook'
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
  const square: ViewStyle = { width: 9 * u, paddingHorizontal: 0, ...(empty && { minHeight: 7.4 * u, height: 7.4 * u }) }
  /** Quiet: it explains the fields, which are what matters. */
  const info: ViewStyle = {
    width: 5.4 * u,
    height: 5.4 * u,
    borderRadius: 5.4 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: buttonKinds.pale,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.5 * u }}>
      <SpringWrapper label={`Help: ${help}`} onPress={() => alert(getInfo(help, language) ?? '')} myStyle={info}>
        <Label size={3.4} weight={900} color={look.ink} verbatim>
          {'i'}
        </Label>
      </SpringWrapper>
      {empty ? (
        <Label weight={800} color={look.ink}>
          {empty}
        </Label>
      ) : (
        <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 1.3 * u }}>{children}</View>
      )}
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

/** Sends the form. */
export function SubmitFixes({ isSending, onPress }: { isSending: boolean; onPress: () => void }) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 13 * u }}>
      <Button
        kind="green"
        size="big"
        text={isSending ? 'Loading' : 'Submit Fixes'}
        textStyle={{ fontSize: 5 * u }}
        onPress={onPress}
        style={{ width: 56 * u, minHeight: 11 * u }}
      />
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
