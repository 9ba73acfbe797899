import { View } from 'react-native'
import { Label, look, Panel, Picture, Rays, useLayout } from '../../kit'
import { PictureTile } from '../../kit/pictures/PictureTile'

type Props = {
  /** What is there now, by its name. Those without a value are left out. */
  facts: Record<string, string | undefined>
  /** A small line below. */
  foot?: string
}

/** Above a form for corrections: what it is about, and what a good one earns. */
export function FixSummary({ facts, foot }: Props) {
  const { u } = useLayout()
  return (
    <View style={{ flexDirection: 'row', gap: 2 * u }}>
      <Panel
        kind="paper"
        style={{
          flex: 1,
          minWidth: 0,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 2.4 * u,
          padding: 1.4 * u,
          paddingHorizontal: 2 * u,
          paddingBottom: 2 * u,
        }}
      >
        <PictureTile name="icons/book" place={0} size={13} />
        <View style={{ flex: 1, minWidth: 0, gap: 0.2 * u }}>
          {Object.entries(facts).map(
            ([name, text]) =>
              text && (
                <View key={name} style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
                  <Label size={3.2} weight={800} color="#5b6180" lines={1} style={{ width: 19 * u }}>
                    {`${name}:`}
                  </Label>
                  <Label verbatim size={4} weight={800} color={look.ink} lines={1} style={{ flex: 1 }}>
                    {text}
                  </Label>
                </View>
              ),
          )}
          {!!foot && (
            <Label size="label" color="#5b6180">
              {foot}
            </Label>
          )}
        </View>
      </Panel>
      <Panel style={{ width: 42 * u, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 1.4 * u, overflow: 'hidden' }}>
        <Rays size={60 * u} opacity={0.22} style={{ position: 'absolute', right: -21.6 * u }} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Label size="label" color={look.mist} align="center">
            {'If Accepted,'}
          </Label>
          <Label size={3.8} weight={900} color={look.gold} align="center" lines={2}>
            {'Get Hero Gems'}
          </Label>
        </View>
        <Picture name="icons/hero_gem" size={14 * u} />
      </Panel>
    </View>
  )
}
