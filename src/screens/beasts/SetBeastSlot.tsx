import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Panel, Sign, useLayout } from '../../kit'
import { OnGround } from '../../kit/beasts/StandingBeast'
import { useOwner } from '../../platform/owner'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { beastFields, beastsOf, lineupPlaces } from '../../rules/beasts/lineupPlaces'
import { convertGradeToNumber, GRADUATE } from '../../rules/course/grades'
import { openerOf } from '../../rules/modalProps'
import { movesToPlace } from './lineupChanges'

const AFTER_PLACING = 1_000

const fromGame = props(...beastFields, 'grade', 'modalProps', 'setCurBeast', 'showModal', 'hideModal')

/** Puts a beast into one of the places of the line-up. */
function SetBeastSlot(game: Props<typeof fromGame>) {
  const { grade, modalProps, setCurBeast, showModal, hideModal } = game
  const { u } = useLayout()
  const owner = useOwner()
  const [placed, setPlaced] = useState(false)
  const { beast: picked, isModal } = openerOf<'setBeastSlot'>(modalProps)
  const lineup = beastsOf<BeastRecord | false>(game)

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
        const isHere = !!picked && !!there && there.id === picked.id
        return (
          <Panel
            key={title}
            kind={open ? 'deepBlue' : 'night'}
            style={[
              styles.column,
              { gap: u, paddingVertical: 1.6 * u, paddingHorizontal: 0.6 * u },
              open ? styles.open : { marginVertical: 3 * u, backgroundColor: '#39407f' },
              isHere && { borderColor: look.yellow, borderWidth: 0.9 * u },
            ]}
          >
            <Label size={open ? 'word' : 3.6} weight={900} color={open ? look.white : look.mist}>
              {title}
            </Label>
            <View style={[styles.middle, { height: 20 * u }]}>
              {!open && (
                <Label size="label" color={look.mist} align="center">
                  {gradeNeeded === GRADUATE ? 'Graduates Only' : `Requires Grade ${gradeNeeded}`}
                </Label>
              )}
              {open && movable && (
                <Button
                  kind="green"
                  customText={
                    // Who is to stand here says it plainer than the word.
                    <View style={styles.middle}>
                      <Beast beast={picked.img} type="face" size={11 * u} />
                      <Label size={3.9} outline style={{ marginTop: -0.6 * u }}>
                        {'Set'}
                      </Label>
                    </View>
                  }
                  onPress={() => set(place)}
                  sound="point"
                  style={round(u)}
                  label={`Set as ${title}`}
                />
              )}
            </View>
            <View style={[styles.middle, { height: 27 * u }]}>
              {there && (
                <OnGround size={27 * u}>
                  <Beast beast={there.img} type="fullImage" size={27 * u} />
                </OnGround>
              )}
              {!open && <Sign name="lock" size={9} color="#9aa6e0" outline={false} />}
            </View>
            <Label size={3.4} weight={900} color={look.gold}>
              {there ? `Lv ${there.level}` : ' '}
            </Label>
          </Panel>
        )
      })}
    </View>
  )
}

export default withGame(fromGame, SetBeastSlot)

const round = (u: number): ViewStyle => ({ width: 20 * u, height: 20 * u, borderRadius: 20 * u, paddingHorizontal: 0 })

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  done: { pointerEvents: 'none' },
  column: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  open: { flex: 1.25 },
  middle: { alignItems: 'center', justifyContent: 'center' },
})
