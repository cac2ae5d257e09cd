import { act, fireEvent, screen } from '@testing-library/react-native'
import type { WorkBill } from '@/app/bills/data/workBill'
import { getJobBillById, updateJobBillOrder } from '@/app/bills/data/workRequests'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { JobBillPage } from './JobBillPage'
import { withEdits } from './workEdits'

const EXECUTOR = { Id: 1, PrivilegeCodes: { customer_display: ['7110'] } }
const SAFE: WorkBill & { readonly id: number } = {
  id: 7,
  safetyMeasure: {
    safetyMeasureItems: [
      { orderNumber: 1, stepGroup: 'A', action: '断开', content: '断路器', operateStatus: 2 },
    ],
    safetyDutyUserSign: 'a',
    safetyPermitDutyUserSign: 'b',
  },
}

const settle = (work: () => unknown) => act(async () => void work())
const press = (text: string) => settle(() => fireEvent.press(screen.getByText(text)))
const remark = () => screen.getByTestId('bills.work.REMARK')

test('a save keeps what others have signed, and a failed one what was typed', async () => {
  const { answer, fail } = renderWithStore(props => <JobBillPage {...props} billId={7} />, {
    user: EXECUTOR,
  })
  await settle(() => answer(getJobBillById(7), SAFE))
  await press('编辑')
  await settle(() => fireEvent.changeText(remark(), 'rain '))
  expect(remark().props.value).toBe('rain ')

  await press('保存')
  const theirs = withEdits(SAFE, { '1.key1': '陆文斌' })
  await settle(() => answer(getJobBillById(7), theirs))
  const sent = { ...theirs, id: 7, content: 'rain' }
  await settle(() => fail(updateJobBillOrder(sent)))
  expect(remark().props.value).toBe('rain ')

  await press('保存')
  await settle(() => answer(getJobBillById(7), theirs))
  await settle(() => answer(updateJobBillOrder(sent), false))
  expect(screen.queryByTestId('bills.work.REMARK')).toBeNull()
  expect(screen.getByText('rain')).toBeVisible()
  expect(screen.getByText('陆文斌')).toBeVisible()
})

test('a bill that others take further is not saved over', async () => {
  const { answer, waiting } = renderWithStore(props => <JobBillPage {...props} billId={7} />, {
    user: EXECUTOR,
  })
  await settle(() => answer(getJobBillById(7), SAFE))
  await press('编辑')
  await settle(() => fireEvent.changeText(remark(), 'rain'))
  await press('保存')
  await settle(() => answer(getJobBillById(7), { ...SAFE, executionResult: 1 }))
  expect(waiting()).toEqual([])
  expect(screen.getByText('不合格')).toBeVisible()
  expect(screen.queryByText('rain')).toBeNull()
})
