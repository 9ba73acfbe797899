import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseButton, Label, Spinner, TextField, useLayout } from '../../kit'

type Props = { search: (name: string) => Promise<boolean>; isSearching: boolean; onClose: () => void }

/** Lies over a profile and leads to another player's. */
export function ProfileSearch({ search, isSearching, onClose }: Props) {
  const { u } = useLayout()
  const [name, setName] = useState('')
  const submit = async () => {
    if (name && !isSearching && (await search(name))) onClose()
  }
  return (
    <View style={[StyleSheet.absoluteFill, styles.veil, { borderRadius: 2.3 * u, gap: 2 * u }]}>
      <View style={[styles.line, { gap: 2 * u }]}>
        <Label size="title" outline>
          Search by Username
        </Label>
        {isSearching && <Spinner size={6} />}
      </View>
      <TextField
        label="Search by Username"
        sign="search"
        value={name}
        onChangeText={setName}
        onSubmitEditing={submit}
        autoFocus
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="search"
        submitBehavior="submit"
        style={{ width: 84 * u }}
      />
      <CloseButton onPress={onClose} style={{ position: 'absolute', right: 2 * u, top: 7 * u }} />
    </View>
  )
}

const styles = StyleSheet.create({
  veil: { backgroundColor: 'rgba(0,0,0,.7)', alignItems: 'center', justifyContent: 'center', zIndex: 20 },
  line: { flexDirection: 'row', alignItems: 'center' },
})
