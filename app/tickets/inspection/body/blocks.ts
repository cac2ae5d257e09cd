import { nextOfInspection, type OrderRights } from '@/app/tickets/detail/body/nextButtons'
import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'

const { notStarted, executing, closed, submitted, rejected } = TICKET_STATUS

export type TextBlock = {
  readonly title: string
  readonly text: string
  readonly tag?: string
  /** With a placeholder, the user can write. */
  readonly placeholder?: string
}

/** The summary, which the inspectors write. Null if there is none to read or to write. */
export function summaryBlock(order: ServerTicket, { mayExecute }: OrderRights): TextBlock | null {
  const { Status, Summary } = order
  const block = { title: '设备运行总结', text: Summary ?? '' }
  const isOpen = Status === notStarted || Status === executing || Status === rejected
  if (isOpen && mayExecute) return { ...block, tag: '（必填）', placeholder: '请输入设备运行总结' }
  if (Status === submitted) return { ...block, tag: '（必填）' }
  return (isOpen || Status === closed) && Summary ? block : null
}

/** What was done about the findings, which the approver writes. Null as above. */
export function conclusionBlock(order: ServerTicket, rights: OrderRights): TextBlock | null {
  const { Status, ChiefOperatorConductResult: text = '' } = order
  const block = { title: '处理情况', text: text ?? '' }
  if (nextOfInspection(order, rights) === 'approve')
    return { ...block, tag: '（选填）', placeholder: '请输入处理情况' }
  return (Status === submitted || Status === closed) && text ? block : null
}

export type SignatureBlock = {
  /** 0 the inspection engineer's, 1 the duty chief's. */
  readonly type: 0 | 1
  readonly title: string
  readonly tag?: string
  readonly picture?: string
}

/** The signatures that are there, and those that can be given now. */
export function signatureBlocks(order: ServerTicket): readonly SignatureBlock[] {
  const { Status, SignFilePath, ChiefOperatorSignFilePath } = order
  if (Status === undefined || ![executing, closed, submitted, rejected].includes(Status as 2))
    return []
  const tag = Status === closed ? undefined : '（选填）'
  const isWorked = Status === executing || Status === rejected
  const engineer = { type: 0, title: '巡检工程师签字', tag, picture: SignFilePath } as const
  const chief = { type: 1, title: '值班长签字', tag, picture: ChiefOperatorSignFilePath } as const
  return [
    ...(isWorked || SignFilePath ? [engineer] : []),
    ...(Status === submitted || (Status === closed && ChiefOperatorSignFilePath) ? [chief] : []),
  ]
}
