import type { AppAction } from '@/app/core/common/actions'
import { failureTable, type FailureTable } from '@/app/core/common/failureTable'
import { isKind, type Kind } from '@/app/core/common/requests'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import {
  addLogbookCircle,
  deleteLogbookCircle,
  updateLogbookCircle,
} from '@/app/assets/data/actions/circuitActions'
import {
  addLogbookDevice,
  delLogbookDevice,
  getDeviceModels,
  manualAddDevice,
  manualUpdateDevice,
  updateLogbookDevice,
} from '@/app/assets/data/actions/deviceActions'
import {
  addLogbookPanel,
  addLogbookSwitchBox,
  delLogbookPanel,
  updateLogbookPanel,
  updateLogbookSwitchBox,
} from '@/app/assets/data/actions/panelActions'
import {
  addFloor,
  addLogbookRoom,
  delLogbookRoom,
  updateLogbookRoom,
} from '@/app/assets/data/actions/roomActions'
import { refusalOf } from './nodeFailures'

/** The service numbers these failures alike in the last three characters of the code. */
const failuresOf = (kind: string, named = kind): FailureTable =>
  failureTable(
    {
      '005': { alert: `${named}名称重复` },
      '006': { alert: `${kind}数量达到上限` },
      '007': { alert: '请移除所有子节点后重试' },
      [NO_RIGHT.code]: { alert: NO_RIGHT.text },
    },
    code => (code === NO_RIGHT.code ? code : code.slice(-3)),
  )

const ROOM_OR_FLOOR = '配电室或楼层'

const TABLES: readonly (readonly [FailureTable, readonly { readonly failed: Kind }[]])[] = [
  [failuresOf('配电室', ROOM_OR_FLOOR), [addLogbookRoom, updateLogbookRoom, delLogbookRoom]],
  [failuresOf('楼层', ROOM_OR_FLOOR), [addFloor]],
  [failuresOf('配电柜'), [addLogbookPanel, updateLogbookPanel, delLogbookPanel]],
  [failuresOf('配电箱'), [addLogbookSwitchBox, updateLogbookSwitchBox]],
  [failuresOf('设备'), [updateLogbookDevice, delLogbookDevice]],
  [failuresOf('回路'), [addLogbookCircle, updateLogbookCircle, deleteLogbookCircle]],
  [failuresOf(''), [addLogbookDevice, manualAddDevice, manualUpdateDevice, getDeviceModels]],
]

/** Why a node was not added, changed or deleted. */
export function restateNodeWrite(action: AppAction): unknown {
  const [table] =
    TABLES.find(([, writes]) => writes.some(({ failed }) => isKind(action, failed))) ?? []
  if (!table) return action.error
  const error = table.restate(action)
  // Their screen says that the models did not load.
  return isKind(action, getDeviceModels.failed) ? error : refusalOf({ ...action, error })
}
