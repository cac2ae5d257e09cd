import { recordsOf } from '@/app/core/common/actions'
import { inTime } from '@/app/core/net/inTime'
import type { DeviceTemplate, NodeTemplate } from '@/modules/inventory-ticket/device/templates'
import { DEVICE } from '@/modules/inventory-ticket/device/templates'
import type { ParameterTree } from '@/modules/inventory-ticket/device/parameterTree'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import { resultInTime } from '@/modules/ticket-kit/service/restClient'
import { described, request } from './request'
import { session } from './session'

const PATH = '/bff/vyra/rest'

type Fields = { readonly groups?: readonly { readonly fields?: DeviceTemplate['fields'] }[] }

export async function loadParameterTree(): Promise<ParameterTree> {
  // The tree is the same for all providers, and the service knows it by this number.
  const tree = request<ParameterTree>(`${PATH}/getTemplateParametertree`, { spId: '70' })
  return recordsOf(dataOf(await described(resultInTime(tree))))
}

async function askDeviceTemplate(): Promise<DeviceTemplate> {
  const { customerId } = session.current()
  const hierarchy = await described(
    request<{ readonly datas?: readonly NodeTemplate[] }>(`${PATH}/getHierarchyTemplate`, {
      id: customerId,
      type: 'fmhc',
    }),
  )
  const template = dataOf(hierarchy)?.datas?.find(({ name }) => name === DEVICE)
  if (!template) throw new Error('The customer has no template of devices.')
  const path = `${PATH}/zt/getNodeTemplateDetial?id=${encodeURIComponent(template.id)}`
  const detail = await described(request<Fields>(path, {}, 'get'))
  const fields = dataOf(detail)?.groups?.[0]?.fields
  if (!fields) throw new Error('The template of devices has no fields.')
  return { ...template, fields }
}

let asking: Promise<DeviceTemplate> | undefined

/**
 * Rejects when the customer's hierarchy has no devices, or when the service does not say in time what
 * they are. While it loads, a second call gets the same request.
 */
export const loadDeviceTemplate = (): Promise<DeviceTemplate> =>
  (asking ??= inTime(askDeviceTemplate()).finally(() => (asking = undefined)))
