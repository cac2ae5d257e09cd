import type { Feature } from '../../feature'
import { addBucketChanges } from './tasksBuckets'
import { addPatrols } from './tasksPatrols'

/** Work at the plant that has screens. */
export const plantTaskRoutes: Feature = (cloud, estate) => {
  addBucketChanges(cloud, estate)
  addPatrols(cloud, estate)
}
