import { StyleSheet } from 'react-native'
import { useWatched } from '@/app/core/common/watched'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { AlertBox } from './AlertBox'
import { answerAlert, closeAlert, openAlerts, type OpenAlert } from './modalAlert'
import { TopDialog } from './TopDialog'

function AlertWindow({ alert }: { readonly alert: OpenAlert }) {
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
      />
    </TopDialog>
  )
}

/** The newest alert shows; those below it come back when it has been answered. */
export function AlertLayer() {
  const alert = useWatched(openAlerts).at(-1)
  // A window of its own for each: only one that was opened last lies above all others.
  return alert ? <AlertWindow key={alert.id} alert={alert} /> : null
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    title: { fontSize: 16, fontWeight: 'bold', color: appTheme.vhTextPrimary },
    message: { fontSize: 13, color: appTheme.vhTextSecondary },
    buttonText: { fontSize: 16, color: appTheme.vhInfoNormal },
  }),
)
