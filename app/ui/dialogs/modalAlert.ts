import { localStr } from '@/app/core/texts/localization'
import { watched } from '@/app/core/common/watched'

type AlertButton = { readonly text: string; readonly onPress?: () => void }
type AlertOptions = { readonly cancelable?: boolean }

export type OpenAlert = {
  readonly id: number
  readonly title: string
  readonly message: string
  readonly buttons: readonly AlertButton[]
  readonly isCancelable: boolean
}

export const openAlerts = watched<readonly OpenAlert[]>([])
/** The alert that came up again when the one above it was answered, if there was any. */
export const uncoveredAlert = watched<{ readonly id?: number }>({})
let lastId = 0

const contentOf = ({ title, message, buttons, isCancelable }: OpenAlert) =>
  JSON.stringify([title, message, buttons.map(button => button.text), isCancelable])

export const modalAlert = {
  /**
   * Opens an alert over everything else. It closes by its buttons, and when it is cancelable by the
   * back button too. Asked for again while it is open, it stays one alert, with the newer callbacks.
   */
  alert(
    title: string,
    message: string,
    buttons: readonly AlertButton[] = [],
    { cancelable = false }: AlertOptions = {},
  ): void {
    const asked: OpenAlert = {
      id: ++lastId,
      title,
      message,
      buttons: buttons.length ? buttons : [{ text: localStr('lang_profile_alert_done') }],
      isCancelable: cancelable,
    }
    const open = openAlerts.get()
    const same = open.find(alert => contentOf(alert) === contentOf(asked))
    openAlerts.set(
      same
        ? open.map(alert => (alert === same ? { ...asked, id: same.id } : alert))
        : [...open, asked],
    )
  },
}

export const closeAlert = (id: number): void =>
  openAlerts.set(openAlerts.get().filter(alert => alert.id !== id))

const isAsking = (): boolean => openAlerts.get().some(({ buttons }) => buttons.length > 1)

/** A question belongs to the page that asked it: what opens another page waits for the answer. */
export function whenAnswered(go: () => void): void {
  if (!isAsking()) return go()
  const stop = openAlerts.subscribe(() => {
    stop()
    // The answer counts first, and may ask something more.
    setTimeout(() => whenAnswered(go))
  })
}

/** Closes first, so that the button may open the same alert again; a second tap finds it closed. */
export function answerAlert(id: number, buttonIndex: number): void {
  const alert = openAlerts.get().find(open => open.id === id)
  if (!alert) return
  closeAlert(id)
  uncoveredAlert.set({ id: openAlerts.get().at(-1)?.id })
  alert.buttons[buttonIndex]?.onPress?.()
}
