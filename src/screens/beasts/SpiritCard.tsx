import { useMemo, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, CornerButton, Label, look, Picture, Sign, SpringWrapper, useLayout, useReducedMotion } from '../../kit'
import { SpiritBadge } from '../../kit/beasts/badges'
import { CourseFlag } from '../../kit/pictures/CourseFlag'
import { Captured } from '../../platform/captured'
import { Moving } from '../../platform/moving'
import { endless, soft } from '../../platform/poses'
import { openerOf } from '../../rules/modalProps'
import type { ModalKey } from '../../rules/screenKeys'
import { sharePicture } from '../shared/sharePicture'
import { SpiritStage } from './SpiritStage'

const fromGame = props('modalProps', 'server', 'hideModal', 'showModal')

/** By rarity; whatever is neither rare nor legendary is common. */
const looks: Record<number, { word: string; edge: string; foot: string }> = {
  3: { word: 'Legendary', edge: '#ffc83d', foot: '#8c2f48' },
  2: { word: 'Rare', edge: '#c9a6ff', foot: '#5b33b5' },
}
const common = { word: 'Common', edge: '#8fc4ff', foot: '#2a5fae' }

/** The card of a spirit, to be proud of and to be shared. */
function SpiritCard({ modalProps, server, hideModal, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const card = useRef<View>(null)
  const { details: spirit, back, originalBack, ...others } = openerOf<'nftSpirit'>(modalProps)
  if (!spirit) return null
  const { word, edge, foot } = looks[spirit.rarity] ?? common

  const goBack = (to: ModalKey) =>
    showModal(to, { ...others, details: spirit, back: originalBack, small: to === 'userProfile' ? false : others.small })

  const frame: ViewStyle = {
    width: 150 * u,
    height: 97 * u,
    borderRadius: 5 * u,
    borderWidth: 0.9 * u,
    borderColor: look.ink,
    backgroundColor: edge,
    padding: 1.5 * u,
  }
  const inside: ViewStyle = { flex: 1, borderRadius: 3.4 * u, borderWidth: 0.5 * u, borderColor: look.ink, overflow: 'hidden' }
  return (
    <View>
      <SpringWrapper onPress={hideModal} disableAnimation sound="none" label="Close">
        <Captured ref={card} style={frame}>
          <View style={[inside, { backgroundColor: foot }]}>
            <SpiritStage spirit={spirit} server={server} width={146 * u} />
            <Picture
              name="logo-text"
              style={{ position: 'absolute', right: 2.4 * u, top: 2.4 * u, width: 34 * u, height: 8 * u, opacity: 0.8 }}
            />
            <View style={[styles.name, { top: 64.5 * u }]}>
              <Label size={8.6} weight={900} outline lines={1} verbatim>
                {spirit.name}
              </Label>
            </View>
            <View
              style={[
                styles.foot,
                { borderTopWidth: 0.5 * u, borderTopColor: look.ink, paddingHorizontal: 3.4 * u, paddingTop: 3.4 * u, gap: 2 * u },
              ]}
            >
              <View style={[styles.side, { gap: 1.8 * u }]}>
                {!!spirit.language && <CourseFlag course={spirit.language} height={5.6} />}
                <Label size={3.6} weight={900} lines={1}>
                  {`${spirit.language ?? ''}${spirit.id === undefined ? '' : ` #${spirit.id}`}`}
                </Label>
              </View>
              <Beast beast={spirit.beast} type="faceProfile" size={11 * u} />
              <View>
                <Bonus name="Attack" value={spirit.attack} />
                <Bonus name="Life" value={spirit.life} />
              </View>
              <View style={[styles.side, styles.end, { gap: 1.8 * u }]}>
                <Label size={3.6} weight={900} lines={1}>{`${word} Spirit`}</Label>
                <SpiritBadge rarity={spirit.rarity} size={8 * u} />
              </View>
            </View>
          </View>
        </Captured>
        <View style={[StyleSheet.absoluteFill, styles.shine, { margin: 2.4 * u, borderRadius: 3.4 * u }]}>
          <Shine />
        </View>
      </SpringWrapper>
      <Button
        kind="blue"
        text="Share "
        icon={<Sign name="share" size={4} />}
        onPress={() => void sharePicture(card)}
        style={{ position: 'absolute', left: 3.6 * u, top: 3.6 * u, width: 27 * u, height: 9.6 * u }}
      />
      {back && <CornerButton sign="back" onPress={() => goBack(back)} style={{ left: -14 * u, top: 2 * u }} />}
    </View>
  )
}

export default withGame(fromGame, SpiritCard)

const Bonus = ({ name, value }: { name: string; value: string | number }) => (
  <Label size={3.9} weight={700} color={look.mist}>
    {`${name}: `}
    <Label size={4.4} weight={900}>
      {value}
    </Label>
  </Label>
)

const SHINES_EVERY = 6100

/** Now and then light runs over the card. */
function Shine() {
  const { u } = useLayout()
  const still = useReducedMotion()
  const runs = useMemo(() => {
    const at = (ms: number, x: number) => ({ at: ms / SHINES_EVERY, x: x * u, turn: 18 })
    const poses = [at(0, -50), ...soft([at(1500, -50), at(2600, 190)]), at(SHINES_EVERY, 190)]
    return { poses, duration: SHINES_EVERY, times: endless }
  }, [u])
  const band: ViewStyle = {
    position: 'absolute',
    left: 0,
    top: -20 * u,
    width: 16 * u,
    height: 120 * u,
    backgroundColor: '#ffffff',
    opacity: 0.2,
  }
  return <Moving motion={still ? undefined : runs} style={[band, { transform: [{ translateX: -50 * u }, { rotate: '18deg' }] }]} />
}

const styles = StyleSheet.create({
  name: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  foot: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  // It isn't on the picture that is shared.
  shine: { overflow: 'hidden', pointerEvents: 'none' },
})
