import { useMemo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { layoutStyles } from '@/app/ui/widgets/layoutStyles'
import { gridRows } from './tableGrid'

type Props = {
  /** The widths of the cells, in twelfths, such as "2;4;2;4;12". */
  readonly grid: string
  /** Its rows share the height that there is. */
  readonly isFilling?: boolean
  /** What the cells hold, from left to right and row after row; a list fills several. */
  readonly children: ReactNode | readonly ReactNode[]
}

/** A ruled sheet of paper. Each row is as high as its highest cell. */
export function Table({ grid, isFilling, children }: Props) {
  const contents = [children].flat(2) as readonly ReactNode[]
  const rows = useMemo(() => gridRows(grid), [grid])
  return (
    <View style={isFilling && styles.filling}>
      {rows.map((cells, row) => (
        <View
          key={row}
          style={[
            layoutStyles.r,
            row < rows.length - 1 ? layoutStyles.cel2 : layoutStyles.cel,
            isFilling && styles.filling,
          ]}
        >
          {cells.map(({ width, place }) => (
            <View key={place} style={[layoutStyles.cel3, styles.cell, { flex: width }]}>
              {contents[place]}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ filling: { flexGrow: 1 }, cell: { minWidth: 0 } })
