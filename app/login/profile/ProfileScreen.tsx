/*
 * Shows the user's account as a list of rows, with the logout and the filing link below. The rows
 * come from `profileRows`, fed by the user in the store, the customer's name in the secure store
 * and the app's version; `open` decides by row id which of them can be pressed. Logging out goes
 * through `askToLeave`, which asks first. Ending the account asks here, then waits for the
 * service, and only a success leads on to `leaveAccount`.
 */
import { useEffect, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { openCustomers } from '@/app/login/customers/openCustomers'
import { openWebPage } from '@/app/login/webPages/openWebPage'
import { useAppDispatch } from '@/app/core/common/store'
import { appInfo } from '@/app/core/session/appInfo'
import { isConnected } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { selectUser } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { getPrivacyUrl } from '@/app/ui/format/privacyUrl'
import { useScene, type SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { settings } from '@/platform/settings'
import { codeOfFailure, deregister, refusalText } from './deregister'
import { askToLeave, leaveAccount } from './leaveAccount'
import { ProfileRowView } from './ProfileRowView'
import { profileRows, type ProfileRow } from './profileRows'

/** The name of the customer that this phone works for; read again when another one is chosen. */
function useCustomerName(customerId: unknown): string | null {
  // Stays null until the first read is done, and `profileRows` shows "-" meanwhile.
  const [name, setName] = useState<string | null>(null)
  useEffect(() => {
    // Each run of the effect has its own flag, cleared when the id changes or the screen unmounts.
    // A slow read for customer 11 thus can't overwrite the name of customer 12.
    let isLatest = true
    void secureStore.getCustomerName().then(stored => {
      if (isLatest) setName(stored)
    })
    return () => {
      isLatest = false
    }
  }, [customerId])
  return name
}

/** The tab with the user's account. */
export function ProfileScreen({ navigation }: SceneProps) {
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  const user = useSelector(selectUser)
  const customerName = useCustomerName(user?.CustomerId)

  const chooseCustomer = () => {
    // Without a connection the press does nothing.
    if (!isConnected()) return
    openCustomers(navigation, {
      selectedCustomer: user?.CustomerId,
      selectedTenant: user?.tenantId,
    })
  }

  const endAccount = async () => {
    showSpinner()
    try {
      await deregister()
      // Reached only when `deregister` resolved. A rejection skips it, so the user stays logged in
      // and keeps the unsent work.
      dispatch(leaveAccount())
    } catch (failure) {
      // An ended session has its own alert.
      if (codeOfFailure(failure) !== '401') modalAlert.alert(refusalText(failure), '')
    } finally {
      // Runs after a success and after a failure; otherwise the spinner would stay over the alert.
      hideHud()
    }
  }
  // The first button has no handler and so leaves the account as it is. `endAccount` turns a
  // rejection of the service into an alert itself, which is why its promise can be dropped here.
  const askToEndAccount = () =>
    modalAlert.alert(
      localStr('注销账号'),
      localStr('注销详细解释'),
      [
        { text: localStr('lang_image_picker_cancel') },
        { text: localStr('注销'), onPress: () => void endAccount() },
      ],
      { cancelable: true },
    )

  // Rows without an entry, such as `version`, get undefined as their `onPress`, and
  // `ProfileRowView` then draws them without an arrow and not as a button. The keys are checked
  // against the row ids.
  const open: Partial<Record<ProfileRow['id'], () => void>> = {
    customer: chooseCustomer,
    privacy: () => openWebPage(navigation, localStr('lang_privacy_statement'), getPrivacyUrl()),
    terms: () => openWebPage(navigation, localStr('使用协议'), getPrivacyUrl('app')),
    deregister: askToEndAccount,
  }
  // Where no app info is held, the version falls back to an empty text and the row reads just "V".
  const rows = profileRows(user, customerName, appInfo.get()?.versionName ?? '')
  return (
    <View style={styles.screen}>
      <Toolbar title={localStr('lang_profile_my')} />
      <ScrollView contentContainerStyle={styles.content}>
        {rows.map((row, index) => (
          <ProfileRowView key={row.id} row={row} isFirst={index === 0} onPress={open[row.id]} />
        ))}
        <Pressable
          testID="profile.logout"
          accessibilityRole="button"
          onPress={() => void dispatch(askToLeave())}
          style={({ pressed }) => [styles.logout, pressed && styles.pressed]}
        >
          <PlainText style={styles.logoutText}>{localStr('lang_profile_logout')}</PlainText>
        </Pressable>
        <Pressable
          testID="profile.filing"
          accessibilityRole="link"
          onPress={() => openWebPage(navigation, 'ICP备案', settings.filingRegistryUri)}
          style={({ pressed }) => [styles.filing, pressed && styles.pressed]}
        >
          <PlainText
            style={styles.filingText}
          >{`ICP备案号：${settings.filingNumber}  >`}</PlainText>
        </Pressable>
      </ScrollView>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    content: { paddingVertical: 10 },
    logout: {
      minHeight: 50,
      marginTop: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: appTheme.vhBgContainer,
    },
    logoutText: { fontSize: 16, fontWeight: 'bold', color: appTheme.vhTextTitle },
    filing: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    filingText: { fontSize: 12, color: appTheme.vhTextSecondary },
    pressed: { opacity: 0.5 },
  }),
)
