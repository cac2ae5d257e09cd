import { useEffect } from 'react'
import { AlertLayer } from './AlertLayer'
import { openAlerts } from './modalAlert'
import { openToasts } from './toast'
import { ToastLayer } from './ToastLayer'

/** Draws toasts and alerts, once for the whole app. What is open goes with the tree. */
export function OverlayHost() {
  useEffect(
    () => () => {
      openToasts.set([])
      openAlerts.set([])
    },
    [],
  )
  return (
    <>
      <ToastLayer />
      <AlertLayer />
    </>
  )
}
