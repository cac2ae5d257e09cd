/*
 * Gathers the media entries into one gallery section; single entries stand as they are and arrays
 * are spread, so the list stays flat and follows the order written here.
 */
import type { Section } from '../entry'
import { logPhotos } from './logPhotos'
import { phoneEntries } from './phoneEntries'
import { pickerEntries } from './pickerEntries'
import { scannerEntries } from './scannerEntries'
import { signatureEntries } from './signatureEntries'
import { storedPictures } from './storedPictures'
import { ticketPictures } from './ticketPictures'
import { viewerEntries } from './viewerEntries'

export const media: Section = {
  name: 'Media',
  folder: 'app/media',
  entries: [
    storedPictures,
    logPhotos,
    ticketPictures,
    ...viewerEntries,
    ...pickerEntries,
    ...scannerEntries,
    ...signatureEntries,
    ...phoneEntries,
  ],
}
