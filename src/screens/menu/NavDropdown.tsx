import type { ReactNode } from 'react'
import { ScrollView, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Picture, SpringWrapper } from '../../kit'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import type { ModalKey } from '../../rules/screenKeys'

type Entry = { text: string; icon?: PictureName; opens: ModalKey }

const entriesFor = (className: string | null, accountCreated: boolean): Entry[] => [
  { text: 'Options', icon: 'icons/gear', opens: 'fullGameOptions' },
  { text: 'Choose Language', opens: 'languages' },
  { text: 'Create/Join Class', icon: 'icons/people', opens: 'createClass' },
  { text: 'Share/Invite Friends', icon: 'icons/share', opens: 'share' },
  { text: 'Contact Us', icon: 'icons/envelope', opens: 'contactUs' },
  { text: accountCreated ? 'Update Password' : 'Create Account', icon: 'icons/lock', opens: 'createAccount' },
  ...(className === 'Admin' ? [{ text: 'Admins', icon: 'icons/star', opens: 'admins' } as const] : []),
  { text: 'Log Out', icon: 'icons/exit', opens: 'logOut' },
]

const fromGame = props('menuOpen', 'accountCreated', 'class', 'language', 'showModal', 'layout')

/** The menu under the button of the main menu. It stays open behind what it opens. */
function NavDropdown({ menuOpen, accountCreated, class: className, language, showModal, layout }: Props<typeof fromGame>) {
  if (!menuOpen) return null
  const { u, responsiveWidth, responsiveHeight } = layout
  const box: ViewStyle = {
    position: 'absolute',
    left: 0,
    top: responsiveHeight(11),
    width: responsiveWidth(32.5),
    height: responsiveHeight(85),
    borderWidth: 0.6 * u,
    borderLeftWidth: 0,
    borderColor: look.ink,
    borderTopRightRadius: 3.4 * u,
    borderBottomRightRadius: 3.4 * u,
    backgroundColor: look.paper,
    overflow: 'hidden',
  }
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.6 * u,
    height: responsiveHeight(10.5),
    marginHorizontal: 2 * u,
    paddingLeft: u,
  }
  const line: ViewStyle = { borderBottomWidth: 0.3 * u, borderColor: '#d5d0e2' }
  const icon = (name?: PictureName): ReactNode =>
    name ? <Picture name={name} size={6 * u} /> : <CourseFlag course={language} height={3.6} />
  const entries = entriesFor(className, accountCreated)
  return (
    <View style={box}>
      <ScrollView bounces={false} overScrollMode="never" contentContainerStyle={{ flexGrow: 1, justifyContent: 'space-evenly' }}>
        {entries.map((entry, place) => (
          <SpringWrapper
            key={entry.opens}
            onPress={() => showModal(entry.opens)}
            toValue={0.95}
            myStyle={[row, place < entries.length - 1 && line]}
          >
            {icon(entry.icon)}
            <Label size={3.9} weight={800} color={look.ink} lines={1}>
              {entry.text}
            </Label>
          </SpringWrapper>
        ))}
      </ScrollView>
    </View>
  )
}

export default withGame(fromGame, NavDropdown)
