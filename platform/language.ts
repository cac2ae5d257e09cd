import { getLocales } from 'expo-localization'

/** The first of the languages that the device's interface prefers, such as "zh-Hans-CN". */
export const getInterfaceLocale = (): string => getLocales()[0]?.languageTag ?? 'en'
