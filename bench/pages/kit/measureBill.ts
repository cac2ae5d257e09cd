import { find, press, SETTLING, typeInto, until, wait } from './measureOrder'

const FIELD = 'bills.work.GZNR'

/** Opening a work bill with 100 steps, until it can be read and until it is whole; writing in it. */
export async function measureBill() {
  const open = await press('show.bill', FIELD)
  const shownAt = performance.now()
  await until(() => find('bills.measure.99'))
  const whole = open + performance.now() - shownAt
  await wait(SETTLING)
  return { open, whole, type: await typeInto(find(FIELD) as HTMLInputElement) }
}
