import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import { sameId } from '@/app/core/common/id'
import {
  changeCircuitRiskDate,
  loadCircuitRiskHistoryData,
} from '@/app/assets/data/actions/circuitActions'
import { forgottenWhenLeft } from './nodeClauses'

type CircuitRisk = {
  /** The day that the user has chosen. */
  readonly riskDate?: string
  /** As the service sent it. */
  readonly riskData?: unknown
}

const NO_RISK: Held<CircuitRisk> = { status: 'idle' }

/** How much a circuit was at risk. No screen shows it yet. */
export const heldRisk = heldRecord(
  loadCircuitRiskHistoryData,
  {
    idOf: ({ data }) => data.circuitId,
    read: (riskData, _, before?: CircuitRisk): CircuitRisk => ({ ...before, riskData }),
  },
  on => [
    forgottenWhenLeft(on),
    // The day can be chosen before anything has loaded.
    on(changeCircuitRiskDate, (state: Held<CircuitRisk>, { circuitId: id, date: riskDate }) => {
      const held = sameId(id, state.id) ? state : NO_RISK
      return { ...held, id, record: { ...held.record, riskDate } }
    }),
  ],
)
