import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, Beast, Button, Frame, Label, look, Panel, Picture, Rays, Slider, soundPlayer, useLayout, useReducedMotion } from '../../kit'
import { Moving } from '../../platform/moving'
import { soft } from '../../platform/poses'
import { useRemote } from '../../platform/remote'
import type { BattleLaunch } from '../../rules/battles/battleLaunch'
import { getBeastInfo, getRarityIcon } from '../../rules/beasts/beastInfo'
import type { BattleKey, ListKey } from '../../rules/screenKeys'
import { loc } from '../../rules/texts/loc'
import { Grass } from './Grass'
import { drawCategory, encounterCategories, getDifficultyObj } from './wildBeasts'

const fromGame = props('food', 'studyDifficulty', 'mixInLetters', 'vocabLetters', 'language', 'setCustom', 'setStudyDifficulty', 'playSong')

type Own = {
  /** Whom the player has met. It can bring the category that it asks for. */
  item: { beast: string; battleType?: string }
  /** The difficulty at which they met, if the player comes back to the encounter. */
  opening?: number
  runAway: () => void
  goToBattle: (to: BattleKey | ListKey, launch: BattleLaunch) => void
}

/** A wild beast stands in the way: fight, study first, or run. */
export const AttackedModal = withGame(fromGame, ({ item, opening: met, runAway, goToBattle, ...game }: Own & Props<typeof fromGame>) => {
  const { food, studyDifficulty, mixInLetters, vocabLetters, language, setCustom, setStudyDifficulty, playSong } = game
  const { u } = useLayout()
  const { globalVolume } = useRemote()
  const still = useReducedMotion()
  const advantage = getBeastInfo('advantage', item.beast)
  const [drawn] = useState(() => drawCategory(advantage, mixInLetters && !!vocabLetters?.length))
  const [opening] = useState(met ?? studyDifficulty)
  const key = item.battleType && Object.hasOwn(encounterCategories, item.battleType) ? (item.battleType as typeof drawn) : drawn
  const category = encounterCategories[key]
  const study = 'study' in category ? category.study : undefined
  const canTrap = studyDifficulty >= opening
  const difficulty = getDifficultyObj(studyDifficulty)
  const say = (text: string) => loc(text, language)
  useEffect(() => playSong('battleSong'), [playSong])
  const leap = useMemo(() => {
    const heights = [34, -7, 0]
    return { poses: soft(heights.map((low, place) => ({ at: place / 2, y: low * u }))), duration: 520, delay: 250 }
  }, [u])

  const fight = (to: BattleKey | ListKey) => goToBattle(to, { type: 'exploreBattle', item: { ...item, canTrap } })
  const flee = () => {
    if (food < 1) return alert("You don't have enough food to run away.")
    setCustom('food', food - 1, 'saveGame')
    soundPlayer.playRunAway(undefined, globalVolume)
    runAway()
  }
  const meal = <Picture name="icons/food" size={6 * u} />
  const scene: ViewStyle = {
    flex: 2,
    borderRadius: 2.6 * u,
    borderWidth: 0.6 * u,
    borderColor: look.ink,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'flex-end',
  }
  return (
    <Frame ground="forest" style={{ width: 172 * u, height: 92 * u }} contentStyle={{ padding: 6 * u, paddingTop: 6.4 * u, gap: 2 * u }}>
      <Panel kind="navy" style={[styles.middle, { paddingVertical: 1.4 * u }]}>
        <Label size={5} weight={900} align="center">
          {`${say('You have been attacked by a wild')} `}
          <Label size={5} weight={900} color={look.gold}>{`${say(getBeastInfo('name', item.beast))}!`}</Label>
        </Label>
        <Label size={3.4} color={look.mist}>
          {say('You can battle, study first or run away.')}
        </Label>
      </Panel>
      <View style={[styles.row, { gap: 2 * u }]}>
        <View style={scene}>
          {item.beast === 'goldenpegasus' ? (
            <View style={styles.light}>
              <Rays size={130 * u} color="#f2c14e" opacity={0.7} turning />
            </View>
          ) : (
            <Picture name="forest-cropped" fit="cover" style={StyleSheet.absoluteFill} />
          )}
          <Moving motion={still ? undefined : leap}>
            <Beast beast={item.beast} type="idle" size={48 * u} noScale ignoreSide style={{ marginBottom: 3 * u }} />
          </Moving>
          <Grass width={96 * u} />
          <Panel kind="pill" style={{ position: 'absolute', top: 1.6 * u, paddingHorizontal: 3 * u, height: 7 * u }}>
            <Label size={3.8} weight={900}>
              {say(category.text)}
            </Label>
          </Panel>
          <Picture name={getRarityIcon(advantage)} size={8 * u} style={{ position: 'absolute', top: 1.6 * u, right: 1.6 * u }} />
        </View>
        <View style={[styles.choices, { gap: 1.8 * u }]}>
          <Panel style={{ padding: 2 * u, gap: 1.4 * u }}>
            <View style={[styles.line, { gap: 2.4 * u }]}>
              <Label size={3.8} weight={900} outline color={difficulty.color} style={{ minWidth: 13 * u, marginRight: 1.6 * u }}>
                {say(difficulty.name)}
              </Label>
              <Slider value={studyDifficulty} min={1} max={3} onChange={setStudyDifficulty} label={say('Difficulty')} style={styles.fill} />
            </View>
            <Label size={2.8} color={canTrap ? look.mist : '#ff9a8a'} lines={2}>
              {say(canTrap ? difficulty.textShort : 'Cannot trap beasts because you lowered skill level.')}
            </Label>
          </Panel>
          <View style={[styles.line, { gap: 1.4 * u }]}>
            <Panel kind="pill" style={{ paddingHorizontal: 1.6 * u, height: 8 * u, gap: 0.6 * u }}>
              <Label size={3.2} weight={900}>{`${say('Food')}: ${food}`}</Label>
            </Panel>
            <Button kind="pale" text={`${say('Run Away')} - 1 `} icon={meal} onPress={flee} style={[styles.fill, { height: 8.6 * u }]} />
          </View>
          <Button
            kind={study ? 'blue' : 'grey'}
            text={`${say('Study')} ${say(category.text)} `}
            icon={<Picture name="ui/home_page/study-and-battle-icon" size={6 * u} />}
            onPress={() => study && fight(study)}
            style={{ height: 9.4 * u }}
          />
          <Button
            kind="green"
            size="big"
            text={`${say('Battle Now')} `}
            icon={<Picture name="ui/home_page/battle-online-icon" size={9 * u} />}
            onPress={() => fight(category.battle)}
            style={{ height: 13 * u }}
          />
        </View>
      </View>
    </Frame>
  )
})

const styles = StyleSheet.create({
  light: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', backgroundColor: '#6d5b9e', overflow: 'hidden' },
  fill: { flex: 1 },
  middle: { alignItems: 'center' },
  row: { flex: 1, flexDirection: 'row' },
  line: { flexDirection: 'row', alignItems: 'center' },
  choices: { flex: 1.4, justifyContent: 'space-between' },
})
