import type { Feature } from '../feature'
import { addMeasurements } from './ledger/measurements'
import { addNodeRecords } from './ledger/nodeRecords'

/** The ledger of sites, rooms and devices: what they are, and what is measured there. */
export const ledgerRoutes: Feature = (cloud, estate) => {
  addNodeRecords(cloud, estate)
  addMeasurements(cloud, estate)
}
