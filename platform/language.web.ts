import { getLocales } from 'expo-localization'

/** In development, an address with "?lang=en" or "?lang=zh" chooses the language. */
export const getInterfaceLocale = (): string =>
  (__DEV__ && new URLSearchParams(location.search).get('lang')) ||
  (getLocales()[0]?.languageTag ?? 'en')
