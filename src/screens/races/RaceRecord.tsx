import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { CornerButton, Label, look, Panel, Picture, useLayout } from '../../kit'
import { Waiting } from '../../kit/frames/NoAnswer'
import { Flag } from '../../kit/pictures/CourseFlag'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowName } from '../../kit/tables/RowName'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { fetchVerbathlonMatch } from '../../requests/verbathlon'
import { checkUsername, getTopTen, getTournamentTypeName, type TopTenEntry } from '../../rules/contests/brackets'
import type { RaceMessage, RaceResultRecord, Racer, ReadRecord } from '../../rules/contests/raceRecords'
import { getParsedName } from '../../rules/contests/races'
import { LAST_SECTION } from '../../rules/course/grades'
import { parseList } from '../../rules/json'
import { readableOf } from '../../rules/social/chatMessages'
import { isSamePlayer } from '../../rules/social/userNames'
import { secondsToFullTime } from '../../rules/texts/timeTexts'
import { RaceChat } from './RaceChat'

export const readChat = (record: Partial<RaceResultRecord>): ReadRecord => ({
  ...record,
  chat_array: parseList<RaceMessage>(record.chat_array),
})

type Props = {
  /** Without a record the final of this id is fetched. */
  record?: ReadRecord
  nid?: number | string
  /** By user name in lower case. */
  racers?: Record<string, Racer>
  /** Where a profile that is opened from here leads back to. */
  back?: 'medalRankings'
  onBack?: () => void
}

const FINAL = 'verbathlonF'

/** One race: its settings, its best ten, and what was said there. */
export function RaceRecord({ record: given, nid, racers = {}, back, onBack }: Props) {
  const { state, showModal } = useContext(GameContext)
  const { ask, tryAgain } = useAsking()
  const { u } = useLayout()
  const [fetched, setFetched] = useState<ReadRecord>()
  const isFetching = !given && !fetched
  useAtOpening(() => {
    if (given || nid === undefined) return
    ask(
      () => fetchVerbathlonMatch(state, nid),
      record => setFetched(readChat(record ?? {})),
    )
  })
  if (isFetching) return <Waiting tryAgain={tryAgain} size={18} />
  const record = given ?? fetched ?? {}
  const chat = readableOf(record.chat_array ?? [], state)
  const facts = [
    ['Vocab', getTournamentTypeName(record.vocab)],
    ['Questions', record.questions],
    ['Grade', record.grade === LAST_SECTION ? 'All' : record.grade],
  ] as const
  const columns: Column<TopTenEntry>[] = [
    {
      name: 'username',
      title: 'Username',
      share: 3.6,
      isLeft: true,
      cell: ({ username, flag, show_flags }, index, isOwn) => (
        <RowName
          place={index + 1}
          hasMedal={record.type === FINAL}
          name={(index < 2 && checkUsername(username, racers).nickname) || username}
          isOwn={isOwn}
        >
          {show_flags && !!flag && <Flag icon={flag} height={3} />}
        </RowName>
      ),
    },
    { name: 'time', title: 'Time', share: 1.1, cell: ({ time }) => fullTime(time, 3) },
  ]
  return (
    <View style={[styles.fill, { gap: 1.2 * u }]}>
      <Panel kind="navy" style={[styles.row, { minHeight: 9 * u, paddingLeft: (onBack ? 10 : 2) * u, gap: 2 * u }]}>
        {onBack && <CornerButton sign="back" onPress={onBack} style={{ left: 0, top: 0, width: 8.4 * u, height: 8 * u }} />}
        <Picture name="icons/trophy" size={8 * u} />
        <View style={{ flex: 2 }}>
          <Label size={4.6} outline lines={1} verbatim>
            {String(getParsedName(record.name) ?? '')}
          </Label>
        </View>
        {facts.map(([caption, value]) => (
          <View key={caption} style={styles.fact}>
            <Label size={2.9} color={look.mist}>
              {caption}
            </Label>
            <Label size={3.8} weight={900} lines={1}>
              {value}
            </Label>
          </View>
        ))}
      </Panel>
      <View style={[styles.fill, { flexDirection: 'row', gap: 1.4 * u }]}>
        <PaperTable
          rows={getTopTen(record as Partial<RaceResultRecord>)}
          columns={columns}
          placeOf={(_, index) => record.type === FINAL && index + 1}
          isOwn={({ username }) => isSamePlayer(username, state.username)}
          onPress={({ username }) => showModal('userProfile', { username, ...(back && { back }) })}
          style={{ flex: 1.6 }}
        />
        {chat.length > 0 && <RaceChat chatArray={chat} isViewOnly username={state.username} showModal={showModal} />}
      </View>
    </View>
  )
}

/** "48.3s"; whoever didn't finish has no seconds. */
export function fullTime(time: number | string | undefined, digits = 1): string {
  const text = secondsToFullTime(time, digits)
  return text && text !== 'N/A' ? `${text}s` : text
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  fact: { flex: 1, alignItems: 'center' },
})
