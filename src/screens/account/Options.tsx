import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, CornerButton, Label, look, Slider, useLayout } from '../../kit'
import { useRemote } from '../../platform/remote'
import { openerOf } from '../../rules/modalProps'
import CountryChoice from './CountryChoice'
import { NotificationSwitches } from './Notifications'
import ParentalControls from './ParentalControls'
import Referrer from './Referrer'
import { Setting, SettingHeading, SettingList, SwitchSetting } from './Setting'
import { translateSoundLevel } from './soundLevels'

const fromGame = props('modalProps', 'version', 'buildNumber', 'showModal')

/** Every setting of the player. Whoever is exploring sees those of the game alone. */
function Options({ modalProps, version, buildNumber, showModal }: Props<typeof fromGame>) {
  const { u } = useLayout()
  // The next modal's properties may come while this one still slides out.
  const [opener] = useState(openerOf<'fullGameOptions'>(modalProps))
  const isFull = !opener.gameOnly
  return (
    <>
      <Label size="label" color={look.ink} lines={1} style={{ position: 'absolute', top: 6.2 * u, right: 9 * u }}>
        {`v${version}${buildNumber ? ` (${buildNumber})` : ''} - H`}
      </Label>
      {opener.gameOnly && (
        <CornerButton
          sign="back"
          onPress={() => showModal('exploreModal', opener)}
          style={{ left: 6 * u, top: 4.4 * u, height: 7.2 * u }}
        />
      )}
      <SettingList>
        {isFull && <Referrer />}
        <PlacementTest />
        <Music />
        <SoundEffects />
        <Flags isFull={isFull} />
        <CountryChoice />
        {isFull && (
          <>
            <SettingHeading text="Notifications" icon="icons/bell" />
            <NotificationSwitches withRace />
            <SettingHeading text="Parental Controls" icon="icons/lock" />
            <ParentalControls />
          </>
        )}
      </SettingList>
    </>
  )
}

export default withGame(fromGame, Options)

const toTest = props('hiddenGrade', 'setScreen')
const PlacementTest = withGame(toTest, ({ hiddenGrade, setScreen }: Props<typeof toTest>) => (
  <Setting
    sign="icons/graduation-cap"
    place={3}
    title="Placement Test"
    help={`You were placed in grade ${hiddenGrade} on your placement test. If it's too easy, you might want to take it again.`}
    control={<Button kind="deepBlue" text="Take Test" onPress={() => setScreen('placementTest', { redo: true })} />}
  />
))

const toMusic = props('muted', 'soundLevel', 'mute', 'changeVolume')
const Music = withGame(toMusic, ({ muted, soundLevel, mute, changeVolume }: Props<typeof toMusic>) => (
  <SwitchSetting
    sign="icons/music"
    place={0}
    title="Music"
    help="Toggle to play or mute music."
    value={!muted}
    onChange={() => mute(muted ? 0 : 1)}
  >
    <Volume label="Music" value={soundLevel} min={1} max={5} step={1} onChange={changeVolume} shown={translateSoundLevel(soundLevel)} />
  </SwitchSetting>
))

const toEffects = props('setGlobalVolume')
const SoundEffects = withGame(toEffects, ({ setGlobalVolume }: Props<typeof toEffects>) => {
  const { globalVolume } = useRemote()
  return (
    <SwitchSetting
      sign="icons/speaker"
      place={1}
      title="Sound Effects"
      help="Toggle to play or mute sound effects."
      value={globalVolume !== 0}
      onChange={() => setGlobalVolume(globalVolume ? 0 : 1)}
    >
      <Volume
        label="Sound Effects"
        value={globalVolume}
        min={0}
        max={3}
        step={0.25}
        onChange={volume => setGlobalVolume(volume)}
        shown={String(globalVolume)}
      />
    </SwitchSetting>
  )
})

type VolumeProps = Pick<Parameters<typeof Slider>[0], 'label' | 'value' | 'min' | 'max' | 'step' | 'onChange'> & { shown: string }

function Volume({ shown, ...slider }: VolumeProps) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 4 * u }]}>
      <Slider {...slider} style={styles.slider} />
      <Label weight={900} color={look.ink} lines={1} style={{ width: 14 * u }}>
        {shown}
      </Label>
    </View>
  )
}

const toFlags = props(
  'language',
  'vocabLetters',
  'muteTts',
  'mixInLetters',
  'showNativeChars',
  'allVocabRewards',
  'hideBattleSpiritAnimations',
  'setAllVocabRewards',
  'setCustom',
)
const Flags = withGame(toFlags, (game: Props<typeof toFlags> & { isFull: boolean }) => {
  const { language, vocabLetters, muteTts, mixInLetters, showNativeChars, allVocabRewards, hideBattleSpiritAnimations, setCustom } = game
  return (
    <>
      <SwitchSetting
        sign="icons/microphone"
        place={2}
        title="Vocab Sound"
        help="Play in game vocab speech like when you answer correct or incorrect."
        value={!muteTts}
        onChange={() => setCustom('muteTts', !muteTts, 'saveGame')}
      />
      {vocabLetters && (
        <SwitchSetting
          sign="icons/quill"
          place={3}
          title={`Learn ${language.includes('English') ? 'English' : language} Alphabet`}
          help="If you enable this, alphabet learning will be mixed into your battles."
          value={mixInLetters}
          onChange={() => setCustom('mixInLetters', !mixInLetters, 'saveGame')}
        />
      )}
      <SwitchSetting
        sign="icons/open-book"
        place={4}
        title="See Your Alphabet"
        help="If the language uses a different alphabet, do you want to see words using your alphabet?"
        value={showNativeChars}
        onChange={() => setCustom('showNativeChars', !showNativeChars, 'saveGame')}
      />
      {game.isFull && (
        <SwitchSetting
          sign="icons/gift"
          place={5}
          title="Choose Your Rewards"
          help="Get whichever daily reward you want. Points are great for earlier in the game but coins are better for late in the game."
          value={!allVocabRewards}
          word={allVocabRewards ? '100 Coins' : '3 Points'}
          onChange={game.setAllVocabRewards}
        />
      )}
      <SwitchSetting
        sign="icons/spirit"
        place={0}
        title="Hide Battle Spirit Animations"
        help="Hiding the battle spirit animation can improve performance on some devices."
        value={hideBattleSpiritAnimations}
        onChange={() => setCustom('hideBattleSpiritAnimations', !hideBattleSpiritAnimations, 'saveGame')}
      />
    </>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  slider: { flex: 1 },
})
