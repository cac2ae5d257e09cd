import type { ReactNode } from 'react'
import {
  Pressable,
  StyleSheet,
  View,
  type ImageResizeMode,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { FileImageBackground } from '@/app/media/cache/FileImageBackground'
import { RetryLayer } from './RetryLayer'
import { sendFile } from './sendFile'
import { UploadVeil } from './UploadVeil'
import { useUpload } from './useUpload'

type Props = {
  readonly uri?: string
  /** With a new number, the same file is uploaded again. */
  readonly choice?: number
  /** The file's name for the service: its storage key, or the id of an asset. */
  readonly name: string
  /** Another place below "/kiba-bff/bff/" to upload to. */
  readonly postUri?: string
  readonly deviceId?: number
  readonly loaded?: boolean
  /** Gets the service's reply as text. */
  readonly loadComplete?: (reply: string) => void
  /** Called, like `loadComplete`, even if the picture's screen has closed. */
  readonly loadFailed?: () => void
  readonly onPress?: () => void
  /** Also after a failure, when the offer to try again lies over the picture. */
  readonly onLongPress?: () => void
  /** What a screen reader calls the picture. */
  readonly label?: string
  readonly testID?: string
  readonly width: number
  readonly height: number
  readonly resizeMode?: ImageResizeMode
  readonly style?: StyleProp<ViewStyle>
  /** Drawn over the picture once it is uploaded. */
  readonly children?: ReactNode
}

/** The thumbnail of a picture of this phone, which uploads it and clears as it goes. */
export function UploadingImage(props: Props) {
  const { uri, choice, name, postUri, deviceId, loaded = false, children } = props
  const { loadComplete, loadFailed } = props
  const { onPress, onLongPress, label, testID } = props
  const { width, height, resizeMode = 'cover', style } = props
  const { percent, outcome, retry } = useUpload({
    uri,
    choice,
    loaded,
    send: onProgress =>
      sendFile({
        path: `/kiba-bff/bff/${postUri || 'zizu/rest/commonUploadFile'}`,
        parts: [
          { name: 'deviceId', value: String(deviceId ?? '') },
          { name: 'fileType', value: '0' },
          { name: 'file', file: { uri: uri!, fileName: name, type: 'image/jpg' } },
        ],
        onProgress,
      }),
    onSent: reply => loadComplete?.(reply),
    onFailed: loadFailed,
  })

  const isSent = loaded || outcome === 'sent'
  const content = (
    <>
      <FileImageBackground source={{ uri }} resizeMode={resizeMode} style={styles.layer} />
      {isSent ? children : outcome !== 'failed' && <UploadVeil percent={percent} />}
    </>
  )
  return (
    <View style={[styles.frame, { width, height }, style]}>
      {onPress || onLongPress ? (
        <Pressable
          testID={testID}
          role="button"
          aria-label={label}
          onPress={onPress}
          onLongPress={onLongPress}
          style={styles.layer}
        >
          {content}
        </Pressable>
      ) : (
        content
      )}
      {!isSent && outcome === 'failed' && <RetryLayer onRetry={retry} onLongPress={onLongPress} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  layer: StyleSheet.absoluteFill,
})
