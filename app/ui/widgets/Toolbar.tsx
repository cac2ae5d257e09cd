import { StatusBar } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { ToolbarFrame, type ToolbarContent } from './ToolbarFrame'
import { toolbarPictures } from './toolbarLook'
import { barColors } from './toolbarRules'

type Props = ToolbarContent & {
  readonly titleColor?: string
  /** Colours the navigation picture of a bar that has a title colour of its own. */
  readonly tintColor?: string
  /** "transparent", or else the bar has the brand colour. */
  readonly color?: string
  readonly borderColor?: string
}

/** The app bar. Under it the system's status bar is light on the brand colour. */
export function Toolbar({
  titleColor,
  tintColor = colors.GREEN,
  color = colors.GREEN,
  borderColor = schemeColor(colors.LINE, 'vhBorderSplit'),
  ...content
}: Props) {
  const brand = appTheme.vhBrandNomarl
  const look = {
    ...barColors(color, borderColor, brand),
    navigation: titleColor ? tintColor : '#fff',
    title: titleColor || '#fff',
    suffix: '#888',
    arrow: '#fff',
    enabled: '#fff',
    disabled: '#33333380',
    picture: '#fff',
    pictures: toolbarPictures,
  }
  return (
    <>
      <StatusBar barStyle="light-content" backgroundColor={brand} />
      <ToolbarFrame {...content} look={look} />
    </>
  )
}
