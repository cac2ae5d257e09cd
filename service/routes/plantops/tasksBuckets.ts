/*
 * A task moves from FORE_EXECUTE to EXECUTEING, when its operator and confirmer are named, and
 * then to FINISHED, when the new bucket is recorded. Each step has its own edit route that checks
 * the current status first. The list and detail routes read the same objects that the edits change
 * in place. The status texts are compared exactly as spelled here.
 */
import dayjs from 'dayjs'
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { bucketChangesOf, type BucketChange } from '../../estate/plantops/bucketChanges'
import { executorsAt } from '../../estate/people'
import { customersAsked, need, refuse, type Feature } from '../../feature'
import { answer } from '../../replies'

/**
 * Pages count from 1. An empty qrCode or a missing deviceName leaves that filter off.
 */
type ListInput = {
  readonly pageItem: { readonly page: number; readonly pageSize: number }
  readonly status: string
  readonly qrCode: string
  readonly deviceName?: string
}
/**
 * With flow true an edit only saves its values; with flow false it also moves the task to the next
 * status.
 */
type Edit = { readonly id: number; readonly flow: boolean; readonly timeDate: string }
type Persons = Edit & Pick<BucketChange, 'operator' | 'operatorId' | 'confirm' | 'confirmId'>
type Bucket = Edit & {
  readonly serialNo: string
  readonly remark: string
  readonly actualEndTime: string
}

const EDIT = { id: NUMBER, flow: { type: 'boolean' }, timeDate: TEXT }
const LIST = {
  pageItem: {
    type: 'object',
    required: ['page', 'pageSize'],
    properties: { page: NUMBER, pageSize: NUMBER },
  },
  status: TEXT,
  qrCode: TEXT,
}

/** The code at a unit is an address that names the device. */
const deviceIn = (qrCode: string) => Number(/deviceid=(\d+)/.exec(qrCode)?.[1])

/** The changes of acid buckets, from the list to the new bucket. */
export const addBucketChanges: Feature = (cloud, estate) => {
  const changes = (request: Parameters<typeof customersAsked>[0]) =>
    customersAsked(request).flatMap(id => bucketChangesOf(estate, id))
  // The id is a number in a body but text in a path, so it is converted before comparing. Tasks of
  // customers not asked for are not found.
  const find = (request: Parameters<typeof customersAsked>[0], id: number | string) => {
    const change = changes(request).find(each => each.id === Number(id))
    if (!change) throw refuse(404, 'There is no such task.')
    return change
  }

  cloud.post<{ Body: ListInput }>(
    '/zizu/api/bucket/change/list',
    { schema: bodyOf(LIST, { deviceName: TEXT }) },
    request => {
      const { pageItem, status, qrCode, deviceName = '' } = request.body
      const { page, pageSize } = pageItem
      // A change without a deviceName is left out even when no name is searched for, because the
      // optional call then gives undefined. A code without "deviceid=" yields NaN, which equals no
      // id, so the list is empty. Sorting compares the planned times as text.
      const found = changes(request)
        .filter(change => change.status === status && change.deviceName?.includes(deviceName))
        .filter(change => !qrCode || change.deviceId === deviceIn(qrCode))
        .sort((a, b) => a.planChangeTime.localeCompare(b.planChangeTime))
      // Page 2 with a size of 20 takes the entries at index 20 to 39; a page past the end is
      // empty.
      return answer({ data: found.slice((page - 1) * pageSize, page * pageSize), page })
    },
  )

  cloud.get<{ Params: { id: string } }>('/zizu/api/bucket/change/detail/:id', request =>
    answer(find(request, request.params.id)),
  )

  cloud.post<{ Body: Persons }>(
    '/zizu/api/bucket/change/edit/foreExecute',
    { schema: bodyOf({ ...EDIT, operator: TEXT, operatorId: ID, confirm: TEXT, confirmId: ID }) },
    request => {
      const { id, flow, timeDate, operator, operatorId, confirm, confirmId } = request.body
      const change = find(request, id)
      // Once the task has started, its operator and confirmer can no longer be changed here.
      need(change.status === 'FORE_EXECUTE', '30', '任务已开始，请刷新列表')
      Object.assign(change, { operator, confirm })
      // The ids may arrive as text. They must be stored as numbers because the next step looks for
      // user.id with includes, which would not match "7" with 7.
      Object.assign(change, { operatorId: Number(operatorId), confirmId: Number(confirmId) })
      // The start time is the one the request gives, not the server's clock, and it is stored only
      // when the task really starts.
      if (!flow) Object.assign(change, { status: 'EXECUTEING', actualStartTime: timeDate })
      return answer(true)
    },
  )

  cloud.post<{ Body: Bucket }>(
    '/zizu/api/bucket/change/edit/executeing',
    { schema: bodyOf({ ...EDIT, serialNo: TEXT, remark: TEXT, actualEndTime: TEXT }) },
    request => {
      const { id, flow, serialNo, remark, actualEndTime } = request.body
      const change = find(request, id)
      const { user } = request
      need(change.status === 'EXECUTEING', '31', '任务不在执行中')
      // Either of the two people named in the step before may record the bucket. The status is
      // checked first, so a task in another state is refused with 31 whoever asks.
      need(
        [change.operatorId, change.confirmId].includes(user.id),
        '32',
        '您不是该任务的操作人或确认人',
      )
      // Only finishing needs a readable end time; a mere save may send an empty text, and its end
      // time is not stored.
      need(flow || dayjs(actualEndTime).isValid(), '33', '缺少结束时间')
      Object.assign(change, { serialNo, remark })
      if (!flow) Object.assign(change, { status: 'FINISHED', actualEndTime })
      return answer(true)
    },
  )

  cloud.get('/zizu/api/mobile/user/QH/getOrgUsers', request => {
    const people = customersAsked(request).flatMap(id => executorsAt(estate.users, id))
    // The Set removes people who turn up under several customers, provided they are the same
    // objects.
    return answer([...new Set(people)].map(({ id, realName }) => ({ userId: id, realName })))
  })
}
