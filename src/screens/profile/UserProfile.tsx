import { useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, CornerButton, Label, look, Picture, useLayout } from '../../kit'
import { Waiting } from '../../kit/frames/NoAnswer'
import { organizeSeasons } from '../../rules/contests/seasons'
import { parseList } from '../../rules/json'
import type { TitleRecord } from '../../rules/rewards/questRecords'
import { sortTitles } from '../../rules/rewards/titleOrder'
import { isSamePlayer } from '../../rules/social/userNames'
import { isPlaying } from '../../state/isPlaying'
import { askForBattle } from './challenge'
import { ProfileLineup } from './ProfileLineup'
import { ProfileSearch } from './ProfileSearch'
import { ProfileStatistics } from './ProfileStatistics'
import { ProfileTools } from './ProfileTools'
import { type Fighter, mainKindOf } from './readProfile'
import { UserProfileBeast } from './UserProfileBeast'
import { UserProfileHistory } from './UserProfileHistory'
import { UserProfileTitles } from './UserProfileTitles'
import { UserProfileTrophies } from './UserProfileTrophies'
import { useProfile } from './useProfile'

const fromGame = props(
  'modalProps',
  'language',
  'server',
  'username',
  'class',
  'clan',
  'titles',
  'blockedUsers',
  'canShareProfile',
  'setScreen',
  'setCustom',
  'showModal',
  'addToBlockedUsers',
  'setAchievements',
)

type Inside = 'titles' | 'history' | Fighter
type ButtonProps = Parameters<typeof Button>[0]

