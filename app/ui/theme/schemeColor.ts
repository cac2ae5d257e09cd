import { appTheme, isDarkMode } from './appTheme'

type ColorToken = {
  [Key in keyof typeof appTheme]-?: (typeof appTheme)[Key] extends string ? Key : never
}[keyof typeof appTheme]

/** A fixed colour by day; at night, where it would glare, the theme's. */
export const schemeColor = (light: string, darkToken: ColorToken): string =>
  isDarkMode() ? appTheme[darkToken] : light
