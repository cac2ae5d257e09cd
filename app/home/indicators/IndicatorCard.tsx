import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import type { Answer } from '@/app/core/common/useAnswer'
import { selectCommodities } from '@/app/core/session/commonSlice'
import { isConnected } from '@/app/core/session/reachability'
import { useFreshness } from '@/app/core/session/useFreshness'
import { localStr } from '@/app/core/texts/localization'
import type { Navigation } from '@/app/ui/scene/scene'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { HomeCard } from '../HomeCard'
import { useYear } from '../useToday'
import { YearPicker } from '../YearPicker'
import type { Indicators } from './indicatorRules'
import { loadUnits } from './indicatorService'
import { IndicatorTabs } from './IndicatorTabs'

type Props = { readonly indicators: Answer<Indicators>; readonly navigation: Navigation }

/** What the customer has set itself for a year, and what it has come to. */
export function IndicatorCard({ indicators, navigation }: Props) {
  const dispatch = useAppDispatch()
  const hasUnits = useSelector(selectCommodities).length > 0
  const [year, setYear] = useYear()
  const askForUnits = useCallback(() => {
    // Without a network this would end in an alert. The units load once there is one.
    if (!hasUnits && isConnected()) void dispatch(loadUnits())
  }, [dispatch, hasUnits])
  useEffect(askForUnits, [askForUnits])
  useFreshness(askForUnits)

  return (
    <HomeCard
      title={localStr('指标')}
      control={<YearPicker year={year} onChange={setYear} />}
      height={390}
    >
      <AnswerView {...indicators}>
        {({ others }) =>
          others.length > 0 ? (
            // The tabs move up to the title, but not over the notice of a failure.
            <View style={indicators.status === 'failed' && styles.belowNotice}>
              <IndicatorTabs indicators={others} year={year} navigation={navigation} />
            </View>
          ) : (
            <EmptyView />
          )
        }
      </AnswerView>
    </HomeCard>
  )
}

const styles = StyleSheet.create({ belowNotice: { marginTop: 12 } })
