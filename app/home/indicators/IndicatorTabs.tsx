import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { selectCommodities } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import type { Navigation } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { ConsumptionCard } from '../consumption/ConsumptionCard'
import { openRanking } from '../ranking/openRanking'
import { IndicatorFigures } from './IndicatorFigures'
import { ELECTRICITY, unitCode, type Indicator, type YearFigures } from './indicatorRules'
import { loadYear } from './indicatorService'

const UNKNOWN: YearFigures = { realValue: null, targetValue: null, compliance: null }

type Props = {
  /** At least one. */
  readonly indicators: readonly Indicator[]
  readonly year: number
  readonly navigation: Navigation
}

/** One indicator at a time, in one year. */
export function IndicatorTabs({ indicators, year, navigation }: Props) {
  const { Id: customerId, RootId: hierarchyId } = useSelector(selectCustomer)
  const commodities = useSelector(selectCommodities)
  const [index, setIndex] = useState(0)
  const load = useCallback(
    () => Promise.all(indicators.map(({ id }) => loadYear({ customerId, hierarchyId }, id, year))),
    [customerId, hierarchyId, indicators, year],
  )
  const { data, status, reload } = useOnlineAnswer(load)

  const shown = indicators[index]!
  const figures = data?.[index] ?? UNKNOWN
  return (
    <>
      <View style={styles.tabs}>
        <TabSwitchBar
          titles={indicators.map(({ name }, value) => ({ title: name ?? '', value }))}
          selectedIndex={index}
          backgroundColor={appTheme.vhBgContainer}
          normalCol={appTheme.vhTextTitle}
          selectedCol={appTheme.vhBrandNomarl}
          showMoveLine
          scrollEnable
          onSwitchItem={({ value }) => setIndex(value)}
        />
      </View>
      {status === 'failed' && <FailureNotice onRetry={() => void reload()} />}
      <IndicatorFigures
        name={shown.name ?? ''}
        unit={unitCode(commodities, shown.uom)}
        figures={figures}
        onRank={() => openRanking(navigation, { indicatorId: shown.id, year })}
      />
      {(shown.type ?? figures.type) === ELECTRICITY && customerId && (
        <ConsumptionCard customerId={customerId} year={year} />
      )}
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    tabs: {
      marginTop: -12,
      marginBottom: 16,
      marginHorizontal: -16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
  }),
)
