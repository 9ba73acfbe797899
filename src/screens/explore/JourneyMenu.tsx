import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import type { Game } from '../../game/game'
import { type Props, props, withGame } from '../../game/withGame'
import { Badge, Button, type ButtonKind, Label, look, Panel, Picture, Point, Sign, Slider, useLayout, useTexts } from '../../kit'
import { openerOf } from '../../rules/modalProps'
import { isTester } from '../../rules/social/userNames'
import { changeToThousands, numberWithCommas } from '../../rules/texts/numberTexts'
import { EditorRows } from './editor/EditorRows'
import { getDifficultyObj } from './wildBeasts'

const fromGame = props(
  'modalProps',
  'grade',
  'achievements',
  'studyDifficulty',
  'onlineBadges',
  'username',
  'points',
  'curBeast',
  'animateStore',
  'setStudyDifficulty',
  'setScreen',
  'showModal',
  'setTutorial',
)

/** The menu of the map: settings on the left, ways in the middle, the bag on the right. */
function JourneyMenu({ hasQuests, ...game }: Props<typeof fromGame> & { hasQuests: boolean }) {
  const { u } = useLayout()
  return (
    <View style={[styles.row, { gap: 3 * u }]}>
      <View style={styles.side}>
        <ScrollView bounces={false} contentContainerStyle={{ flexGrow: 1, gap: 1.6 * u }} showsVerticalScrollIndicator={false}>
          <Settings {...game} />
        </ScrollView>
      </View>
      <Ways {...game} hasQuests={hasQuests} />
      <View style={styles.side}>
        <Bag />
      </View>
    </View>
  )
}

export default withGame(fromGame, JourneyMenu, (game: Game) => ({ hasQuests: game.questsPending() }))

function Settings({ grade, achievements, studyDifficulty, onlineBadges, username, modalProps, ...game }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const texts = useTexts()
  const menu = openerOf<'exploreModal'>(modalProps)
  const difficulty = getDifficultyObj(studyDifficulty)
  const { redBadges = 0, yellowBadges = 0 } = onlineBadges ?? {}
  const goOnline = () => {
    game.setScreen('battleOnline')
    game.setTutorial(0, 'tutorialArena')
  }
  return (
    <>
      <Panel kind="pill" style={{ justifyContent: 'space-between', paddingHorizontal: 2.6 * u, height: 7.4 * u }}>
        <Fact name="Grade: " value={grade || 'N/A'} />
        <Fact name="Walked: " value={changeToThousands(achievements.distanceWalked ?? 0)} />
      </Panel>
      <Panel kind="paper" style={[styles.grows, { padding: 1.8 * u }]}>
        <View style={[styles.line, { gap: 4.4 * u }]}>
          <Label size={4} outline color={difficulty.color}>
            {difficulty.name}
          </Label>
          <Slider
            value={studyDifficulty}
            min={1}
            max={3}
            onChange={game.setStudyDifficulty}
            label={texts('Difficulty')}
            style={[styles.fill, { marginRight: 2 * u }]}
          />
        </View>
        <Label size={2.9} color={look.soft} lines={2}>
          {difficulty.text}
        </Label>
      </Panel>
      <Row
        title="Battle Online"
        text="PvP, Tournaments, Clans, Events, Etc."
        button={
          <Button
            text="Go"
            onPress={goOnline}
            badge={redBadges ? <Badge>{redBadges}</Badge> : yellowBadges ? <Badge kind="gold">{yellowBadges}</Badge> : undefined}
            style={{ width: 15 * u, height: 8.4 * u }}
          />
        }
      />
      <Row
        title="Go to Beginning"
        text="Transport your character to the entrance."
        button={
          <Button
            text="Go"
            onPress={menu.startAtBeginning}
            onLongPress={() => menu.setNewMap('start', 'entrance')}
            style={{ width: 15 * u, height: 8.4 * u }}
          />
        }
      />
      {isTester(username) && <EditorRows {...menu} />}
    </>
  )
}

const Fact = ({ name, value }: { name: string; value: string | number }) => (
  <Label size={3.4}>
    {name}
    <Label size={4} weight={900} verbatim>
      {value}
    </Label>
  </Label>
)

/** A control with a title and a line about it. */
function Row({ button, title, text }: { button: ReactNode; title: string; text: string }) {
  const { u } = useLayout()
  return (
    <Panel kind="night" style={[styles.line, styles.wide, { padding: 1.6 * u, gap: 1.8 * u }]}>
      {button}
      <View style={styles.fill}>
        <Label size={3.6} weight={900} lines={1}>
          {title}
        </Label>
        <Label size={2.8} color={look.mist} lines={2}>
          {text}
        </Label>
      </View>
    </Panel>
  )
}

