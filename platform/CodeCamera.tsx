import { CameraView } from 'expo-camera'
import type { StyleProp, ViewStyle } from 'react-native'

export type CodeCameraProps = {
  /** A fraction of the longest zoom, 0 to 1. */
  readonly zoom: number
  readonly isTorchOn: boolean
  /** Comes again and again while the code is in sight. */
  readonly onCode: (text: string) => void
  readonly style?: StyleProp<ViewStyle>
}

/** A live preview of the back camera that reads every kind of code it knows. */
export function CodeCamera({ zoom, isTorchOn, onCode, style }: CodeCameraProps) {
  return (
    <CameraView
      zoom={zoom}
      enableTorch={isTorchOn}
      // Android's `data` is made for readers: of some codes it leaves out parts.
      onBarcodeScanned={({ data, raw }) => onCode(raw ?? data)}
      style={style}
    />
  )
}
