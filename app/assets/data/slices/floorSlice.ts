import { heldRecord } from '@/app/core/common/heldRecord'
import { loadFloor } from '@/app/assets/data/actions/roomActions'
import type { NodeReply } from '@/app/assets/data/nodeRecords'
import { nodeFailures } from './nodeFailures'

export const heldFloor = heldRecord(loadFloor, {
  idOf: ({ body }) => body.roomId,
  read: reply => ({ isLogbook: (reply as NodeReply | null)?.IsLogbook === 1 }),
  failures: nodeFailures,
})
