import { createElement, useEffect, useState, type ComponentType } from 'react'
import { View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { LoadingView } from '@/app/ui/widgets/LoadingView'

type Outcome<P> = { readonly Screen: ComponentType<P> } | { readonly failure: unknown }

/**
 * A screen whose code loads when it is first shown, with a sign of life meanwhile. React's own `lazy`
 * would hold back what has loaded until that sign has stood for 300 ms.
 */
export function lazyScreen<K extends string, P extends object>(
  load: () => Promise<Readonly<Record<K, ComponentType<P>>>>,
  name: K,
): ComponentType<P> {
  let known: Outcome<P> | undefined

  return function LazyScreen(props: P) {
    const [outcome, settle] = useState(known)
    const isWaiting = !outcome
    useEffect(() => {
      if (!isWaiting) return
      load().then(
        module => {
          known = { Screen: module[name] }
          settle(known)
        },
        failure => settle({ failure }),
      )
    }, [isWaiting])

    if (!outcome) {
      const ground = { flex: 1, backgroundColor: appTheme.vhBgLayout }
      return createElement(View, { style: ground }, createElement(LoadingView))
    }
    if ('failure' in outcome) throw outcome.failure
    return createElement(outcome.Screen, props)
  }
}
