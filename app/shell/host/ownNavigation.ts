import { StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native'
import type { Navigation } from '@/app/ui/scene/scene'

/** The stack navigator closes what lies on top; a screen that is done closes itself, wherever it lies. */
export function ownNavigation(stack: Navigation, routeKey: string): Navigation {
  const navigation = stack as unknown as NavigationProp<ParamListBase>
  const pop = () => {
    const { key: target, routes } = navigation.getState()
    if (!routes.some(({ key }) => key === routeKey)) return
    navigation.dispatch({ ...StackActions.pop(), source: routeKey, target })
  }
  return { ...stack, pop }
}
