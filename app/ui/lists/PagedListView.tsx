/*
 * Draws sectioned rows and asks the screen for more by callbacks, while keeping just its measured
 * height and whether a load was ever seen. Each render takes one of three ways: a blank or failed
 * page before any data, an empty text, or the full list. The paging props go as one object to the
 * shared rules, which decide on footers and on loading the next page. Rows are memoised, so the
 * functions and objects handed to them must stay the same between renders.
 */
import {
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react'
import {
  SectionList,
  StyleSheet,
  View,
  type SectionListProps,
  type SectionListRenderItemInfo,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { SeparatorLine } from '@/app/ui/widgets/SeparatorLine'
import { useRoomBelow } from '@/platform/edges'
import '@/platform/listEnds'
import { PullRefresh } from '@/platform/pullRefresh'
import { ONLY_SECTION, sectionsOf, type ListData, type ListSection } from './listData'
import { useOpenRow } from './openRow'
import { ClearFilter, EmptyText, LOADING, LoadingFooter, SectionHeader } from './PagedListParts'
import { PagedRow, type DrawRow, type MayOpen } from './PagedRow'
import { hasNothingToShow, hasSeparator, hasTopLine, mayLoadNext, showsLoading } from './pagedRules'

/**
 * Distance from the end, in layout units, at which the next page is asked for.
 */
const END_IS_NEAR = 330

/** With what lies above and below; more would make folding slower, and scrolling no smoother. */
const SCREENS_DRAWN = 7

type PlatformList<Row> = SectionList<Row, ListSection<Row>>
/**
 * Leaves out what this component sets itself or types anew below.
 */
type PlatformProps<Row> = Omit<
  SectionListProps<Row, ListSection<Row>>,
  'sections' | 'renderItem' | 'renderSectionHeader' | 'onRefresh' | 'refreshing'
>
type DrawSection<Row> = (rows: readonly Row[], sectionId: string) => ReactNode

type Props<Row> = PlatformProps<Row> & {
  /** `null` before the first answer. */
  readonly listData: ListData<Row> | null
  /**
   * `undefined` is not the same as `false`: without data, the blank or failed page needs an exact
   * `false`.
   */
  readonly isFetching: boolean | undefined
  /**
   * A steady function (`useCallback`), as are `getRowAuth` and `renderHiddenRow`: with a new one,
   * every row is drawn again.
   */
  readonly renderRow: DrawRow<Row>
  readonly currentPage?: number | null
  readonly totalPage?: number | null
  readonly nextPage?: () => void
  /**
   * Without it there is neither pulling nor a retry button.
   */
  readonly onRefresh?: (() => void) | null
  readonly emptyText?: string
  readonly hasFilter?: boolean
  readonly clearFilter?: () => void
  /** Jumps to the top when the first page is loaded again. */
  readonly needGotoTop?: boolean
  /**
   * Takes the place of the button that clears the filter, which is otherwise the header.
   */
  readonly renderHeader?: () => ReactNode
  /** Draws the whole header of a section; `renderSectionHeader` draws only its inside. */
  readonly renderSection?: DrawSection<Row>
  /**
   * Not called for the single section of a list without sections.
   */
  readonly renderSectionHeader?: DrawSection<Row>
  readonly renderSeperator?: (sectionId: string, rowId: string) => ReactNode
  readonly renderFooter?: () => ReactNode
  /**
   * While this is off, `getRowAuth`, `renderHiddenRow` and `rightOpenValue` have no effect.
   */
  readonly swipable?: boolean
  readonly getRowAuth?: MayOpen<Row>
  readonly renderHiddenRow?: DrawRow<Row>
  /** Where an open row stands: negative, as it slides to the left. */
  readonly rightOpenValue?: number
  readonly listStyle?: StyleProp<ViewStyle>
  /** How many rows are drawn at a time. */
  readonly pageSize?: number
  readonly sticky?: boolean
  readonly setRef?: (list: PlatformList<Row> | null) => void
}

/**
 * One shared value, so that `data` stays the same object from render to render while there is no
 * answer; a fresh one each time would also renew `renderItem`.
 */
const NOTHING = sectionsOf<never>([])

/** The sectioned list of the older screens: the screen owns the rows and the paging. */
export function PagedListView<Row>({
  listData,
  isFetching,
  renderRow,
  currentPage,
  totalPage,
  nextPage,
  onRefresh,
  emptyText,
  hasFilter = false,
  clearFilter,
  needGotoTop = false,
  renderHeader,
  renderSection,
  renderSectionHeader,
  renderSeperator,
  renderFooter,
  swipable = false,
  getRowAuth,
  renderHiddenRow,
  rightOpenValue = -80,
  listStyle,
  contentContainerStyle,
  pageSize = 20,
  sticky = false,
  setRef,
  onScroll,
  onLayout,
  ...platformProps
}: Props<Row>) {
  const data: ListData<Row> = listData ?? NOTHING
  const paging = { currentPage, totalPage, isFetching }
  const [height, setHeight] = useState(0)
  const [hasAsked, setAsked] = useState(false)
  // Setting state while rendering is allowed here because the condition stops it after one time.
  // It never goes back to `false`, and so tells a failed load from one that has not begun.
  if (isFetching && !hasAsked) setAsked(true)
  const roomBelow = useRoomBelow()

  const list = useRef<PlatformList<Row>>(null)
  // Serves both the jumps below and the caller. With an inline `setRef` this is a new callback at
  // every render, and React then passes `null` and the list again each time.
  const holdList = useCallback(
    (created: PlatformList<Row> | null) => {
      list.current = created
      setRef?.(created)
    },
    [setRef],
  )
  useJumpToTop(list, hasFilter)
  // The condition is one boolean, so further renders during the same load do not jump again.
  useJumpToTop(list, needGotoTop && currentPage === 1 && !!isFetching)

  const openRow = useOpenRow()
  // Memoised because a new object would redraw every mounted row. The sign is turned here: a
  // `rightOpenValue` of -80 becomes a distance of 80.
  const swipe = useMemo(() => {
    if (!swipable) return null
    return { mayOpen: getRowAuth, drawHidden: renderHiddenRow, distance: -rightOpenValue }
  }, [swipable, getRowAuth, renderHiddenRow, rightOpenValue])

  // New data renews this function, since separators depend on it, yet `PagedRow` still skips rows
  // whose record and place are unchanged. The `rowId` is the index within the section, so it
  // shifts when a row is inserted above.
  const renderItem = useCallback(
    ({ item, index, section }: SectionListRenderItemInfo<Row, ListSection<Row>>) => {
      const place = { sectionId: section.id, rowId: String(index) }
      return (
        <>
          <PagedRow row={item} {...place} draw={renderRow} swipe={swipe} openRow={openRow} />
          {hasSeparator(data, section, index) &&
            (renderSeperator ? renderSeperator(place.sectionId, place.rowId) : <SeparatorLine />)}
        </>
      )
    },
    [data, renderRow, renderSeperator, swipe, openRow],
  )

  const drawSectionHeader = ({ section }: { section: ListSection<Row> }) => {
    if (renderSection) return <>{renderSection(section.data, section.id)}</>
    const inside = section.id !== ONLY_SECTION && renderSectionHeader?.(section.data, section.id)
    if (!inside) return null
    // Found by identity, so `section` must be the very object held in `data.sections`.
    const topLine = hasTopLine(data, data.sections.indexOf(section))
    return <SectionHeader topLine={topLine}>{inside}</SectionHeader>
  }

  const refreshControl = onRefresh ? (
    <PullRefresh
      refreshing={!!isFetching}
      onRefresh={onRefresh}
      tintColor={colors.GREEN}
      colors={[colors.GREEN]}
      title={LOADING}
      progressBackgroundColor={appTheme.vhBgElevated}
    />
  ) : undefined

  // A list and not a plain view, so that the page can still be pulled. The retry needs a load that
  // was seen and an `onRefresh` to call.
  if (!listData && isFetching === false) {
    const hasFailed = hasAsked && onRefresh
    return (
      <SectionList<Row, ListSection<Row>>
        ref={list}
        sections={data.sections}
        style={styles.blank}
        contentContainerStyle={styles.whole}
        refreshControl={refreshControl}
        ListEmptyComponent={hasFailed ? <NoContent status="failed" onRetry={onRefresh} /> : null}
      />
    )
  }

  const filterPill = hasFilter ? <ClearFilter onPress={clearFilter} /> : null
  // Not reached while `listData` is null and `isFetching` is `false`, so the empty text does not
  // show before a first load.
  if (hasNothingToShow(data, paging)) {
    return (
      <View style={styles.page}>
        {filterPill}
        <EmptyText text={emptyText} />
      </View>
    )
  }

  const loading = showsLoading(data, paging) && <LoadingFooter />
  // The order of props matters: a caller may override the two above the spread, but nothing below
  // it. The threshold counts in visible heights, so the distance is divided by the measured one:
  // at 660 it is 0.5. Until the first layout it is 0, which avoids dividing by zero.
  return (
    <View style={styles.page}>
      <SectionList
        keyboardDismissMode="interactive"
        windowSize={SCREENS_DRAWN}
        {...platformProps}
        ref={holdList}
        sections={data.sections}
        renderItem={renderItem}
        renderSectionHeader={drawSectionHeader}
        ListEmptyComponent={isFetching ? LoadingView : null}
        ListHeaderComponent={renderHeader ? <>{renderHeader()}</> : filterPill}
        ListFooterComponent={
          <>
            {listData && (renderFooter ? renderFooter() : loading)}
            <View style={[styles.room, { height: roomBelow }]} />
          </>
        }
        refreshControl={refreshControl}
        style={[styles.list, listStyle]}
        contentContainerStyle={[
          data.sections.length > 0 ? styles.content : styles.whole,
          contentContainerStyle,
        ]}
        maxToRenderPerBatch={pageSize}
        removeClippedSubviews={false}
        stickySectionHeadersEnabled={sticky}
        scrollEventThrottle={1}
        onScroll={event => {
          // An open row is closed as soon as the list moves, before the caller hears of it.
          openRow.close()
          onScroll?.(event)
        }}
        onLayout={event => {
          setHeight(event.nativeEvent.layout.height)
          onLayout?.(event)
        }}
        onEndReachedThreshold={height > 0 ? END_IS_NEAR / height : 0}
        onEndReached={() => {
          // The end can be reported during a load or on the last page, so the rules are asked
          // first.
          if (mayLoadNext(paging)) nextPage?.()
        }}
      />
    </View>
  )
}

/** Jumps each time the condition comes true. */
function useJumpToTop<Row>(list: RefObject<PlatformList<Row> | null>, when: boolean): void {
  // Runs after the commit, when the ref is set, and also on mounting if the condition already
  // holds. Turning false does nothing.
  useEffect(() => {
    if (when) list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false })
  }, [list, when])
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    blank: { flex: 1, backgroundColor: schemeColor('white', 'vhBgContainer') },
    whole: { flexGrow: 1 },
    list: { flex: 1, backgroundColor: 'transparent' },
    // Of the page's colour, so that it does not show below a few rows.
    room: { backgroundColor: appTheme.vhBgContainer },
    content: { backgroundColor: schemeColor(colors.LIST_BG, 'vhBgLayout') },
  }),
)
