import { View } from 'react-native'
import { Label, look, Panel, Picture, Rays, useLayout } from '../../kit'
import { PictureTile } from '../../kit/pictures/PictureTile'

type Props = {
  /** What is there now, by its name. Those without a value are left out. */
  facts: Record<string, string | undefined>
  /** Small lines beside them. */
  notes?: readonly string[]
}

/** Letters of a text that is no single word. */
const LONG = 24

/** Above a form for corrections: what it is about, and what a good one earns. Dark, since only the form below can be changed. */
export function FixSummary({ facts, notes = [] }: Props) {
  const { u } = useLayout()
  // A word is shown large, a sentence as it is read.
  const isLong = Object.values(facts).some(text => text && text.length > LONG)
  return (
    <Panel kind="navy" style={{ flexDirection: 'row', alignItems: 'stretch', overflow: 'hidden' }}>
      <View style={{ flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 2.4 * u, padding: 1.2 * u }}>
        <PictureTile name="icons/book" place={0} size={10} />
        {/* What it is about stands out; what it is called is said above it. */}
        <View style={{ flex: 1, minWidth: 0, flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 * u, rowGap: 0.6 * u }}>
          {Object.entries(facts).map(
            ([name, text]) =>
              text && (
                <View key={name} style={{ maxWidth: '100%' }}>
                  <Label size="label" color={look.mist} lines={1}>
                    {`${name}:`}
                  </Label>
                  <Label verbatim size={isLong ? 3.6 : 5.4} weight={isLong ? 800 : 900} lines={1}>
                    {text}
                  </Label>
                </View>
              ),
          )}
        </View>
        <View style={{ alignItems: 'flex-end', gap: 0.8 * u }}>
          {notes.map(note => (
            <Label key={note} size="label" color={look.mist}>
              {note}
            </Label>
          ))}
        </View>
      </View>
      <View
        style={{
          width: 42 * u,
          flexDirection: 'row',
          alignItems: 'center',
          paddingHorizontal: 1.4 * u,
          paddingVertical: 1.4 * u,
          overflow: 'hidden',
          backgroundColor: '#4b2f9e',
        }}
      >
        <Rays size={60 * u} opacity={0.22} style={{ position: 'absolute', right: -21.6 * u }} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Label size="label" color={look.mist} align="center">
            {'If Accepted,'}
          </Label>
          <Label size={3.8} weight={900} color={look.gold} align="center" lines={2}>
            {'Get Hero Gems'}
          </Label>
        </View>
        <Picture name="icons/hero_gem" size={11 * u} />
      </View>
    </Panel>
  )
}
