/*
 * Feeds made-up answers to the plan slice and checks the plan rules on what it then holds: names
 * in place of codes, finished tasks, the validity text and the match between tasks and work
 * orders.
 */
import { loadPlanningDetail, loadPlannings } from '@/app/assets/data/actions/nodeActions'
import { heldPlan, heldPlans, plans } from '@/app/assets/data/slices/planSlice'
import { testRun } from '@/app/core/testing/testRun'
import { linkOf, validityOf, withOrders } from './planRules'

test('codes become names, and those without a name become nothing', () => {
  const { ask, state } = testRun(plans)
  // Interval 3 has a name, while 11 has none and becomes an empty text.
  ask(loadPlannings(1, 7)).answer({ Items: [{ Intervals: 3 }, { Intervals: 11 }] })
  const listed = heldPlans.of(state().data, 7).record
  expect(listed?.map(({ Intervals }) => Intervals)).toEqual(['每两周', ''])

  // The status comes once as a text and once as a number; the first task counts as finished, the
  // second does not.
  const tasks = [
    { Id: 1, Status: '3', TicketId: 5 },
    { Id: 2, Status: 4 },
  ]
  const codes = { PlanType: 4, SysClass: 6, Intervals: 8 }
  const plan = { ...codes, MaintainTasks: tasks, StartDateTime: '2026-03-01T08:00:00' }
  ask(loadPlanningDetail(9)).answer(plan)
  const held = heldPlan.of(state().planDetail, 9).record!
  expect(held).toMatchObject({ PlanType: '基础预防性维护计划', SysClass: 'UPS系统' })
  expect(held.MaintainTasks.map(({ Finish }) => Finish)).toEqual([true, false])
  // Without the right to create, only the task that has a work order leads anywhere.
  expect(held.MaintainTasks.map(task => linkOf(task, false))).toEqual(['查看工单', undefined])
  expect(validityOf(held)).toBe('2026-03-01 每半年')
  expect(validityOf({ ...held, EndDateTime: '2027-03-01' })).toBe('2026-03-01 至 2027-03-01 每半年')
})

test('a task knows the work order that was made for it, and no other', () => {
  const { ask, state } = testRun(plans)
  const AssetMaintains = [{ HierarchyId: 31 }, { HierarchyId: 32 }]
  const MaintainTasks = ['2026-03-01', '2026-06-01'].map((PlanDateTime, Id) => ({
    Id,
    PlanDateTime,
  }))
  ask(loadPlanningDetail(9)).answer({ Content: 'Clean it.', AssetMaintains, MaintainTasks })
  const plan = heldPlan.of(state().planDetail, 9).record!
  // The reversed assets and the longer content must not hinder the match.
  const order = { Assets: [...AssetMaintains].reverse(), Content: 'Clean it. Take the ladder.' }
  // The first order covers one of the two assets and the second has another content. They stand
  // before the right one because the first match wins, so a looser rule would answer 1 or 2
  // instead of 3.
  const orders = [
    { ...order, Id: 1, StartTime: '2026-03-01 09:00:00', Assets: [{ HierarchyId: 31 }] },
    { ...order, Id: 2, StartTime: '2026-03-01 09:00:00', Content: 'Count it.' },
    { ...order, Id: 3, StartTime: '2026-03-01 09:00:00' },
  ]
  const { MaintainTasks: tasks } = withOrders(plan, orders)
  // The task in June stays without an order, as all three start in March.
  expect(tasks.map(({ TicketId }) => TicketId)).toEqual([3, undefined])
})
