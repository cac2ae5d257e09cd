import type { Id } from '@/app/core/common/id'
import { listIn } from '@/app/core/common/actions'
import type { Show } from '@/app/core/common/useAnswer'
import { askToShow } from '@/app/core/net/askToShow'
import { defaultFetch } from '@/app/core/net/networkClient'
import type { CommandBill, SubstationCircuit } from './billRecords'

// What the bills offer to choose from. Each page asks by itself, for its own bill's substation.

const ask = <T>(path: string, body: object = {}) =>
  defaultFetch<T | null>({ url: `/ticketapi/v1/${path}`, verb: 'post', body })

async function askList<T>(path: string, body?: object): Promise<readonly T[]> {
  const answer = await ask<unknown>(path, body)
  return Array.isArray(answer) ? answer : []
}

type ShowList<T> = Show<readonly T[]>

/**
 * The last list shows while a weak line brings the new one. Not for circuits and steps, which are
 * switched by, nor for what others may have taken.
 */
const showList = <T>(path: string, show: ShowList<T>, body?: object) =>
  askToShow(path, show, () => askList<T>(path, body))

const segment = (id: Id) => encodeURIComponent(id)

export type BillPerson = {
  readonly workerName: string
  /** "发令人" for those who may give orders. */
  readonly workerType?: string | null
  readonly workerTeam?: string | null
}

export const loadPersonData = (hierarchyId: Id, show: ShowList<BillPerson>) =>
  showList(`template/listPersonnel/${segment(hierarchyId)}`, show, { hierarchyId })

export type SubstationRoom = {
  readonly id: Id
  readonly name: string
  readonly children?: readonly SubstationCircuit[] | null
}

export const loadSubstationAsset = (hierarchyId: Id) =>
  askList<SubstationRoom>('hierarchy/listRoomAndCircuitHierarchy', { hierarchyId })

type Substation = { readonly id: Id; readonly name: string }

export const getSubstationList = (show: ShowList<Substation>) =>
  showList('hierarchy/listSubstationHierarchy', show)

/** Circuits of a work bill that have no operation bill yet, by what is to be done with them. */
export type UnboundCircuits = {
  readonly powerDown: readonly SubstationCircuit[]
  readonly powerUp: readonly SubstationCircuit[]
}

export async function loadUnbindAssets(workId: Id): Promise<UnboundCircuits> {
  const answer = await ask<UnboundCircuits>('work/listUnboundHierarchyId', { id: workId })
  return { powerDown: listIn(answer, 'powerDown'), powerUp: listIn(answer, 'powerUp') }
}

export type BillTemplate = { readonly templateId: Id; readonly name: string }

const templates = (kind: 1 | 2) => (customerId: Id, show: ShowList<BillTemplate>) =>
  showList(`template/listTicketTemplateByType/${segment(customerId)}/${kind}`, show)
export const loadOperateBillTemplates = templates(1)
export const listJobBillTplList = templates(2)

export type OperationTemplateStep = {
  readonly order: number
  readonly action: string
  readonly operationContent: string
}

export const loadOperateBillSteps = (templateId: Id) =>
  askList<OperationTemplateStep>(`template/operationTemplateInfo/${segment(templateId)}`)

export type WorkTemplateMeasure = {
  /** The group of the step. */
  readonly safetyMeasures: string
  readonly action: string
  readonly operationContent: string
}

export const getJobBillTplInfo = (templateId: Id) =>
  askList<WorkTemplateMeasure>(`template/workTemplateInfo/${segment(templateId)}`)

/** A command bill as the lists have it. */
export type CommandBillRow = Pick<
  CommandBill,
  'code' | 'operationType' | 'circuitName' | 'circuitSerialNumber' | 'createdTime'
> & { readonly id: Id }

async function askCommandBills(path: string, body: object) {
  const answer = await ask<{ Items?: readonly CommandBillRow[] | null; PageCount?: number | null }>(
    `ticket/list/commandticket${path}`,
    body,
  )
  return {
    bills: listIn(answer, 'Items') as readonly CommandBillRow[],
    pages: answer?.PageCount ?? 0,
  }
}

const UNBOUND_PAGE = 10

/** Command bills that can still be linked to the work bill, page by page from 1 on. */
export const loadUnbindBill = (workTicketId: Id, pageIndex: number) =>
  askCommandBills('/unbindworkticket', { pageIndex, pageSize: UNBOUND_PAGE, workTicketId })

export const loadCommandBills = (CurrentPage: number) =>
  askCommandBills('', { CurrentPage, ItemsPerPage: 20 })

/** Answers the storage key of the signature, which comes as a JPEG in Base64. */
export async function uploadBillSign(fileContent: string): Promise<string> {
  const key = await ask<unknown>('template/upload', { fileName: 'bill_sign', fileContent })
  if (typeof key !== 'string') throw new Error('The service has stored no signature.')
  return key
}
