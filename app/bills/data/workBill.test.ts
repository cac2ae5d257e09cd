import { readWorkBill, sentItems, withFullTimes, type WorkBill } from './workBill'

const ANSWER = {
  id: 7,
  planStartTime: '2026-03-05T08:30:00',
  planEndTime: 'tomorrow',
  completeTime: null,
  safetyMeasure: { safetyAcceptTime: '2026-03-05 08:10:44', safetyMeasureItems: null },
  workTicketOrderItems: [
    { orderNumber: 1, contentJson: '{"key1":"陆文斌"}' },
    null,
    { orderNumber: 2, contentJson: 'by hand' },
  ],
}

test('an answer is read alike however often, and what is unreadable stays as it came', () => {
  const bill = readWorkBill(ANSWER)
  expect(readWorkBill(bill)).toEqual(bill)
  expect(bill).toMatchObject({
    planStartTime: '2026-03-05 08:30',
    planEndTime: 'tomorrow',
    safetyMeasure: { safetyAcceptTime: '2026-03-05 08:10' },
    workTicketOrderItems: [{ contentJson: { key1: '陆文斌' } }, { contentJson: 'by hand' }],
  })
  expect(bill?.completeTime).toBeUndefined()
  expect(readWorkBill(null)).toBeUndefined()
})

test('the service gets full times, and sections as texts', () => {
  const bill: WorkBill = {
    planStartTime: '2026-03-05 08:30',
    workTicketOrderItems: [
      { orderNumber: 2, contentJson: { key1: ['陆文斌', '汤海涛'] } },
      { orderNumber: 8, contentJson: 'by hand' },
    ],
  }
  expect(withFullTimes(bill)).toMatchObject({ planStartTime: '2026-03-05 08:30:00' })
  expect(withFullTimes(bill).planEndTime).toBeUndefined()
  expect(sentItems(bill.workTicketOrderItems)).toEqual([
    { orderNumber: 2, contentJson: '{"key1":"陆文斌、汤海涛","key2":"2"}' },
    { orderNumber: 8, contentJson: 'by hand' },
  ])
  expect(sentItems(bill.workTicketOrderItems, 8)).toHaveLength(1)
})