function Ways({ hasQuests, ...game }: Props<typeof fromGame> & { hasQuests: boolean }) {
  const { u } = useLayout()
  const { points, curBeast, animateStore, username, showModal, setScreen, setTutorial } = game
  const menu = openerOf<'exploreModal'>(game.modalProps)
  const back = 'exploreModal'
  const way = (text: string, picture: PictureName | undefined, onPress: () => void, badge?: ReactNode, kind: ButtonKind = 'blue') => (
    <Button
      kind={kind}
      customText={
        <Label size={5} outline lines={1}>
          {text}
        </Label>
      }
      label={text}
      iconFront={picture ? <Picture name={picture} size={7.6 * u} /> : <Sign name="back" size={5} />}
      onPress={onPress}
      badge={badge}
      style={[styles.fill, { maxHeight: 13 * u, justifyContent: 'flex-start', paddingHorizontal: 3 * u }]}
    />
  )
  const openCabin = () => {
    setTutorial(4, 'tutorialFirst')
    showModal('home', { ...menu, small: true, back })
  }
  return (
    <View style={[styles.ways, { gap: 1.6 * u }]}>
      {way('Beasts', 'icons/paw', openCabin, points > 0 && curBeast.level <= 70 && <Badge kind="purple">{points}</Badge>, 'orange')}
      {way('Quests', 'ui/home_page/quest', () => showModal('dailyQuests', { ...menu, back }), hasQuests && <Badge />)}
      {way('Store', 'ui/home_page/shop', () => showModal('store', { ...menu, back }), animateStore && <Badge />)}
      {way('Profile', 'icons/people', () => showModal('userProfile', { ...menu, username, back }))}
      {way('Options', 'icons/gear', () => showModal('fullGameOptions', { ...menu, gameOnly: true }))}
      {way('Leave', undefined, () => setScreen('playAndLearn'), undefined, 'deepBlue')}
    </View>
  )
}

const inventory = [
  { id: 'points', text: 'Points' },
  { id: 'coins', text: 'Coins', picture: 'icons/coins' },
  { id: 'traps', text: 'Traps', picture: 'icons/trap' },
  { id: 'food', text: 'Food', picture: 'icons/food' },
  { id: 'potions', text: 'Potions', picture: 'icons/potion' },
  { id: 'superChests', text: 'Super Chests', picture: 'icons/super_chest' },
] as const satisfies { id: string; text: string; picture?: PictureName }[]

const inBag = props('points', 'coins', 'traps', 'food', 'potions', 'superChests', 'modalProps', 'showModal')

const Bag = withGame(inBag, ({ modalProps, showModal, ...bag }: Props<typeof inBag>) => {
  const { u } = useLayout()
  const openMap = () => showModal('trapBeast', { ...openerOf<'exploreModal'>(modalProps), small: true, back: 'exploreModal' })
  return (
    <View style={[styles.fill, { gap: 1.2 * u }]}>
      <View style={[styles.line, { justifyContent: 'space-between' }]}>
        <Label size={4.6} outline>
          {'Inventory'}
        </Label>
        <Button
          text="Map"
          icon={<Picture name="ui/home_page/trap-and-explore-icon" size={6 * u} />}
          onPress={openMap}
          style={{ minWidth: 18 * u, height: 8.4 * u }}
        />
      </View>
      {/* One bag in place of six boxes: it is looked at, not pressed. */}
      <Panel kind="night" style={[styles.fill, styles.bag, { paddingHorizontal: 2.4 * u, paddingVertical: u }]}>
        {inventory.map(item => (
          <View key={item.id} style={[styles.line, { gap: 1.6 * u }]}>
            <View style={{ width: 8 * u, alignItems: 'center' }}>
              {'picture' in item ? <Picture name={item.picture} size={7.4 * u} /> : <Point height={7 * u} />}
            </View>
            <Label size={3.3} color={look.mist} lines={1} style={[styles.fill, { textTransform: 'capitalize' }]}>
              {item.text}
            </Label>
            <Label size={4.8} weight={900} verbatim lines={1}>
              {numberWithCommas(bag[item.id])}
            </Label>
          </View>
        ))}
      </Panel>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  side: { flex: 1.45, minWidth: 0 },
  ways: { flex: 1, minWidth: 0 },
  fill: { flex: 1 },
  grows: { flexGrow: 1, justifyContent: 'center' },
  wide: { flexGrow: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  bag: { justifyContent: 'space-evenly' },
})
