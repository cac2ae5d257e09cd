/*
 * Puts the count of a store into a gallery section of its own; the steps and their state are all
 * left to `StoreCount`.
 */
import type { Entry, Section } from '../entry'
import { Page } from '../samples'
import { StoreCount } from './storeCount'

const entries: readonly Entry[] = [
  {
    name: 'A count of the store',
    about: 'From its start to the last spare part. Log in on the app’s own page first.',
    states: () => (
      <Page>
        <StoreCount />
      </Page>
    ),
  },
]

export const plantopsStores: Section = {
  name: 'Plant stores',
  folder: 'app/plantops/stores',
  entries,
}
