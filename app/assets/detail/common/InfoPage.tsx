import { useMemo } from 'react'
import type { PhotoKind } from '@/app/assets/data/actions/nodeActions'
import type { InfoRow, InfoSection, NodeDetail } from '@/app/assets/data/infoRows'
import type { Id } from '@/app/core/common/id'
import type { Answer } from '@/app/core/common/useAnswer'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { InfoList } from './InfoList'
import { NodePhoto } from './NodePhoto'
import { mayEditAssets } from './rights'

type Props<R> = {
  readonly id: Id
  readonly answer: Answer<R>
  /** It has to stay the same function. */
  readonly sectionsOf: (node: R, mayEdit: boolean) => readonly InfoSection[]
  readonly onOpen: (row: InfoRow) => void
  readonly onHistory?: () => void
  readonly photoKind?: PhotoKind
}

/** The tab of what is known of a node, under its photo. */
export function InfoPage<R extends NodeDetail>(props: Props<R>) {
  const { id, answer, sectionsOf, onOpen, onHistory, photoKind } = props
  const { data } = answer
  const mayEdit = mayEditAssets()
  const sections = useMemo(
    () => (data ? sectionsOf(data, mayEdit) : []),
    [data, sectionsOf, mayEdit],
  )
  return (
    <AnswerView {...answer}>
      {({ photo }) => (
        <InfoList
          sections={sections}
          isFetching={answer.status === 'loading'}
          onRefresh={() => void answer.reload()}
          onOpen={onOpen}
          onHistory={onHistory}
          header={photoKind && <NodePhoto id={id} kind={photoKind} photo={photo} />}
        />
      )}
    </AnswerView>
  )
}
