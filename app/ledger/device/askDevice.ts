import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Show } from '@/app/core/common/useAnswer'
import { askList, askService } from '@/app/core/net/askService'
import { askToShow } from '@/app/core/net/askToShow'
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

/** Null for a device that the ledger does not know. */
async function askRecord(id: Id): Promise<Omit<Device, 'status'> | null> {
  const record = await askService<DeviceRecord | null>('common/hierarchyDetail', { id })
  if (!record?.objectId) return record && { record, parameters: [] }
  const answer = await askService<{
    readonly ledgerParameters?: readonly LedgerParameter[] | null
  } | null>('common/getDeviceParameters', { id: record.objectId })
  return { record, parameters: recordsIn(answer, 'ledgerParameters') }
}

/** The last record shows at once, but never an old state: it would look like the present one. */
export async function askDevice(id: Id, show: Show<Device | null>): Promise<Device | null> {
  const [device, states] = await Promise.all([
    askToShow(`ledger device ${id}`, show, () => askRecord(id)),
    askStatus(id),
  ])
  return device && { ...device, status: states[0]?.deviceStatus }
}
