/** The switches stand in the address: theme and language are chosen once, when the app loads. */
const parameters = new URLSearchParams(location.search)

export const isTextLarge = parameters.get('text') === 'large'

export function reloadWith(name: 'scheme' | 'lang' | 'text', value: string): void {
  parameters.set(name, value)
  location.search = String(parameters)
}

export const sectionInAddress = (): string => decodeURIComponent(location.hash.slice(1))

export const keepSection = (name: string): void =>
  history.replaceState(history.state, '', `#${encodeURIComponent(name)}`)
