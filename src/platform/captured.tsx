import { Image, type ImageContentFit, type ImageProps } from 'expo-image'
import { type ComponentType, createContext, type Ref, useContext } from 'react'
import { Platform, Image as SystemImage, type ImageProps as SystemProps, View, type ViewProps } from 'react-native'

const ImageContext = createContext<ComponentType<ImageProps>>(Image)

/** What draws a picture at this place. */
export const useImage = (): ComponentType<ImageProps> => useContext(ImageContext)

const modes: Record<ImageContentFit, SystemProps['resizeMode']> = {
  contain: 'contain',
  cover: 'cover',
  fill: 'stretch',
  none: 'center',
  'scale-down': 'center',
}

/** The toolkit's own view takes the same pictures, as far as the game uses them. */
const CopiedImage = ({ source, contentFit = 'cover', style, onLoadStart, onLoad, accessibilityLabel }: ImageProps) => (
  <SystemImage
    source={typeof source === 'string' ? { uri: source } : (source as SystemProps['source'])}
    resizeMode={modes[contentFit]}
    // Otherwise a picture that its edges place is as large as its file.
    style={[{ width: undefined, height: undefined }, style as SystemProps['style']]}
    onLoadStart={onLoadStart}
    onLoad={onLoad && (() => onLoad({} as never))}
    accessibilityLabel={accessibilityLabel}
  />
)

/** A view that `captureView` can take. Android can't copy the pictures of the image library, which lie in the graphics memory. */
export const Captured = ({ children, ...view }: ViewProps & { ref?: Ref<View> }) => (
  <View collapsable={false} {...view}>
    <ImageContext value={Platform.OS === 'android' ? CopiedImage : Image}>{children}</ImageContext>
  </View>
)
