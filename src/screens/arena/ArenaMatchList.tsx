import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, CornerButton, useLayout } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { FadingList } from '../../kit/frames/FadingList'
import { Waiting } from '../../kit/frames/NoAnswer'
import { useAsking } from '../../platform/asking'
import { useAtOpening } from '../../platform/opening'
import { getMatchList, getTournamentAttacksDefenses, getWarAttacksDefenses } from '../../requests/arenaTables'
import { removeFutureMatches } from '../../rules/battles/arenaMatches'
import type { ArenaResultRow, MatchRecord } from '../../rules/battles/battleRecords'
import { parseList } from '../../rules/json'
import { openerOf } from '../../rules/modalProps'
import type { ModalKey } from '../../rules/screenKeys'
import { ArenaMatch } from './ArenaMatch'
import { arenas } from './arenas'
import { MatchCard, MatchTitles } from './MatchCard'

const fromGame = props('username', 'server', 'language', 'class', 'whichModal', 'modalProps', 'unseenAttacks', 'showModal', 'hideModal')
/** Cards of one and of two battles fill the window, in u. */
const talls = [undefined, 33, 25.6]

type Own = { evenArena?: boolean; classArena?: boolean; isAttackResults?: boolean }
/** Battles of the arena, a clan war or a tournament, and each of them question by question. */
function ArenaMatchList({ evenArena = false, classArena, isAttackResults, ...game }: Own & Props<typeof fromGame>) {
  const { username, whichModal, modalProps, showModal, hideModal } = game
  const { u } = useLayout()
  const { ask, tryAgain } = useAsking()
  const handed = openerOf<'arenaMatchList'>(modalProps)
  const opening = handed.back === whichModal ? (handed.modalProps ?? {}) : handed
  const isUnseen = whichModal === 'arenaUnseenAttacks'
  // While the modal slides out, the state has forgotten them already.
  const [matches, setMatches] = useState<readonly MatchRecord[] | undefined>(isUnseen ? game.unseenAttacks : undefined)
  const [shown, setShown] = useState<{ match: MatchRecord; results: ArenaResultRow[] }>()

  useAtOpening(() => {
    if (isUnseen) return
    const { war_id, war_key = '', tournament_key } = opening
    const asker = { username, evenArena, isClass: !!classArena, className: game.class }
    const request = () =>
      isAttackResults && war_id !== undefined
        ? getWarAttacksDefenses(game, { war_id, war_key })
        : tournament_key
          ? getTournamentAttacksDefenses(game, tournament_key)
          : getMatchList(game, asker).then(removeFutureMatches)
    const explain = (error: unknown) => {
      alert('Unable to connect to server.')
      throw error
    }
    ask(() => request().catch(explain), setMatches)
  })

  if (shown) return <ArenaMatch {...shown} setShowMatch={() => setShown(undefined)} />
  const { back } = opening
  const goBack = () => showModal(back as ModalKey, { ...opening.modalProps, ...opening })
  const open = (match: MatchRecord) => {
    if (match.results) setShown({ match, results: parseList(match.results) })
  }
  const isPair = !!opening.a_username
  const kind = evenArena ? 'even' : classArena ? 'class' : 'global'
  const tall = talls[matches?.length ?? 0]
  return (
    <View style={[styles.list, { marginTop: -0.6 * u }]}>
      {!matches ? (
        <Waiting tryAgain={tryAgain} style={{ height: 50 * u }} />
      ) : matches.length === 0 ? (
        <View style={{ height: 56 * u }}>
          <Empty
            large
            text="No battles yet."
            more="Each battle will appear here."
            button={isAttackResults ? undefined : { text: arenas[kind].title, icon: 'icons/swords', onPress: hideModal }}
          />
        </View>
      ) : (
        <>
          <MatchTitles tall={tall} />
          <FadingList
            atFoot
            data={matches}
            bounces={false}
            keyExtractor={(_, index) => String(index)}
            showsVerticalScrollIndicator={false}
            renderItem={({ item }) => <MatchCard match={item} username={username} isPair={isPair} tall={tall} onPress={() => open(item)} />}
          />
        </>
      )}
      {!!back && <CornerButton sign="back" onPress={goBack} style={{ top: -9.8 * u, left: -0.4 * u }} />}
    </View>
  )
}

export default withGame(fromGame, ArenaMatchList)

const styles = StyleSheet.create({
  list: { flexShrink: 1, minHeight: 0 },
})
