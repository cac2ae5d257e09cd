/*
 * Shows the tenants or the customers of one in a single searchable list. The query decides which:
 * a null tenantId stands for the tenants, and the header, the empty view and the logout button
 * follow from it. Pressing a tenant opens its customers through useCustomerLists, and pressing a
 * customer goes to useCustomerChoice, which leaves the screen. A user with an own tenant starts at
 * its customers and gets no way back to the tenants.
 */
import { useCallback, useContext } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { localStr } from '@/app/core/texts/localization'
import { logout } from '@/app/login/userActions'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { selectTenants, selectUser } from '@/app/core/session/userSlice'
import { useScene, type SceneProps } from '@/app/ui/scene/scene'
import { useBackPress } from '@/app/ui/scene/useBackPress'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { ScanSearchBar } from '@/app/ui/widgets/ScanSearchBar'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { PullRefresh } from '@/platform/pullRefresh'
import { CustomerHeader } from './CustomerHeader'
import { CustomerRow, ROW_HEIGHT } from './CustomerRow'
import { NoCustomers } from './NoCustomers'
import { isTenant, type ListRow } from './selectionRules'
import { useCustomerChoice } from './useCustomerChoice'
import { useCustomerLists } from './useCustomerLists'

type Props = SceneProps & {
  readonly selectedTenant?: Id
  /** The customer to highlight. */
  readonly selectedCustomer?: Id
  /** The screen lies on another one, which it can go back to. */
  readonly showBack?: boolean
}

/**
 * One shared array, so that a user without tenants doesn't hand a new list to the hook at each
 * render.
 */
const NO_TENANTS: readonly ListRow[] = []

/**
 * Lets the list find a row without measuring: row 3 starts at 80 * 3 = 240. This holds as long as
 * all rows have ROW_HEIGHT and nothing stands above them in the list.
 */
const placeOf = (_: unknown, index: number) => ({
  index,
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
})

/** The user's tenants, then the customers of one: the chosen customer is the one to work for. */
export function SelectPartnerView(props: Props) {
  const { navigation, selectedTenant, selectedCustomer, showBack = false } = props
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  const ownTenant = useSelector(selectUser)?.ownTenantId
  const tenants = useSelector(selectTenants) ?? NO_TENANTS
  // The tenant passed in goes before the user's own. The hook also gets hideHud, as the spinner
  // that pressRow shows has to end when the customers are there.
  const lists = useCustomerLists(tenants, selectedTenant || ownTenant, hideHud)
  const { choose, hasDeclined } = useCustomerChoice(showBack)
  // The context is null without a provider, and then there is no inset to keep free.
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0

  useBackPress(showBack, () => navigation.pop())

  // Taken out of lists so that pressRow depends on this function and not on the whole object. A
  // new pressRow would make each memoized row draw again.
  const { openTenant, query } = lists
  const pressRow = useCallback(
    (row: ListRow) => {
      // A row with a tenantId, such as { id: 12, tenantId: 1 }, is a customer and ends the
      // selection; { id: 1 } is a tenant and opens its list. The choice shows a spinner of its
      // own, so it returns before the one below.
      if (!isTenant(row)) return void choose(row)
      showSpinner()
      openTenant(row.id)
    },
    [choose, openTenant, showSpinner],
  )

  const showsTenants = query.tenantId === null
  // A pull leaves no filter. The search bar is then empty, and the empty view treats it like no
  // search.
  const text = query.filter ?? ''
  // Whoever belongs to a tenant without customers has no other way on.
  const isStuck = Boolean(ownTenant) && !showBack && !lists.hasFailed
  const leave = () => void dispatch(logout())
  const close = { label: localStr('app_close'), onPress: () => navigation.pop() }
  // The pull spinner turns only while rows are there; an empty list shows LoadingView instead, so
  // the two don't appear together. Ids are compared as strings, so 11 and "11" select the same
  // row. With a search text the empty view offers no logout, since clearing the search may bring
  // rows back.
  return (
    <View style={styles.screen}>
      {showsTenants ? (
        <Toolbar title={localStr('lang_select_partners')} actions={showBack ? [close] : null} />
      ) : (
        <CustomerHeader
          navigation={navigation}
          showBack={showBack}
          back={ownTenant ? undefined : lists.showTenants}
        />
      )}
      <View testID="customers.search" style={styles.search}>
        <ScanSearchBar
          value={text}
          placeholder={localStr('lang_single_select_input_keyword')}
          isHiddenScan
          onSearchTextChange={lists.search}
          onPressClear={() => lists.search('')}
          onPressSearch={() => lists.search(text)}
        />
      </View>
      {hasDeclined && !showBack && (
        // Whoever leaves the phone to another user's unsent work needs a way out.
        <Button
          testID="customers.logout"
          kind="quiet"
          text={localStr('lang_profile_logout')}
          onClick={leave}
        />
      )}
      <FlatList
        testID="customers.list"
        data={lists.rows}
        keyExtractor={row => String(row.id)}
        getItemLayout={placeOf}
        renderItem={({ item }) => (
          <CustomerRow
            row={item}
            isSelected={String(item.id) === String(selectedCustomer)}
            onPress={pressRow}
          />
        )}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
        refreshControl={
          <PullRefresh
            refreshing={lists.isLoading && lists.rows.length > 0}
            onRefresh={() => lists.search()}
            tintColor={appTheme.vhBrandNomarl}
            colors={[appTheme.vhBrandNomarl]}
          />
        }
        ListEmptyComponent={
          lists.isLoading ? (
            <LoadingView />
          ) : (
            <NoCustomers
              onRetry={lists.hasFailed ? lists.retry : undefined}
              onLogout={text === '' && (showsTenants || isStuck) ? leave : undefined}
            />
          )
        }
      />
    </View>
  )
}

/**
 * flexGrow stretches the content to the height of the list, which lets the empty view centre
 * itself.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    search: { paddingBottom: 8, backgroundColor: appTheme.vhBgContainer },
    content: { flexGrow: 1 },
  }),
)
