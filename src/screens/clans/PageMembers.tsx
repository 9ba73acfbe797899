import { type ReactNode, useRef } from 'react'
import type { Props as GameProps, props } from '../../game/withGame'
import { Beast, Picture, useLayout } from '../../kit'
import { alert } from '../../kit/frames/alerts'
import { inOrder } from '../../kit/tables/columns'
import { type Column, PaperTable } from '../../kit/tables/PaperTable'
import { RowAction } from '../../kit/tables/RowAction'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { ClanMemberRow } from '../../rules/contests/clanRecords'
import { getWarAttacks, organizeWarLineups } from '../../rules/contests/clanWars'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { PlayerName } from '../shared/PlayerName'
import type { Clan } from './useClan'

type Given = GameProps<ReturnType<typeof props<'username' | 'showModal' | 'hideModal' | 'setCustom'>>>
type Props = Given & { visit: Clan }

/** The members of the player's clan, and what may be done about them. */
export function PageMembers({ username, visit, showModal, hideModal, setCustom }: Props) {
  const { u } = useLayout()
  const leader = visit.data?.leader ?? ''
  const runs = visit.admins.includes(username)
  /** What was done from here counts before the clan is read again. */
  const changed = useRef(new Set<string>())

  const confirm = (title: string, message: string, text: string, run: () => void) => () =>
    alert(title, message, [
      {
        text,
        kind: text === 'PROMOTE MEMBER' ? 'green' : 'red',
        onPress: () => {
          run()
          hideModal()
        },
      },
      { text: 'CANCEL', cancels: true, kind: 'blue' },
    ])
  const lineups = organizeWarLineups(visit.war.current ?? undefined)
  const isAtWar = (name: string) => getWarAttacks(name, lineups).userName !== undefined
  const actionsOn = ({ username: name }: ClanMemberRow) => {
    const isOwn = name === username
    const isAdmin = visit.admins.includes(name)
    const leads = username === leader && !isOwn && !changed.current.has(name)
    const note = (run: (name: string) => Promise<boolean>) => async () => {
      changed.current.add(name)
      if (!(await run(name))) changed.current.delete(name)
    }
    return {
      isMemberAdmin: isAdmin,
      leaveButton:
        isOwn &&
        confirm(
          'Leave This Clan?',
          isAtWar(name)
            ? 'Are you sure you want to leave this clan? You will not be able join again unless accepted by an admin. Your open battles in the clan war will be lost, but what you have won there will be sent to you.'
            : 'Are you sure you want to leave this clan? You will not be able join again unless accepted by an admin.',
          'LEAVE CLAN',
          () => void visit.leaveClan(),
        ),
      promoteButton:
        leads &&
        !isAdmin &&
        confirm(
          `Promote ${name} to Admin`,
          'Are you sure you want to promote this member to admin? He will be able to accept members, kick members and set clan war lineups.',
          'PROMOTE MEMBER',
          note(visit.members.promote),
        ),
      demoteButton:
        leads &&
        isAdmin &&
        confirm(
          `Demote Admin ${name} to Member`,
          'Are you sure you want to demote this admin to member? He will no longer be able to accept members, kick members and set clan war lineups.',
          'DEMOTE MEMBER',
          note(visit.members.demote),
        ),
      kickButton:
        runs &&
        !isOwn &&
        name !== leader &&
        confirm(
          `Kick ${name} Our of Clan?`,
          isAtWar(name)
            ? 'Are you sure you want to kick this member out of the clan? His open battles in the clan war will be lost.'
            : 'Are you sure you want to kick this member out of the clan?',
          'KICK MEMBER',
          () => void visit.members.kick(name),
        ),
    }
  }
  const openMember = (row: ClanMemberRow) => showModal('clanWarMemberSettings', { item: row, ...actionsOn(row) })
  const challenge = (row: ClanMemberRow) => {
    const { username: name } = row
    const message = `You have selected to challenge ${name}! This is a free attack and the results of this challenge will be displayed in your clan chat. What type of challenge would you like to do?`
    alert(`Challenge ${name}`, message, [
      { text: 'Current Beasts', kind: 'green', onPress: () => visit.members.challenge(row, false) },
      { text: 'Even Beasts', onPress: () => visit.members.challenge(row, true) },
      { text: 'Cancel', cancels: true, kind: 'deepBlue' },
    ])
  }
  const columns: Column<ClanMemberRow>[] = [
    ...memberColumns(u, setCustom, isOwn => (runs || isOwn) && <Picture name="icons/gear" size={4.6 * u} />),
    {
      name: 'challenge',
      isButton: true,
      title: <Picture name="icons/icon-challenge" size={5.4 * u} label="Challenge" />,
      share: 1.7,
      cell: (row, _, isOwn) => !isOwn && <RowAction text="Challenge" onPress={() => challenge(row)} />,
    },
  ]
  return (
    <PaperTable
      isBare
      columns={columns}
      rows={visit.members.rows}
      tryAgain={visit.members.tryAgain}
      placeOf={inOrder}
      isOwn={row => row.username === username}
      onPress={openMember}
      height={9}
    />
  )
}

/** What both the clan's page and its card show of members. */
export function memberColumns(u: number, setCustom: Given['setCustom'], after?: (isOwn: boolean) => ReactNode): Column<ClanMemberRow>[] {
  return [
    {
      name: 'name',
      title: 'Username',
      share: 3.4,
      isLeft: true,
      cell: (row, index, isOwn) => (
        <PlayerName
          row={row}
          place={index + 1}
          isOwn={isOwn}
          face={<Beast beast={kindIn(row.beast)} type="face" size={7 * u} />}
          setCustom={setCustom}
        >
          {after?.(isOwn)}
        </PlayerName>
      ),
    },
    { name: 'wars', title: 'W-L(Wars)', share: 1.3, cell: ({ cw_wins = 0, cw_losses = 0 }) => `${cw_wins}-${cw_losses}` },
    { name: 'arena', title: 'W-L(Arena)', share: 1.35, cell: ({ wins = 0, losses = 0 }) => `${wins}-${losses}` },
    { name: 'rating', title: 'Rating', share: 0.9, cell: ({ rating }) => rating ?? '-' },
    { name: 'bosses', title: 'Bosses', share: 0.9, cell: ({ bosses_total = 0 }) => numberWithCommas(Math.round(bosses_total)) },
  ]
}
