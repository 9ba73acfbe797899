import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, TextField, useLayout, useTexts } from '../../kit'
import { Flag } from '../../kit/pictures/CourseFlag'
import { ownCountry } from '../../platform/ownCountry'
import { type Country, filterStringCountry } from '../../rules/texts/countries'
import { Setting } from './Setting'

const SHORTEST_SEARCH = 2

const fromGame = props('country', 'setCustom')

/** The country that stands beside the player's name in races. */
function CountryChoice({ country, setCustom }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const texts = useTexts()
  const [search, setSearch] = useState('')
  const [found, setFound] = useState<Country[]>([])

  const find = (text: string) => {
    setSearch(text)
    if (!text) setFound([])
    if (text.length >= SHORTEST_SEARCH) setFound(filterStringCountry(text, texts))
  }
  const choose = (chosen: Country) => {
    setCustom({ country: chosen, countryCode: chosen.code }, null, 'saveGame')
    find('')
  }
  const { flag, name } = ownCountry(country)
  const current = (
    <View style={{ width: 26 * u, alignItems: 'center', gap: u }}>
      <Flag icon={flag} />
      <Label weight={900} color={look.ink} lines={2} align="center">
        {name}
      </Label>
    </View>
  )
  return (
    <Setting
      wide
      sign="icons/globe"
      place={4}
      title="Country"
      help="Choose the country and flag that will display in some modes (Verbathlon)."
      control={current}
    >
      <TextField
        label="Change Country"
        placeholder="Change Country"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        value={search}
        onChangeText={find}
        style={{ width: 70 * u }}
      />
      <View style={[styles.found, { gap: 1.2 * u }]}>
        {found.map(match => (
          <Button
            key={match.code}
            kind="pale"
            label={match.name}
            customText={
              <Label verbatim weight={800} color={look.ink}>
                {`${match.flag} ${texts(match.name)}`}
              </Label>
            }
            onPress={() => choose(match)}
          />
        ))}
      </View>
    </Setting>
  )
}

export default withGame(fromGame, CountryChoice)

const styles = StyleSheet.create({ found: { flexDirection: 'row', flexWrap: 'wrap' } })
