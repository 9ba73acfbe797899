import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Beast, Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import type { AreaKey } from '../../rules/course/studyAreas'

type Area = { key: AreaKey; picture: PictureName; beast: string; name: string; level: string; color: string; bonus?: string }

const areas: readonly Area[] = [
  { key: 'meadow', picture: 'meadow', beast: 'bull', name: 'MEADOW', level: 'EASY', color: '#7ee06a' },
  { key: 'forest', picture: 'forest-cropped', beast: 'grizzlybear', name: 'FOREST', level: 'NORMAL', color: look.gold, bonus: 'x2 XP' },
  { key: 'caves', picture: 'cave', beast: 'nightdragon', name: 'CAVES', level: 'HARD', color: '#ff8f7d', bonus: 'x3 XP' },
]

type Props = { gameScreen: string; switchHandler: (area: AreaKey) => void }

/** How hard the next fight is to be: three areas, with the beast of the chosen one awake. */
export function AreaChoice({ gameScreen, switchHandler }: Props) {
  const { responsiveWidth } = useLayout()
  return (
    <View role="radiogroup" style={{ flex: 1, flexDirection: 'row', gap: responsiveWidth(1) }}>
      {areas.map(area => (
        <Tile key={area.key} area={area} isChosen={area.key === gameScreen} onPress={() => switchHandler(area.key)} />
      ))}
    </View>
  )
}

type TileProps = { area: Area; isChosen: boolean; onPress: () => void }

function Tile({ area: { picture, beast, name, level, color, bonus }, isChosen, onPress }: TileProps) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const beastSize = (isChosen ? 1 : 0.8) * Math.min(responsiveWidth(13), responsiveHeight(21))
  const tile: ViewStyle = {
    flex: 1,
    margin: isChosen ? -0.6 * u : 0,
    overflow: 'hidden',
    borderRadius: 2.8 * u,
    borderWidth: (isChosen ? 0.8 : 0.55) * u,
    borderColor: isChosen ? 'rgb(190, 255, 254)' : look.ink,
    boxShadow: isChosen ? `0 0 0 ${0.5 * u}px ${look.ink}` : undefined,
  }
  const tag: ViewStyle = {
    position: 'absolute',
    top: u,
    paddingHorizontal: 1.4 * u,
    borderRadius: 3 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.yellow,
  }
  return (
    <SpringWrapper role="radio" checked={isChosen} toValue={0.95} onPress={onPress} label={`${name}, ${level}`} myStyle={tile}>
      <Picture name={picture} fit="cover" style={styles.scenery} />
      <View style={[styles.shade, { paddingVertical: 1.2 * u }]}>
        <Label size={3.6} weight={900} align="center" lines={1}>
          {name}
        </Label>
      </View>
      <View style={styles.ground}>
        {isChosen ? <StandingBeast beast={beast} size={beastSize} /> : <Beast beast={beast} type="fullImage" size={beastSize} />}
        {!isChosen && <View style={styles.veil} />}
        {!!bonus && (
          <View style={tag}>
            <Label size={2.85} weight={900} color={look.ink}>
              {bonus}
            </Label>
          </View>
        )}
      </View>
      <View style={[styles.shade, { paddingHorizontal: 1.6 * u, paddingVertical: 0.8 * u }]}>
        <Label size={2.85} color={look.mist} lines={1}>
          {'Difficulty'}
        </Label>
        <Label size={4} weight={900} color={color} lines={1}>
          {level}
        </Label>
      </View>
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  // Twice as wide as it is high, and livelier on its left side.
  scenery: { position: 'absolute', left: '-9%', top: 0, bottom: 0, aspectRatio: 2 },
  shade: { backgroundColor: look.navy },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  veil: { position: 'absolute', inset: 0, backgroundColor: look.ink, opacity: 0.26 },
})
