import { useEffect } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { useScene } from './scene'

/** What has failed is asked for again when the user comes back to it, such as from a login above it. */
export function useRetryOnReturn({ status, reload }: Pick<Answer<unknown>, 'status' | 'reload'>) {
  const { navigation } = useScene()
  const hasFailed = status === 'failed'
  useEffect(() => {
    if (hasFailed) return navigation.addListener?.('focus', () => void reload())
  }, [hasFailed, navigation, reload])
}
