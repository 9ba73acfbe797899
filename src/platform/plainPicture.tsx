import { Image, type ImageStyle } from 'expo-image'

export type PlainPictureProps = { source: number; style: ImageStyle }

/** A picture without any ways of its own: hundreds of them are drawn at once. It fills its box. */
export const PlainPicture = ({ source, style }: PlainPictureProps) => <Image source={source} contentFit="fill" style={style} />
