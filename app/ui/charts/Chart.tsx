import { useMemo, useState } from 'react'
import { View } from 'react-native'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { ChartDrawing } from './ChartDrawing'
import { ChartLabels } from './ChartLabels'
import { layOut, type ChartContent } from './plot'
import { PointedChart } from './PointedChart'
import { hasValue } from './series'

type Props = ChartContent & {
  readonly testID?: string
  readonly height?: number
  readonly isLoading?: boolean
  /** Without one, a bubble under the finger says the values. */
  readonly hasLegend?: boolean
}

const HEIGHT = 240

/**
 * Lines, areas, bars and dots over a common axis, as wide as its parent. It is as high while it
 * loads, and when there is nothing to show.
 */
export function Chart({ height = HEIGHT, isLoading, hasLegend, testID, ...content }: Props) {
  const { series, x, left, right, isStacked, barWidth } = content
  const [width, setWidth] = useState(0)
  const isEmpty = !series.some(({ points }) => points.some(hasValue))
  const plot = useMemo(() => {
    const isShown = width > 0 && !isEmpty && !isLoading
    return isShown && layOut({ series, x, left, right, isStacked, barWidth }, width, height)
  }, [series, x, left, right, isStacked, barWidth, width, height, isEmpty, isLoading])

  return (
    <View
      testID={testID}
      style={{ minHeight: height }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {isLoading && <LoadingView />}
      {isEmpty && !isLoading && <EmptyView />}
      {plot && (
        <PointedChart
          series={series}
          plot={plot}
          width={width}
          height={height}
          hasLegend={hasLegend ?? series.length > 1}
        >
          <ChartDrawing plot={plot} width={width} height={height} />
          <ChartLabels content={content} plot={plot} width={width} />
        </PointedChart>
      )}
    </View>
  )
}
