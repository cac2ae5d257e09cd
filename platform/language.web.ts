/** In development, an address with "?lang=en" or "?lang=zh" chooses the language. */
export const getInterfaceLocale = (): string =>
  (__DEV__ && new URLSearchParams(location.search).get('lang')) || navigator.language
