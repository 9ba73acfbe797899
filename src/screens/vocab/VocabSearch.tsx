import { View, type ViewStyle } from 'react-native'
import { Label, look, Sign, SpringWrapper, TextField, useLayout } from '../../kit'
import { CheckBox } from '../../kit/buttons/CheckBox'
import { LOWER } from './rowStyles'

export type SearchProps = {
  search: string
  setSearch: (text: string) => void
  /** Only where the battle can be fought with what was found. */
  battleWithSearchResults?: boolean
  toggleBattleWithSearchResults: () => void
}

/** Finds items of the tab. */
export function VocabSearch({ search, setSearch, battleWithSearchResults, toggleBattleWithSearchResults }: SearchProps) {
  const { u } = useLayout()
  const clear: ViewStyle = { width: 6 * u, height: 6 * u, alignItems: 'center', justifyContent: 'center' }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 2 * u, marginRight: 1.6 * u, marginTop: LOWER }}>
      {battleWithSearchResults !== undefined && search !== '' && (
        <SpringWrapper
          role="checkbox"
          checked={battleWithSearchResults}
          label="Battle with results"
          onPress={toggleBattleWithSearchResults}
          myStyle={{ flexDirection: 'row', alignItems: 'center', gap: u }}
        >
          <View>
            <Label size={2.9} weight={800} align="right">
              {'Battle with'}
            </Label>
            <Label size={2.9} weight={800} align="right">
              {'results'}
            </Label>
          </View>
          <CheckBox checked={battleWithSearchResults} size={5.4}>
            <Sign name="check" size={4} color={look.ink} outline={false} />
          </CheckBox>
        </SpringWrapper>
      )}
      <View style={{ width: 45 * u, justifyContent: 'center' }}>
        <TextField
          label="Search"
          sign="search"
          placeholder="Search"
          value={search}
          onChangeText={setSearch}
          autoCorrect={false}
          autoCapitalize="none"
          style={{ minHeight: 36, paddingRight: 8 * u }}
        />
        {search !== '' && (
          <View style={{ position: 'absolute', right: 1.6 * u }}>
            <SpringWrapper label="Clear" onPress={() => setSearch('')} myStyle={clear}>
              <Sign name="cross" size={4.4} color="#5b5f7d" outline={false} />
            </SpringWrapper>
          </View>
        )}
      </View>
    </View>
  )
}
