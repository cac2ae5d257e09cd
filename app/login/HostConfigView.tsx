/*
 * Takes a server address, tries it and stores it only if the trial passes. The done button and the
 * return key both lead to save, which starts tryHost, waits for the result, and then either stores
 * the host and leaves or shows an alert and stays. The trial ref ties these steps together: it
 * holds off a second save while one is running, and it tells a save that resumes whether the page
 * is still there.
 */
import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { isEmptyString } from '@/app/core/common/commonUtils'
import { useAppDispatch } from '@/app/core/common/store'
import { beginSession } from '@/app/core/session/sessionEpoch'
import { localStr } from '@/app/core/texts/localization'
import { TextField } from '@/app/ui/form/TextField'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { Screen } from '@/app/ui/scene/Screen'
import { useScene, type SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { systemAlert } from '@/platform/alerts'
import { settings } from '@/platform/settings'
import { tryHost, type HostTrial } from './hostCheck'
import { loginInfoChanged } from './userActions'

type Props = SceneProps & {
  /** The server in use. */
  readonly host: string
}

/** Where the user names the server to log in at. It is taken only if it answers. */
export function HostConfigView({ host, ...screen }: Props) {
  const { navigation } = screen
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  // This is the starting text alone; a later change of host does not overwrite what was typed.
  const [text, setText] = useState(isEmptyString(host) ? settings.productionHost : host)
  // Null while no trial is running. It is a ref and not state, so save sees a change at once,
  // without a render in between.
  const trial = useRef<HostTrial>(null)
  const value = text.trim()

  // With an empty dependency list a mere render does not end the trial. Setting the ref to null
  // makes a waiting save stop at its comparison, so it neither stores the host nor pops a page
  // that is gone.
  useEffect(
    () => () => {
      trial.current?.giveUp()
      trial.current = null
    },
    [],
  )

  const save = async () => {
    if (trial.current) return
    // The button is disabled for blank text, but the return key still gets here. Leaving the field
    // blank means going back without a change.
    if (!value) {
      navigation.pop()
      return
    }
    showSpinner()
    const started = tryHost(value)
    trial.current = started
    const hasPassed = await started.hasPassed
    // The user has left the page.
    if (trial.current !== started) return
    trial.current = null
    hideHud()
    if (hasPassed) {
      // A login that is still on its way belongs to the server of before.
      beginSession()
      // What is stored is the trimmed text, the same that was tried.
      dispatch(loginInfoChanged({ type: 'password', input: 'host', value }))
      navigation.pop()
    } else {
      systemAlert('', localStr('lang_host_config_network_invalid'))
    }
  }

  const done = {
    label: localStr('lang_host_config_done'),
    onPress: save,
    isDisabled: !value,
    testID: 'host.done',
  }
  return (
    <Screen {...screen} title={localStr('lang_host_server_config')} actions={[done]}>
      <View style={styles.gap} />
      <TextField
        testID="host.input"
        accessibilityLabel={localStr('lang_host_server_config')}
        placeholder={localStr('lang_host_input_server_hint')}
        value={text}
        onChangeText={setText}
        onSubmitEditing={save}
        keyboardType="url"
        returnKeyType="done"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        spellCheck={false}
      >
        {text ? (
          <Pressable
            testID="host.clear"
            accessibilityRole="button"
            accessibilityLabel={localStr('app_clear')}
            hitSlop={16}
            onPress={() => setText('')}
            style={styles.clear}
          >
            <FontIcon type="icon_unselect" size={16} color={appTheme.vhTextSecondary} />
          </Pressable>
        ) : null}
      </TextField>
      <PlainText style={styles.example}>{localStr('lang_host_server_example')}</PlainText>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    gap: { height: 12 },
    clear: { height: 24, marginLeft: 12, justifyContent: 'center' },
    example: { margin: 16, fontSize: 13, lineHeight: 20, color: appTheme.vhTextSecondary },
  }),
)
