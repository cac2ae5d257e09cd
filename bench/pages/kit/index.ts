/*
 * Starts the bench page: loads the fonts, puts the measuring functions on the global object and
 * runs the one page that the address asks for. The measures find their elements by test id, so
 * each needs its matching page on screen.
 */
import { AppRegistry } from 'react-native'
import { loadFonts } from '@/platform/fonts'
import { storeAndReadDay } from './downloadedDay'
import { BillPage } from './BillPage'
import { ChartPage } from './ChartPage'
import { ListPage } from './ListPage'
import { measureBill } from './measureBill'
import { measureChart } from './measureChart'
import { LiveValuesPage } from './LiveValuesPage'
import { measureList } from './measureList'
import { measureLiveValues } from './measureLiveValues'
import { scrollPhotos } from './measurePhotos'
import { measureOrder } from './measureOrder'
import { OrderPage } from './OrderPage'
import { PhotoPage } from './PhotoPage'
import { queueAndRead } from './queueOperations'
import { TicketDayPage } from './TicketDayPage'
import { TreePage } from './TreePage'

/** What the bench asks of this page. */
export const measures = {
  measureBill,
  measureChart,
  measureList,
  measureLiveValues,
  measureOrder,
  queueAndRead,
  scrollPhotos,
  storeAndReadDay,
}

// Without its icons, the browser would look for them in every other font.
loadFonts()
// Makes each measure callable by its name from outside the bundle.
Object.assign(globalThis, measures)
const query = new URLSearchParams(location.search)
const pages = {
  photos: PhotoPage,
  chart: ChartPage,
  live: LiveValuesPage,
  tickets: TicketDayPage,
  orders: OrderPage,
  bills: BillPage,
  tree: TreePage,
}
/**
 * Only the presence of a name counts, and the order of pages decides between several. So
 * ?chart&bare runs ChartPage with isBare true, and an address without a page name falls back to
 * ListPage.
 */
const shown = Object.entries(pages).find(([name]) => query.has(name))
AppRegistry.registerComponent('kit', () => shown?.[1] ?? ListPage)
AppRegistry.runApplication('kit', {
  rootTag: document.getElementById('root'),
  initialProps: { isBare: query.has('bare') },
})
