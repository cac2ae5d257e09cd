/*
 * Lays out the login form and decides when a try may start. What is typed goes up through
 * onInputChanged and comes back as data; the consent comes from useConsent, and whether the
 * password is hidden is kept here. A submit needs both fields filled and the consent ticked before
 * it reaches onSubmit. Without the tick it opens the dialog instead, and agreeing there ticks the
 * box but does not submit.
 */
import { useRef, useState } from 'react'
import {
  Image,
  Keyboard,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type TextInput,
} from 'react-native'
import { localStr, type TextKey } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'
import { ConsentDialog } from './ConsentDialog'
import { ConsentLine } from './ConsentLine'
import { LoginCover } from './LoginCover'
import { LoginField } from './LoginField'
import { LoginHelp } from './LoginHelp'
import { useConsent } from './useConsent'

type Props = {
  readonly data: { readonly userName: string; readonly password: string }
  readonly errCode: string | null
  readonly onInputChanged: (field: 'userName' | 'password', text: string) => void
  readonly onSubmit: () => void
  readonly doHostConfig: () => void
}

/** Which field an error belongs to, and what is said there. */
const HINTS: Readonly<Record<string, { readonly field: string; readonly text: TextKey }>> = {
  UserNameIssure: { field: 'userName', text: 'lang_login_error_not_exist_account' },
  UserPasswordIssure: { field: 'password', text: 'lang_login_error_invalid_account' },
  UserLoginParamIssure: { field: 'password', text: 'lang_login_error_invalid_account' },
}

/**
 * The bundler needs a literal path in each require, so the pictures are listed here and picked by
 * name.
 */
const PICTURES = {
  user: require('@/app/images/login/user/user.png'),
  password: require('@/app/images/login/password/password.png'),
  hidden: require('@/app/images/login/shutpassword/shutpassword.png'),
  shown: require('@/app/images/login/shutpassword/seepassword.png'),
}

/** The login form: a card over the picture, and help below it. */
export function LoginView({ data, errCode, onInputChanged, onSubmit, doHostConfig }: Props) {
  const [isHidden, setHidden] = useState(true)
  const passwordInput = useRef<TextInput>(null)
  const consent = useConsent()
  const { top, bottom } = useEdges()
  // The limit itself is not low: with LOW at 480, a window 479 high counts as low and one of 480
  // does not. The hook renders the form again when the window turns.
  const isLow = useWindowDimensions().height < LOW

  // Nothing is trimmed for this check, so a single blank counts as filled in.
  const isEmpty = data.userName.length === 0 || data.password.length === 0
  // Null and a code without an entry both find nothing here, and then neither field shows a hint.
  const hint = HINTS[errCode ?? '']
  // For UserNameIssure the field userName gets the text and password gets an empty string, so an
  // error shows at one field at most.
  const hintOf = (field: string) => (hint?.field === field ? localStr(hint.text) : '')

  const submit = () => {
    // The button is disabled in this case, but the return key of the password field calls submit
    // directly.
    if (isEmpty) return
    if (!consent.isTicked) {
      consent.ask()
      return
    }
    // The tick may come from the box and not from the dialog, so agree is called on this way as
    // well, before the login starts.
    consent.agree()
    onSubmit()
  }
  const configureHost = () => {
    doHostConfig()
    Keyboard.dismiss()
  }

  // On the first field, submitBehavior keeps the focus when return is pressed, so the keyboard
  // stays up while the focus moves to the password. The dialog is mounted only while the consent
  // is being asked for; agree and stopAsking have to end that state, as the dialog cannot close
  // itself.
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <LoginCover isLow={isLow} />
      <View style={isLow ? { height: top + MARGIN } : styles.above} />
      <View style={styles.card}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {localStr('lang_login_title')}
        </PlainText>
        <LoginField
          testID="login.user"
          icon={PICTURES.user}
          placeholder={localStr('lang_login_user_hint')}
          hint={hintOf('userName')}
          value={data.userName}
          onChangeText={text => onInputChanged('userName', text)}
          keyboardType="email-address"
          autoComplete="username"
          textContentType="username"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <LoginField
          ref={passwordInput}
          testID="login.password"
          icon={PICTURES.password}
          placeholder={localStr('lang_login_password_hint')}
          hint={hintOf('password')}
          value={data.password}
          onChangeText={text => onInputChanged('password', text)}
          secureTextEntry={isHidden}
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
          onSubmitEditing={submit}
        >
          <Pressable
            testID="login.showPassword"
            accessibilityRole="button"
            accessibilityLabel={localStr(isHidden ? 'app_show_password' : 'app_hide_password')}
            hitSlop={15}
            onPress={() => setHidden(!isHidden)}
          >
            <Image source={isHidden ? PICTURES.hidden : PICTURES.shown} style={styles.icon} />
          </Pressable>
        </LoginField>
        <Button
          testID="login.submit"
          text={localStr('lang_login_button')}
          disabled={isEmpty}
          onClick={submit}
          style={styles.button}
        />
        <ConsentLine isTicked={consent.isTicked} onToggle={consent.toggle} />
      </View>
      <View style={styles.between} />
      <LoginHelp onConfigureHost={configureHost} />
      <View style={styles.below} />
      {consent.isAsking ? (
        <ConsentDialog onAgree={consent.agree} onClose={consent.stopAsking} />
      ) : null}
    </View>
  )
}

/** A phone that lies on its side: the card needs the room of the sign above it. */
const LOW = 480
/**
 * In a low window this is added to the top edge to place the card: with an edge of 24 the card
 * begins at 40.
 */
const MARGIN = 16

// On a window of usual height the card begins at 300, and the help ends 100 above the lower edge.
// On a smaller one the gaps share what is left.
const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 15 },
    above: { flexGrow: 2, flexBasis: 190, maxHeight: 300 },
    between: { flexGrow: 1, flexBasis: 12 },
    below: { flexGrow: 1, flexBasis: 4, maxHeight: 86 },
    card: {
      width: '100%',
      maxWidth: 420,
      minHeight: 280,
      paddingHorizontal: 16,
      paddingTop: 16,
      borderRadius: 8,
      backgroundColor: appTheme.vhBgContainer,
    },
    title: { marginBottom: 8, fontSize: 16, fontWeight: '500', color: appTheme.vhBrandNomarl },
    icon: { width: 14, height: 14 },
    button: { minHeight: 45, marginTop: 8 },
  }),
)
