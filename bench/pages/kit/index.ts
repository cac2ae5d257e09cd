import { AppRegistry } from 'react-native'
import { storeAndReadDay } from './downloadedDay'
import { ListPage } from './ListPage'
import { measureList } from './measureList'
import { scrollPhotos } from './measurePhotos'
import { PhotoPage } from './PhotoPage'
import { queueAndRead } from './queueOperations'

/** What the bench asks of this page. */
export const measures = { measureList, queueAndRead, scrollPhotos, storeAndReadDay }

Object.assign(globalThis, measures)
const query = new URLSearchParams(location.search)
AppRegistry.registerComponent('kit', () => (query.has('photos') ? PhotoPage : ListPage))
AppRegistry.runApplication('kit', {
  rootTag: document.getElementById('root'),
  initialProps: { isBare: query.has('bare') },
})
