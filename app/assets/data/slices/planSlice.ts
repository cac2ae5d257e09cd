/*
 * Holds maintenance plans in two stores, the list of a node and the detail of a single plan. Both
 * kinds of reply pass through toPlan, which puts names in the place of codes and gives titles and
 * lists a default. The stores are then combined into one state, with the lists under `data` and
 * the details under `planDetail`.
 */
import { listIn, recordsIn } from '@/app/core/common/actions'
import { heldRecord } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { combineSlices } from '@/app/core/common/slices'
import type { TicketDocument } from '@/app/offline/records/ticketRecords'
import { loadPlanningDetail, loadPlannings } from '@/app/assets/data/actions/nodeActions'

// Work that comes again and again. The service numbers its kinds from 1 on.

const INTERVALS = [
  '单次',
  '每周',
  '每两周',
  '每月',
  '每两月',
  '每季度',
  '每年',
  '每半年',
  '每2年',
  '每5年',
]
/**
 * The place in the list is the code: the first name belongs to 1. A name put in between would
 * rename all those after it.
 */
const SYSTEMS = [
  '配电系统',
  '供电系统',
  'IT系统',
  '空调系统',
  '发电机系统',
  'UPS系统',
  '动环系统',
  '照明系统',
  '消防系统',
  'CCTV系统',
  '门禁系统',
  '其他',
  '中压变频系统',
]
const PLAN_TYPES = [
  '常规维护计划',
  '演练计划',
  '培训计划',
  '基础预防性维护计划',
  '标准预防性维护计划',
  '制造商维护计划',
]
/**
 * Codes count from 1, so 2 in INTERVALS looks at index 1 and gives '每周'. A null code looks at
 * index -1, a missing one at NaN and one that is too high past the end; each of them gives ''.
 */
const nameIn = (names: readonly string[], code?: Id | null): string => names[Number(code) - 1] ?? ''

/**
 * Status may come as text or number, since toPlan compares it through Number. A task without a
 * status counts as unfinished.
 */
const FINISHED = 3

type TaskReply = {
  readonly Id: Id
  readonly PlanDateTime: string
  /** Empty until somebody creates a work order for the task. */
  readonly TicketId?: Id | null
  readonly Status?: Id | null
}
type PlanAsset = { readonly HierarchyId: Id; readonly HierarchyName: string }

type PlanReply = {
  readonly Id: Id
  readonly Title?: string | null
  readonly Content?: string | null
  readonly Intervals?: Id | null
  readonly SysClass?: Id | null
  readonly PlanType?: Id | null
  readonly AssetNames?: readonly string[] | null
  readonly BuildingNames?: readonly string[] | null
  readonly StartDateTime?: string | null
  readonly EndDateTime?: string | null
  readonly CreateDateTime?: string | null
  readonly CreateUserName?: string | null
  readonly Documents?: readonly TicketDocument[] | null
  readonly AssetMaintains?: readonly PlanAsset[] | null
  readonly MaintainTasks?: readonly TaskReply[] | null
}

/** A plan, with names in the place of its codes. A code without a name leaves its field empty. */
const toPlan = (plan: PlanReply) => ({
  ...plan,
  Title: plan.Title ?? '',
  Content: plan.Content ?? '',
  Intervals: nameIn(INTERVALS, plan.Intervals),
  SysClass: nameIn(SYSTEMS, plan.SysClass),
  PlanType: nameIn(PLAN_TYPES, plan.PlanType),
  AssetNames: listIn(plan, 'AssetNames').filter(Boolean),
  BuildingNames: listIn(plan, 'BuildingNames').filter(Boolean),
  Documents: recordsIn(plan, 'Documents').filter(({ DocumentName }) => DocumentName),
  AssetMaintains: recordsIn(plan, 'AssetMaintains'),
  MaintainTasks: recordsIn(plan, 'MaintainTasks').map(task => ({
    ...task,
    Finish: Number(task.Status) === FINISHED,
  })),
})
/**
 * Taken from toPlan, so a field that is changed there changes here by itself.
 */
export type MaintenancePlan = ReturnType<typeof toPlan>
export type MaintainTask = MaintenancePlan['MaintainTasks'][number]

type ListReply = { readonly Items?: readonly PlanReply[] | null } | null

/** The plans in progress of one node. */
export const heldPlans = heldRecord(loadPlannings, {
  // The list is held under the first node id of the request, so it has to be looked up by that
  // one.
  idOf: ({ body }) => body.HierarchyIds[0],
  read: reply => recordsIn(reply as ListReply, 'Items').map(toPlan),
})

export const heldPlan = heldRecord(loadPlanningDetail, {
  idOf: ({ data }) => data.planId,
  read: reply => (reply ? toPlan(reply as PlanReply) : undefined),
})

export const plans = combineSlices({ data: heldPlans.slice, planDetail: heldPlan.slice })
