import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Picture, Sign, SpringWrapper, useLayout } from '../../kit'
import { OnboardingLayout } from '../../kit/frames/OnboardingLayout'
import { Vector } from '../../platform/vector'
import type { Direction } from '../../rules/island/mapRecords'
import { getCharacter } from '../../rules/school/characters'
import { loc } from '../../rules/texts/loc'
import { HeroSprite } from './Hero'

const groups = [
  { title: 'Male', heroes: ['zBlackHair', 'zBlackSkin', 'zBlonde', 'zBrownHair', 'zBrownSkin', 'zRedHead'] },
  { title: 'Female', heroes: ['xBlackHair', 'xBlackSkin', 'xBlonde', 'xBrunette', 'xBrownSkin', 'xRedHead'] },
]
const nextTurn: Record<Direction, Direction> = { down: 'right', right: 'up', up: 'left', left: 'down' }

const oval = (y: number) => `M1 ${y}a49 14 0 1 0 98 0a49 14 0 1 0 -98 0z`
const grass = [
  { d: oval(18), fill: '#55b84c' },
  { d: oval(15), fill: '#8fdb63' },
]

const fromGame = props('setCustom', 'language')

/** Who shall walk the island? */
export const SelectCharacter = withGame(fromGame, ({ setCustom, language }: Props<typeof fromGame>) => {
  const { u, responsiveWidth } = useLayout()
  const { isTall } = usePortraits()
  const [hero, setHero] = useState('')
  const [facing, setFacing] = useState<Direction>('down')
  const [isWalking, setWalking] = useState(false)
  const select = () => (hero ? setCustom('character', hero, 'saveGame') : setCustom('showAlert', 'You must select a hero to advance.'))
  return (
    <OnboardingLayout
      title={loc('Select Your Hero', language)}
      buttonText={loc('Select', language)}
      buttonKind={hero ? 'green' : 'grey'}
      pressHandler={select}
      language={language}
      isAlone
    >
      <View style={[styles.row, { padding: 2 * u, gap: 2.4 * u }]}>
        <View style={[styles.preview, { width: responsiveWidth(17), gap: 1.4 * u }]}>
          <Label size={4.2} weight={900} color={look.ink} align="center" lines={1}>
            {loc(hero ? 'Hero Selected' : 'Select a Hero', language)}
          </Label>
          {!hero && (
            <View style={[styles.stand, { justifyContent: 'center' }]}>
              <Label size={20} weight={900} color="#8f86b8">
                {'?'}
              </Label>
            </View>
          )}
          {!!hero && (
            <>
              <View style={styles.stand}>
                <Vector box={[0, 0, 100, 34]} shapes={grass} width={38 * u} height={13 * u} style={{ position: 'absolute', bottom: -u }} />
                {isWalking ? (
                  <HeroSprite character={hero} facing={facing} isWalking size={38 * u} perSecond={10} />
                ) : (
                  <StandingHero hero={hero} facing={facing} size={38 * u} />
                )}
              </View>
              <View style={[styles.line, { gap: 1.4 * u }]}>
                <Button
                  text={isWalking ? 'Stand' : 'Walk'}
                  onPress={() => setWalking(!isWalking)}
                  style={{ width: 22 * u, height: 9 * u }}
                />
                <Button
                  customText={<Sign name="reply" />}
                  label="Turn around"
                  onPress={() => setFacing(nextTurn[facing])}
                  style={{ width: 11 * u, height: 9 * u }}
                />
              </View>
            </>
          )}
        </View>
        <View style={styles.rule} />
        <View style={[styles.fill, isTall && styles.row, { gap: isTall ? 2 * u : 0 }]}>
          {groups.map(({ title, heroes }) => (
            <View key={title} style={styles.fill}>
              <Label size={3.7} weight={900} color="#6b5aa0">
                {title}
              </Label>
              <View style={[styles.line, styles.fill, isTall ? styles.rows : styles.spread, { gap: 1.2 * u }]}>
                {heroes.map(key => (
                  <Portrait key={key} hero={key} isChosen={key === hero} onPress={() => setHero(key)} />
                ))}
              </View>
            </View>
          ))}
        </View>
      </View>
    </OnboardingLayout>
  )
})

/** In the order of the drawing. */
const turns: Record<Direction, number> = { up: 0, down: 1, right: 2, left: 2 }

/** Larger than on the maps, so from a drawing of its own. */
function StandingHero({ hero, facing, size }: { hero: string; facing: Direction; size: number }) {
  return (
    <View style={[{ width: size, height: size, overflow: 'hidden' }, facing === 'left' && { transform: [{ scaleX: -1 }] }]}>
      <Picture
        name={`explore/chars/heros/${hero}Stand` as PictureName}
        fit="fill"
        style={{ width: 3 * size, height: size, marginLeft: -turns[facing] * size }}
      />
    </View>
  )
}

/** On phones six heroes stand in a row. On tablets there is room for three rows, with the groups side by side. */
function usePortraits() {
  const { u, width, height } = useLayout()
  const isTall = height > width * 0.65
  const columns = isTall ? 4 : 6
  return { isTall, size: Math.min(height * (isTall ? 0.22 : 0.25), (width * 0.74) / columns - 1.8 * u) }
}

function Portrait({ hero, isChosen, onPress }: { hero: string; isChosen: boolean; onPress: () => void }) {
  const { u } = useLayout()
  const { size } = usePortraits()
  const box: ViewStyle = {
    width: size,
    height: size,
    borderRadius: 2.6 * u,
    borderWidth: (isChosen ? 0.9 : 0.5) * u,
    borderColor: look.ink,
    backgroundColor: isChosen ? 'rgb(100, 195, 89)' : '#cfe3fb',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'flex-end',
    ...(isChosen && { boxShadow: `0 0 0 ${0.7 * u}px #23e348` }),
  }
  return (
    <SpringWrapper onPress={onPress} role="radio" checked={isChosen} label={hero.slice(1)} myStyle={box}>
      <Picture name={getCharacter(hero).portrait.source} size="100%" />
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  line: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  spread: { justifyContent: 'space-between' },
  rows: { flexWrap: 'wrap', alignContent: 'center' },
  preview: { alignItems: 'center', justifyContent: 'space-between' },
  stand: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  rule: { width: 2, backgroundColor: '#c9c6e0' },
})
