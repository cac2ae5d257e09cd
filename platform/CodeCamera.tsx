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
      onBarcodeScanned={({ data }) => onCode(data)}
      style={style}
    />
  )
}
