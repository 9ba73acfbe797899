import { Image as CachedImage } from 'expo-image'
import { useEffect, useState } from 'react'
import { FlatList, Image, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Label, look, SpringWrapper, useLayout, useTexts } from '../../kit'
import { Empty } from '../../kit/frames/Empty'
import { Waiting } from '../../kit/frames/NoAnswer'
import { makeLinks, webAddress } from '../../kit/texts/makeLinks'
import { useOwner } from '../../platform/owner'
import { isFromGame, mayRead, readerFields, sinceThen } from '../../rules/social/chatMessages'
import type { ChatMessage } from '../../rules/social/messageRecords'
import { fromNow } from '../../rules/texts/timeTexts'

/** News stands in the list of a room like any other. */
type NewsPost = ChatMessage & { image_url?: string; category?: string; posted_by?: string }
type Size = { width: number; height: number }
type Priority = 'high' | 'normal' | 'low'

const fromGame = props('newsMessages', 'showModal', 'setShowFullScreenImage', ...readerFields)

type Own = { /** While nothing is being asked. */ tryAgain?: () => void }

/** What is new in the game, the newest at the bottom. */
function NewsList({ newsMessages, tryAgain, showModal, setShowFullScreenImage, ...reader }: Props<typeof fromGame> & Own) {
  const { u } = useLayout()
  if (!newsMessages) return <Waiting tryAgain={tryAgain} size={14} />
  if (newsMessages.length === 0) {
    return (
      <View style={styles.empty}>
        <Empty large text="No news has been added" />
      </View>
    )
  }
  const posts = (newsMessages as NewsPost[]).filter(({ posted_by }) => mayRead(reader, 'chat', posted_by))
  const last = posts.length - 1
  return (
    <FlatList
      inverted
      bounces={false}
      data={posts}
      keyExtractor={({ id }) => String(id)}
      initialNumToRender={5}
      contentContainerStyle={{ paddingHorizontal: 1.8 * u, paddingVertical: 1.6 * u }}
      renderItem={({ item, index }) => (
        <NewsItem
          post={item}
          priority={index === last ? 'high' : index === last - 1 ? 'normal' : 'low'}
          openProfile={username => showModal('userProfile', { username, back: 'chat' })}
          showPicture={setShowFullScreenImage}
        />
      )}
    />
  )
}

export const News = withGame(fromGame, NewsList)

type ItemProps = {
  post: NewsPost
  priority: Priority
  openProfile: (username: string | undefined) => void
  showPicture: Props<typeof fromGame>['setShowFullScreenImage']
}

function NewsItem({ post, priority, openProfile, showPicture }: ItemProps) {
  const { u } = useLayout()
  const texts = useTexts()
  const { message, image_url, category, posted_by, timestamp } = post
  const words = isFromGame(posted_by) ? texts(message) : String(message ?? '')
  const address = image_url ? webAddress(image_url) : undefined
  const size = usePictureSize(address)
  const card: ViewStyle = {
    marginVertical: 0.8 * u,
    borderRadius: 2.6 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: look.paper,
    overflow: 'hidden',
  }
  const head: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * u,
    paddingHorizontal: 2 * u,
    paddingVertical: u,
    borderBottomWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: 'rgb(107, 119, 149)',
  }
  return (
    <View style={card}>
      <View style={head}>
        <Label size={3.2} weight={800} lines={1} style={styles.side}>
          {category}
        </Label>
        <Label verbatim size={3.6} outline>
          {posted_by}
        </Label>
        <Label size="label" align="right" style={styles.side}>
          {fromNow(sinceThen(timestamp))}
        </Label>
      </View>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 2 * u, padding: 1.8 * u }}>
        {address && size && <AdaptiveImage uri={address} size={size} priority={priority} showPicture={showPicture} />}
        <Label verbatim size={3.6} color={look.ink} style={{ flex: 1, lineHeight: 4.5 * u }}>
          {makeLinks(words, true, 3.6, look.ink, openProfile)}
        </Label>
      </View>
    </View>
  )
}

const askSize = (address: string): Promise<Size> =>
  new Promise((resolve, reject) => Image.getSize(address, (width, height) => resolve({ width, height }), reject))

/** Asked once for each picture. One that tells no size isn't shown. */
function usePictureSize(address: string | undefined): Size | undefined {
  const owner = useOwner()
  const [found, setFound] = useState<Size & { address: string }>()
  useEffect(() => {
    if (!address) return
    owner.reply(askSize(address)).then(
      size => size.width > 0 && size.height > 0 && setFound({ ...size, address }),
      () => {},
    )
  }, [owner, address])
  return found?.address === address ? found : undefined
}

type PictureProps = { uri: string; size: Size; priority: Priority } & Pick<ItemProps, 'showPicture'>

/** Beside the text, as it is; a press shows it as large as the screen. */
function AdaptiveImage({ uri, size, priority, showPicture }: PictureProps) {
  const { u, responsiveWidth } = useLayout()
  const window = useWindowDimensions()
  const ratio = size.width / size.height
  const width = responsiveWidth(ratio > 1 ? 30 : 18)
  const open = () => {
    const isWide = ratio > window.width / window.height
    const full = isWide ? { width: window.width, height: window.width / ratio } : { width: window.height * ratio, height: window.height }
    showPicture(<CachedImage source={{ uri }} priority="high" style={full} />)
  }
  return (
    <SpringWrapper onPress={open} toValue={0.96} label="Picture">
      <CachedImage
        source={{ uri }}
        priority={priority}
        style={{ width, height: width / ratio, borderRadius: 1.6 * u, borderWidth: 0.4 * u, borderColor: look.ink }}
      />
    </SpringWrapper>
  )
}

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  side: { flex: 1 },
})
