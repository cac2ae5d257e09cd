import { useMemo } from 'react'
import {
  ticketSections,
  type InfoRow,
  type InfoSection,
  type NodeDetail,
} from '@/app/assets/data/infoRows'
import type { Answer } from '@/app/core/common/useAnswer'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { InfoList } from './InfoList'

type Props<R> = {
  readonly answer: Answer<R>
  readonly onOpen: (row: InfoRow) => void
  readonly sectionsOf?: (node: R) => readonly InfoSection[]
  readonly mayRead: boolean
}

/** The tab of what was done at a node, and what is to do there. */
export function LogPage<R extends NodeDetail>(props: Props<R>) {
  const { answer, onOpen, sectionsOf = ticketSections, mayRead } = props
  const { data } = answer
  const sections = useMemo(() => (data ? sectionsOf(data) : []), [data, sectionsOf])
  if (!mayRead) return <NoticePage text={NO_RIGHT.text} />
  return (
    <AnswerView {...answer}>
      {() => (
        <InfoList
          sections={sections}
          isFetching={answer.status === 'loading'}
          onRefresh={() => void answer.reload()}
          onOpen={onOpen}
        />
      )}
    </AnswerView>
  )
}
