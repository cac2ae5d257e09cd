import dayjs from 'dayjs'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import { sameId, type Id } from '@/app/core/common/id'
import type { FilterChange } from '@/app/tickets/data/actions/filterActions'

export type FilterForm = {
  /** Days, "YYYY-MM-DD". */
  readonly ticketStartTime: string
  readonly ticketEndTime: string
  readonly ticketStrId: string
  /** Places in the form's lists, and ids, in the order of choosing. */
  readonly ticketStatus: readonly number[]
  readonly ticketTypes: readonly number[]
  /** For logbook tickets, customers. */
  readonly selectBuilds: readonly Id[]
}

export const emptyForm = (today: dayjs.Dayjs): FilterForm => ({
  ticketStartTime: today.format(TimeFormatYMD),
  ticketEndTime: today.add(1, 'month').format(TimeFormatYMD),
  ticketStrId: '',
  ticketStatus: [],
  ticketTypes: [],
  selectBuilds: [],
})

const toggle = <T extends Id>(chosen: readonly T[], value: T): readonly T[] => {
  const others = chosen.filter(each => !sameId(each, value))
  return others.length < chosen.length ? others : [...chosen, value]
}

export function editFilter(form: FilterForm, change: FilterChange): FilterForm {
  switch (change.type) {
    case 'ticketStrId':
      return { ...form, ticketStrId: change.value }
    case 'StartTime':
      return { ...form, ticketStartTime: dayjs(change.value).format(TimeFormatYMD) }
    case 'EndTime':
      return { ...form, ticketEndTime: dayjs(change.value).format(TimeFormatYMD) }
    case 'status':
      return { ...form, ticketStatus: toggle(form.ticketStatus, change.value) }
    case 'types':
      return { ...form, ticketTypes: toggle(form.ticketTypes, change.value) }
    case 'building':
      return { ...form, selectBuilds: toggle(form.selectBuilds, change.value) }
    default:
      return form
  }
}

/** By their places in the form: inspections, planned work orders and those on site. */
const TYPE_CODES = [6, 1, 4]
/** The first place is for those that await acceptance, whatever their status. */
const UNACCEPTED = 0
const STATUS_CODES = [UNACCEPTED, 1, 2, 4, 9, 3]

function workOrderParams(form: FilterForm) {
  const isAnyStatus = form.ticketStatus.length === 0
  const statuses = form.ticketStatus.filter(place => place !== UNACCEPTED)
  return {
    TicketId: form.ticketStrId.trim(),
    TicketStatus: isAnyStatus ? [1, 2, 3, 4] : statuses.map(place => STATUS_CODES[place]!),
    TicketTypes: form.ticketTypes.map(place => TYPE_CODES[place]!),
    Hierarchies: form.selectBuilds,
    StartTime: form.ticketStartTime,
    EndTime: form.ticketEndTime,
    IsDJD: isAnyStatus || form.ticketStatus.includes(UNACCEPTED),
  }
}

const serviceTicketParams = (form: FilterForm) => ({
  name: form.ticketStrId.trim(),
  startTime: form.ticketStartTime,
  endTime: form.ticketEndTime,
  status: form.ticketStatus.map(place => place + 1),
  customerIds: form.selectBuilds,
})

export type FilterParams =
  ReturnType<typeof workOrderParams> | ReturnType<typeof serviceTicketParams>

/** What the service is asked for; the page is added to it. */
export const paramsOf = (form: FilterForm, isService: boolean): FilterParams =>
  isService ? serviceTicketParams(form) : workOrderParams(form)
