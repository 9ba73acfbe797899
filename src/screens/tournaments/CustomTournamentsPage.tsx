import { useContext, useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { Badge, Button, Label, Panel, Picture, Spinner, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { ownCountry } from '../../platform/ownCountry'
import { useOwner } from '../../platform/owner'
import { everyWhileSeen } from '../../platform/whileSeen'
import { getCustomTournaments, joinCustomTournament } from '../../requests/customTournaments'
import type { TournamentRecord } from '../../rules/contests/tournamentRecords'
import { screenOpenerOf } from '../../rules/screenProps'
import { isSamePlayer } from '../../rules/social/userNames'
import { CreateTournament } from './CreateTournament'
import { LOOKS_AGAIN, TournamentPage } from './TournamentPage'

type Props = {
  /** Tells the side panel which tournament is open. */
  setCustomTournament: (record?: TournamentRecord) => void
}

/** Where a tournament of players stands, as a cycle of the league's. */
const cycles: Record<string, number> = { signup: 1, active: 3 }
const OVER = 13

/** The tournaments that players hold, and a new one. */
export function CustomTournamentsPage({ setCustomTournament }: Props) {
  const game = useContext(GameContext)
  const owner = useOwner()
  const { ask, tryAgain } = useAsking()
  const { u } = useLayout()
  const { username } = game.state
  const [list, setList] = useState<TournamentRecord[]>()
  const [opened, setOpened] = useState<TournamentRecord>()
  const [isBusy, setBusy] = useState(false)

  const stage = useRef(opened?.stage)
  stage.current = opened?.stage
  const open = (record?: TournamentRecord) => {
    setOpened(record)
    setCustomTournament(record)
  }
  useAtOpening(() => {
    const { tournamentObj: last } = screenOpenerOf<'tournaments'>(game.state.gameScreenProps)
    ask(
      () => getCustomTournaments(game.state),
      records => {
        setList(records ?? [])
        const found = last && records?.find(({ id }) => id === last.id)
        if (found) open(found)
      },
    )
  })

  /** Whoever has joined is led on as soon as the tournament starts or ends. */
  const openedId = opened?.id
  // biome-ignore lint/correctness/useExhaustiveDependencies: for as long as the same one is open.
  useEffect(() => {
    if (openedId === undefined) return
    return everyWhileSeen(owner, LOOKS_AGAIN, () => {
      owner.reply(getCustomTournaments(game.state)).then(
        records => {
          const found = records?.find(({ id }) => id === openedId)
          if (found && found.stage !== stage.current) open(found)
        },
        () => {},
      )
    })
  }, [openedId])

  const join = async (record: TournamentRecord, password: string) => {
    setBusy(true)
    const { country, curBeast } = game.state
    const { tournament: tournamentName, timestamp: tournamentTimestamp } = record
    const own = { username, flag: ownCountry(country).flag, beast: curBeast.img, password }
    try {
      await owner.reply(joinCustomTournament(game.state, { tournamentName, tournamentTimestamp, ...own }))
    } finally {
      setBusy(false)
    }
  }

  if (opened) {
    return (
      <TournamentPage
        key={`${opened.id} ${opened.stage}`}
        record={opened}
        cycle={cycles[opened.stage ?? ''] ?? OVER}
        ownLeague="Custom"
        currentTournament={opened.tournament}
        username={username}
        isJoining={isBusy}
        join={join}
        open={open}
        setUserCount={user_count => setCustomTournament({ ...opened, user_count })}
        onBack={() => open()}
      />
    )
  }
  return (
    <View style={[styles.fill, { gap: 0.4 * u }]}>
      <Label size={3.8} weight={900}>
        {'View Tournaments'}
      </Label>
      <View style={{ height: 10 * u }}>
        {list?.length === 0 && (
          // Beside both headings, for it is higher than the list.
          <View style={{ position: 'absolute', left: 44 * u, right: 0, top: -5 * u, height: 15 * u }}>
            <Empty text="Nobody has created a tournament yet." />
          </View>
        )}
        <ScrollView horizontal bounces={false} showsHorizontalScrollIndicator={false} contentContainerStyle={{ gap: u }}>
          {!list && (tryAgain ? <Button text="Try again" onPress={tryAgain} style={{ width: 34 * u }} /> : <Spinner size={8} />)}
          {list?.map(record => (
            <Entry
              key={record.id}
              record={record}
              isOwn={isSamePlayer(record.admin, username)}
              isBusy={isBusy}
              onPress={() => open(record)}
            />
          ))}
        </ScrollView>
      </View>
      <CreateTournament isBusy={isBusy} setBusy={setBusy} onCreated={open} />
    </View>
  )
}

type EntryProps = { record: TournamentRecord; isOwn: boolean; isBusy: boolean; onPress: () => void }

function Entry({ record, isOwn, isBusy, onPress }: EntryProps) {
  const { u } = useLayout()
  const isOpen = record.stage === 'signup'
  const isRunning = isOpen || record.stage === 'active'
  return (
    <Panel style={[styles.row, { gap: 1.2 * u, paddingHorizontal: 1.4 * u, width: 60 * u }]}>
      <Picture name={isOwn ? 'icons/star' : isRunning ? 'icons/flag' : 'icons/trophy'} size={6.4 * u} />
      <View style={styles.name}>
        <Label size={3.3} weight={900} lines={2} verbatim>
          {record.tournament}
        </Label>
        <Label size={3} weight={800} verbatim>
          {`bo${record.best_of} (${record.user_count ?? 0})`}
        </Label>
      </View>
      <Button
        text={isBusy ? 'Loading' : isRunning ? 'VIEW' : 'RESULTS'}
        kind={isOpen ? 'green' : 'blue'}
        badge={
          isOpen && (
            <Badge kind="gold" size={3.4}>
              {''}
            </Badge>
          )
        }
        onPress={onPress}
        style={{ width: (isRunning ? 17 : 21) * u }}
      />
    </Panel>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, minWidth: 0 },
})
