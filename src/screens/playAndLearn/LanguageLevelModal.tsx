import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Frame, Label, look, Panel, Picture, soundPlayer, useLayout } from '../../kit'
import { useRemote } from '../../platform/remote'
import { getLanguage } from '../../rules/texts/courseLanguage'
import { loc } from '../../rules/texts/loc'
import { StarRow } from './StarRow'

const fromGame = props('language', 'setCustom', 'hideModal')

const columns = [
  {
    heading: 'Learning {string} for the first time?',
    explanation: 'You can answer slowly in battles and still win.',
    label: 'Advance Slowly',
    level: 'Beginner',
    stars: 1,
    picture: 'icons/beginner',
    kind: 'green',
  },
  {
    heading: 'Do you know some {string}, but not advanced?',
    explanation: 'You can answer at a normal speed in battles and still win.',
    label: 'Advance Normal',
    level: 'Intermediate',
    stars: 2,
    picture: 'icons/open-book',
    kind: 'blue',
  },
  {
    heading: 'Do you have an advanced level of {string}?',
    explanation: 'You must answer quickly in battle to win.',
    label: 'Advance Quickly',
    level: 'Advanced',
    stars: 3,
    picture: 'icons/graduation-cap',
    kind: 'purple',
  },
] as const

/** On the first visit the player sets how hard the battles of Play and Learn are to be. */
function LanguageLevelModal({ language, setCustom, hideModal }: Props<typeof fromGame>) {
  const { u, responsiveWidth, responsiveHeight } = useLayout()
  const { globalVolume } = useRemote()
  const text = (key: string) => loc(key, language, getLanguage(language))
  const choose = (stars: number) => {
    setCustom('minimumStarsToTry', stars, 'saveGame')
    hideModal()
    soundPlayer.playPoint(null, globalVolume)
  }
  return (
    <Frame
      ground="examHall"
      style={{ width: responsiveWidth(84), height: Math.min(responsiveHeight(90), 100 * u) }}
      contentStyle={{ gap: 1.6 * u, paddingTop: 6.4 * u }}
    >
      <Label size="title" outline align="center" lines={1}>
        {text('How well do you know {string}?')}
      </Label>
      <View style={[styles.columns, { gap: 1.8 * u }]}>
        {columns.map(({ heading, explanation, label, level, stars, picture, kind }) => (
          <Panel key={level} kind="paper" style={[styles.column, { gap: u, padding: 1.6 * u }]}>
            <View style={[styles.half, { gap: 0.8 * u }]}>
              {/* All three stand on one line, and so do the texts below them. */}
              <Picture name={picture} style={[styles.picture, { width: 12 * u, height: 12 * u }]} />
              <View style={[styles.heading, { minHeight: 3 * 4 * 1.15 * u }]}>
                <Label size={4} weight={900} color={look.ink} align="center">
                  {text(heading)}
                </Label>
              </View>
              <Label size={3.2} color={look.soft} align="center">
                {text(explanation)}
              </Label>
            </View>
            <View style={{ alignItems: 'center', gap: 1.2 * u }}>
              <Label size={3.1} color={look.soft} lines={1}>
                {text(label)}
              </Label>
              <Button
                kind={kind}
                size="big"
                text={text(level)}
                textStyle={{ fontSize: 4.8 * u }}
                onPress={() => choose(stars)}
                style={{ width: '100%' }}
              />
              <StarRow won={stars} height={5 * u} />
            </View>
          </Panel>
        ))}
      </View>
    </Frame>
  )
}

export default withGame(fromGame, LanguageLevelModal)

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  column: { flex: 1, minWidth: 0 },
  half: { flex: 1, alignItems: 'center', minHeight: 0 },
  // The texts come first.
  picture: { flexShrink: 1 },
  heading: { justifyContent: 'center' },
})
