import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import type { ToolbarContent } from '@/app/ui/widgets/ToolbarFrame'
import { useScreenLife } from './backHandler'
import type { SceneProps } from './scene'
import { isOnTop } from './useHandOver'

type Props = SceneProps &
  Pick<ToolbarContent, 'title' | 'titleSuffix' | 'titleClick' | 'actions'> & {
    /** The cross is for a screen that is given up rather than gone back from. */
    readonly navIcon?: 'back' | 'close'
    /** The way back, for the bar and the phone's back button. Without it the screen closes. */
    readonly onBack?: () => void
    /** Where the arrow of the bar alone leads elsewhere. */
    readonly onArrow?: () => void
    readonly style?: StyleProp<ViewStyle>
    readonly children?: ReactNode
  }

/** The frame of a pushed screen: its bar, its background and the way back. */
export function Screen({ navigation, route, navIcon = 'back', ...props }: Props) {
  const { title, titleSuffix, titleClick, actions, style, children } = props
  const { onBack = () => navigation.pop(), onArrow = onBack } = props
  useScreenLife(navigation, route.id, onBack)
  /** A tap that comes while another screen is already coming in, or this one going, is none. */
  const onlyOnTop = (act: () => void) => () => {
    if (isOnTop(navigation)) act()
  }
  return (
    <View style={[styles.screen, { backgroundColor: appTheme.vhBgLayout }, style]}>
      <Toolbar
        title={title}
        titleSuffix={titleSuffix}
        titleClick={titleClick}
        navIcon={navIcon}
        onIconClicked={onlyOnTop(onArrow)}
        actions={actions?.map(action => ({ ...action, onPress: onlyOnTop(action.onPress) }))}
      />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
