import { Button, Label, look, Panel, Picture, Pulse, useLayout } from '../../kit'
import { type HubCategory, INSTITUTION } from './categories'

const difficulties = new Map([
  ['meadow', { word: 'Easy', color: '#5ce26c' }],
  ['forest', { word: 'Normal', color: 'yellow' }],
  ['caves', { word: 'Hard', color: '#ff8475' }],
])

const BEGINNER = 1_000

type Props = { gameScreen: string; selected: HubCategory; isFavorite: boolean; xp: number; onPress: () => void }

/** The way into what is selected, and a line that says what that is. */
export function PlayPanel({ gameScreen, selected, isFavorite, xp, onPress }: Props) {
  const { u } = useLayout()
  const isInstitution = selected.id === INSTITUTION
  const picture = selected.name === 'INSTITUTION' ? 'ui/home_page/institution-icon' : 'ui/home_page/brightway_road'
  const difficulty = isInstitution ? undefined : difficulties.get(gameScreen)
  return (
    <Panel kind="navy" style={{ padding: 1.8 * u, paddingBottom: u, gap: 1.2 * u, alignItems: 'center' }}>
      <Pulse times={xp < BEGINNER ? undefined : 1} growsTo={1.03} style={{ alignSelf: 'stretch' }}>
        <Button
          kind="green"
          size="big"
          text="Play & Learn"
          textStyle={{ fontSize: 6.6 * u }}
          icon={isInstitution && <Picture name={picture} size={9 * u} />}
          onPress={onPress}
          style={{ height: 15 * u }}
        />
      </Pulse>
      <Label size={3.6} weight={800} lines={1} align="center">
        {selected.name}
        {difficulty && ' - '}
        {difficulty && (
          <Label size={3.6} weight={900} color={difficulty.color}>
            {difficulty.word}
          </Label>
        )}
        {isFavorite && (
          <Label size={3.2} color={look.mist}>
            {' (Auto Favorite)'}
          </Label>
        )}
      </Label>
    </Panel>
  )
}
