import { memo, Suspense, type ReactNode } from 'react'
import { View } from 'react-native'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import type { OpenRow } from './openRow'

/** Brings the code for gestures, which most lists do without. */
const SwipeRow = lazyScreen(() => import('./SwipeRow'), 'SwipeRow')

/** Draws a row, or what lies behind it, from its record and its place. */
export type DrawRow<Row> = (
  row: Row,
  sectionId: string,
  rowId: string,
  closeOpenRow: () => void,
) => ReactNode

export type MayOpen<Row> = (row: Row, sectionId: string, rowId: string) => boolean

type SwipeRules<Row> = {
  readonly mayOpen?: MayOpen<Row>
  readonly drawHidden?: DrawRow<Row>
  readonly distance: number
}

type Props<Row> = {
  readonly row: Row
  readonly sectionId: string
  readonly rowId: string
  readonly draw: DrawRow<Row>
  readonly swipe: SwipeRules<Row> | null
  readonly openRow: OpenRow
}

function DrawnRow<Row>({ row, sectionId, rowId, draw, swipe, openRow }: Props<Row>) {
  const drawn = draw(row, sectionId, rowId, openRow.close)
  if (!swipe) return drawn
  if (swipe.mayOpen && !swipe.mayOpen(row, sectionId, rowId)) {
    return <View onStartShouldSetResponderCapture={() => openRow.touched(null)}>{drawn}</View>
  }
  return (
    <Suspense fallback={drawn}>
      <SwipeRow
        openRow={openRow}
        record={row}
        distance={swipe.distance}
        hidden={swipe.drawHidden?.(row, sectionId, rowId, openRow.close)}
      >
        {drawn}
      </SwipeRow>
    </Suspense>
  )
}

/** Drawn again only when its record, its place or the way to draw it is another one. */
export const PagedRow = memo(DrawnRow) as typeof DrawnRow
