import { StyleSheet, TouchableOpacity } from 'react-native'
import { sameId, type Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import { openCustomers } from '@/app/login/customers/openCustomers'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { useScene } from '@/app/ui/scene/scene'
import { useEdges } from '@/platform/edges'

type Props = {
  readonly partners?: readonly { readonly Id: Id; readonly LogoUrl?: string }[]
  /** The id of the chosen one. */
  readonly partner?: string | null
}

const SIZE = 30

/** The logo of the chosen service provider, where there are several: it leads to the customers. */
export function SwitchLogo({ partners = [], partner }: Props) {
  const { navigation } = useScene()
  const { top } = useEdges()
  const chosen = partners.find(({ Id }) => sameId(Id, partner))
  if (partners.length < 2 || !chosen) return null
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={localStr('lang_select_customer')}
      hitSlop={8}
      onPress={() => openCustomers(navigation, {}, 'select_partner')}
      style={[styles.logo, { top }]}
    >
      <PictureTile imageKey={chosen.LogoUrl} width={SIZE} height={SIZE} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  // Lies on the app bar, which leaves room for it with `switchLogo`.
  logo: { position: 'absolute', left: 16, height: 56, justifyContent: 'center' },
})
