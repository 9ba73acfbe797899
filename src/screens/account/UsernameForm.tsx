import { useContext } from 'react'
import { View } from 'react-native'
import { Button, CourseContext, Frame, Label, SpringWrapper, TextField, useLayout } from '../../kit'
import { loc } from '../../rules/texts/loc'

const LONGEST_NAME = 16
const CUT = 19

/** Only plain letters and digits stay in a name. */
export function usernameChangeText(typed: string): string {
  const name = typed.replace(/[^a-zA-Z0-9]/g, '')
  return name.length > LONGEST_NAME ? name.slice(0, CUT) : name
}

type Props = {
  username: string
  setUsername: (text: string) => void
  referrer: string
  setReferrer: (text: string) => void
  loading: boolean
  onCreate: () => void
  onLogIn: () => void
}

export function UsernameForm({ username, setUsername, referrer, setReferrer, loading, onCreate, onLogIn }: Props) {
  const { u, responsiveWidth } = useLayout()
  const course = useContext(CourseContext)
  const plain = { autoCorrect: false, autoComplete: 'off' } as const
  return (
    <Frame
      title="Create a username"
      style={{ width: responsiveWidth(65), marginTop: 5 * u }}
      contentStyle={{ gap: 1.8 * u, paddingTop: 9 * u }}
    >
      <TextField
        {...plain}
        label="Username"
        placeholder="Type username here"
        value={username}
        onChangeText={text => setUsername(usernameChangeText(text))}
        onSubmitEditing={onCreate}
        returnKeyType="done"
      />
      <Button kind="green" size="big" text="Create new user" loading={loading} onPress={onCreate} />
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 8 * u }}>
        <SpringWrapper onPress={onLogIn} label="Or Log In">
          <Label size={4} weight={800}>
            {'Or '}
            <Label size={4} weight={800} color="#b8f5ff">
              {loc('log in instead', course)}
            </Label>
          </Label>
        </SpringWrapper>
        <TextField
          {...plain}
          label="Referrer"
          placeholder="Referrer"
          placeholderTextColor="#33406f"
          value={referrer}
          onChangeText={setReferrer}
          style={{
            position: 'absolute',
            right: 0,
            width: responsiveWidth(14),
            minHeight: 8 * u,
            height: 8 * u,
            borderColor: 'transparent',
            backgroundColor: '#a9ccf7',
            boxShadow: 'none',
          }}
        />
      </View>
    </Frame>
  )
}
