/*
 * Holds the name of a floor and whether it is a logbook, reduced from the reply.
 */
import { heldRecord } from '@/app/core/common/heldRecord'
import { loadFloor } from '@/app/assets/data/actions/roomActions'
import type { NodeReply } from '@/app/assets/data/nodeRecords'
import { nodeFailures } from './nodeFailures'

export const heldFloor = heldRecord(loadFloor, {
  idOf: ({ body }) => body.roomId,
  read(reply) {
    // An empty name becomes undefined, and only the number 1 counts as a logbook.
    const { Name, IsLogbook } = (reply ?? {}) as NodeReply
    return { name: Name || undefined, isLogbook: IsLogbook === 1 }
  },
  failures: nodeFailures,
})
