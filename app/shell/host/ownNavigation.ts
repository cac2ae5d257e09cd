import { StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native'
import type { Navigation } from '@/app/ui/scene/scene'

/** The stack navigator closes what lies on top; a screen that is done closes itself, wherever it lies. */
export function ownNavigation(stack: Navigation, routeKey: string): Navigation {
  const navigation = stack as unknown as NavigationProp<ParamListBase>
  const forThis = (action: ReturnType<typeof StackActions.pop | typeof StackActions.replace>) => {
    const { key: target, routes } = navigation.getState()
    if (!routes.some(({ key }) => key === routeKey)) return
    navigation.dispatch({ ...action, source: routeKey, target })
  }
  return {
    ...stack,
    pop: () => forThis(StackActions.pop()),
    replace: (route, scene) => forThis(StackActions.replace(route, scene)),
  }
}
