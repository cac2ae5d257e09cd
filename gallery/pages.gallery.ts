/** Takes the place of `pages` in the build that the journeys through the gallery walk in. */
export const pages = { '/gallery': () => import('./open') }
