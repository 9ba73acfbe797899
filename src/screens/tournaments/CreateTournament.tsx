import { useContext, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Button, Label, Panel, Slider, Switch, TextField, useLayout } from '../../kit'
import { TypeTabs } from '../../kit/buttons/TypeTabs'
import { alert } from '../../kit/frames/alerts'
import { Flag } from '../../kit/pictures/CourseFlag'
import { ownCountry } from '../../platform/ownCountry'
import { useOwner } from '../../platform/owner'
import { createCustomTournament } from '../../requests/customTournaments'
import type { RaceGrade } from '../../rules/contests/raceRecords'
import { raceGrades, raceTypes } from '../../rules/contests/races'
import type { TournamentRecord } from '../../rules/contests/tournamentRecords'
import { LAST_SECTION } from '../../rules/course/grades'

type Props = { isBusy: boolean; setBusy: (isBusy: boolean) => void; onCreated: (record: TournamentRecord) => void }

const SIZE = 8
const bestOf = [1, 3, 5, 7] as const
const LONGEST = 40

/** The form for a tournament of one's own. */
export function CreateTournament({ isBusy, setBusy, onCreated }: Props) {
  const { state } = useContext(GameContext)
  const owner = useOwner()
  const { u } = useLayout()
  const [tournamentName, setName] = useState('')
  const [isPrivate, setPrivate] = useState(false)
  const [password, setPassword] = useState('')
  const [matchQuestions, setQuestions] = useState(20)
  const [position, setPosition] = useState(2)
  const [selectedType, setType] = useState<(typeof raceTypes)[number]['id']>('all')
  const [grade, setGrade] = useState<RaceGrade>('all')
  const [showFlags, setShowFlags] = useState(true)
  const bestOfNumber = bestOf[position - 1]!

  const create = () => {
    if (!tournamentName) return alert('You must put a tournament name.')
    if (isPrivate && !password) return alert('Private tournaments require a password. Make tournament public or enter a password.')
    setBusy(true)
    const form = { tournamentName, tournamentSize: SIZE, bestOfNumber, selectedType, showFlags, matchQuestions }
    const selectedGrade = grade === 'all' ? LAST_SECTION : grade
    owner
      .reply(createCustomTournament(state, { ...form, selectedGrade, password: isPrivate ? password : '', username: state.username }))
      .then(onCreated, error => alert((error as Error).message))
      .finally(() => setBusy(false))
  }
  const box: ViewStyle = {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.4 * u,
    paddingHorizontal: 1.8 * u,
    minHeight: 9 * u,
  }
  const row = [styles.row, { gap: 1.2 * u }]
  return (
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={{ gap: 0.7 * u, paddingBottom: u }}>
      <Label size={3.8} weight={900}>
        {'Create Tournament'}
      </Label>
      <View style={row}>
        <TextField
          label="Tournament Name"
          placeholder="Tournament Name"
          value={tournamentName}
          onChangeText={setName}
          maxLength={LONGEST}
          style={styles.fill}
        />
        <Panel style={box}>
          <Label size={3.3} weight={900} lines={1} style={!isPrivate && styles.fill}>
            {'Is Private?'}
          </Label>
          {isPrivate && (
            <TextField
              label="Join Password"
              placeholder="Join Password"
              value={password}
              onChangeText={setPassword}
              autoCorrect={false}
              autoCapitalize="none"
              maxLength={60}
              style={styles.fill}
            />
          )}
          <Switch value={isPrivate} onValueChange={setPrivate} label="Is Private?" />
        </Panel>
      </View>
      <View style={row}>
        <Panel style={box}>
          <Label size={3.3} weight={900} lines={1} style={{ width: 30 * u }}>{`Match Questions: ${matchQuestions}`}</Label>
          <Slider label="Match Questions" value={matchQuestions} min={5} max={100} step={5} onChange={setQuestions} style={styles.fill} />
        </Panel>
        <Panel style={box}>
          <Label size={3.3} weight={900} lines={1} style={{ width: 24 * u }}>{`Best of: ${bestOfNumber}`}</Label>
          <Slider label="Best of" value={position} min={1} max={bestOf.length} onChange={setPosition} style={styles.fill} />
        </Panel>
      </View>
      <TypeTabs options={raceTypes} selectedType={selectedType} setSelectedType={setType} />
      <TypeTabs options={raceGrades} selectedType={grade} setSelectedType={setGrade} />
      <View style={row}>
        <Button text="CREATE" kind="green" size="big" loading={isBusy} onPress={create} style={{ flex: 1.7 }} />
        <Panel style={box}>
          <Label size={3.3} weight={900} lines={1} style={styles.fill}>
            {'Show Flags'}
          </Label>
          <View style={{ opacity: showFlags ? 1 : 0 }}>
            <Flag icon={ownCountry(state.country).flag} height={4} />
          </View>
          <Switch value={showFlags} onValueChange={setShowFlags} label="Show Flags" />
        </Panel>
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
})
