// Fetches the code that a later `import()` asks for.
import 'expo'
import { AppRegistry } from 'react-native'
import type { OtherPages } from './startOnPage'

/** In the browser, the page starts the registered component. */
export function startOnPage(key: string, others: OtherPages = {}): void {
  const other = others[location.pathname]
  if (other) void other()
  else AppRegistry.runApplication(key, { rootTag: document.getElementById('root') })
}
