/*
 * Loads the detail of a circuit and turns the service's reply into the record that the rest of the
 * app reads. heldCircuit keeps that record for the requested circuit id, and circuitSections cuts
 * it into sections for documents, statistics and parents.
 */
import { heldRecord } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { loadCircuitDetail } from '@/app/assets/data/actions/circuitActions'
import {
  documentSection,
  parentSection,
  statisticRows,
  toNodeDetail,
  type InfoRow,
  type InfoSection,
  type NodeDetail,
} from '@/app/assets/data/infoRows'
import type { NodeReply } from '@/app/assets/data/nodeRecords'
import { nodeFailures } from './nodeFailures'

type CircuitReply = NodeReply & {
  readonly GatewayUniqueId?: Id | null
  readonly NetworkType?: number | null
  readonly IsAsset?: boolean | null
}

export type CircuitDetail = NodeDetail & {
  readonly statistics: readonly InfoRow[]
  /** The gateway that knows the circuit's live values. */
  readonly gid?: Id
  /** Whether the gateway sends values every few seconds; undefined where nobody has said it. */
  readonly hasHighTraffic?: boolean
}

/** Devices number this the other way round. */
const LOW_TRAFFIC = 1

/**
 * The fields after the spread win over those of toNodeDetail, so IsAsset alone decides isLogbook.
 * NetworkType 1 makes hasHighTraffic false and 2 makes it true, while null and 0 both leave it
 * undefined.
 */
const toCircuit = (reply: CircuitReply): CircuitDetail => ({
  ...toNodeDetail(reply),
  isLogbook: Boolean(reply.IsAsset),
  statistics: statisticRows(reply),
  gid: reply.GatewayUniqueId ?? undefined,
  hasHighTraffic: reply.NetworkType ? Number(reply.NetworkType) !== LOW_TRAFFIC : undefined,
})

export const circuitSections = (circuit: CircuitDetail): readonly InfoSection[] => [
  documentSection(circuit),
  { key: 'statistics', title: '统计信息', data: circuit.statistics },
  parentSection(circuit, ['room', 'panel']),
]

export const heldCircuit = heldRecord(loadCircuitDetail, {
  idOf: ({ data }) => data.circuitId,
  // An empty reply gives no record at all, not one with empty fields.
  read: reply => (reply ? toCircuit(reply as CircuitReply) : undefined),
  failures: nodeFailures,
})
