import { useEffect, useEffectEvent } from 'react'
import type { OperationBill } from '@/app/bills/data/billRecords'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { OperationEditing } from './operationEditor'

/** Asks which of two remarks to keep: the colleague's may be a warning, and must not vanish unseen. */
export function useRemarkQuestion(
  { comment: theirs = '' }: OperationBill,
  { shown, isDisputed, accept, drop, edit }: OperationEditing,
  isWriting: boolean,
): void {
  const ask = useEffectEvent(() => {
    const keepBoth = () => {
      accept('comment')
      edit({ comment: `${theirs}；${shown.comment}` })
    }
    modalAlert.alert(localStr('app_bill_their_remark'), theirs, [
      { text: localStr('app_bill_keep_theirs'), onPress: () => drop('comment') },
      { text: localStr('app_bill_keep_both'), onPress: keepBoth },
    ])
  })
  const isAsked = isDisputed && !isWriting
  useEffect(() => {
    if (isAsked) ask()
  }, [isAsked, theirs])
}
