import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, Label, TextField, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { Coin } from '../../kit/pictures/smallPictures'
import { CLAN_PRICE } from '../../rules/contests/clanWars'
import { containsProfanity } from '../../rules/social/profanity'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { Banner } from './Banner'

const SHORTEST = 3
const LONGEST = 22

/** Why a clan can't be founded so, if there is a reason. */
function findFault(name: string, slogan: string): string | undefined {
  if (name.length < SHORTEST) return 'Clan name too short'
  if (name.length > LONGEST) return 'Clan name too long'
  if (containsProfanity(name)) return 'Clan Name contains profanity, please try other name.'
  return containsProfanity(slogan) ? 'Clan Info contains profanity, please remove the profanity and try again.' : undefined
}

type Props = { createClan: (name: string, slogan: string) => Promise<void>; isLoading: boolean }

/** Founds a clan. Its banner appears while the name is written. */
export function PageCreateClan({ createClan, isLoading }: Props) {
  const { u } = useLayout()
  const [name, setName] = useState('')
  const [slogan, setSlogan] = useState('')
  const press = () => {
    const fault = findFault(name, slogan)
    if (fault) alert(fault)
    else void createClan(name, slogan)
  }
  const field = (label: string, value: string, onChangeText: (text: string) => void) => (
    <View style={{ gap: 0.8 * u }}>
      <Label size={3.8} weight={900}>
        {label}
      </Label>
      <TextField label={label} value={value} onChangeText={onChangeText} autoComplete="off" autoCorrect={false} />
    </View>
  )
  return (
    <View style={[styles.page, { gap: 5 * u, paddingHorizontal: 5 * u }]}>
      <Banner name={name.trim()} size={38 * u} />
      <View style={{ flex: 1, gap: 2 * u }}>
        {field('Clan Name', name, setName)}
        {field('Clan Info', slogan, setSlogan)}
        <View style={[styles.row, { gap: 2 * u, marginTop: u }]}>
          <Button text="Create Clan" kind="green" size="big" loading={isLoading} onPress={press} style={{ flex: 1 }} />
          <Label size={4.8} weight={900}>
            {numberWithCommas(CLAN_PRICE)}
          </Label>
          <Coin height={7 * u} />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  page: { flex: 1, flexDirection: 'row', alignItems: 'center' },
})
