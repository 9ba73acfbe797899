import { useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Button, CornerButton, Label, look, Panel, Scenery, Switch, useLayout } from '../../kit'
import { shareImage } from '../../platform/shareImage'
import { takePicture } from '../shared/takePicture'
import ProgressCard, { type CardPart, cardParts } from './ProgressCard'

const fromGame = props('setScreen')

/** A picture of the player's own progress. The player says what is on it. */
function ShareImage({ setScreen }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const card = useRef<View>(null)
  const [hidden, setHidden] = useState<readonly CardPart[]>([])
  const turn = (part: CardPart) => setHidden(hidden.includes(part) ? hidden.filter(other => other !== part) : [...hidden, part])

  const share = async () => {
    const picture = await takePicture(card)
    if (!picture) return
    const way = await shareImage(picture).catch(() => undefined)
    if (way) alert(way === 'copied' ? 'Copied' : 'Shared', way === 'copied' ? 'The picture is in your clipboard.' : undefined)
  }
  return (
    <View style={[styles.row, { gap: 2.2 * u, paddingHorizontal: 1.8 * u }]}>
      <Scenery name="mainmenu" dim={0.35} />
      <CornerButton sign="back" onPress={() => setScreen('mainMenu')} />
      <View style={[styles.fill, { gap: 1.8 * u, marginTop: 9 * u }]}>
        {cardParts.map((parts, place) => (
          <View key={parts[0]} style={{ gap: 1.8 * u }}>
            {place > 0 && <View style={[styles.rule, { borderRadius: u }]} />}
            <Switches parts={parts} hidden={hidden} onTurn={turn} />
          </View>
        ))}
      </View>
      <ProgressCard picture={card} hidden={hidden} />
      <Button kind="green" size="big" text="Share Image" onPress={share} style={{ width: 40 * u }} />
    </View>
  )
}

export default withGame(fromGame, ShareImage)

type SwitchesProps = { parts: readonly CardPart[]; hidden: readonly CardPart[]; onTurn: (part: CardPart) => void }

/** They fill their rows from edge to edge. */
function Switches({ parts, hidden, onTurn }: SwitchesProps) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  // Beside the card a long phone has room for five, all others for three.
  const most = responsiveWidth(100) > 1.9 * responsiveHeight(100) ? 5 : 3
  const inRow = Math.ceil(parts.length / Math.ceil(parts.length / most))
  const box: ViewStyle = {
    flexBasis: `${90 / inRow}%`,
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 0,
    height: 14.6 * u,
    paddingHorizontal: u,
    paddingTop: 1.4 * u,
    paddingBottom: 1.8 * u,
    alignItems: 'center',
    justifyContent: 'space-between',
  }
  return (
    <View style={[styles.wrap, { gap: 0.8 * u }]}>
      {parts.map(part => (
        <Panel key={part} kind="night" style={box}>
          <View style={styles.caption}>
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
  wrap: { flexDirection: 'row', flexWrap: 'wrap' },
  caption: { flex: 1, justifyContent: 'center' },
})
