import type { Feature } from '../feature'
import { addAssetChecks } from './stocktaking/assetChecks'
import { addConsequences } from './stocktaking/consequences'
import { addDeviceStates } from './stocktaking/deviceStates'
import { addFoundDevices } from './stocktaking/foundDevices'
import { addTemplates } from './stocktaking/templates'

/** Stocktakings: what is there, what is lost, and what was found besides. */
export const stocktakingRoutes: Feature = (cloud, estate) => {
  addAssetChecks(cloud, estate)
  addDeviceStates(cloud, estate)
  addFoundDevices(cloud, estate)
  addConsequences(cloud, estate)
  addTemplates(cloud, estate)
}
