import { Image, type ImageStyle, type StyleProp } from 'react-native'
import { getIdaaslogo } from '@/app/core/common/helpers'
import { secureStore } from '@/app/core/session/secureStore'
import { usePicture } from '@/platform/picture'

type Props = { readonly fileId?: string | null; readonly style: StyleProp<ImageStyle> }

/** The logo of a customer or a site, or the app's own picture for those without one. */
export function CustomerLogo({ fileId, style }: Props) {
  const logo = usePicture(getIdaaslogo(fileId), secureStore.getOssToken())
  return (
    <Image
      source={logo ?? require('@/app/images/about_logo/customer-default-logo.jpg')}
      style={style}
      resizeMode="contain"
      onError={({ nativeEvent }) => console.warn('A logo did not load.', nativeEvent.error)}
    />
  )
}
