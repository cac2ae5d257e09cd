import { memo, useCallback, useRef, useState } from 'react'
import {
  SectionList,
  StyleSheet,
  View,
  type SectionListProps,
  type SectionListRenderItem,
  type SectionListRenderItemInfo,
} from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { useRoomBelow } from '@/platform/edges'
import '@/platform/listEnds'
import { PullRefresh } from '@/platform/pullRefresh'
import { countRows } from './listData'
import { LoadMoreView } from './LoadMoreView'
import {
  Default_Page_Number,
  Default_Page_Size,
  isTooSoon,
  RefreshingStatus,
  statusAtEnd,
  statusOf,
} from './refreshRules'

type Section<Item> = { readonly data: readonly Item[] }

type Props<Item, S extends Section<Item>> = Omit<
  SectionListProps<Item, S>,
  'sections' | 'onRefresh' | 'refreshing'
> & {
  /** Every row loaded so far. */
  readonly sections?: readonly S[]
  /** The last page loaded, and the rows of a page. */
  readonly page?: number
  readonly size?: number
  readonly refreshing?: boolean
  readonly pullToRefresh?: () => void
  /** Loads the page after `page`; the rows then come with the new `page`. */
  readonly pullLoadMore?: () => void
}

const NO_SECTIONS: readonly never[] = []

/** The sectioned list of the newer screens: the count of rows tells whether more may come. */
export function RefreshList<Item, S extends Section<Item> = Section<Item>>({
  sections = NO_SECTIONS,
  page = Default_Page_Number,
  size = Default_Page_Size,
  refreshing = false,
  pullToRefresh,
  pullLoadMore,
  renderItem,
  contentContainerStyle,
  ListEmptyComponent = refreshing ? LoadingView : EmptyView,
  ...platformProps
}: Props<Item, S>) {
  const loaded = { sections, page, size }
  const roomBelow = useRoomBelow()
  const lastEvent = useRef(0)
  const [status, setStatus] = useState(() => statusOf(loaded))
  const [seen, setSeen] = useState(sections)
  if (seen !== sections) {
    setSeen(sections)
    setStatus(statusOf(loaded))
  }

  const accept = (): boolean => {
    const now = Date.now()
    if (refreshing || isTooSoon(now, lastEvent.current)) return false
    lastEvent.current = now
    return true
  }
  const pulled = () => {
    if (!accept()) return
    setStatus(RefreshingStatus.Idle)
    pullToRefresh?.()
  }
  const endReached = () => {
    const nothingToCome = status === RefreshingStatus.NoMoreData || countRows(sections) === 0
    if (!pullLoadMore || nothingToCome || !accept()) return
    const next = statusAtEnd(loaded)
    if (next === RefreshingStatus.CanLoadMore) pullLoadMore()
    setStatus(next)
  }

  // A page that failed is not loading any more. Its footer keeps its room: without it the end would
  // come nearer, and ask again by itself.
  const hasFailed = status === RefreshingStatus.CanLoadMore && !refreshing

  const drawItem: SectionListRenderItem<Item, S> = useCallback(
    info => (renderItem ? <RefreshItem info={info} draw={renderItem} /> : null),
    [renderItem],
  )

  return (
    <SectionList<Item, S>
      {...platformProps}
      sections={sections}
      renderItem={drawItem}
      keyExtractor={(item, index) => `${item}:${index}`}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      contentInsetAdjustmentBehavior="never"
      refreshControl={
        <PullRefresh
          // Without rows, `NoContent` shows a wheel already.
          refreshing={refreshing && countRows(sections) > 0}
          onRefresh={pulled}
          tintColor={colors.GREEN}
          colors={[colors.GREEN]}
          progressBackgroundColor={appTheme.vhBgElevated}
        />
      }
      onEndReachedThreshold={0.01}
      onEndReached={endReached}
      ListEmptyComponent={ListEmptyComponent}
      ListFooterComponent={
        <View
          aria-hidden={hasFailed}
          style={[{ paddingBottom: roomBelow }, hasFailed && styles.silent]}
        >
          {pullLoadMore && LoadMoreView(status)}
        </View>
      }
    />
  )
}

type ItemProps<Item, S extends Section<Item>> = {
  readonly info: SectionListRenderItemInfo<Item, S>
  readonly draw: SectionListRenderItem<Item, S>
}

const isLast = ({ index, section }: { index: number; section: Section<unknown> }) =>
  index === section.data.length - 1

/** A further page brings new sections: what they say of themselves counts, not their rows. */
function sameHead<S extends object>(a: S, b: S): boolean {
  const fields = new Set([...Object.keys(a), ...Object.keys(b)]) as Set<keyof S>
  fields.delete('data' as keyof S)
  return a === b || [...fields].every(field => a[field] === b[field])
}

/** Drawn again only when its record, its place or the way to draw it is another one. */
const RefreshItem = memo(
  <Item, S extends Section<Item>>({ info, draw }: ItemProps<Item, S>) => draw(info),
  (a, b) =>
    a.draw === b.draw &&
    a.info.item === b.info.item &&
    a.info.index === b.info.index &&
    isLast(a.info) === isLast(b.info) &&
    sameHead(a.info.section as object, b.info.section as object),
) as <Item, S extends Section<Item>>(props: ItemProps<Item, S>) => React.ReactElement | null

const styles = StyleSheet.create({ content: { flexGrow: 1 }, silent: { opacity: 0 } })
