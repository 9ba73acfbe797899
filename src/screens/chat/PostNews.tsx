import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GameContext } from '../../game/withGame'
import { alert, Button, CloseButton, Label, look, Panel, SpringWrapper, TextField, useLayout } from '../../kit'
import { remoteConfig } from '../../platform/remoteConfig'
import { postNews } from '../../requests/chat'

/** Any player may tell something; an administrator reads it first. */
export function PostNews({ close }: { close: () => void }) {
  const { u } = useLayout()
  const game = useContext(GameContext)
  const [news, setNews] = useState({ message: '', image_url: '', category: '' })
  const [isSending, setSending] = useState(false)

  const submit = async () => {
    setSending(true)
    try {
      await postNews(game.state, news)
    } catch (error) {
      console.log('err in submitHandler', error)
      return setSending(false)
    }
    alert('Post waiting for approval.')
    close()
  }
  const field = (name: keyof typeof news, label: string, share: `${number}%`) => (
    <TextField
      label={label}
      placeholder={label}
      autoCorrect={false}
      autoCapitalize="none"
      value={news[name]}
      onChangeText={text => setNews(before => ({ ...before, [name]: text }))}
      style={{ width: share }}
    />
  )
  return (
    <View style={styles.layer}>
      <SpringWrapper onPress={close} label="Close" disableAnimation myStyle={StyleSheet.absoluteFill} />
      <Panel kind="paper" style={{ width: '90%', padding: 2.4 * u, gap: 1.6 * u, alignItems: 'center' }}>
        <Label size={4.6} weight={900} color={look.ink}>
          {'Submit News'}
        </Label>
        {field('message', 'Message', '100%')}
        <View style={{ flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-between' }}>
          {field('image_url', 'Image Url (keep empty if no image)', '66%')}
          {field('category', 'Category', '32%')}
        </View>
        <Label size="label" color="#5b6180" align="center">
          {`*All news must be approved by an admin. E-mail ${remoteConfig.getText('support_email')} to ask for approval.`}
        </Label>
        <Button kind="green" text={isSending ? 'Loading' : 'Submit'} onPress={submit} style={{ width: 34 * u }} />
        <CloseButton onPress={close} size={8} style={{ position: 'absolute', right: -2.4 * u, top: -2.4 * u }} />
      </Panel>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.76)' },
})
