import { useCallback, useMemo } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useAnswer } from '@/app/core/common/useAnswer'
import { isConnected } from '@/app/core/session/reachability'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import {
  serviceTicketLoadCacheHierarchy,
  serviceTicketLoadHierarchy,
  serviceTicketTreeExpand,
} from '@/app/tickets/data/actions/serviceTicketActions'
import { ticketCache } from '@/app/offline/ticketCache'
import type { LocationRow } from '@/app/tickets/data/slices/serviceAssetTreeSlice'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { readableFailure } from '@/app/tickets/service/detail/serviceTicketRules'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useRoomBelow } from '@/platform/edges'
import { namesTo } from './locationRules'
import { LocationTreeRow } from './LocationTreeRow'

export type AssetTreeInputs = {
  readonly ticketId: Id
  /** What the ticket inspects. */
  readonly assetId?: Id
  /** Gets the names from the top down to the chosen place. */
  readonly onChosen: (names: readonly string[], id: Id) => void
}

/** Chooses the room or panel where something was found. */
export function ServiceAssetTree(props: SceneProps & AssetTreeInputs) {
  const { ticketId, assetId = '', onChosen, ...screen } = props
  const dispatch = useAppDispatch()
  const userId = userIdOf(useSelector(selectUser)) ?? ''
  const { data: rows, errorMessage } = useSelector(selectTickets).serviceAssetTree
  const roomBelow = useRoomBelow()

  const ask = useCallback(async () => {
    /** They came with the ticket, when it was downloaded. */
    const showHeld = async () => {
      const [ticket] = (await ticketCache.getServiceTicketFromCache(ticketId)) ?? []
      if (ticket?.HierarchyList) dispatch(serviceTicketLoadCacheHierarchy(ticket.HierarchyList))
      return Boolean(ticket?.HierarchyList)
    }
    if (!isConnected() && (await showHeld())) return
    if (await dispatch(serviceTicketLoadHierarchy(userId, assetId))) return
    if (!(await showHeld())) throw new Error('The places did not load.')
  }, [dispatch, ticketId, userId, assetId])
  const { status, reload } = useAnswer(ask)

  const handOver = useHandOver()
  const choose = useMemo(
    () => handOver((row: LocationRow) => onChosen(namesTo(row), row.Id)),
    [handOver, onChosen],
  )
  const toggle = useCallback(
    (row: LocationRow) => void dispatch(serviceTicketTreeExpand(row)),
    [dispatch],
  )
  return (
    <Screen {...screen} title="发现位置">
      <PlainText style={styles.hint}>请选配电室或配电柜节点</PlainText>
      <FlatList
        testID="location.tree"
        data={status === 'failed' ? [] : rows}
        keyExtractor={({ rowIndex, Id }) => `${rowIndex}-${Id}`}
        renderItem={({ item }) => (
          <LocationTreeRow row={item} onToggle={toggle} onChoose={choose} />
        )}
        contentContainerStyle={[styles.list, { paddingBottom: roomBelow }]}
        ListEmptyComponent={
          <NoContent
            status={status}
            failureText={readableFailure(errorMessage)}
            onRetry={() => void reload()}
          />
        }
      />
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    hint: { ...textRoles.body, margin: 16, color: appTheme.vhTextSecondary },
    list: { flexGrow: 1 },
  }),
)
