import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { type Props, props, withGame } from '../../../game/withGame'
import { alert, Button, Label, look, Panel, Switch, TextField, useLayout } from '../../../kit'
import type { ModalProps } from '../../../rules/modalProps'

const fromGame = props('lastLocation')

/** For developers: other maps, and what becomes of this one. */
export const EditorRows = withGame(fromGame, ({ lastLocation, ...menu }: Props<typeof fromGame> & ModalProps['exploreModal']) => {
  const { u } = useLayout()
  const { mapName } = menu
  const [isEditor, setIsEditor] = useState(menu.isEditor)
  const [showData, setShowData] = useState(menu.showData)
  const [mapText, setMapText] = useState(mapName)
  const [createMapText, setCreateMapText] = useState('')
  const [loadText, setLoadText] = useState('')

  const create = (template: 'base' | 'baseHouse') =>
    createMapText ? menu.setNewMap(template, 'entrance', null, createMapText) : alert('You must set a map name.')
  const field = (label: string, value: string, onChangeText: (text: string) => void) => (
    <TextField label={label} value={value} onChangeText={onChangeText} autoCapitalize="none" autoCorrect={false} />
  )
  const button = (text: string, onPress: () => void) => <Button text={text} onPress={onPress} style={{ flex: 1, height: 8.4 * u }} />
  return (
    <>
      <Task title="Editor Mode" text="Create and edit maps">
        <OnOff
          label="Editor Mode"
          value={isEditor}
          onValueChange={value => {
            setIsEditor(value)
            menu.setIsEditor(value)
          }}
        />
      </Task>
      {isEditor && (
        <>
          <Panel style={{ padding: 1.8 * u }}>
            <Label size={3.2}>
              {'Current Map: '}
              <Label size={3.2} weight={900} verbatim>
                {mapName}
              </Label>
            </Label>
          </Panel>
          <Task title="Change Local Map" text="Select the map you would like to select.">
            {field('Change Local Map', mapText, setMapText)}
            {button('Change', () => menu.setNewMap(mapText, 'entrance'))}
          </Task>
          {lastLocation.normalPosition && (
            <Task title="Leave Editor Map" text="Go back to your in game map and progress.">
              {button('Leave', menu.resetToNormalPosition)}
            </Task>
          )}
          <Task title="New Map" text="Create a new map">
            {field('New Map', createMapText, setCreateMapText)}
            <View style={{ flexDirection: 'row', gap: 1.4 * u }}>
              {button('Normal', () => create('base'))}
              {button('House', () => create('baseHouse'))}
            </View>
          </Task>
          <Task title="Save Map" text="Save current progress to server.">
            {button('Save', menu.saveMap)}
          </Task>
          <Task title="Load Map" text="Load map from server.">
            {field('Load Map', loadText, setLoadText)}
            {button('Load', () => menu.loadMap(loadText))}
          </Task>
          <Task title="Show Data" text="View which tiles have data">
            <OnOff
              label="Show Data"
              value={showData}
              onValueChange={value => {
                setShowData(value)
                menu.setShowData(value)
              }}
            />
          </Task>
        </>
      )}
    </>
  )
})

function OnOff(props: { label: string; value: boolean; onValueChange: (value: boolean) => void }) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 2 * u }}>
      <Switch {...props} />
      <Label size={3.4} weight={900}>
        {props.value ? 'On' : 'Off'}
      </Label>
    </View>
  )
}

function Task({ title, text, children }: { title: string; text: string; children: ReactNode }) {
  const { u } = useLayout()
  return (
    <Panel style={{ padding: 1.8 * u, gap: 1.2 * u, alignItems: 'stretch' }}>
      <View>
        <Label size={3.6} weight={900}>
          {title}
        </Label>
        <Label size={2.9} color={look.mist}>
          {text}
        </Label>
      </View>
      {children}
    </Panel>
  )
}
