import type { GameView } from '../../game/withGame'
import { alert } from '../../kit/frames/alerts'
import type { ProfileRecord } from '../../rules/contests/rankingRecords'
import { isSameGroup } from '../../rules/social/userNames'
import { loc } from '../../rules/texts/loc'

type Hero = Pick<GameView, 'username' | 'language' | 'class' | 'clan' | 'setScreen'>
/** Where the result of a challenge is told. A practice is told nowhere. */
type Room = 'global' | 'class' | 'clan'

/** Asks for the kind of a friendly battle and starts it. It costs none of the player's attacks. */
export function askForBattle(hero: Hero, rival: Partial<ProfileRecord>, course: string, isChallenge: boolean): void {
  const { username: name } = rival
  if (!name || name === hero.username) return
  if (course !== hero.language) {
    alert(`You can only battle users in your current language (${hero.language}).`)
    return
  }
  const [title, message] = isChallenge
    ? [
        `Challenge ${name}`,
        `You have selected to challenge ${name}! This is a free attack and the results of this challenge will be displayed in the chat. What type of challenge would you like to do?`,
      ]
    : [
        `Practice Battle vs. ${name}`,
        `You have selected a practice battle with ${name}. This is a free attack. What type of practice battle would you like to do?`,
      ]
  const go = (isEven: boolean) => () => (isChallenge ? askForRoom(hero, rival, isEven) : startBattle(hero, rival, isEven))
  alert(title, message, [
    { text: 'Current Beasts', onPress: go(false), kind: 'green' },
    { text: 'Even Beasts', onPress: go(true) },
    { text: 'Cancel', cancels: true, kind: 'deepBlue' },
  ])
}

function askForRoom(hero: Hero, rival: Partial<ProfileRecord>, isEven: boolean): void {
  const inClass = isSameGroup(hero.class, rival.class)
  const inClan = isSameGroup(hero.clan, rival.clan)
  const lines = [
    'GLOBAL: Results in Global chat.',
    ...(inClass ? ['CLASS: Results in Class chat.'] : []),
    ...(inClan ? ['CLAN: Results in Clan chat.'] : []),
  ]
  const room = (text: string, which: Room) => ({
    text,
    onPress: () => startBattle(hero, rival, isEven, which),
    kind: which === 'global' ? ('green' as const) : ('blue' as const),
  })
  alert(`Which type of challenge do you want to issue ${rival.username}?`, lines.map(line => loc(line, hero.language)).join('\n'), [
    { text: 'Cancel', cancels: true, kind: 'deepBlue' },
    room('GLOBAL', 'global'),
    ...(inClass ? [room('CLASS', 'class')] : []),
    ...(inClan ? [room('CLAN', 'clan')] : []),
  ])
}

function startBattle(hero: Hero, rival: Partial<ProfileRecord>, isEven: boolean, room?: Room): void {
  const group = room === 'clan' ? hero.clan : room === 'class' ? hero.class : 'global'
  hero.setScreen('arenaBattleAttack', {
    ...rival,
    username: rival.username,
    evenArena: isEven,
    classArena: false,
    practice: true,
    ...(room && { challenge: room }),
    challenge_name: group,
  })
}
