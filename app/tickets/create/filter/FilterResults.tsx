/*
 * Lists the tickets that a filter finds, in sections that fold, and loads them page by page. The
 * search and its results are in the store: new `reqParams` or another `isService` give a new
 * `load` and with it a new `reload`, whose effect fetches page 1. The filter panel gets no more
 * than a way to close, so a new choice arrives through the store. A pressed row goes to the caller
 * together with `reload`.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { TrackingService } from '@/app/core/common/TrackingService'
import { localStr } from '@/app/core/texts/localization'
import {
  filterClosed,
  folderTicketFilter,
  loadTicketFilterResult,
  resetTicketFilterResult,
  setTicketFilterType,
} from '@/app/tickets/data/actions/filterActions'
import { serviceTicketFilterLoad } from '@/app/tickets/data/actions/serviceTicketActions'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { SidePanel } from '@/app/ui/dialogs/SidePanel'
import { sectionsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { ResultRow } from './ResultRow'
import type { FoundTicket } from './resultRules'
import { ResultSectionHead } from './ResultSectionHead'
import { TicketFilter } from './TicketFilter'

export type FilterResultsInputs = {
  /** Shows a ticket; `onChanged` is to be called when it has changed there. */
  readonly openTicket: (ticket: FoundTicket, onChanged: () => void) => void
}

const ROWS = 20
const noSeparator = () => null

/** The work orders that the filter finds, by their status. */
export function FilterResults({ openTicket, ...screen }: SceneProps & FilterResultsInputs) {
  const dispatch = useAppDispatch()
  const [isChoosing, setChoosing] = useState(false)
  const found = useSelector(selectTickets).ticketFilter
  const { reqParams, isService, allDatas, failedPage, isFilterFetching, page } = found

  // A new identity of this function means a new search to the effect below. Its dependencies must
  // stay those of the search: with the page or the rows among them, a reply would start the next
  // load and be counted as another filter.
  const load = useCallback(
    (CurrentPage: number) => {
      // The paging comes last so that it wins over any in `reqParams`. Without a filter
      // `reqParams` may be unset, and spreading it then adds nothing.
      const body = { ...reqParams, CurrentPage, ItemsPerPage: ROWS }
      return dispatch(
        isService ? serviceTicketFilterLoad(body, 'service') : loadTicketFilterResult(body),
      )
    },
    [dispatch, reqParams, isService],
  )
  const reload = useCallback(() => load(1), [load])
  // A filter counts once, however often its results load again.
  useEffect(
    () => void reload().then(() => TrackingService.onTrackEvent('App_DoTicketFilter')),
    [reload],
  )
  // Hangs on `dispatch` alone, so it runs when the screen goes and not between two searches. The
  // results are in the store and would otherwise outlive the screen.
  useEffect(() => () => void dispatch(resetTicketFilterResult()), [dispatch])

  // While `allDatas` is unset the list data stays unset too, which is not the same as a result
  // without rows.
  const listData = useMemo(() => allDatas && sectionsOf(allDatas), [allDatas])
  const drawRow = useCallback(
    (ticket: FoundTicket) => (
      <ResultRow ticket={ticket} isService={isService} onPress={() => openTicket(ticket, reload)} />
    ),
    [isService, openTicket, reload],
  )
  // The section id is an index written as text: "2" draws the third head of `sectionData`, and
  // folding it dispatches the index 2. Where the store has no such head, nothing is drawn.
  const drawHead = (_: unknown, sectionId: string) => {
    const index = Number(sectionId)
    const head = found.sectionData?.[index]
    const fold = (isFold: boolean) => dispatch(folderTicketFilter({ index, isFold }))
    return head && <ResultSectionHead head={head} onFold={fold} />
  }

  // `isService` is the value of the present render, so it still names the kind after the first
  // dispatch. In the other order, the kind would be set and then forgotten.
  const clear = () => {
    dispatch(filterClosed())
    // The reset also forgets which kind of tickets is filtered.
    dispatch(setTicketFilterType(isService))
  }

  // A failure fills the screen if there are no rows. Otherwise the rows stay and the footer offers
  // the retry, for the failed page alone: if page 2 fails, page 1 stays listed and a tap calls
  // load(2).
  return (
    <Screen
      {...screen}
      title="工单筛选"
      actions={[
        {
          icon: 'filter',
          label: localStr('app_filter'),
          onPress: () => setChoosing(true),
          testID: 'results.filter',
        },
      ]}
    >
      {failedPage && !allDatas?.length ? (
        <NoContent status="failed" onRetry={reload} />
      ) : (
        <PagedListView
          testID="results.list"
          listData={listData}
          isFetching={isFilterFetching}
          currentPage={page}
          totalPage={found.pageCount}
          // A page that has failed is asked for again by a tap, and not by every movement.
          nextPage={() => failedPage ?? load(page + 1)}
          onRefresh={reload}
          needGotoTop
          hasFilter
          clearFilter={clear}
          emptyText="没有符合筛选条件的工单"
          renderRow={drawRow}
          renderSection={drawHead}
          renderSeperator={noSeparator}
          renderFooter={
            failedPage ? () => <FailureNotice onRetry={() => load(failedPage)} /> : undefined
          }
        />
      )}
      <SidePanel visible={isChoosing} onClose={() => setChoosing(false)}>
        <TicketFilter onClose={() => setChoosing(false)} />
      </SidePanel>
    </Screen>
  )
}
