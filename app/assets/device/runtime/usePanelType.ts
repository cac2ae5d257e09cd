import { useCallback } from 'react'
import { askNode } from '@/app/assets/data/actions/lostAnswers'
import { loadPanelDetail } from '@/app/assets/data/actions/panelActions'
import type { PanelReply } from '@/app/assets/data/slices/panelSlice'
import type { Id } from '@/app/core/common/id'
import { inTime } from '@/app/core/net/inTime'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'

/** Which panel stands around a device: null where there is none, undefined until it is known. */
export function usePanelType(panelId: Id | undefined) {
  // Past the store, which may hold the panel of a screen below this one.
  const ask = useCallback(async () => {
    const panel = panelId === undefined ? null : await inTime(askNode(loadPanelDetail(panelId)))
    return (panel as PanelReply | null)?.PanelType ?? null
  }, [panelId])
  const { status, data: panelType, reload } = useOnlineAnswer(ask)
  return { panelType, askAgain: () => void (status === 'failed' && reload()) }
}
