/*
 * Draws one toast: a picture for its kind and, if there is any, a text below. It is there at full
 * opacity from the start and fades once the toast is marked as leaving. The fade only changes the
 * look; the toast's place in the list of open ones is not touched here.
 */
import { useEffect, useState } from 'react'
import { ActivityIndicator, Animated, Image, StyleSheet, Text } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { useNativeDriver } from '@/platform/nativeDriver'
import { LEAVE_MS, type OpenToast, type ToastKind } from './toast'

/**
 * Kinds that are missing here get a spinner or the warning picture instead, so a new kind without
 * an entry shows the warning.
 */
const ICONS: Partial<Record<ToastKind, IconName>> = {
  info: 'icon_info',
  success: 'icon_success',
  error: 'icon_runtime_status_fail',
}

/** A browser gives a picture no room until it has loaded. */
const PICTURE = { width: 40, height: 40 }

function ToastPicture({ kind }: { readonly kind: ToastKind }) {
  const icon = ICONS[kind]
  if (icon) return <FontIcon type={icon} color="white" size={32} />
  if (kind === 'loading') return <ActivityIndicator size="large" color="white" />
  return <Image source={require('@/app/images/ovrum/warning/warning.png')} style={PICTURE} />
}

export function ToastBox({ toast }: { readonly toast: OpenToast }) {
  const { kind, text, isLeaving } = toast
  // Most notices stay so briefly that they have to be there at once.
  const [opacity] = useState(() => new Animated.Value(1))
  // Does nothing while the toast stays. The fade takes `LEAVE_MS`, which comes from the toast
  // module so that both go by one duration.
  useEffect(() => {
    if (!isLeaving) return
    Animated.timing(opacity, { toValue: 0, duration: LEAVE_MS, useNativeDriver }).start()
  }, [opacity, isLeaving])

  return (
    <Animated.View testID={`dialogs.toast.${kind}`} style={[styles.box, { opacity }]}>
      <ToastPicture kind={kind} />
      {text ? <Text style={styles.text}>{text}</Text> : null}
    </Animated.View>
  )
}

/**
 * White text and icons are fixed, whatever the theme, so the theme's background colour has to stay
 * dark enough for them.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      alignItems: 'center',
      gap: 12,
      minWidth: 120,
      maxWidth: 300,
      paddingHorizontal: 20,
      paddingVertical: 16,
      borderRadius: 8,
      backgroundColor: appTheme.vhBgSpotlight,
    },
    text: { color: 'white', fontSize: 14, textAlign: 'center' },
  }),
)
