import type { Id } from '@/app/core/common/id'
import { event, loads, writes } from '@/app/core/common/requests'

type PageBody = { readonly pageIndex: number; readonly pageSize?: number }

export const loadNotices = loads('NOTIFY_LOAD', (body: PageBody) => ({
  url: '/ticketapi/v1/message/list',
  body,
}))

export const markNoticeRead = writes('NOTIFY_UPDATE_UNREAD', (id: Id) => ({
  url: '/ticketapi/v1/message/unread',
  body: { id },
}))

export const firstPage = event('NOTIFY_FIRSTPAGE')
export const nextPage = event('NOTIFY_NEXTPAGE')
