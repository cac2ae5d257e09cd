import type { ReactNode } from 'react'
import { reasonOf } from '@/app/core/common/reasonOf'
import type { Answer } from '@/app/core/common/useAnswer'
import { FailureNotice } from './FailureNotice'
import { NoContent } from './NoContent'

type Props<T> = Answer<T> & { readonly children: (data: NonNullable<T>) => ReactNode }

/** Draws what `useAnswer` holds. A failed reload leaves it on the screen, and offers a retry. */
export function AnswerView<T>({ status, data, error, reload, children }: Props<T>) {
  const retry = () => void reload()
  const reason = reasonOf(error)
  // Services say `null` where there is nothing.
  if (data === undefined || data === null) {
    return <NoContent status={status} onRetry={retry} failureText={reason} />
  }
  return (
    <>
      {status === 'failed' && <FailureNotice onRetry={retry} text={reason} />}
      {children(data)}
    </>
  )
}
