import { memo, type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, SpringWrapper, useLayout } from '../../kit'
import { WinsBadge } from '../../kit/beasts/badges'
import { VectorAnimation } from '../../kit/pictures/VectorAnimation'
import { Fill, Trough } from '../../kit/progress/Bar'
import { Moving } from '../../platform/moving'
import type { Motion } from '../../platform/poses'
import { tell } from '../../platform/tell'
import { getBeastInfo, getRarityIcon } from '../../rules/beasts/beastInfo'
import type { SpiritRecord } from '../../rules/beasts/beastRecords'
import { loc } from '../../rules/texts/loc'

const hitColors = ['#ff9a3d', '#ff7700'] as const

type SideProps = {
  img: string
  name: string
  /** "Lv14", or the share of right answers in training. */
  level: string
  won?: number
  spirit?: SpiritRecord | null
  percent: number
  /** "1508/1840" */
  life: string
  isHit: boolean
  isEnemy?: boolean
  hidesSpirit?: boolean
  /** Leaves room for a switch beside it. */
  isNarrow?: boolean
  onFace: () => void
  onBlock?: () => void
}

type HeaderProps = { hero: ReactNode; enemy: ReactNode; streak: number; language: string; children?: ReactNode }

export const headerHeight = (u: number): number => 14 * u

/** Both sides along the upper edge, with the streak between them. Beasts that drop in or leap pass behind it. */
export function Header({ hero, enemy, streak, language, children }: HeaderProps) {
  const { u } = useLayout()
  const bar: ViewStyle = {
    position: 'absolute',
    left: '7%',
    right: '7%',
    top: 0,
    height: headerHeight(u),
    zIndex: 3,
    paddingHorizontal: '0.8%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: look.navy,
    borderWidth: 0.5 * u,
    borderTopWidth: 0,
    borderColor: look.ink,
    borderBottomLeftRadius: 3.6 * u,
    borderBottomRightRadius: 3.6 * u,
    boxShadow: `inset 0 ${-0.8 * u}px 0 #181d4b`,
  }
  return (
    <>
      <View style={bar}>
        {hero}
        {children}
        {enemy}
      </View>
      <Streak streak={streak} language={language} />
    </>
  )
}

const Streak = memo(({ streak, language }: { streak: number; language: string }) => {
  const { u } = useLayout()
  const ring: ViewStyle = {
    position: 'absolute',
    top: 0.4 * u,
    alignSelf: 'center',
    width: 17 * u,
    height: 17 * u,
    borderRadius: 17 * u,
    backgroundColor: look.white,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    padding: 0.8 * u,
    pointerEvents: 'none',
    zIndex: 3,
  }
  const disc: ViewStyle = {
    flex: 1,
    borderRadius: 17 * u,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0078d4',
    boxShadow: `inset 0 ${-u}px 0 #0058a8`,
  }
  return (
    <View style={ring}>
      <View style={disc}>
        <Label size={2.7} weight={800}>{`${loc('Streak', language)}:`}</Label>
        <Label size={streak > 99 ? 5 : 6.6} outline style={{ lineHeight: 6.8 * u }}>
          {streak}
        </Label>
      </View>
    </View>
  )
})

/** One side: its face, which opens the spirit, and what is to be known of it. */
export const Side = memo((props: SideProps) => {
  const { img, name, level, won, percent, life, isHit, isEnemy, onBlock } = props
  const { u } = useLayout()
  const last = useRef(life)
  useEffect(() => {
    if (last.current !== life) tell(`${name}: ${life}`)
    last.current = life
  }, [name, life])
  const row: ViewStyle = { flexDirection: isEnemy ? 'row-reverse' : 'row', alignItems: 'center', gap: 0.8 * u }
  return (
    <View style={[row, { gap: 1.2 * u, flex: 1 }]}>
      <Face {...props} />
      <SpringWrapper
        onPress={onBlock}
        disabled={!onBlock}
        toValue={0.96}
        label={`${name}, ${level}, ${life}`}
        myStyle={{ width: props.isNarrow ? '46%' : '64%', gap: 0.4 * u }}
      >
        <View style={row}>
          <Picture name={getRarityIcon(getBeastInfo('advantage', img))} size={4.8 * u} />
          <Label verbatim size={3.5} weight={900} lines={1}>
            {name}
          </Label>
        </View>
        <LifeBar percent={percent} isHit={isHit} isEnemy={isEnemy}>
          {life}
        </LifeBar>
        <View style={row}>
          <Label size={2.9} weight={800} color={look.mist} style={{ lineHeight: 3.2 * u }}>
            {level}
          </Label>
          <WinsBadge wins={won} size={4.2 * u} fontSize={2.8 * u} style={{ marginVertical: -0.7 * u }} />
        </View>
      </SpringWrapper>
    </View>
  )
})

function Face({ img, name, spirit, isEnemy, hidesSpirit, onFace }: SideProps) {
  const { u } = useLayout()
  const size = 12.3 * u
  const box: ViewStyle = {
    width: size,
    height: size,
    borderRadius: 2.6 * u,
    borderWidth: 0.5 * u,
    borderColor: look.ink,
    backgroundColor: '#5a50e5',
    boxShadow: `inset 0 ${0.4 * u}px 0 #958cff`,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  }
  const flames = spirit?.rarity === 3 ? 'spirit_3' : spirit?.rarity === 2 ? 'spirit_2' : 'spirit_1'
  return (
    <SpringWrapper onPress={onFace} label={`${name}: Spirit`} myStyle={box}>
      {spirit && (isEnemy || !hidesSpirit) && (
        <View style={StyleSheet.absoluteFill}>
          <VectorAnimation name={flames} loop />
        </View>
      )}
      <Beast beast={img} type="faceProfile" size={10.8 * u} reverse={!isEnemy} resizeMode="contain" />
    </SpringWrapper>
  )
}

type LifeProps = { percent: number; isHit: boolean; isEnemy?: boolean; children: string }

const fades: Motion = {
  poses: [
    { at: 0, opacity: 1 },
    { at: 0.3, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  duration: 600,
}

/** Empties towards the beast that it belongs to. What has just been lost lights up and fades. */
function LifeBar({ percent, isHit, isEnemy, children }: LifeProps) {
  const { u } = useLayout()
  const [shown, setShown] = useState({ percent, lost: 0 })
  if (shown.percent !== percent) setShown({ percent, lost: Math.max(0, shown.percent - percent) })
  const lost = useMemo<ViewStyle>(
    () => ({
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: `${percent}%`,
      width: `${shown.lost}%`,
      backgroundColor: '#fff3a8',
      opacity: 0,
    }),
    [percent, shown.lost],
  )
  return (
    <Trough label="Life" text={children} height={4.2} percent={Math.round(percent)} style={isEnemy && styles.mirrored}>
      {shown.lost > 0 && <Moving key={percent} motion={fades} style={lost} />}
      <Fill value={percent} kind={isHit ? hitColors : isEnemy ? 'gold' : 'green'} full={percent >= 100} />
      <Label size={2.9} outline lines={1} style={[isEnemy && styles.mirrored, { lineHeight: 3.5 * u }]}>
        {children}
      </Label>
    </Trough>
  )
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } })
