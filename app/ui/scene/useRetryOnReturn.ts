import { useEffect } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { useScene } from './scene'

/** Loads again what has failed when the user comes back, such as from a login above the screen. */
export function useRetryOnReturn({ status, reload }: Pick<Answer<unknown>, 'status' | 'reload'>) {
  const { navigation } = useScene()
  const hasFailed = status === 'failed'
  useEffect(() => {
    if (hasFailed) return navigation.addListener?.('focus', () => void reload())
  }, [hasFailed, navigation, reload])
}
