const chartTypes: Readonly<Record<number, string>> = {
  1: 'line',
  2: 'column',
  3: 'stack',
  4: 'pie',
  5: 'rawdata',
  7: 'heatmap',
  8: 'scatterplot',
  9: 'bubble',
  10: 'stack100',
}

type ChartConfig = { readonly ChartType?: number | string | null }

/** The name of a chart's type; a type that nobody knows is drawn as a line. */
export const getChartTypeStr = (config: ChartConfig | null | undefined): string =>
  config ? (chartTypes[Number(config.ChartType)] ?? 'line') : ''

/** Whether our charts can draw a type. */
export const chartSupport = (name: string): boolean =>
  ['line', 'column', 'stack', 'pie', 'stack100'].includes(name)
