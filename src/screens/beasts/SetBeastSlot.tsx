import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Panel, Picture, useLayout } from '../../kit'
import { useOwner } from '../../platform/owner'
import { lineupPlaces } from '../../rules/beasts/lineupPlaces'
import { convertGradeToNumber, GRADUATE } from '../../rules/course/grades'
import { openerOf } from '../../rules/modalProps'
import { movesToPlace } from './lineupChanges'

const AFTER_PLACING = 1_000

const fromGame = props('curBeast', 'slot1', 'slot2', 'slot3', 'slot4', 'grade', 'modalProps', 'setCurBeast', 'showModal', 'hideModal')

/** Puts a beast into one of the five places of the line-up. */
function SetBeastSlot(game: Props<typeof fromGame>) {
  const { curBeast, slot1, slot2, slot3, slot4, grade, modalProps, setCurBeast, showModal, hideModal } = game
  const { u } = useLayout()
  const owner = useOwner()
  const [placed, setPlaced] = useState(false)
  const { beast: picked, isModal } = openerOf<'setBeastSlot'>(modalProps)
  const lineup = [curBeast, slot1, slot2, slot3, slot4]

  const set = (place: number) => {
    if (!picked || placed) return
    for (const [beast, to] of movesToPlace(lineup, picked, place)) setCurBeast(beast, to)
    setPlaced(true)
    owner.after(AFTER_PLACING, () => (isModal ? showModal('allBeasts', { small: true }) : hideModal()))
  }

  return (
    <View style={[styles.row, { gap: 1.4 * u }, placed && styles.done]}>
      {lineupPlaces.map(({ title, gradeNeeded }, place) => {
        const there = lineup[place]
        const open = convertGradeToNumber(grade) >= gradeNeeded
        const movable = !!picked && movesToPlace(lineup, picked, place).length > 0
        return (
          <Panel key={title} style={[styles.column, { gap: 1.2 * u, paddingVertical: 1.8 * u, paddingHorizontal: 0.6 * u }]}>
            <Label size="word" weight={900}>
              {title}
            </Label>
            <View style={[styles.middle, { height: 14 * u }]}>
              {!open && <Label align="center">{gradeNeeded === GRADUATE ? 'Graduates Only' : `Requires Grade ${gradeNeeded}`}</Label>}
              {open && movable && (
                <Button kind="green" text="Set" onPress={() => set(place)} sound="point" style={round(u)} label={`Set as ${title}`} />
              )}
            </View>
            <View style={[styles.middle, { height: 32 * u }]}>
              {there && <Beast beast={there.img} type="fullImage" size={32 * u} />}
              {!open && <Picture name="icons/lock" size={20 * u} />}
            </View>
            <Label size={3.8} weight={900} color={look.gold}>
              {there ? `Lv ${there.level}` : ' '}
            </Label>
          </Panel>
        )
      })}
    </View>
  )
}

export default withGame(fromGame, SetBeastSlot)

const round = (u: number): ViewStyle => ({ width: 13 * u, height: 13 * u, borderRadius: 13 * u })

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  done: { pointerEvents: 'none' },
  column: { flex: 1, alignItems: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
})
