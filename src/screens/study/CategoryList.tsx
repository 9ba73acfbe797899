import { type ReactNode, useRef } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, Sign, SpringWrapper, useLayout } from '../../kit'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { useFades } from '../../kit/frames/useFades'
import { PictureTile } from '../../kit/pictures/PictureTile'
import { halves } from '../../kit/tones'
import { categoryPicture } from '../shared/categoryPictures'
import { type HubCategory, isBrightway, type MasteryCounts, speechCategories } from './categories'
import { StudyProgressBar } from './StudyProgressBar'

const fromGame = props('difficultyFavorites', 'bwDifficultyFavorites', 'setCustom')

/** Of the rows, in u. */
const ROW = 9.8
const GAP = 1.1
/** So many rows are seen on every screen. */
const IN_VIEW = 5

type ListProps = Props<typeof fromGame> & {
  categories: readonly HubCategory[]
  counts: MasteryCounts
  selected: HubCategory
  open: (category: HubCategory) => void
  /** Stands below the rows. */
  children?: ReactNode
}

/** What can be studied: a press opens it, the heart makes it a favourite. */
export const CategoryList = withGame(fromGame, ({ categories, counts, selected, open, children, setCustom, ...maps }: ListProps) => {
  const { u } = useLayout()
  const list = useRef<ScrollView>(null)
  const { follow, fades } = useFades()
  const showSelected = () => {
    const place = categories.findIndex(({ id }) => id === selected.id)
    if (place >= IN_VIEW) list.current?.scrollTo({ y: (place - 1) * (ROW + GAP) * u, animated: false })
  }
  const showMastered = (mastered: number) =>
    setCustom('showAlert', mastered > 0 ? `You have mastered ${mastered} vocabulary!` : 'Play more battles to master vocabulary.')
  const panel: ViewStyle = {
    flex: 1,
    overflow: 'hidden',
    borderBottomLeftRadius: 2.6 * u,
    borderBottomRightRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderTopWidth: 0,
    borderColor: look.ink,
    backgroundColor: look.ground,
  }
  return (
    <View style={panel}>
      <ScrollView
        ref={list}
        bounces={false}
        {...follow}
        onContentSizeChange={(width, length) => {
          follow.onContentSizeChange(width, length)
          showSelected()
        }}
        contentContainerStyle={{ padding: 1.3 * u, gap: GAP * u }}
      >
        {categories.map((category, place) => {
          const { id, name, counted } = category
          const map = isBrightway(category) || speechCategories.includes(category) ? 'bwDifficultyFavorites' : 'difficultyFavorites'
          const isFavorite = !!maps[map][id]
          const toggle = () => {
            setCustom(map, { ...maps[map], [id]: isFavorite ? 0 : 1 }, 'saveGame')
            const added = `Added '${name}' to Favorites.\n\nThe screen will randomly start on one of your favorites.`
            setCustom('showAlert', isFavorite ? `Removed '${name}' from your Favorites.` : added)
          }
          const mastered = counted ? counts[`${counted}Mastered`] : 0
          return (
            <Row
              key={id}
              name={name}
              picture={<PictureTile name={categoryPicture(id)} place={place} size={7.6} />}
              isSelected={category.id === selected.id}
              onPress={() => open(category)}
            >
              <Heart isFavorite={isFavorite} label={`Favorite: ${name}`} onPress={toggle} />
              {counted && (
                <SpringWrapper exact onPress={() => showMastered(mastered)}>
                  <StudyProgressBar
                    amount={mastered}
                    total={mastered + counts[`${counted}Unmastered`]}
                    height={5}
                    style={{ width: 25 * u }}
                  />
                </SpringWrapper>
              )}
            </Row>
          )
        })}
        {children}
      </ScrollView>
      {fades}
    </View>
  )
})

type RowProps = { name: string; picture: ReactNode; isSelected: boolean; onPress: () => void; children: ReactNode }

function Row({ name, picture, isSelected, onPress, children }: RowProps) {
  const { u } = useLayout()
  const row: ViewStyle = {
    height: ROW * u,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.6 * u,
    paddingRight: 1.6 * u,
    ...buttonFace(buttonKinds.deepBlue, u, { flat: true }),
    borderRadius: 2.2 * u,
    ...(isSelected && { ...halves('#1f7a4d', '#1f7a4d'), boxShadow: `inset 0 0 0 ${0.7 * u}px ${look.next}` }),
  }
  return (
    <View style={row}>
      <SpringWrapper
        exact
        toValue={0.97}
        onPress={onPress}
        selected={isSelected}
        myStyle={[styles.name, { paddingLeft: 1.2 * u, gap: 1.6 * u }]}
      >
        {picture}
        <Label size={4.2} weight={800} lines={1} style={styles.text}>
          {name}
        </Label>
      </SpringWrapper>
      {children}
    </View>
  )
}

function Heart({ isFavorite, label, onPress }: { isFavorite: boolean; label: string; onPress: () => void }) {
  const { u } = useLayout()
  return (
    <SpringWrapper exact role="checkbox" checked={isFavorite} label={label} onPress={onPress} myStyle={{ padding: 1.6 * u }}>
      <Sign name="heart" size={5.2} color={isFavorite ? '#ff6b8a' : 'rgba(223,232,255,.28)'} outline={isFavorite} />
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  name: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
})
