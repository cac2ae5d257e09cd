import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { askList, askService } from '@/app/core/net/askService'
import type { NodeRecord } from '@/app/ledger/records'
import type { LedgerParameter } from './basicInfo'

type DeviceRecord = NodeRecord & {
  /** The key of the device's parameters. */
  readonly objectId?: Id
}

export type Device = {
  readonly record: DeviceRecord
  readonly parameters: readonly LedgerParameter[]
  readonly status?: number
}

/** The badge is not worth a failure of the whole page. */
const askStatus = (deviceId: Id) =>
  askList<{ readonly deviceStatus: number }>('hierarchyInstantiation/getAssetStatus', {
    deviceId,
  }).catch(error => {
    console.warn('The state of a device did not load.', deviceId, error)
    return []
  })

async function askRecord(id: Id) {
  const record = await askService<DeviceRecord | null>('common/hierarchyDetail', { id })
  if (!record) throw new Error('The ledger does not know the device.')
  if (!record.objectId) return { record, parameters: [] }
  const answer = await askService<{
    readonly ledgerParameters?: readonly LedgerParameter[] | null
  } | null>('common/getDeviceParameters', { id: record.objectId })
  return { record, parameters: recordsIn(answer, 'ledgerParameters') }
}

export async function askDevice(id: Id): Promise<Device> {
  const [device, states] = await Promise.all([askRecord(id), askStatus(id)])
  return { ...device, status: states[0]?.deviceStatus }
}
