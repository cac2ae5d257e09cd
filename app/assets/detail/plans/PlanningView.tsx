/*
 * Lists the maintenance plans held for an asset and opens the one that is pressed. The store gives
 * a status and a record: while there are plans, they stay visible during a reload and under a
 * failure notice; without them, a placeholder shows the status instead. Only the id of a plan is
 * passed on, and the detail screen finds or loads the rest.
 */
import { useCallback, useMemo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { loadPlannings } from '@/app/assets/data/actions/nodeActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldPlans, type MaintenancePlan } from '@/app/assets/data/slices/planSlice'
import { useHeldLoad } from '@/app/assets/detail/common/useHeldLoad'
import type { Id } from '@/app/core/common/id'
import { rowsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { openPlan } from './openPlan'

export type PlanningInputs = {
  readonly assetId: Id
  /**
   * Goes into the request only; the held plans are looked up by the asset alone.
   */
  readonly CustomerId?: Id
}

type RowProps = { readonly plan: MaintenancePlan; readonly onPress: () => void }

/**
 * The interval and the content may be empty. The double negation turns an empty text into false,
 * since React Native does not take a bare string inside a View.
 */
const PlanRow = ({ plan: { Id, Title, Intervals, Content }, onPress }: RowProps) => (
  <Pressable testID={`assets.plan.${Id}`} role="button" style={styles.row} onPress={onPress}>
    <View style={styles.head}>
      <PlainText numberOfLines={1} style={styles.title}>
        {Title}
      </PlainText>
      {!!Intervals && <PlainText style={styles.badge}>{Intervals}</PlainText>}
    </View>
    {!!Content && (
      <PlainText numberOfLines={1} style={styles.content}>
        {Content}
      </PlainText>
    )}
  </Pressable>
)

/** The maintenance plans in progress that cover a node. */
export function PlanningView({ assetId, CustomerId, ...screen }: SceneProps & PlanningInputs) {
  const { navigation } = screen
  const { status, record: plans } = heldPlans.of(useSelector(selectAssets).plans.data, assetId)
  // The load function changes only when the customer or the asset does, not with each render.
  const load = useHeldLoad(
    useCallback(() => loadPlannings(CustomerId, assetId), [CustomerId, assetId]),
    status,
  )
  const reload = () => void load()
  // Null both before an answer and for an empty list. Either way the placeholder is drawn, and the
  // status tells whether plans are still loading, failed to load or do not exist. The memo gives
  // the list the same rows until the plans change.
  const rows = useMemo(() => (plans?.length ? rowsOf(plans) : null), [plans])
  // Steady while the navigation is, so a change of status alone does not give the list a new way
  // to draw its rows.
  const drawRow = useCallback(
    (plan: MaintenancePlan) => (
      <PlanRow plan={plan} onPress={() => openPlan(navigation, { pid: plan.Id })} />
    ),
    [navigation],
  )
  return (
    <Screen {...screen} title="进行中计划">
      {rows ? (
        <>
          {status === 'failed' && <FailureNotice onRetry={reload} />}
          <PagedListView
            testID="assets.plans"
            listData={rows}
            isFetching={status === 'loading'}
            onRefresh={reload}
            renderRow={drawRow}
          />
        </>
      ) : (
        <NoContent status={status} emptyText="无进行中计划" onRetry={reload} />
      )}
    </Screen>
  )
}

/**
 * In the head only the title may shrink: a long one is cut off while the badge beside it keeps its
 * width.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 74,
      justifyContent: 'center',
      paddingHorizontal: 16,
      paddingVertical: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    head: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    title: { ...textRoles.row, flexShrink: 1, color: appTheme.vhTextTitle },
    badge: {
      ...textRoles.note,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhInfoNormal,
      color: appTheme.vhInfoNormal,
    },
    content: { ...textRoles.body, color: appTheme.vhTextSecondary },
  }),
)
