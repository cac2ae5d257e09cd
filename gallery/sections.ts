import type { Section } from './entry'
import { alarms } from './sections/alarms'
import { attachments } from './sections/attachments'
import { bars } from './sections/bars'
import { basics } from './sections/basics'
import { charts } from './sections/charts'
import { dialogs } from './sections/dialogs'
import { form } from './sections/form'
import { frame } from './sections/frame'
import { icons } from './sections/icons'
import { ledger } from './sections/ledger'
import { lists } from './sections/lists'
import { media } from './sections/media'
import { pages } from './sections/pages'
import { stocktaking } from './sections/stocktaking'
import { theme } from './sections/theme'
import { workOrders } from './sections/workOrders'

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
  alarms,
  frame,
]
