import { useEffect, useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { useWatched, watched } from '@/app/core/common/watched'
import { openToasts } from './toast'
import { ToastBox } from './ToastBox'

const modals = watched<readonly string[]>([])

/** A modal covers what lies below it, so toasts show in the one opened last, else on the screen. */
function useIsOnTop(isInModal: boolean) {
  const id = useId()
  useEffect(() => {
    if (!isInModal) return
    modals.set([...modals.get(), id])
    return () => modals.set(modals.get().filter(modal => modal !== id))
  }, [id, isInModal])
  return useWatched(modals).at(-1) === (isInModal ? id : undefined)
}

export function ToastLayer({ isInModal = false }: { readonly isInModal?: boolean }) {
  const open = useWatched(openToasts)
  const shown = useIsOnTop(isInModal) ? open : []
  const isMasked = shown.some(toast => toast.isMasked && !toast.isLeaving)
  return (
    <View role="status" style={[styles.layer, isMasked ? styles.mask : styles.open]}>
      {shown.map(toast => (
        <ToastBox key={toast.id} toast={toast} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
  },
  mask: { pointerEvents: 'auto' },
  open: { pointerEvents: 'none' },
})
