import { StyleSheet, View } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Rays, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Coin } from '../../kit/pictures/smallPictures'
import { TableGround } from '../../kit/tables/PaperTable'
import { PrizeLine } from '../../kit/tables/PrizeLine'
import { endOfDay, now } from '../../rules/clock'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'
import { fromNow } from '../../rules/texts/timeTexts'

const fromGame = props('arenaRewards', 'arenaReward', 'arenaRewardCollected', 'curBeast', 'setRewards')

/** Every day brings coins for the place in the arena. */
function ArenaRewards({ arenaRewards, arenaReward, curBeast, setRewards, ...game }: Props<typeof fromGame>) {
  const { u } = useLayout()
  const due = !game.arenaRewardCollected && typeof arenaReward === 'object' && arenaReward.reward ? arenaReward : undefined
  return (
    <View style={[styles.row, { gap: 1.6 * u }]}>
      <View style={[styles.half, { gap: 1.6 * u }]}>
        <View style={styles.stage}>
          {due && <Rays size={140 * u} opacity={0.2} turning style={styles.rays} />}
          <StandingBeast beast={curBeast.img} size={(due ? 38 : 46) * u} reverse style={{ marginBottom: (due ? 11 : 4) * u }} />
          {due && <Treasure />}
          {due && (
            <Label size={5} outline style={{ position: 'absolute', left: 2 * u, top: 1.4 * u }}>
              {'Global Rank: '}
              <Label size={6} outline color={look.gold}>
                {due.rank}
              </Label>
            </Label>
          )}
        </View>
        {due?.reward ? (
          <Button
            kind="green"
            size="big"
            text={`Collect ${due.reward.amount}  `}
            icon={<Coin height={7 * u} />}
            onPress={() => setRewards(due.reward, true, 'arena')}
            style={{ height: 12.6 * u, minHeight: 0 }}
          />
        ) : (
          <View style={[styles.middle, { height: 12.6 * u }]}>
            <Panel kind="night" style={{ paddingVertical: 1.6 * u, paddingHorizontal: 3 * u }}>
              <Label size={4} weight={900} align="center" lines={1}>
                {`Collect rewards ${fromNow(endOfDay(now()) - now())}`}
              </Label>
            </Panel>
          </View>
        )}
      </View>
      <TableGround style={[styles.half, styles.rewards, { paddingHorizontal: u, paddingVertical: 0.9 * u }]}>
        {arenaRewards.map((reward, index) => (
          <PrizeLine
            key={reward.name}
            place={index + 1}
            name={`${reward.name}:`}
            amount={withUnit(reward)}
            picture={reward.type === 'coins' && <Coin height={4.8 * u} />}
            isOwn={due?.reward?.name === reward.name}
            height={6}
          />
        ))}
      </TableGround>
    </View>
  )
}

export default withGame(fromGame, ArenaRewards)

/** "1 coin", "20 coins" */
const withUnit = ({ amount, type, collar }: ArenaRankReward) =>
  `${amount} ${typeof collar === 'object' ? collar.name : amount === 1 ? type.replace(/s$/, '') : type.replace(/s?$/, 's')}`

const ROWS = [11, 9, 7, 4]

/** The heap of coins under the beast's feet. */
function Treasure() {
  const { u } = useLayout()
  const size = 6 * u
  return (
    <View style={{ position: 'absolute', bottom: 1.4 * u, alignItems: 'center' }}>
      {[...ROWS].reverse().map((count, row) => (
        <View key={count} style={{ flexDirection: 'row', marginTop: row === 0 ? 0 : -0.55 * size }}>
          {Array.from({ length: count }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a heap of coins.
            <Coin key={place} height={size} style={{ marginHorizontal: -0.08 * size, transform: [{ scaleY: 0.7 }] }} />
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', minHeight: 0 },
  half: { flex: 1 },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  rays: { position: 'absolute', alignSelf: 'center', bottom: '-60%' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  rewards: { justifyContent: 'space-between' },
})
