/*
 * Builds the two requests for a customer's asset figures, both over the present day. The customer
 * id goes beside the body too, where the reducer reads it from the actions.
 */
import dayjs from 'dayjs'
import { TimeFormatYMDHMS } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import { loads } from '@/app/core/common/requests'

function today() {
  // One reading of the clock gives both ends, so they can't fall on different days at midnight.
  const now = dayjs()
  return {
    startTime: now.startOf('day').format(TimeFormatYMDHMS),
    endTime: now.endOf('day').format(TimeFormatYMDHMS),
  }
}

export const loadAssetCount = loads('HOME_COUNNT', (customerId: Id) => ({
  url: '/bff/zt/rest/asset/count',
  body: { customerId, ...today() },
  customerId,
  isQuiet: true,
}))

export const loadRunStatus = loads('HOME_STATUS', (customerId: Id) => ({
  url: '/bff/zt/rest/asset/status',
  body: { customerId, ...today() },
  customerId,
  isQuiet: true,
}))
