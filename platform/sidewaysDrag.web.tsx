import { View, type GestureResponderEvent, type ViewStyle } from 'react-native'
import type { SidewaysDragProps } from './sidewaysDrag'

/** The browser scrolls up and down, and leaves the rest to the page. */
const TOUCH = { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle

export function SidewaysDrag({ onDrag, style, ...view }: SidewaysDragProps) {
  const follow = ({ nativeEvent }: GestureResponderEvent) => onDrag(nativeEvent.locationX)
  return (
    <View
      {...view}
      style={[style, TOUCH]}
      pointerEvents="box-only"
      onStartShouldSetResponder={() => true}
      onResponderGrant={follow}
      onResponderMove={follow}
    />
  )
}
