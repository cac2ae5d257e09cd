import { AppRegistry } from 'react-native'
import { storeAndReadDay } from './downloadedDay'
import { ListPage } from './ListPage'
import { measureList } from './measureList'
import { queueAndRead } from './queueOperations'

/** What the bench asks of this page. */
export const measures = { measureList, queueAndRead, storeAndReadDay }

Object.assign(globalThis, measures)
AppRegistry.registerComponent('kit', () => ListPage)
AppRegistry.runApplication('kit', {
  rootTag: document.getElementById('root'),
  initialProps: { isBare: location.search === '?bare' },
})
