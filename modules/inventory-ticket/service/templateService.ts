import { recordsOf } from '@/app/core/common/actions'
import type { Show } from '@/app/core/common/useAnswer'
import { inTime } from '@/app/core/net/inTime'
import type { DeviceTemplate, NodeTemplate } from '@/modules/inventory-ticket/device/templates'
import { DEVICE } from '@/modules/inventory-ticket/device/templates'
import type { ParameterTree } from '@/modules/inventory-ticket/device/parameterTree'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import { described, request } from './request'
import { session } from './session'

const PATH = '/bff/vyra/rest'

type Fields = { readonly groups?: readonly { readonly fields?: DeviceTemplate['fields'] }[] }

async function askParameterTree(): Promise<ParameterTree> {
  // The tree is the same for all providers, and the service knows it by this number.
  const tree = request<ParameterTree>(`${PATH}/getTemplateParametertree`, { spId: '70' })
  return recordsOf(dataOf(await described(tree)))
}

/** Hands the choices to the form that waits for them. */
let deliver: (tree: ParameterTree) => void

/**
 * Fails in time, so that the user can ask anew. On a slow line, what comes later shows all the same,
 * whichever request it answers.
 */
export const loadParameterTree = (show: Show<ParameterTree>): Promise<ParameterTree> =>
  inTime(
    new Promise((resolve, reject) => {
      deliver = tree => {
        resolve(tree)
        show(() => tree, 'ready')
      }
      askParameterTree().then(tree => deliver(tree), reject)
    }),
  )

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
 * Rejects when the customer's hierarchy has no devices, or when the service does not say what they are.
 * While it loads, a second call gets the same request, unless that has taken too long.
 */
export function loadDeviceTemplate(): Promise<DeviceTemplate> {
  if (asking) return asking
  asking = askDeviceTemplate()
  const askAnew = () => (asking = undefined)
  inTime(asking).then(askAnew, askAnew)
  return asking
}
