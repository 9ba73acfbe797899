import { memo, useMemo } from 'react'
import { FlatList, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Bar, Frame, Label, look, Panel, Picture, PopUp, useLayout } from '../../kit'
import { type BeastiaryEntry, createBeastiary } from '../../rules/beasts/beastiary'
import { beasts as kinds } from '../../rules/beasts/beastKinds'

const COLUMNS = 3

const fromGame = props('beasts', 'curBeast')
type Own = { isOpen: boolean; close: () => void }

/** Every kind of beast: those that the player has, and the shapes of all others. */
export const BeastiaryModal = withGame(fromGame, ({ isOpen, close, beasts, curBeast }: Own & Props<typeof fromGame>) => {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  // The first beast of a new player is not yet in the collection.
  const { beasts: held, total, array } = useMemo(() => createBeastiary([curBeast, ...beasts], kinds), [curBeast, beasts])
  const gap = 1.6 * u
  const size = { width: (responsiveWidth(92) - 10 * u - (COLUMNS - 1) * gap) / COLUMNS, height: 28 * u }
  return (
    <PopUp isVisible={isOpen} animationIn="zoomIn" animationOut="zoomOut" onBackdropPress={close}>
      <Frame
        title="Beastiary"
        ground="forest"
        icon={<Picture name="icons/paw" size={7 * u} />}
        onClose={close}
        style={{ width: responsiveWidth(92), height: responsiveHeight(85), marginTop: responsiveHeight(6) }}
        contentStyle={{ padding: 5 * u, paddingTop: 5.4 * u, gap: 1.8 * u }}
      >
        <BeastiaryBar current={held} total={total} style={{ alignSelf: 'flex-end', marginRight: 2 * u }} />
        <FlatList
          data={array}
          numColumns={COLUMNS}
          keyExtractor={({ silhouette }) => silhouette}
          renderItem={({ item }) => <Kind entry={item} {...size} />}
          columnWrapperStyle={{ gap, marginBottom: gap }}
          getItemLayout={(_, row) => ({ length: size.height + gap, offset: row * (size.height + gap), index: row })}
          initialNumToRender={4}
          windowSize={5}
          style={styles.fill}
        />
      </Frame>
    </PopUp>
  )
})

const Kind = memo(({ entry, width, height }: { entry: BeastiaryEntry; width: number; height: number }) => {
  const { u } = useLayout()
  const { captured, sourceThumb, silhouette, img } = entry
  const size = height * (captured ? 0.8 : 0.6)
  return (
    <View style={[styles.kind, { width, height, borderRadius: 2.6 * u, borderWidth: 0.5 * u, paddingBottom: height * 0.08 }]}>
      <Picture name="meadow" fit="cover" style={StyleSheet.absoluteFill} />
      {!captured && <View style={[StyleSheet.absoluteFill, styles.dusk]} />}
      <Picture name={captured ? sourceThumb : silhouette} size={size} label={captured ? img : 'Unknown beast'} />
    </View>
  )
})

type BarProps = { current: number; total: number; style?: ViewStyle }

/** How many kinds of beasts the player has. */
function BeastiaryBar({ current, total, style }: BarProps) {
  const { u } = useLayout()
  return (
    <Panel kind="navy" style={[{ width: 34 * u, paddingHorizontal: 1.6 * u, paddingVertical: 0.8 * u, gap: 0.4 * u }, style]}>
      <Label size={3.2} color={look.mist}>
        {'Beasts Trapped: '}
      </Label>
      <Bar percent={Math.min(100, Math.round((current / total) * 100))} text={`${current}/${total}`} height={4.6} kind="gold" />
    </Panel>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  kind: { alignItems: 'center', justifyContent: 'flex-end', overflow: 'hidden', borderColor: look.ink },
  dusk: { backgroundColor: '#5b56a8', opacity: 0.86 },
})
