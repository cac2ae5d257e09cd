import dayjs from 'dayjs'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'

/** The last one stands for every code that is none of the others. */
export const CATEGORIES = [
  '故障跳闸',
  '长延时脱扣',
  '短延时脱扣',
  '瞬动脱扣',
  '接地故障',
  '漏电保护',
  '其他类别',
]
const OTHERS = CATEGORIES.length - 1

export const LEVEL_NAMES = ['高级', '中级', '低级']
const LEVELS = [3, 2, 1]

export type AlarmCategory = { readonly Type: string; readonly Code: Id }

/** Levels and categories are places in the lists above. */
export type FilterForm = {
  readonly start?: Date
  readonly end?: Date
  /** 0 are the active alarms, 1 the resolved ones. */
  readonly status: readonly number[]
  readonly levels: readonly number[]
  readonly categories: readonly number[]
  readonly buildings: readonly Id[]
}
export const EMPTY_FORM: FilterForm = { status: [], levels: [], categories: [], buildings: [] }

function codesOf(chosen: readonly number[], known: readonly AlarmCategory[]): string {
  const named = chosen
    .filter(place => place !== OTHERS)
    .flatMap(place => known.find(({ Type }) => Type.includes(CATEGORIES[place]!)) ?? [])
  const others = known.filter(({ Type }) => !CATEGORIES.includes(Type))
  return [...named, ...(chosen.includes(OTHERS) ? others : [])].map(({ Code }) => Code).join(',')
}

const dayOf = (date?: Date) => (date ? dayjs(date).format(TimeFormatYMD) : null)

const RESOLVED = 1

/** What the service is asked for. */
export const criteriaOf = (
  { start, end, status, levels, categories, buildings }: FilterForm,
  known: readonly AlarmCategory[],
  page: number,
) => ({
  CurrentPage: page,
  ItemsPerPage: 20,
  /** True are the resolved ones, false the others, and null all of them. */
  IsSecure: status.length === 1 ? status.includes(RESOLVED) : null,
  StartTime: dayOf(start),
  EndTime: dayOf(end),
  Level: levels.map(place => LEVELS[place]!),
  AlarmCode: codesOf(categories, known),
  HierarchyIds: buildings,
  IsCriteriaSearch: true,
  SortMode: { Field: 'AlarmTime', IsDesc: true },
})
export type Criteria = ReturnType<typeof criteriaOf>
