import {
  TICKET_STATUS,
  type ServerTicket,
  type TicketLog,
} from '@/app/offline/records/ticketRecords'
import { creationText, daysText, teamsText, typeText } from '@/app/tickets/data/orderTexts'
import { mainItemsOf } from '@/app/tickets/inspection/items/itemEdits'
import { checksOf, progressOf } from '@/app/tickets/inspection/items/itemRules'
import { questionOf, shownAnswer } from '@/app/tickets/inspection/items/shownAnswer'
import { periodText } from '@/app/ui/format/periodText'
import { shownTime } from '@/app/ui/format/shownTime'
import type { Said } from './pictureLines'

const photos = (pictures?: readonly unknown[] | null): string =>
  pictures?.length ? `（图片${pictures.length}张）` : ''

function headOf(order: ServerTicket, period: string, people: string): readonly Said[] {
  const assets = order.Assets?.map(({ HierarchyName }) => HierarchyName).join('、') ?? ''
  const rejection: readonly Said[] = [
    { text: '驳回原因', as: 'heading' },
    { text: order.RejectReason ?? '', isAlarming: true },
  ]
  const said: readonly Said[] = [
    { text: order.Title ?? '', as: 'title' },
    { text: typeText(order.TicketType), as: 'note' },
    { text: assets },
    { text: period },
    { text: order.BuildingNames?.join('、') ?? '' },
    { text: people },
    ...(order.Status === TICKET_STATUS.rejected ? rejection : []),
  ]
  return said.filter(({ text }) => text !== '')
}

/** A work order with its logs, for whoever has no access to the app. */
export const repairPicture = (order: ServerTicket, logs: readonly TicketLog[]): readonly Said[] => [
  ...headOf(order, daysText(order), teamsText(order)),
  { text: '任务描述', as: 'heading' },
  { text: order.Content?.trim() ?? '' },
  { text: creationText(order), as: 'note' },
  { text: `日志(${logs.length})`, as: 'heading' },
  ...logs.flatMap(({ Content, Pictures, CreateUserName, UpdateTime }): Said[] => [
    { text: `${Content ?? ''}${photos(Pictures)}` },
    { text: `${CreateUserName ?? ''}  ${shownTime(UpdateTime, 'minute')}`, as: 'note' },
  ]),
]

/** An inspection with the checks that are unfolded. */
export function inspectionPicture(order: ServerTicket, open: ReadonlySet<number>): readonly Said[] {
  const { StartTime, EndTime, Summary, ChiefOperatorConductResult: conclusion } = order
  const period = periodText(StartTime, EndTime, ' 至 ', '至')
  const items = mainItemsOf(order.InspectionContent)
  return [
    ...headOf(order, period, order.ExecutorNames?.join('、') ?? ''),
    ...items.flatMap((item, main): Said[] => {
      const { done, all } = progressOf(item)
      return [
        { text: item.Name ?? '', as: 'heading', value: done < all ? `${done}/${all}` : '已完成' },
        ...(open.has(main) ? checksOf(item) : []).flatMap((check): Said[] => {
          const { text, isAbnormal } = shownAnswer(check, item.ValueType)
          const remark = `${check.Comment?.trim() ?? ''}${photos(check.Pictures)}`
          return [
            { text: questionOf(check, item.ValueType), value: text, isAlarming: isAbnormal },
            ...(remark ? [{ text: remark, as: 'note' } as const] : []),
          ]
        }),
      ]
    }),
    ...(Summary ? [{ text: '设备运行总结', as: 'heading' } as const, { text: Summary }] : []),
    ...(conclusion ? [{ text: '处理情况', as: 'heading' } as const, { text: conclusion }] : []),
  ]
}
