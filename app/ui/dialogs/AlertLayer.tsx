import { StyleSheet } from 'react-native'
import { useWatched } from '@/app/core/common/watched'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { useSettled } from '@/app/ui/widgets/useSettled'
import { AlertBox } from './AlertBox'
import { answerAlert, closeAlert, openAlerts, uncoveredAlert, type OpenAlert } from './modalAlert'
import { TopDialog } from './TopDialog'

type Props = { readonly alert: OpenAlert; readonly isSettled: boolean }

function AlertWindow({ alert, isSettled }: Props) {
  const { id, title, message, buttons, isCancelable } = alert
  const onBack = () => {
    if (isCancelable) closeAlert(id)
  }
  return (
    <TopDialog label={title || message} onBack={onBack}>
      <AlertBox
        title={title}
        message={message}
        buttons={buttons}
        onClick={index => answerAlert(id, index)}
        look={styles}
        isSettled={isSettled}
      />
    </TopDialog>
  )
}

/** The newest alert shows; those below it come back when it has been answered. */
export function AlertLayer() {
  const alert = useWatched(openAlerts).at(-1)
  const uncovered = useWatched(uncoveredAlert)
  // The second of two quick taps on the alert above is not for the question that lay below it.
  const isSettled = useSettled(uncovered) || alert?.id !== uncovered.id
  // A window of its own for each: only one that was opened last lies above all others.
  return alert ? <AlertWindow key={alert.id} {...{ alert, isSettled }} /> : null
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    title: { fontSize: 16, fontWeight: 'bold', color: appTheme.vhTextPrimary },
    message: { fontSize: 13, color: appTheme.vhTextSecondary },
    buttonText: { fontSize: 16, color: appTheme.vhInfoNormal },
  }),
)
