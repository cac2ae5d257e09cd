/*
 * Loads the ranking of the customer's sites for one indicator and year and shows it as a list. The
 * rows appear in the order of the answer, as nothing is sorted here, and that order also decides
 * who gets a medal. Each row's unit is looked up among the commodities in the store, so a unit
 * that is not found there appears as its id.
 */
import { useCallback } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { recordsIn } from '@/app/core/common/actions'
import { askService } from '@/app/core/net/askService'
import { selectCommodities } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { unitCode } from '../indicators/indicatorRules'
import type { RankingInputs } from './openRanking'
import { RankRow, type RankedSite } from './RankRow'

/** All sites come on one page. */
const PAGE = { pageIndex: 1, pageSize: 9999 }
const YEARLY = 4

/**
 * Both the answer and its list can be null, so the rows are taken out with `recordsIn` rather than
 * by reading `list` directly.
 */
type Ranked = { readonly list?: readonly RankedSite[] | null } | null

/**
 * The indicator and year are taken out here; the remaining scene props go on to `Screen`
 * unchanged.
 */
export function RankingScreen({ indicatorId, year, ...scene }: SceneProps & RankingInputs) {
  const { Id: customerId, RootId: hierarchyId } = useSelector(selectCustomer)
  const commodities = useSelector(selectCommodities)
  // Memoized so that a render with the same inputs hands the same function to the hook. Another
  // customer, indicator or year makes a new one.
  const load = useCallback(async () => {
    const body = { indicatorId, step: YEARLY, hierarchyId, customerId, ...PAGE, year }
    return recordsIn(await askService<Ranked>('show/rank', body), 'list')
  }, [indicatorId, hierarchyId, customerId, year])
  const answer = useOnlineAnswer(load)

  return (
    <Screen {...scene} title={localStr('站点排名')}>
      <AnswerView {...answer}>
        {sites => (
          <FlatList
            testID="ranking.list"
            data={sites}
            keyExtractor={(_, place) => String(place)}
            renderItem={({ item, index }) => (
              <RankRow site={item} place={index} unit={unitCode(commodities, item.uom)} />
            )}
            ListEmptyComponent={<EmptyView />}
            contentContainerStyle={styles.rows}
            style={{ backgroundColor: appTheme.vhBgContainer }}
          />
        )}
      </AnswerView>
    </Screen>
  )
}

/**
 * Lets the content fill the height of the list, which gives the empty view the whole area.
 */
const styles = StyleSheet.create({ rows: { flexGrow: 1 } })
