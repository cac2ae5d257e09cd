import { useEffect, useState } from 'react'
import { LoginContainer } from '@/app/login/LoginContainer'
import type { SceneRecord } from '@/app/ui/scene/scene'
import type { Shown } from './entryRules'

/** Only who is logged in needs the code of these. */
const LATER = {
  selection: async () =>
    (await import('@/app/login/customers/SelectPartnerView')).SelectPartnerView,
  main: async () => (await import('@/app/shell/main/MainView')).MainView,
}
type Later = keyof typeof LATER

const scenes: { [shown in Shown]?: SceneRecord } = { login: { component: LoginContainer } }

export async function loadScene(shown: Later): Promise<void> {
  scenes[shown] ??= { component: await LATER[shown]() }
}

// In a browser the code travels over the network, which can fail just after the login.
const TRY_AGAIN_AFTER = 2000

/**
 * What the entry shows, once its code is there. `Suspense` would keep the launch picture for 300 ms
 * at least.
 */
export function useEntryScene(shown: Shown): SceneRecord | undefined {
  const [, setLoaded] = useState<Shown>()
  useEffect(() => {
    if (shown === 'launch' || shown === 'login' || scenes[shown]) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const load = () =>
      loadScene(shown).then(
        () => setLoaded(shown),
        error => {
          console.warn('The code of a screen did not load.', error)
          timer = setTimeout(load, TRY_AGAIN_AFTER)
        },
      )
    void load()
    return () => clearTimeout(timer)
  }, [shown])
  return scenes[shown]
}
