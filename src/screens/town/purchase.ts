import type { PictureName } from '../../assets/pictures'
import type { Game } from '../../game/game'
import { findKind } from '../../kit/beasts/findKind'
import { alert } from '../../kit/frames/alerts'
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { BeastForSale, CollarForSale, TitleForSale, Ware } from '../../rules/rewards/storeItems'

type Item = Ware | BeastForSale | CollarForSale | TitleForSale

/** Asks before anything is bought. `showMore` leads a player with too few coins on. */
export function confirmPurchase(game: Game, item: Item, showMore: () => void): void {
  alert(
    'Are you sure?',
    `Are you sure you want to buy a ${item.name} for ${item.price} coins?`,
    [{ text: 'Cancel' }, { text: 'Yes', onPress: () => buyItem(game, item, showMore) }],
    pictureOf(item),
  )
}

function pictureOf(item: Item): PictureName | undefined {
  if (item.type === 'title') return
  return item.type === 'beast' ? findKind(item.beast.img).fullImage : getTypeSources(item.type === 'trap' ? 'traps' : item.type, item)
}

function buyItem(game: Game, item: Item, showMore: () => void): void {
  const { globalVolume } = game.remote.value
  if (item.price > game.state.coins) {
    soundPlayer.playClick(null, globalVolume)
    alert('Not enough coins.', 'Would you like to get more?', [{ text: 'Cancel' }, { text: 'Yes', onPress: showMore }])
    return
  }
  switch (item.type) {
    case 'trap':
      game.setTrade('buyTrap', undefined, item.price)
      alert('Purchase successful!', undefined, undefined, pictureOf(item))
      break
    case 'food':
      game.setTrade('buyFood', undefined, item.price, item.amount)
      break
    case 'chest':
      game.setTrade('coins', undefined, item.price)
      break
    case 'collar': {
      const { name, rarity, attack, life, info, price } = item
      if (!game.addCollar({ name, rarity, attack, life, info, price })) break
      soundPlayer.playPoint(null, globalVolume)
      game.setScreen('home')
      break
    }
    case 'beast':
      if (game.addBeast(item.beast, item.price)) game.setScreen('home', { which: 'beasts' })
      break
    case 'title':
      game.buyTitle(item.price, item.linkName)
      soundPlayer.playPoint(null, globalVolume)
      alert('Success!')
  }
}
