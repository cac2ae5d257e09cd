/*
 * Gathers the sections into the one list behind the gallery's tabs. Its order is the order of the
 * tabs, and its first member appears when the address names no known section.
 */
import type { Section } from './entry'
import { alarms } from './sections/alarms'
import { assetEditors } from './sections/assetEditors'
import { assetNodes } from './sections/assetNodes'
import { assetPlans } from './sections/assetPlans'
import { attachments } from './sections/attachments'
import { bars } from './sections/bars'
import { basics } from './sections/basics'
import { bills } from './sections/bills'
import { charts } from './sections/charts'
import { dialogs } from './sections/dialogs'
import { form } from './sections/form'
import { frame } from './sections/frame'
import { icons } from './sections/icons'
import { ledger } from './sections/ledger'
import { lists } from './sections/lists'
import { media } from './sections/media'
import { orderDetail } from './sections/orderDetail'
import { orderThreads } from './sections/orderThreads'
import { pages } from './sections/pages'
import { plantops } from './sections/plantops'
import { plantopsStores } from './sections/plantopsStores'
import { stocktaking } from './sections/stocktaking'
import { theme } from './sections/theme'
import { webPages } from './sections/webPages'
import { workOrders } from './sections/workOrders'

/**
 * Names must differ, because tabs and address find a section by name and take the first match.
 * Moving a section keeps its address valid; renaming it makes the old address fall back to
 * `theme`. The list must not be empty, as the screen reads the shown member without a check.
 */
export const sections: readonly Section[] = [
  theme,
  icons,
  basics,
  bars,
  pages,
  form,
  dialogs,
  lists,
  charts,
  media,
  attachments,
  ledger,
  stocktaking,
  workOrders,
  orderDetail,
  orderThreads,
  alarms,
  bills,
  assetNodes,
  assetEditors,
  assetPlans,
  plantops,
  plantopsStores,
  webPages,
  frame,
]
