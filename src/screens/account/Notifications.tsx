import type { PictureName } from '../../assets/pictures'
import type { NotificationSwitch } from '../../game/operations/notifications'
import { type Props, props, withGame } from '../../game/withGame'
import { SettingList, SwitchSetting } from './Setting'

const kinds: { flag: NotificationSwitch; sign: PictureName; title: string; help: string }[] = [
  {
    flag: 'attackNotifications',
    sign: 'icons/swords',
    title: 'Attack Notifications',
    help: 'You will be notified when another student attacks you in the arena.',
  },
  {
    flag: 'clanWarNotifications',
    sign: 'ui/home_page/clan-wars',
    title: 'Clan War Notifications',
    help: 'You will be notified when you have been selected for war, when you need to submit a lineup & when you have not used your war attacks.',
  },
  {
    flag: 'loginStreakNotifications',
    sign: 'icons/flame',
    title: 'Login Streak Notifications',
    help: 'You will be notified when you are about to lose your daily login streak. Must have at least a login streak of 3 days.',
  },
  {
    flag: 'feedNotifications',
    sign: 'icons/food',
    title: 'Feed Your Beast Notification',
    help: 'You will be notified if you have gone at least a day without feeding your beast.',
  },
  {
    flag: 'weeklyEventNotifications',
    sign: 'ui/home_page/weekly-events',
    title: 'Weekly Event Notification',
    help: 'You will be notified each time there is a new weekly event.',
  },
  {
    flag: 'messageNotifications',
    sign: 'icons/envelope',
    title: 'Message Notifications',
    help: 'Every time another player messages you, you will be notified.',
  },
]
const race: typeof kinds = [
  {
    flag: 'verbathlonNotifications',
    sign: 'icons/clock',
    title: 'Verbathlon Notifications',
    help: 'Notify 1 minute before every Verbathlon.',
  },
]

const fromGame = props(
  'attackNotifications',
  'clanWarNotifications',
  'loginStreakNotifications',
  'feedNotifications',
  'weeklyEventNotifications',
  'messageNotifications',
  'verbathlonNotifications',
  'pressHandlerNotifications',
)

/** The switches of all reminders and notices; that of the race stands among the options only. */
export const NotificationSwitches = withGame(
  fromGame,
  ({ pressHandlerNotifications: press, withRace, ...flags }: Props<typeof fromGame> & { withRace?: boolean }) =>
    (withRace ? [...kinds, ...race] : kinds).map(({ flag, ...texts }, place) => (
      <SwitchSetting
        key={flag}
        {...texts}
        place={place}
        value={flags[flag]}
        onChange={() => press(flag)}
        wide={flag === 'verbathlonNotifications'}
      />
    )),
)

export default function Notifications() {
  return (
    <SettingList>
      <NotificationSwitches />
    </SettingList>
  )
}
