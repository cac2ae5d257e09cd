import { useEffect, useState } from 'react'
import { leaveNode, type PhotoKind } from '@/app/assets/data/actions/nodeActions'
import type { InfoRow, InfoSection, NodeDetail } from '@/app/assets/data/infoRows'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { NodeEdit } from '@/app/assets/edit/name/AssetNameEdit'
import type { SceneProps } from '@/app/ui/scene/scene'
import { InfoPage } from './InfoPage'
import { LogPage } from './LogPage'
import { NodeFrame, type NodeInputs, type NodeTab } from './NodeFrame'
import { openRow } from './openRow'
import { mayReadLog, mayReadTickets } from './rights'
import { useNode } from './useNode'
import { withLiveValues, type LiveValues } from './withLiveValues'

type Props<R> = SceneProps &
  NodeInputs & {
    /** What the node is, such as "配电室". */
    readonly kind: string
    /** What the store holds of this node. */
    readonly held: Held<R>
    readonly load: (id: Id) => ApiCallAction
    /** What is measured at the node, where its first tab shows that. */
    readonly live?: LiveValues
    readonly remove: (id: Id) => ApiCallAction
    readonly onEdit: (edit: NodeEdit) => void
    readonly photoKind?: PhotoKind
    /** It has to stay the same function while nothing changes. */
    readonly sectionsOf: (node: R, mayEdit: boolean) => readonly InfoSection[]
    /** What the log page lists, beside the work orders. */
    readonly logSectionsOf?: (node: R) => readonly InfoSection[]
    /** Tabs before the usual two, once it is known what the node has. */
    readonly tabsOf?: (node: R, open: (row: InfoRow) => void) => readonly NodeTab[]
    /** Opens the rows that only this kind of node has. */
    readonly onOpen?: (row: InfoRow) => void
    readonly onHistory?: () => void
    /** Everybody gets the log page; its work orders need their right all the same. */
    readonly hasLog?: boolean
    /** Everybody sees the log and its work orders. */
    readonly hasOpenLog?: boolean
    readonly pageNames?: Readonly<Record<string, string>>
  }

/** A node with two tabs or more: what is known of it, and the work on it. */
export function NodeScreen<R extends NodeDetail>(props: Props<R>) {
  const { held, load, live, sectionsOf, onOpen, onHistory, photoKind, hasOpenLog, ...others } =
    props
  const { logSectionsOf, tabsOf, hasLog = hasOpenLog, ...frame } = others
  const { navigation, node, customerId, kind } = frame
  const answer = useNode(load, node.Id, held)
  const dispatch = useAppDispatch()
  useEffect(() => () => void dispatch(leaveNode(node.Id)), [dispatch, node.Id])
  // While a notice shows another node above this one, the store holds that one. The tabs stay.
  const [last, setLast] = useState(held.record)
  if (held.record && held.record !== last) setLast(held.record)
  const known = held.record ?? (held.status === 'ready' ? undefined : last)

  const open = (row: InfoRow): void => {
    if (!openRow(row, { navigation, node, customerId, detail: held.record })) onOpen?.(row)
  }
  const info = {
    title: `${kind}信息`,
    draw: () => (
      <InfoPage
        id={node.Id}
        answer={withLiveValues(answer, live)}
        photoKind={photoKind}
        sectionsOf={sectionsOf}
        onOpen={open}
        onHistory={onHistory}
      />
    ),
  }
  const log = {
    title: '维护日志',
    draw: () => (
      <LogPage
        answer={answer}
        onOpen={open}
        sectionsOf={logSectionsOf}
        mayRead={hasOpenLog || mayReadTickets()}
      />
    ),
  }
  const usual = hasLog || mayReadLog() ? [info, log] : [info]
  const tabs = known && tabsOf ? [...tabsOf(known, open), ...usual] : usual
  return (
    <NodeFrame
      {...frame}
      name={known?.name}
      failure={held.failure}
      isLogbook={held.record?.isLogbook}
      tabs={tabsOf && !known ? [info] : tabs}
    />
  )
}
