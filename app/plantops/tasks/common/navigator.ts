import { useMemo } from 'react'
import {
  pushScene,
  replaceScene,
  type Navigation,
  type SceneOf,
  type SceneProps,
} from '@/app/ui/scene/scene'
import { afterInteractions } from '@/platform/afterInteractions'

/** How a screen of the plant's work opens another one, makes room for it, or leaves. */
export type Navigator = {
  readonly push: <P>(route: SceneOf<P>) => void
  readonly replace: <P>(route: SceneOf<P>) => void
  readonly pop: () => void
}

/** The host gives its own handle; an opener may give another one. */
export type PlantSceneProps = SceneProps & { readonly navigator?: Navigator }

const navigatorOf = (navigation: Navigation): Navigator => ({
  push: route => pushScene(navigation, route),
  replace: route => replaceScene(navigation, route),
  pop: () => navigation.pop(),
})

export function useNavigator({ navigation, navigator }: PlantSceneProps) {
  return useMemo(() => {
    const handle = navigator ?? navigatorOf(navigation)
    // What still moves would stop for a moment.
    return { ...handle, leave: () => afterInteractions(handle.pop) }
  }, [navigation, navigator])
}
