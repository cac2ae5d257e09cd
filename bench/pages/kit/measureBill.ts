import { find, press, SETTLING, typeInto, wait } from './measureOrder'

/** Opening a work bill with 100 steps, and writing in it. */
export async function measureBill() {
  const open = await press('show.bill', 'bills.measure.0')
  await wait(SETTLING)
  return { open, type: await typeInto(find('bills.work.GZNR') as HTMLInputElement) }
}
