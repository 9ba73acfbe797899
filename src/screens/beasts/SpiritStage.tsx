import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Picture, Spinner, useLayout, VectorAnimation } from '../../kit'
import { useImage } from '../../platform/captured'
import type { SpiritRecord } from '../../rules/beasts/beastRecords'
import { getSpiritPictures, type SpiritPictures } from '../../rules/beasts/spiritPictures'

type Props = {
  spirit: SpiritRecord
  server: string
  /** Width in points; it is half as high. */
  width: number
}

/** A spirit before its flames. */
export function SpiritStage({ spirit, server, width }: Props) {
  const pictures = getSpiritPictures(spirit, server)
  return (
    <View style={[styles.stage, { width, height: width / 2 }]}>
      {pictures ? (
        <Own key={pictures.background.url + pictures.beast.url} {...pictures} width={width} />
      ) : (
        <Drawn {...spirit} width={width} />
      )}
    </View>
  )
}

/** The pictures that it came with. Lengths in their data are percent of a stage that is 72 % of the screen high. */
function Own({ background, beast, width }: SpiritPictures & { width: number }) {
  const { u } = useLayout()
  const Image = useImage()
  const [loaded, setLoaded] = useState({ background: false, beast: false })
  const height = width / 2
  const unit = height / 72
  const base = 30 * (background.size ?? 1) * (beast.beast_size ?? 1) * unit
  const place: ViewStyle = {
    position: 'absolute',
    left: (width - base * 1.12) / 2 + ((background.from_middle ?? 0) / 100) * width,
    bottom: ((background.from_bottom ?? 0) / 100) * height,
    width: base * 1.12,
    height: beast.rarity === 3 ? base * 1.12 : base,
    transform: [{ scaleX: background.flip_beast ? -1 : 1 }],
  }
  const follow = (which: keyof typeof loaded) => ({
    onLoadStart: () => setLoaded(last => ({ ...last, [which]: false })),
    onLoad: () => setLoaded(last => ({ ...last, [which]: true })),
  })
  return (
    <>
      <Image source={background.url} priority="high" contentFit="cover" style={StyleSheet.absoluteFill} {...follow('background')} />
      <View style={place}>
        <Image
          source={beast.url}
          priority="normal"
          contentFit="contain"
          contentPosition="bottom"
          style={styles.fill}
          {...follow('beast')}
        />
      </View>
      {!(loaded.background && loaded.beast) && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <Spinner size={16 * Math.min(1, unit / u)} />
        </View>
      )}
    </>
  )
}

/** For a spirit without pictures of its own. */
function Drawn({ beast, rarity, width }: Pick<SpiritRecord, 'beast' | 'rarity'> & { width: number }) {
  const size = width * 0.34
  return (
    <>
      <Picture name="card_background" fit="cover" style={StyleSheet.absoluteFill} />
      <View style={[styles.flames, { width: width * 0.56, height: width * 0.56 }]}>
        <VectorAnimation name={`spirit_${rarity === 3 || rarity === 2 ? rarity : 1}`} loop />
      </View>
      <Beast
        beast={beast}
        type="fullImage"
        reverse
        size={size}
        style={{ position: 'absolute', bottom: width * 0.045, left: (width - size) / 2 }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  stage: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  flames: { flexShrink: 0 },
})
