import { AppRegistry } from 'react-native'

/** In the browser, the page starts the registered component. */
export function startOnPage(key: string): void {
  AppRegistry.runApplication(key, { rootTag: document.getElementById('root') })
}
