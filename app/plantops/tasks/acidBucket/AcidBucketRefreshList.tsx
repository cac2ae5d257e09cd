/*
 * Fits the shared `RefreshList` to bucket tasks: paging and pull handlers pass through untouched,
 * `loading` and `listData` become `refreshing` and `sections`, and each item is drawn as a
 * `BucketItem`.
 */
import { useCallback, type ComponentProps } from 'react'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import { BucketItem, type BucketListRow } from './BucketItem'

type Section = { readonly data: readonly BucketListRow[] }
type ListProps = ComponentProps<typeof RefreshList<BucketListRow, Section>>

type Props = Pick<
  ListProps,
  'page' | 'size' | 'pullToRefresh' | 'pullLoadMore' | 'ListEmptyComponent'
> & {
  readonly loading: boolean
  readonly listData: readonly Section[]
  readonly onPressItem: (row: BucketListRow) => void
}

export function AcidBucketRefreshList({ loading, listData, onPressItem, ...list }: Props) {
  // Changes only with `onPressItem`, so the caller has to hand in a stable function to keep the
  // same renderer.
  const drawRow = useCallback(
    ({ item }: { readonly item: BucketListRow }) => <BucketItem row={item} onPress={onPressItem} />,
    [onPressItem],
  )
  return (
    <RefreshList<BucketListRow, Section>
      {...list}
      refreshing={loading}
      sections={listData}
      renderItem={drawRow}
    />
  )
}
