import { loadPlanningDetail, loadPlannings } from '@/app/assets/data/actions/nodeActions'
import { heldPlan, heldPlans, plans } from '@/app/assets/data/slices/planSlice'
import { testRun } from '@/app/core/testing/testRun'
import { linkOf, validityOf } from './planRules'

test('codes become names, and those without a name become nothing', () => {
  const { ask, state } = testRun(plans)
  ask(loadPlannings(1, 7)).answer({ Items: [{ Intervals: 3 }, { Intervals: 11 }] })
  const listed = heldPlans.of(state().data, 7).record
  expect(listed?.map(({ Intervals }) => Intervals)).toEqual(['每两周', ''])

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
  expect(held.MaintainTasks.map(task => linkOf(task, false))).toEqual(['查看工单', undefined])
  expect(validityOf(held)).toBe('2026-03-01 每半年')
  expect(validityOf({ ...held, EndDateTime: '2027-03-01' })).toBe('2026-03-01 至 2027-03-01 每半年')
})
