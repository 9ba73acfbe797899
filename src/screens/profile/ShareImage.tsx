import { useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, look, Panel, Picture, Scenery, Switch, useLayout } from '../../kit'
import { Light } from '../../kit/pictures/Light'
import { sharePicture } from '../shared/sharePicture'
import ProgressCard, { type CardPart, cardParts, PartDisc } from './ProgressCard'

const fromGame = props('setScreen')

/** A picture of the player's own progress. The player says what is on it. */
function ShareImage({ setScreen }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const card = useRef<View>(null)
  const [hidden, setHidden] = useState<readonly CardPart[]>([])
  const turn = (part: CardPart) => setHidden(hidden.includes(part) ? hidden.filter(other => other !== part) : [...hidden, part])

  const panel: ViewStyle = {
    // Over the light behind the card.
    zIndex: 1,
    alignSelf: 'stretch',
    marginTop: 13.5 * u,
    marginBottom: 2.2 * u,
    padding: 1.6 * u,
    gap: 1.6 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.ground,
  }
  return (
    <View style={[styles.row, { gap: 2.2 * u, paddingHorizontal: 1.8 * u }]}>
      <Scenery name="mainmenu" />
      <CornerButton sign="back" onPress={() => setScreen('mainMenu')} />
      <View style={[styles.fill, panel]}>
        {cardParts.map((parts, place) => (
          <View key={parts[0]} style={[styles.group, { gap: 1.6 * u }]}>
            {place > 0 && <View style={[styles.rule, { borderRadius: u }]} />}
            <Switches parts={parts} hidden={hidden} onTurn={turn} />
          </View>
        ))}
      </View>
      <View>
        <Light size={300 * u} color="#fffbe0" opacity={0.34} glow={190 * u} />
        <ProgressCard picture={card} hidden={hidden} />
      </View>
      <Button kind="green" size="big" text="Share Image" onPress={() => void sharePicture(card)} style={{ width: 40 * u }} />
    </View>
  )
}

export default withGame(fromGame, ShareImage)

/** What the switches without a disc turn. */
const pictures: Partial<Record<CardPart, PictureName>> = {
  'Beast Info': 'icons/titles_icon',
  'Beast Image': 'icons/paw',
  'Progress Bar': 'icons/star',
  Grade: 'icons/graduation-cap',
}

type SwitchesProps = { parts: readonly CardPart[]; hidden: readonly CardPart[]; onTurn: (part: CardPart) => void }

/** They fill their rows from edge to edge. */
function Switches({ parts, hidden, onTurn }: SwitchesProps) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  // Beside the card a long phone has room for five, all others for three.
  const most = responsiveWidth(100) > 1.9 * responsiveHeight(100) ? 5 : 3
  const inRow = Math.ceil(parts.length / Math.ceil(parts.length / most))
  // Five rows need the height of a tablet for them.
  const hasPictures = most === 5 || responsiveHeight(100) > 120 * u
  const box: ViewStyle = {
    flexBasis: `${90 / inRow}%`,
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    minHeight: 14.6 * u,
    paddingHorizontal: u,
    paddingTop: 1.4 * u,
    paddingBottom: 1.8 * u,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.9 * u,
  }
  return (
    <View style={[styles.wrap, { gap: u }]}>
      {parts.map(part => (
        <Panel key={part} style={box}>
          {hasPictures && (
            <View style={hidden.includes(part) && { opacity: 0.4 }}>
              {pictures[part] ? <Picture name={pictures[part]} size={7.4 * u} /> : <PartDisc part={part} />}
            </View>
          )}
          {/* Where some need two lines, the switches still stand in one. */}
          <View style={inRow > 3 && { height: 7 * u, justifyContent: 'center' }}>
            <Label size={2.8} align="center" lines={2} color={hidden.includes(part) ? '#aab2dd' : look.white}>
              {part}
            </Label>
          </View>
          <Switch label={part} value={!hidden.includes(part)} onValueChange={() => onTurn(part)} />
        </Panel>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  rule: { height: 2, backgroundColor: 'rgba(223,232,255,.34)' },
  group: { flexGrow: 1, flexShrink: 1 },
  wrap: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'stretch' },
})
