import type { ServerTicket } from '@/app/offline/records/ticketRecords'

type Counter = 'pending' | 'doing' | 'submitted' | 'reject' | 'finish'

type SectionRule = {
  /** The status of its tickets. Those that await acceptance are together, whatever theirs is. */
  readonly holds: number | 'unaccepted'
  readonly title: string
  readonly type: string
  readonly counter?: Counter
}

/** Sections show in the order of these tables; a ticket that fits no line is not shown. */
export const WORK_ORDER_SECTIONS: readonly SectionRule[] = [
  { holds: 'unaccepted', title: '待接单', type: 'accept' },
  { holds: 5, title: '待派工', type: 'assign' },
  { holds: 1, title: '未开始', type: 'not-begin', counter: 'pending' },
  { holds: 2, title: '执行中', type: 'doing', counter: 'doing' },
  { holds: 4, title: '已提交', type: 'submit', counter: 'submitted' },
  { holds: 9, title: '已驳回', type: 'close', counter: 'reject' },
  { holds: 3, title: '已关闭', type: 'close', counter: 'finish' },
]

/** Logbook tickets number their statuses in their own way. */
export const serviceSections = (closedTitle: string): readonly SectionRule[] => [
  { holds: 1, title: '未开始', type: 'not-begin', counter: 'pending' },
  { holds: 2, title: '执行中', type: 'doing', counter: 'doing' },
  { holds: 3, title: '已提交', type: 'close', counter: 'submitted' },
  { holds: 4, title: '已驳回', type: 'submit' },
  { holds: 5, title: closedTitle, type: 'assign', counter: 'finish' },
]

export type SectionHeader = {
  readonly type: string
  readonly title: string
  readonly isFold: boolean
  readonly count: number
  /** The section of the tickets that await acceptance. */
  readonly IsDJD?: boolean
}

type Rows = readonly ServerTicket[]

/** Three lists with one entry for each section. */
export type TicketSections = {
  readonly sectionData: readonly SectionHeader[] | null
  /** Every row of a section. */
  readonly realDatas: readonly Rows[]
  /** The rows that show: none of a folded section. */
  readonly allDatas: readonly Rows[] | null
}

type StatusGroup = { readonly rule: SectionRule; readonly rows: Rows }

export const groupByStatus = (tickets: Rows, rules: readonly SectionRule[]): StatusGroup[] =>
  rules
    .map(rule => ({
      rule,
      rows: tickets.filter(({ IsDJD, Status }) => (IsDJD ? 'unaccepted' : Status) === rule.holds),
    }))
    .filter(({ rows }) => rows.length > 0)

/** What is folded among the `earlier` sections stays folded. */
export function sectionsOf(
  groups: readonly StatusGroup[],
  earlier?: TicketSections['sectionData'],
): TicketSections {
  const sectionData = groups.map(({ rule: { type, title, holds }, rows }) => ({
    type,
    title,
    isFold: earlier?.some(header => header.title === title && header.isFold) ?? false,
    count: rows.length,
    ...(holds === 'unaccepted' && { IsDJD: true }),
  }))
  const realDatas = groups.map(({ rows }) => rows)
  return {
    sectionData,
    realDatas,
    allDatas: realDatas.map((rows, index) => (sectionData[index]!.isFold ? [] : rows)),
  }
}

export type StatusCounts = Readonly<Partial<Record<Counter, number>>>

export const countsOf = (groups: readonly StatusGroup[]): StatusCounts => ({
  pending: 0,
  doing: 0,
  submitted: 0,
  finish: 0,
  ...Object.fromEntries(
    groups.flatMap(({ rule, rows }) => (rule.counter ? [[rule.counter, rows.length]] : [])),
  ),
})

/** Folds or unfolds the section at `index`. */
export function foldSection<S extends TicketSections>(
  state: S,
  { index, isFold }: { readonly index: number; readonly isFold: boolean },
): S {
  const at = <T>(list: readonly T[] | null, change: (item: T) => T) =>
    list && list.map((item, place) => (place === index ? change(item) : item))
  return {
    ...state,
    sectionData: at(state.sectionData, header => ({ ...header, isFold })),
    allDatas: at(state.allDatas, () => (isFold ? [] : (state.realDatas[index] ?? []))),
  }
}
