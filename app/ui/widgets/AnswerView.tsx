import type { ReactNode } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { FailureNotice } from './FailureNotice'
import { NoContent } from './NoContent'

type Props<T> = Answer<T> & { readonly children: (data: T) => ReactNode }

/** Draws what `useAnswer` holds. A failed reload leaves it on the screen, and offers a retry. */
export function AnswerView<T>({ status, data, reload, children }: Props<T>) {
  const retry = () => void reload()
  if (data === undefined) return <NoContent status={status} onRetry={retry} />
  return (
    <>
      {status === 'failed' && <FailureNotice onRetry={retry} />}
      {children(data)}
    </>
  )
}
