import type { BillPerson } from '@/app/bills/data/billLists'

const COMMANDER = '发令人'

const namesOf = (persons: readonly BillPerson[] = [], givesOrders: boolean) =>
  persons
    .filter(({ workerType }) => (workerType === COMMANDER) === givesOrders)
    .map(({ workerName }) => workerName)

export const commandersOf = (persons?: readonly BillPerson[]) => namesOf(persons, true)
/** Everybody else receives orders, works and checks. */
export const workersOf = (persons?: readonly BillPerson[]) => namesOf(persons, false)
