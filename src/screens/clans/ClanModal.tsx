import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, look, useLayout } from '../../kit'
import { FadingScroll } from '../../kit/frames/FadingScroll'
import { Waiting } from '../../kit/frames/NoAnswer'
import { inOrder } from '../../kit/tables/columns'
import { PaperRows, TableGround } from '../../kit/tables/PaperTable'
import { useAsking } from '../../platform/asking'
import { getMemberRankings, getOnlyClanData } from '../../requests/clans'
import type { ClanMemberRow } from '../../rules/contests/clanRecords'
import { ago } from '../../rules/contests/clanWars'
import { openerOf } from '../../rules/modalProps'
import { mayRead, readerFields } from '../../rules/social/chatMessages'
import { Banner } from './Banner'
import { memberColumns } from './PageMembers'

const fromGame = props('modalProps', 'language', 'server', 'showModal', 'setCustom', ...readerFields)
/** What anybody may know of a clan, and its members. */
function ClanModal({ modalProps, language, server, showModal, setCustom, ...reader }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const { ask: askClan } = useAsking()
  const { ask: askMembers, tryAgain } = useAsking()
  const opener = openerOf<'clanModal'>(modalProps)
  const { data, startBack } = opener
  const [members, setMembers] = useState(opener.memberRankings)

  const opened = useRef(opener)
  useEffect(() => {
    const { data, memberRankings } = opened.current
    const name = data?.name
    if (!name || memberRankings) return
    const where = { language, server }
    askMembers(() => getMemberRankings(where, name), setMembers)
    if (data.leader && data.rating) return
    askClan(
      () => getOnlyClanData(where, name),
      found => setCustom('modalProps', { ...opened.current, data: found }),
    )
  }, [askMembers, askClan, language, server, setCustom])

  if (!data) return null
  const openHistory = () =>
    showModal('warHistory', {
      clan: data.name,
      back: 'clanModal',
      ...opener,
      modalProps: { data },
      memberRankings: members,
    })
  const openProfile = ({ username }: ClanMemberRow) =>
    showModal('userProfile', { ...opener, username, back: 'clanModal', memberRankings: members })
  const line = (label: string, value: string, isText = false) => (
    <View style={[styles.line, { gap: 0.8 * u }]}>
      <Label size={3.2} color={look.mist}>
        {label}
      </Label>
      <Label size={3.2} weight={900} lines={2} verbatim={!isText} style={{ flexShrink: 1 }}>
        {value}
      </Label>
    </View>
  )
  const { name = '', wins = '', losses = '', ties = '', rating = '', leader = '', count = '', max_count = '', slogan = '' } = data
  return (
    <View style={[styles.all, startBack && { marginTop: 3.6 * u }]}>
      <FadingScroll style={styles.all} contentStyle={styles.page}>
        <View style={[styles.card, { gap: 2.4 * u, paddingHorizontal: 1.8 * u, paddingVertical: 1.2 * u, borderRadius: 2.2 * u }]}>
          <Banner name={name} size={17 * u} />
          <View style={styles.left}>
            <Label size={5} weight={900} lines={2} verbatim>
              {name}
            </Label>
            <View style={[styles.line, { columnGap: 3 * u, alignItems: 'center' }]}>
              <Label size={4} weight={900} color={look.gold}>
                {`${wins}-${losses}-${ties}`}
              </Label>
              {line('Rating:', String(rating))}
            </View>
          </View>
          <View style={styles.right}>
            {line('Leader:', leader)}
            {line('Members:', `${count}/${max_count}`)}
            {line('Created:', ago(data.date_created), true)}
            {mayRead(reader, 'chat', leader) && line('Slogan:', slogan)}
          </View>
          <Button text="History" onPress={openHistory} style={{ alignSelf: 'flex-start', width: 20 * u }} />
        </View>
        {members ? (
          <TableGround style={{ flexGrow: 1, marginTop: 1.2 * u }}>
            <PaperRows columns={memberColumns(u, setCustom)} rows={members} placeOf={inOrder} onPress={openProfile} />
          </TableGround>
        ) : (
          <Waiting tryAgain={tryAgain} />
        )}
      </FadingScroll>
      {startBack && (
        <CornerButton sign="back" onPress={() => showModal(startBack, { ...opener })} style={{ left: 0.4 * u, top: -10.2 * u }} />
      )}
    </View>
  )
}

export default withGame(fromGame, ClanModal)

const styles = StyleSheet.create({
  all: { flex: 1, minHeight: 0 },
  page: { flexGrow: 1 },
  card: { flexDirection: 'row', alignItems: 'center', backgroundColor: look.navy },
  left: { flex: 1, minWidth: 0 },
  right: { flex: 1.6, minWidth: 0 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start' },
})
