import { useRef } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { usePermission } from '@/app/ui/dialogs/usePermission'
import { useScreenLife } from '@/app/ui/scene/backHandler'
import type { SceneProps } from '@/app/ui/scene/scene'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { systemAlert } from '@/platform/alerts'
import { isGranted } from '@/platform/isGranted'
import { openAppSettings } from '@/platform/links'
import { BarcodeCamera } from './BarcodeCamera'
import { TorchPanel } from './TorchPanel'
import { useScanner } from './useScanner'

export type ScanInputs = {
  /**
   * Gets each code as it is read; what it means is the caller's to decide. False refuses it: it then
   * counts again once the camera has looked away.
   */
  readonly scanResult?: (code: string) => boolean | void
  /** When given, the page stays open after a code, and the caller goes on from there. */
  readonly pushToComponent?: unknown
  /** The hint under the frame; an empty one shows nothing. */
  readonly scanText?: string
  readonly scanTitle?: string
}

const sayRefused = () =>
  systemAlert('', localStr('lang_camera_permission'), [
    { text: localStr('lang_alarm_time_picker_cancel') },
    { text: localStr('lang_alarm_time_picker_ok'), onPress: () => void openAppSettings() },
  ])

/** Reads a QR code or a barcode and hands its text to the screen that opened this one. */
export function ScanView({
  navigation,
  route,
  scanResult,
  pushToComponent,
  scanText = '将二维码放入框内，即可自动扫描',
  scanTitle,
}: SceneProps & ScanInputs) {
  const answer = usePermission('camera', sayRefused)
  const scanner = useScanner(navigation, answer !== undefined && isGranted(answer))
  const announced = useRef('')

  const leave = () => {
    scanner.pause()
    navigation.pop()
  }
  // Else the back button would go to the screen below, which may have a handler of its own.
  useScreenLife(navigation, route.id, leave)

  const onCode = (code: string) => {
    if (!scanner.takes(code) || !code || !scanResult) return
    const isRefused = scanResult(code) === false
    if (!pushToComponent) return leave()
    if (isRefused) scanner.refuse()
    // A code that stays in sight is read every second.
    if (code !== announced.current) {
      AccessibilityInfo.announceForAccessibility(localStr('app_code_read'))
    }
    announced.current = code
  }

  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        <BarcodeCamera
          isOpen={scanner.isOpen}
          zoom={scanner.zoom}
          isTorchOn={scanner.isTorchOn}
          onCode={onCode}
        />
        {scanner.isOpen && scanText ? <PlainText style={styles.hint}>{scanText}</PlainText> : null}
        <View style={styles.bar}>
          <Toolbar
            title={scanTitle}
            navIcon="back"
            onIconClicked={leave}
            color="transparent"
            tintColor="white"
            titleColor="white"
          />
        </View>
      </View>
      <TorchPanel isOn={scanner.isTorchOn} onSwitch={scanner.switchTorch} />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // One line ends 100 points above the bottom; a longer text goes on below it, not into the frame.
  hint: {
    position: 'absolute',
    bottom: 0,
    height: 120,
    left: 16,
    right: 16,
    fontSize: 17,
    textAlign: 'center',
    color: 'white',
  },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
})
