import dayjs from 'dayjs'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import type { FilterForm } from '@/app/tickets/data/actions/filterActions'

export const emptyForm = (today: dayjs.Dayjs): FilterForm => ({
  ticketStartTime: today.format(TimeFormatYMD),
  ticketEndTime: today.add(1, 'month').format(TimeFormatYMD),
  ticketStrId: '',
  ticketStatus: [],
  ticketTypes: [],
  selectBuilds: [],
})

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
