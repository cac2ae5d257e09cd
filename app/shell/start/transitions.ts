import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack'
import { Easing } from 'react-native'
import type { SceneRecord } from '@/app/ui/scene/scene'

type Interpolator = NonNullable<StackNavigationOptions['cardStyleInterpolator']>

const forFadeScaleFromRightBottom: Interpolator = ({ current, layouts: { screen } }) => ({
  cardStyle: {
    opacity: current.progress,
    transform: [
      {
        translateX: current.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [screen.width / 2, 0],
        }),
      },
      {
        translateY: current.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [screen.height / 2, 0],
        }),
      },
      { scale: current.progress },
    ],
  },
})

const INTERPOLATORS = {
  forFadeScaleFromRightBottom,
  forVertical: CardStyleInterpolators.forVerticalIOS,
}

const TIMING = {
  animation: 'timing',
  config: { duration: 300, easing: Easing.out(Easing.cubic) },
} as const

/** A screen leaves the way it came: the direction is its own, for push and pop. */
export const transitionOf = (direction: SceneRecord['direction']): StackNavigationOptions => ({
  animation: 'default',
  cardStyleInterpolator: direction
    ? INTERPOLATORS[direction]
    : CardStyleInterpolators.forHorizontalIOS,
  transitionSpec: { open: TIMING, close: TIMING },
})
