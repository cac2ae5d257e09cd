/*
 * Shows a customer's carbon report for a chosen year, with a year picker in the card's head. The
 * year feeds the loader, whose change of identity makes a new request possible, and the answer is
 * drawn by CarbonFigures. The same year goes along to the ranking, so both speak of one period.
 */
import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { defaultFetch } from '@/app/core/net/networkClient'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { getLanguage, localStr } from '@/app/core/texts/localization'
import type { Navigation } from '@/app/ui/scene/scene'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { HomeCard } from '../HomeCard'
import { openRanking } from '../ranking/openRanking'
import { RankLink } from '../ranking/RankLink'
import { useYear } from '../useToday'
import { YearPicker } from '../YearPicker'
import { CarbonFigures, type CarbonReport } from './CarbonFigures'
import { useHomeAnswer } from '../useHomeAnswer'

const REPORT = '/bff/comp-carbon/rest/homeOverview/yearreport/iso'

type Props = {
  /** The indicator by which the sites are ranked; some customers have none. */
  readonly indicatorId?: Id
  readonly navigation: Navigation
}

/** What a customer has emitted in a year. */
export function CarbonCard({ indicatorId, navigation }: Props) {
  const { RootId } = useSelector(selectCustomer)
  const [year, setYear] = useYear()
  // Rebuilt when the root or the year changes. The language is read at the time of the call, so a
  // change of language alone doesn't alter this function.
  const load = useCallback(() => {
    const place = `projectId=${encodeURIComponent(RootId ?? '')}`
    const url = `${REPORT}?${place}&year=${year}&language=${getLanguage()}`
    return defaultFetch<CarbonReport>({ url, verb: 'get' })
  }, [RootId, year])
  // Without a RootId no loader is handed over, so the report isn't asked for with an empty
  // projectId.
  const answer = useHomeAnswer(RootId ? load : null)

  // A total that is 0, null or missing shows the empty view, and the link to the ranking goes with
  // it.
  return (
    <HomeCard
      title={localStr('碳排放')}
      control={<YearPicker year={year} onChange={setYear} />}
      height={220}
    >
      <AnswerView {...answer}>
        {({ totalTable }) =>
          totalTable?.totalAmount ? (
            <>
              <CarbonFigures {...totalTable} />
              {!!indicatorId && (
                <RankLink onPress={() => openRanking(navigation, { indicatorId, year })} />
              )}
            </>
          ) : (
            <EmptyView />
          )
        }
      </AnswerView>
    </HomeCard>
  )
}
