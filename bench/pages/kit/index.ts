import { AppRegistry } from 'react-native'
import { storeAndReadDay } from './downloadedDay'
import { ChartPage } from './ChartPage'
import { ListPage } from './ListPage'
import { measureChart } from './measureChart'
import { measureList } from './measureList'
import { scrollPhotos } from './measurePhotos'
import { measureTicketDay } from './measureTicketDay'
import { measureTree } from './measureTree'
import { PhotoPage } from './PhotoPage'
import { queueAndRead } from './queueOperations'
import { TicketDayPage } from './TicketDayPage'
import { TreePage } from './TreePage'

/** What the bench asks of this page. */
export const measures = {
  measureChart,
  measureList,
  measureTicketDay,
  measureTree,
  queueAndRead,
  scrollPhotos,
  storeAndReadDay,
}

Object.assign(globalThis, measures)
const query = new URLSearchParams(location.search)
const pages = { photos: PhotoPage, chart: ChartPage, tickets: TicketDayPage, tree: TreePage }
const shown = Object.entries(pages).find(([name]) => query.has(name))
AppRegistry.registerComponent('kit', () => shown?.[1] ?? ListPage)
AppRegistry.runApplication('kit', {
  rootTag: document.getElementById('root'),
  initialProps: { isBare: query.has('bare') },
})
