import { useMemo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { layoutStyles } from '@/app/ui/widgets/layoutStyles'
import { gridRows } from './tableGrid'

type Props = {
  /** The widths of the cells, in twelfths, such as "2;4;2;4;12". */
  readonly grid: string
  /** What the cells hold, from left to right and row after row; a list fills several. */
  readonly children: ReactNode | readonly ReactNode[]
}

/** A ruled sheet of paper. Each row is as high as its highest cell. */
export function Table({ grid, children }: Props) {
  const contents = [children].flat(2) as readonly ReactNode[]
  const rows = useMemo(() => gridRows(grid), [grid])
  return (
    <View>
      {rows.map((cells, row) => (
        <View
          key={row}
          style={[layoutStyles.r, row < rows.length - 1 ? layoutStyles.cel2 : layoutStyles.cel]}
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

const styles = StyleSheet.create({ cell: { minWidth: 0 } })
