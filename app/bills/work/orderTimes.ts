import dayjs from 'dayjs'
import type { WorkBill } from '@/app/bills/data/workBill'
import { jobBillKeys, valueAt, type ItemKey } from './jobBillKeys'

type TimeKey = 'JH_START' | 'JH_END' | 'XK_TIME' | 'BD_TIME' | 'YQ_TIME' | 'ZJ_TIME'

const timesOf = (bill: WorkBill) => {
  const at = (key: TimeKey) => valueAt(bill, jobBillKeys[key]) as string | undefined
  return {
    received: bill.safetyMeasure?.safetyAcceptTime,
    planEnd: bill.planEndTime,
    begin: at('XK_TIME'),
    change: at('BD_TIME'),
    extension: at('YQ_TIME'),
    end: at('ZJ_TIME'),
  }
}

/** A time that is missing is no mistake yet. */
const isNotAfter = (time?: string, earlier?: string): boolean =>
  Boolean(time && earlier) && !dayjs(time).isAfter(earlier)

export const PLAN_ENDS_TOO_EARLY = '计划结束时间不能早于计划开始时间'
export const endsBeforeItBegins = ({ planStartTime, planEndTime }: WorkBill): boolean =>
  dayjs(planEndTime).isBefore(planStartTime)

/** The first time that is out of order, in words for the user. */
export function wrongTime(bill: WorkBill): string | undefined {
  const { received, planEnd, begin, change, extension, end } = timesOf(bill)
  if (isNotAfter(begin, received)) return '许可开始时间不能早于等于收到工作票的时间'
  if (isNotAfter(change, begin)) return '工作负责人变更时间不能早于等于许可开始时间'
  if (isNotAfter(extension, planEnd)) return '工作票延期时间不能早于等于结束时间'
  if (isNotAfter(end, change)) return '工作终结时间不能早于等于工作负责人变更时间'
  if (isNotAfter(end, begin)) return '工作终结时间不能早于等于许可开始时间'
  return undefined
}

/** The earliest time that can be chosen for an item; undefined where any can. */
export function earliestFor(key: ItemKey, bill: WorkBill): Date | undefined {
  const { received, planEnd, begin, change } = timesOf(bill)
  const after = (time?: string) => dayjs(time).add(1, 'minute').toDate()
  switch (key) {
    case 'XK_TIME':
      return after(received)
    case 'BD_TIME':
      return after(begin)
    case 'YQ_TIME':
      return after(planEnd)
    case 'ZJ_TIME':
      return change || begin ? after(change || begin) : undefined
    default:
      return undefined
  }
}