/** What anybody may know of a player, and what one can do together. */
function UserProfile(game: Props<typeof fromGame> & { isPlaying: boolean }) {
  const { modalProps, language, username, blockedUsers, showModal, addToBlockedUsers } = game
  const { u } = useLayout()
  const { opener, profile, notFound, tryAgain, course, setLanguage, search, isSearching } = useProfile(game)
  const [inside, setInside] = useState<Inside>()
  const [searchOpen, setSearchOpen] = useState(false)

  const name = profile?.username
  const isOwn = course === language && isSamePlayer(name ?? opener.username, username)
  const titles = useMemo(
    () => sortTitles(isOwn ? game.titles : parseList<TitleRecord>(profile?.titles)),
    [isOwn, game.titles, profile?.titles],
  )
  const { back } = opener
  const goBack = back && (() => showModal(back, { ...modalProps }))
  if (!profile) {
    return (
      <View style={[styles.middle, { marginTop: -5.6 * u }]}>
        {notFound ? (
          <Label size={4.6} align="center">
            {notFound}
          </Label>
        ) : (
          <Waiting tryAgain={tryAgain} size={14} />
        )}
        {goBack && <CornerButton sign="back" onPress={goBack} style={{ left: 0.8 * u, top: 0.8 * u }} />}
      </View>
    )
  }
  const leave = () => setInside(undefined)
  if (inside === 'history') {
    return (
      <UserProfileHistory arenaHistory={organizeSeasons(profile.season_finishes)} setArenaHistory={leave} username={name ?? username} />
    )
  }
  if (inside === 'titles') return <UserProfileTitles titles={titles} setShowTitles={leave} />

  /** Where a card leads back to: this player, without another request. */
  const here = {
    username: name ?? opener.username,
    img: mainKindOf(profile),
    userData: profile,
    languageSelected: course,
    originalBack: back,
  }
  const openSpirit = ({ beast }: Fighter) =>
    beast.spirit && showModal('nftSpirit', { ...modalProps, small: true, details: beast.spirit, back: 'userProfile', ...here })
  if (inside) {
    return (
      <UserProfileBeast
        fighter={inside}
        isOwn={isSamePlayer(name ?? opener.username, username)}
        setBeastSelected={leave}
        openSpirit={() => openSpirit(inside)}
        showHelp={() => showModal('helpCabinLeft')}
      />
    )
  }

  const isBlocked = !!name && !!blockedUsers[name.toLowerCase()]
  const isOther = !!name && name !== username
  // Another battle would throw away the one that runs below.
  const canFight = isOther && !game.isPlaying
  const openClan = () => showModal('clanModal', { ...modalProps, data: { name: profile.clan ?? undefined }, startBack: 'userProfile' })
  const fight = (isChallenge: boolean) => () => askForBattle(game, profile, course, isChallenge)
  const hasBeast = !!here.img
  const button = (text: string, picture: PictureName, onPress: () => void, more?: Partial<ButtonProps>) => (
    <Button
      text={text}
      icon={<Picture name={picture} size={5 * u} />}
      onPress={onPress}
      style={[styles.button, more?.kind === 'green' && { flex: 1.5 }]}
      {...more}
    />
  )
  const box: ViewStyle = { borderWidth: 0.55 * u, borderColor: look.ink, borderRadius: 2.6 * u, padding: 1.2 * u }
  return (
    <View style={{ flex: 1, marginTop: -5.6 * u, marginHorizontal: -0.3 * u, marginBottom: -0.3 * u, gap: 1.4 * u }}>
      <ProfileLineup profile={profile} openBeast={setInside} openSpirit={openSpirit} />
      <ProfileTools
        profile={profile}
        isOther={isOther}
        course={course}
        setLanguage={setLanguage}
        isBlocked={isBlocked}
        onBlock={() => askToBlock(name ?? '', isBlocked, addToBlockedUsers)}
        onMessage={() => showModal('messages', { messageUser: name, alreadyInClan: profile.clan })}
        onBack={goBack}
        onShare={name ? () => showModal('shareProfile', { ...here, back: 'userProfile' }) : undefined}
        coins={game.canShareProfile}
        onSearch={() => setSearchOpen(true)}
      />
      <View style={[styles.lower, { gap: 1.2 * u, minHeight: 35 * u }]}>
        <ProfileStatistics
          profile={profile}
          title={titles[0]}
          openClan={openClan}
          style={[styles.learnt, box, { backgroundColor: look.paper, boxShadow: `inset 0 ${-0.9 * u}px 0 #d5d0e2` }]}
        />
        <View style={{ flex: 0.95, gap: 0.9 * u }}>
          {button('Titles', 'icons/titles_icon', () => setInside('titles'), { kind: 'deepBlue' })}
          {button('Arena History', 'icons/swords', () => setInside('history'), { kind: 'deepBlue' })}
          {hasBeast && button('Challenge!', 'icons/icon-challenge', fight(true), { kind: 'green', disabled: !canFight })}
          {hasBeast && button('Practice Battle', 'icons/icon-practice', fight(false), { disabled: !canFight })}
        </View>
        <UserProfileTrophies userData={profile} style={[styles.won, box, { backgroundColor: look.navy }]} />
      </View>
      {searchOpen && <ProfileSearch search={search} isSearching={isSearching} onClose={() => setSearchOpen(false)} />}
    </View>
  )
}

export default withGame(fromGame, UserProfile, ({ state }) => ({ isPlaying: isPlaying(state) }))

function askToBlock(name: string, isBlocked: boolean, block: (name: string, unblock?: boolean) => void) {
  const [title, message, verb] = isBlocked
    ? ([
        `Are you sure you want to unblock ${name}?`,
        'If you unblock this user you will be able to see their chat or private messages.',
        'Unblock User',
      ] as const)
    : ([
        `Are you sure you want to block ${name}?`,
        'If you block this user you will not be able to see their chat or private messages.',
        'Block User',
      ] as const)
  alert(title, message, [
    { text: 'Cancel', cancels: true, kind: 'blue' },
    { text: verb, onPress: () => block(name, isBlocked), kind: isBlocked ? 'green' : 'red' },
  ])
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // As high as its texts need: the beasts have what is left.
  lower: { flexDirection: 'row', flexShrink: 0 },
  learnt: { flex: 1.75, minWidth: 0 },
  won: { flex: 1.9, minWidth: 0 },
  button: { flex: 1, minHeight: 0 },
})
