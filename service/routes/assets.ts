/*
 * Gathers the asset routes into one feature. assetRoutes hands the same cloud and estate to each
 * group in turn, so the groups work on one common estate. A group of routes is served only if it
 * is called here.
 */
import type { Feature } from '../feature'
import { addCircuits } from './assets/circuits'
import { addDevices } from './assets/devices'
import { addEdits } from './assets/edits'
import { addFieldLogs } from './assets/fieldLogs'
import { addLiveValues } from './assets/liveValues'
import { addNodeTickets } from './assets/nodeTickets'
import { addPanels } from './assets/panels'
import { addPlans } from './assets/plans'
import { addRooms } from './assets/rooms'
import { addTree } from './assets/tree'

/** The nodes of the first generation: what is known of them, and what users change. */
export const assetRoutes: Feature = (cloud, estate) => {
  addTree(cloud, estate)
  addRooms(cloud, estate)
  addPanels(cloud, estate)
  addDevices(cloud, estate)
  addCircuits(cloud, estate)
  addEdits(cloud, estate)
  addLiveValues(cloud, estate)
  addNodeTickets(cloud, estate)
  addFieldLogs(cloud, estate)
  addPlans(cloud, estate)
}
