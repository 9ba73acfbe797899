import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { Bar, Button, type ButtonKind, Label, look, Picture, Pulse, useLayout } from '..'
import { buttonKinds } from '../buttons/buttonLook'
import { PictureTile } from '../pictures/PictureTile'
import { cardFace, cards } from './cards'

/** A row with its gap, in percent of the screen's height. */
export const ROW_HEIGHT = 13

type Props = {
  /** What it is about. */
  picture?: PictureName
  /** Among its neighbours, for the colour of the picture's tile. */
  place?: number
  title?: string
  /** After the title. */
  sign?: PictureName
  /** 0 to 100. */
  percent: number
  progress: string
  amount: number | string
  reward: PictureName
  /** Under the amount. */
  more?: ReactNode
  /** Done: nothing is left to do here. Ready: its reward waits. Main: the row above the others. */
  kind?: 'done' | 'ready' | 'main'
  children: ReactNode
}

/** A task, how far it is done, what it brings, and its button. */
export function TaskRow({ picture, place, title, sign, percent, progress, amount, reward, more, kind, children }: Props) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const isMain = kind === 'main'
  const isDone = kind === 'done'
  const ink = isMain ? look.white : isDone ? look.quiet : look.ink
  const faded = { opacity: isDone ? 0.55 : 1 }
  /** So much wider is the rim around what can be collected. */
  const rim = kind === 'ready' ? 0.4 * u : 0
  const row: ViewStyle = {
    height: responsiveHeight(ROW_HEIGHT - 1),
    marginTop: responsiveHeight(0.5),
    marginBottom: responsiveHeight(isMain ? 1.7 : 0.5),
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsiveWidth(1.2),
    paddingLeft: responsiveWidth(picture ? 0.8 : 1.4) - rim,
    paddingRight: responsiveWidth(1) - rim,
    ...cardFace(u, cards[isMain ? 'own' : isDone ? 'done' : 'plain']),
    borderWidth: 0.5 * u + rim,
    borderColor: isMain ? look.yellow : kind === 'ready' ? buttonKinds.green : look.ink,
  }
  return (
    <View style={row}>
      {picture && <PictureTile name={picture} place={isDone ? undefined : place} size={9} />}
      <View style={{ flex: 1, minWidth: 0, gap: 0.7 * u }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.8 * u }}>
          <Label size={3.6} weight={800} lines={1} color={ink}>
            {title}
          </Label>
          {sign && <Picture name={sign} size={4 * u} />}
        </View>
        <Bar
          percent={percent}
          text={numberWithCommas(progress)}
          height={4}
          isPale={!isMain}
          style={isMain ? { backgroundColor: look.well } : faded}
        />
      </View>
      <View style={{ width: responsiveWidth(9), alignItems: 'flex-end' }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 0.5 * u }}>
          <Label size={4.2} weight={900} lines={1} color={ink}>
            {numberWithCommas(amount)}
          </Label>
          <Picture name={reward} isCounted size={(more ? 5.4 : 7.4) * u} style={faded} />
        </View>
        {more}
      </View>
      <View style={{ width: responsiveWidth(13.5), alignItems: 'stretch' }}>{children}</View>
    </View>
  )
}

type ActionProps = {
  text: string
  kind?: ButtonKind
  icon?: ReactNode
  loading?: boolean
  locked?: boolean
  label: string
  onPress: () => void
}

/** What can be collected beats, and is the loudest of its list. */
export function QuestButton({ text, kind = 'deepBlue', ...more }: ActionProps) {
  const { u } = useLayout()
  return (
    <Pulse active={kind === 'green'} growsTo={1.04}>
      <Button
        text={text}
        kind={kind}
        textStyle={{ fontSize: 4 * u }}
        style={kind === 'green' ? { height: 9 * u } : { height: 7.6 * u, minHeight: 0, marginHorizontal: 2.4 * u }}
        {...more}
      />
    </Pulse>
  )
}

export function DoneText({ text, isMain }: { text: string /** In the row above the others. */; isMain?: boolean }) {
  return (
    <Label size={3.3} weight={800} color={isMain ? look.mist : look.quiet} align="center">
      {text}
    </Label>
  )
}
