/*
 * Lets the user switch between indicators and shows the figures of the chosen one for the given
 * year. The figures of all indicators are loaded together, and one index picks the tab, the
 * indicator and its figures, so the three lists must keep the same order. For an electricity
 * indicator a consumption card follows below; the type comes from the indicator itself or, where
 * that has none, from its loaded figures.
 */
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { selectCommodities } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import type { Navigation } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { ConsumptionCard } from '../consumption/ConsumptionCard'
import { openRanking } from '../ranking/openRanking'
import { useHomeAnswer } from '../useHomeAnswer'
import { IndicatorFigures } from './IndicatorFigures'
import { ELECTRICITY, unitCode, type Indicator } from './indicatorRules'
import { loadYear } from './indicatorService'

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
  // A position in `indicators`, not an id.
  const [chosen, choose] = useState(0)
  // An indicator can be removed while its tab is open.
  const index = chosen < indicators.length ? chosen : 0
  // `Promise.all` keeps the order of `indicators`, so `years[index]` belongs to
  // `indicators[index]`. It also fails as a whole when one request fails. The chosen tab is not
  // among the dependencies, so switching tabs asks for nothing new.
  const load = useCallback(
    () => Promise.all(indicators.map(({ id }) => loadYear({ customerId, hierarchyId }, id, year))),
    [customerId, hierarchyId, indicators, year],
  )
  const answer = useHomeAnswer(load)
  // The assertion holds because the list has at least one entry and `index` falls back to 0. With
  // tab 2 open and only two indicators left, 2 < 2 is false and the first one is shown.
  const shown = indicators[index]!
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
          onSwitchItem={({ value }) => choose(value)}
        />
      </View>
      {/* As high while a year loads as when it has loaded. */}
      <View style={styles.figures}>
        <AnswerView {...answer}>
          {years => (
            <IndicatorFigures
              name={shown.name ?? ''}
              unit={unitCode(commodities, shown.uom)}
              figures={years[index]!}
              onRank={() => openRanking(navigation, { indicatorId: shown.id, year })}
            />
          )}
        </AnswerView>
      </View>
      {(shown.type ?? answer.data?.[index]?.type) === ELECTRICITY && customerId && (
        <ConsumptionCard customerId={customerId} year={year} />
      )}
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    figures: { minHeight: 164 },
    tabs: {
      marginTop: -12,
      marginBottom: 16,
      marginHorizontal: -16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
  }),
)
