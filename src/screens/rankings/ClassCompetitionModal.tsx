import { useContext, useEffect, useState } from 'react'
import { View } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { useLayout } from '../../kit'
import { useAsking } from '../../platform/asking'
import { getClassCompetitionTotals } from '../../requests/classes'
import { kindIn } from '../../rules/beasts/beastTexts'
import { organizeTotals } from '../../rules/contests/classCompetitions'
import type { ClassStandingRow } from '../../rules/contests/classRecords'
import { openerOf } from '../../rules/modalProps'
import { ClassCompetitions } from './ClassCompetitions'

const fromGame = props('modalProps', 'username', 'language', 'showModal')

/** How any class does in its competitions. */
function ClassCompetitionModal({ modalProps, username, language, showModal }: Props<typeof fromGame>) {
  const game = useContext(GameContext)
  const { ask, tryAgain } = useAsking()
  const { u } = useLayout()
  const opener = openerOf<'classCompetition'>(modalProps)
  const [shown, setShown] = useState(String((opener.hash && opener.userClass) ?? opener.class ?? ''))
  const [known, setKnown] = useState(opener.hash ?? {})
  const isMissing = !Object.hasOwn(known, shown)

  useEffect(() => {
    if (!isMissing) return
    ask(
      () => getClassCompetitionTotals(game.state, shown, username),
      totals => {
        const competition = { classObj: totals.classObj, standings: organizeTotals(totals) }
        setKnown(before => ({ ...before, [shown]: competition }))
      },
    )
  }, [isMissing, shown, game, ask, username])

  const openRow = (row: ClassStandingRow, isClass: boolean) => {
    const { username, beast } = row
    if (isClass) return setShown(String(username))
    showModal('userProfile', {
      username: String(username),
      img: kindIn(row.beast),
      ...(beast && { item: { current_beast: beast } }),
      back: 'classCompetition',
      hash: known,
      userClass: shown,
    })
  }
  return (
    <View style={{ flex: 1, marginTop: -3.4 * u, borderRadius: 2 * u, overflow: 'hidden' }}>
      <ClassCompetitions
        competition={known[shown]}
        tryAgain={tryAgain}
        userClass={shown}
        username={username}
        language={language}
        openRow={openRow}
        showModal={showModal}
      />
    </View>
  )
}

export default withGame(fromGame, ClassCompetitionModal)
