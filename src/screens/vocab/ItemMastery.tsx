import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Frame, Label, look, Panel, PopUp, Sign, useLayout, useTexts } from '../../kit'
import { joinParts } from '../../rules/course/wordKeys'
import { createColorObj, createItemObj } from './masteryTargets'
import { firstText, type WordFigures } from './rowTexts'

type Props = { modalData?: WordFigures; showModal: boolean; setShowModal: (shown: boolean) => void }

/** How well the player knows one item, beside what masters it. */
export function ItemMastery({ modalData, showModal, setShowModal }: Props) {
  const close = () => setShowModal(false)
  return (
    <PopUp isVisible={showModal} onBackdropPress={close} animationIn="zoomIn" animationOut="zoomOut">
      {modalData && <Figures figures={modalData} onClose={close} />}
    </PopUp>
  )
}

function Figures({ figures, onClose }: { figures: WordFigures; onClose: () => void }) {
  const { u, responsiveWidth } = useLayout()
  const { type, english, spanish, isMastered, isVoice } = figures
  const targets = createItemObj(type, spanish)
  // Spoken answers are measured by the same targets as the others.
  const { percent, speed, total } = isVoice
    ? { percent: figures.vPercent, speed: figures.vSpeed, total: figures.vTotal }
    : { percent: figures.percent, speed: figures.speed, total: figures.total }
  const colors = createColorObj({ percent, speed, total }, targets)
  return (
    <Frame
      title={`${targets.title} Battle Stats`}
      onClose={onClose}
      ground="library"
      style={{ width: responsiveWidth(73), minHeight: 70 * u }}
      contentStyle={{ justifyContent: 'space-evenly', gap: 2 * u }}
    >
      <View style={{ alignItems: 'center', gap: u, paddingHorizontal: 2 * u }}>
        <Label verbatim size={7} outline align="center" lines={1}>
          {firstText(spanish, type)}
        </Label>
        <Label verbatim size={4.2} outline align="center" lines={2}>
          {joinParts(english)}
        </Label>
      </View>
      <View style={{ flexDirection: 'row', justifyContent: 'space-evenly' }}>
        <Box title="YOUR STATISTICS" isMastered={isMastered}>
          <Line name="Total: " value={String(total)} color={colors.total} />
          <Line name="Percent: " value={typeof percent === 'number' ? `${percent}%` : 'n/a'} color={colors.percent} />
          <Line name="Speed: " value={speed === 'n/a' ? speed : `${speed} s`} color={colors.speed} />
        </Box>
        <Box title="MASTERY REQUIREMENTS">
          <Line name="Total: " value={String(targets.total)} />
          <Line name="Percent: " value={`${targets.percent}%`} />
          <Line name="Speed: " value={`${targets.speed} seconds`} />
        </Box>
      </View>
    </Frame>
  )
}

function Box({ title, isMastered, children }: { title: string; isMastered?: boolean; children: ReactNode }) {
  const { u, responsiveWidth } = useLayout()
  const texts = useTexts()
  return (
    <Panel kind="paper" style={{ width: responsiveWidth(30), padding: 2 * u, gap: 0.8 * u }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: u }}>
        {isMastered && (
          <View role="img" aria-label={texts('Mastered')}>
            <Sign name="check" size={4.4} color="rgb(3, 189, 10)" outline={false} />
          </View>
        )}
        <Label size={3.4} weight={900} color={look.ink} lines={1}>
          {title}
        </Label>
      </View>
      {children}
    </Panel>
  )
}

const Line = ({ name, value, color = look.ink }: { name: string; value: string; color?: string }) => (
  <Label size={4} color={look.ink} align="center">
    {name}
    <Label size={4} weight={900} color={color}>
      {value}
    </Label>
  </Label>
)
