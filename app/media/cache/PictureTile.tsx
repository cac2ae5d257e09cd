import {
  Image,
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
} from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { useCachedPicture } from './useCachedPicture'

type Props = {
  readonly imageKey?: string
  /** A file of this phone, shown in place of the key's picture. */
  readonly uri?: string
  /** As wide as there is room, when left out. */
  readonly width?: number
  readonly height: number
  readonly borderWidth?: number
  /** Room to the next tile and to the line above. */
  readonly space?: number
  readonly mode?: ImageResizeMode
  /** Shown in the frame while there is no picture. */
  readonly fallback?: ImageSourcePropType
  /** A spinner takes the fallback's place: until the service has refused the picture, or for good. */
  readonly spinner?: 'never' | 'untilRefused' | 'always'
  readonly onLoad?: () => void
}

const BUILDING: ImageSourcePropType = require('@/app/images/building_default/building.png')

/** A framed thumbnail of the ticket modules. */
export function PictureTile(props: Props) {
  const { imageKey, uri, width, height, borderWidth = 0, space = 0, mode = 'cover' } = props
  const { fallback = BUILDING, spinner = 'never', onLoad } = props
  const { address: shown, isRefused } = useCachedPicture(uri || imageKey, onLoad)

  const size = { width, height }
  if (!shown && (spinner === 'always' || (spinner === 'untilRefused' && !isRefused))) {
    return (
      <View style={size}>
        <LoadingView />
      </View>
    )
  }
  const frame = {
    borderWidth,
    borderColor: appTheme.vhBorderSplit,
    marginRight: space,
    marginTop: space,
  }
  return (
    <View style={[styles.frame, frame]}>
      <Image source={shown ? { uri: shown } : fallback} style={size} resizeMode={mode} />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { borderRadius: 2, overflow: 'hidden' } })
