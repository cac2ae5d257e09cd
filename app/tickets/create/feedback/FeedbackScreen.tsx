/*
 * Lets the user write a feedback with photos and contact details, and sends it as one request. The
 * form lives in the feedback slice: the fields and photos dispatch their changes, and the selector
 * brings them back. Whether it has been sent is kept in the screen itself; this turns off the
 * question on leaving, blocks another sending and starts the timer that closes the scene.
 */
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { useBusy } from '@/app/core/common/useBusy'
import { localStr } from '@/app/core/texts/localization'
import { getUri } from '@/app/media/cache/pictureUri'
import {
  changeFeedback,
  cleanFeedbackLog,
  saveFeedback,
} from '@/app/media/feedback/feedbackActions'
import { selectFeedback } from '@/app/media/feedback/feedbackSlice'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { TextField } from '@/app/ui/form/TextField'
import { useScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { FeedbackPictures } from './FeedbackPictures'

/** So long the user sees that the feedback has arrived. */
const THANKS = 1500

/** A suggestion to the service provider, or a report of a problem. */
export function FeedbackScreen(screen: SceneProps) {
  const { navigation } = screen
  const { showSpinner, hideHud } = useScene()
  const dispatch = useAppDispatch()
  const { Content, ContactInfo, Pictures } = useSelector(selectFeedback)
  // The form is in the store and not in the screen, so leaving has to clean it, whether it was
  // sent or not.
  useEffect(() => () => void dispatch(cleanFeedbackLog()), [dispatch])

  const [isSent, setSent] = useState(false)
  // The fields are still filled after sending; without `isSent`, the user would be asked about a
  // feedback that has already arrived.
  const leave = useLeaveQuestion(!isSent && Boolean(Content || ContactInfo || Pictures.length))
  useEffect(() => {
    if (!isSent) return
    const timer = setTimeout(() => navigation.pop(), THANKS)
    // A user who goes back by hand within the 1.5 seconds unmounts the screen; a timer left
    // running would then pop the scene below as well.
    return () => clearTimeout(timer)
  }, [isSent, navigation])

  const { run } = useBusy<'send'>()
  async function send() {
    // The screen stays open for a moment after success, and a tap then must not send the same
    // feedback twice.
    if (isSent) return
    // Text alone is enough, and so are photos alone; contact details by themselves are not.
    if (!Content && Pictures.length === 0) return modalAlert.alert('', '请输入您的问题或建议')
    // The request carries addresses in place of the photos, so it has to wait until they are
    // uploaded.
    if (Pictures.some(({ loaded }) => !loaded)) {
      return modalAlert.alert('', localStr('lang_attachment_not_complete'))
    }
    Keyboard.dismiss()
    showSpinner('posting')
    const PictureURLs = Pictures.map(({ PictureId }) => getUri(PictureId))
    if (await dispatch(saveFeedback({ ContactInfo, Content, PictureURLs }))) {
      showSpinner('success')
      setSent(true)
    } else {
      // Just the spinner goes. The entries stay for another try, and as `isSent` is still false,
      // leaving asks first.
      hideHud()
    }
  }

  return (
    <Screen
      {...screen}
      title="用户反馈"
      onBack={leave}
      actions={[{ label: '提交', onPress: () => void run('send', send), testID: 'feedback.send' }]}
    >
      <KeyboardScrollView>
        <PlainText style={styles.caption}>您对Amperio数字运维服务平台的建议:</PlainText>
        <TextField
          testID="feedback.text"
          multiline
          placeholder="请输入您的问题或建议..."
          value={Content}
          onChangeText={text => dispatch(changeFeedback({ Content: text }))}
        />
        <FeedbackPictures pictures={Pictures} />
        <PlainText style={styles.caption}>您的联系方式（选填）</PlainText>
        <TextField
          testID="feedback.contact"
          placeholder="电话或邮箱，便于我们和您取得联系"
          value={ContactInfo}
          onChangeText={text => dispatch(changeFeedback({ ContactInfo: text }))}
        />
      </KeyboardScrollView>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    caption: {
      ...textRoles.body,
      paddingHorizontal: 16,
      paddingVertical: 8,
      color: appTheme.vhTextSecondary,
    },
  }),
)
