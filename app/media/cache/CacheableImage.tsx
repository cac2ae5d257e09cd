import type { ReactNode } from 'react'
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native'
import { AwaitedPicture } from './AwaitedPicture'
import { FileImageBackground } from './FileImageBackground'
import { useCachedPicture } from './useCachedPicture'

type Props = {
  /** A storage key, or a file of this phone. */
  readonly source?: { readonly uri?: string }
  /** Shown under the spinner while the picture of a key is on its way. */
  readonly defaultSource?: ImageSourcePropType
  readonly style?: StyleProp<ViewStyle>
  /** The picture of a key is there. Nothing is reported for a file of this phone. */
  readonly onLoad?: () => void
  readonly children?: ReactNode
}

/** A picture by its storage key, kept on this phone from the first time on. */
export function CacheableImage({ source, defaultSource, style, onLoad, children }: Props) {
  const uri = source?.uri
  const { address, isRefused } = useCachedPicture(uri, onLoad)
  if (address) {
    return (
      <FileImageBackground source={{ uri: address }} style={style}>
        {children}
      </FileImageBackground>
    )
  }
  const spinner = uri ? <AwaitedPicture isRefused={isRefused} /> : null
  if (!defaultSource) return spinner
  return (
    <FileImageBackground source={defaultSource} style={style}>
      {spinner}
    </FileImageBackground>
  )
}
