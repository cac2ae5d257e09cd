import { useMemo } from 'react'
import { FlatList, Pressable, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { useLoad } from '@/app/core/common/useLoad'
import { selectHierarchy, type HierarchyNode } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { localStr } from '@/app/core/texts/localization'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useRetryOnReturn } from '@/app/ui/scene/useRetryOnReturn'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { openTicketForm } from './openTicketForm'
import { sitesToChoose } from './sites'

export type SitePickerInputs = {
  /** Runs once when a work order was created and both screens have closed. */
  readonly callback?: () => void
}

/** The first step of a new work order: where is the work? */
export function SitePicker({ callback, ...screen }: SceneProps & SitePickerInputs) {
  const { navigation } = screen
  const nodes = useSelector(selectHierarchy)
  const sites = useMemo(() => sitesToChoose(nodes), [nodes])

  // The form above it may outlive the session: the user's record does not.
  const { Id: customerId = 0 } = useSelector(selectCustomer)
  const call = useMemo(() => loadHierarchyListV2(hierarchyBody(customerId)), [customerId])
  const { status, reload } = useLoad(call)
  useRetryOnReturn({ status, reload })

  const choose = (site: HierarchyNode) =>
    openTicketForm(navigation, {
      site,
      onSaved() {
        navigation.pop()
        callback?.()
      },
    })
  return (
    <Screen {...screen} title={localStr('lang_ticket_select_site')}>
      <FlatList
        testID="sites.list"
        data={sites}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Pressable
            testID={`sites.row.${item.id}`}
            accessibilityRole="button"
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            onPress={() => choose(item)}
          >
            <PlainText numberOfLines={1} style={styles.name}>
              {item.name}
            </PlainText>
          </Pressable>
        )}
        ListHeaderComponent={
          status === 'failed' && sites.length > 0 ? <FailureNotice onRetry={reload} /> : null
        }
        ListEmptyComponent={<NoContent status={status} onRetry={reload} />}
        contentContainerStyle={styles.content}
      />
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    content: { flexGrow: 1 },
    row: {
      minHeight: 48,
      justifyContent: 'center',
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.5 },
    name: { ...textRoles.row, color: appTheme.vhTextTitle },
  }),
)
