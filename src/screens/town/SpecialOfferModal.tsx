import { useRef, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { alert, BeastHeader, Button, CornerButton, Frame, Label, look, Panel, Picture, Rays, soundPlayer, useLayout } from '../../kit'
import { BeastRarityLabel } from '../../kit/beasts/BeastRarityLabel'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useAtOpening } from '../../platform/opening'
import { useRemote } from '../../platform/remote'
import { TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import { getCollarImage } from '../../rules/beasts/collars'
import { openerOf } from '../../rules/modalProps'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import { getUnseen } from '../../rules/rewards/storeOffers'
import { withCommas } from '../../rules/texts/numberTexts'
import { PercentOff } from './PercentOff'

const fromGame = props(
  'modalProps',
  'currentOffers',
  'curBeast',
  'coins',
  '_hideModal',
  'showModal',
  'setScreen',
  'setCustom',
  'addCollar',
  'addBeast',
  'removeDeal',
)

/** One deal that soon is over. */
function SpecialOfferModal(game: Props<typeof fromGame>) {
  const { modalProps, currentOffers, curBeast, coins, _hideModal, showModal, setScreen, setCustom, addCollar, addBeast, removeDeal } = game
  const { u, width, height } = useLayout()
  const { globalVolume } = useRemote()
  const { offer: given, back } = openerOf<'showOffer'>(modalProps)
  const [offer] = useState(() => given ?? getUnseen(currentOffers)[0])
  useAtOpening(() => {
    if (given || !offer) return
    const seen = currentOffers.map(deal => (deal === offer ? { ...deal, seen: 1 as const } : deal))
    setCustom('currentOffers', seen, 'saveGame')
  })

  const isSold = useRef(false)
  const pressHandler = () => {
    if (!offer || isSold.current) return
    if (offer.type === 'collar') {
      if (!addCollar(offer.details, offer.cost)) return
    } else if (!addBeast(offer.details, offer.cost, false, true)) {
      alert('Not enough coins to get this deal.')
      return
    }
    isSold.current = true
    removeDeal(offer.key)
    soundPlayer.playPoint(null, globalVolume)
    _hideModal()
    if (offer.type === 'beast') setScreen('home', { which: 'beasts' })
  }
  const frame: ViewStyle = { width: Math.min(width * 0.74, 160 * u), height: Math.min(height * 0.84, 92 * u), marginTop: 4 * u }
  if (!offer) return <Frame onClose={_hideModal} style={frame} />
  const size = Math.min(58 * u, width * 0.28)
  const isDear = coins < offer.cost
  return (
    <Frame
      title={offer.title}
      subtitle={offer.subtitle}
      onClose={_hideModal}
      style={frame}
      ground="forest"
      contentStyle={{ padding: 4.2 * u, paddingTop: 4.2 * u }}
    >
      <View style={[styles.light, { borderRadius: 3.1 * u }]}>
        <View style={styles.half}>
          <View style={[StyleSheet.absoluteFill, styles.half]}>
            <Rays size={250 * u} color="#fff6c8" opacity={0.42} turning />
          </View>
          {offer.type === 'beast' ? (
            <StandingBeast beast={offer.details.img} size={size} reverse />
          ) : (
            <Picture name={getCollarImage(offer.details.name)} size={size * 0.9} />
          )}
        </View>
        <View style={[styles.half, { gap: 4 * u, paddingTop: 8 * u }]}>
          <Panel kind="night" style={[styles.what, { width: 66 * u, gap: 2.4 * u, padding: 3 * u }]}>
            {offer.type === 'beast' ? (
              <>
                <BeastHeader
                  curBeast={offer.details}
                  levelOverwrite={offer.details.level === 1 ? Math.min(curBeast.level + 1, TOP_LEVEL) : undefined}
                  points={0}
                  layout={{ responsiveWidth: percent => percent * 2.16 * u }}
                  rarityIcon
                />
                <BeastRarityLabel img={offer.details.img} />
              </>
            ) : (
              <>
                <Label size={4.6} weight={900}>
                  {offer.details.name}
                </Label>
                <Label size={3.6} color={look.gold}>{`Atk: +${offer.details.attack}  Life: +${offer.details.life}`}</Label>
              </>
            )}
            {offer.timeLeft !== 0 && offer.expiration !== undefined && (
              <View style={[styles.row, { gap: 1.2 * u }]}>
                <Picture name="icons/hourglass" size={6 * u} />
                <TimeLeft until={offer.expiration} bare size={4.4} />
              </View>
            )}
          </Panel>
          <Button
            kind={isDear ? 'deepBlue' : 'green'}
            size="big"
            text={String(withCommas(offer.cost))}
            textStyle={isDear && { color: '#ffc2bc' }}
            icon={<Picture name={getImageSource('coins')} isCounted size={9 * u} />}
            onPress={pressHandler}
            style={{ width: 66 * u }}
          />
        </View>
      </View>
      <PercentOff percent={offer.percentOff} size={1.5} style={{ left: -3.4 * u, top: 18 * u, transform: [{ rotate: '-8deg' }] }} />
      {back && <CornerButton sign="back" onPress={() => showModal(back)} style={{ left: 6.6 * u, top: 7.4 * u }} />}
    </Frame>
  )
}

export default withGame(fromGame, SpecialOfferModal)

const styles = StyleSheet.create({
  light: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  what: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
})
