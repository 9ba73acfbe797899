import { Asset } from 'expo-asset'
import type { CSSProperties } from 'react'
import type { PlainPictureProps } from './plainPicture'

const addresses = new Map<number, string>()

/** The toolkit takes an address apart each time it is asked for. */
function addressOf(source: number): string {
  const address = addresses.get(source) ?? Asset.fromModule(source).uri
  addresses.set(source, address)
  return address
}

export const PlainPicture = ({ source, style }: PlainPictureProps) => (
  <img src={addressOf(source)} alt="" draggable={false} style={{ display: 'block', ...(style as CSSProperties) }} />
)
