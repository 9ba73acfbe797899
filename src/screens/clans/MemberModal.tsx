import { StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, type ButtonKind, Label, LevelBox, look, Panel, Picture, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { beastIn, kindIn } from '../../rules/beasts/beastTexts'
import { openerOf } from '../../rules/modalProps'

const fromGame = props('modalProps', 'showModal')
type Action = (() => void) | false

/** A member of the player's clan. Whoever opens it hands over what may be done. */
function MemberModal({ modalProps, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const opener = openerOf<'clanWarMemberSettings'>(modalProps)
  const { item } = opener
  const img = kindIn(item.beast) ?? 'wolf'
  const openProfile = () =>
    showModal('userProfile', {
      ...opener,
      username: item.username,
      img,
      back: 'clanWarMemberSettings',
      item: { ...item, current_beast: item.beast },
    })
  const fact = (picture: PictureName, title: string, value: string | number) => (
    <View style={[styles.fact, { gap: 1.6 * u }]}>
      <Picture name={picture} size={8 * u} />
      <View>
        <Label size={3.2} weight={800} color={look.mist}>
          {title}
        </Label>
        <Label size={5} weight={900}>
          {value}
        </Label>
      </View>
    </View>
  )
  const button = (text: string, kind: ButtonKind, onPress: Action | undefined) =>
    onPress && <Button text={text} kind={kind} onPress={onPress} style={{ width: 42 * u, minHeight: 10 * u }} />
  return (
    <View style={[styles.all, { gap: 1.4 * u }]}>
      <View style={styles.stage}>
        <StandingBeast beast={img} size={46 * u} />
        <LevelBox level={beastIn(item.beast).level ?? '?'} style={{ marginBottom: u }} />
      </View>
      <Panel kind="navy" style={[styles.facts, { padding: 1.2 * u }]}>
        {fact('ui/home_page/clan-wars', 'Clan Wars', `${item.cw_wins ?? ''}-${item.cw_losses ?? ''}`)}
        {fact('icons/swords', 'Arena', `${item.wins ?? ''}-${item.losses ?? ''}`)}
        {fact('icons/star', 'Rating', item.rating || '-')}
      </Panel>
      <View style={[styles.buttons, { gap: 1.4 * u }]}>
        {button('Leave Clan', 'red', opener.leaveButton)}
        {button('Promote Member', 'green', opener.promoteButton)}
        {button('Demote Member', 'orange', opener.demoteButton)}
        {button('Kick Member', 'red', opener.kickButton)}
        {button('Profile', 'blue', openProfile)}
      </View>
    </View>
  )
}

export default withGame(fromGame, MemberModal)

const styles = StyleSheet.create({
  all: { flex: 1, minHeight: 0 },
  stage: { flex: 1, minHeight: 0, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  facts: { flexDirection: 'row' },
  fact: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center' },
})
