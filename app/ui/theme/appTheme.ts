import { getColorScheme } from '@/platform/colorScheme'
import { fixedTokens } from './fixedTokens'
import { darkThemeTokens, lightThemeTokens, startColors } from './schemeTokens'

export enum AppearanceMode {
  light = 0,
  dark = 1,
}

type SchemeTokens = typeof lightThemeTokens & typeof darkThemeTokens
type Theme = typeof startColors & typeof fixedTokens & Readonly<Partial<SchemeTokens>>

/** The colours of the applied scheme. The table changes in place: read it while drawing. */
export const appTheme: Theme = { ...startColors, ...fixedTokens }

let mode = AppearanceMode.light

/** Applies the system's scheme; where the system reports none, everything stays. */
export function changeTheme(): void {
  const scheme = getColorScheme()
  if (!scheme) return
  mode = AppearanceMode[scheme]
  Object.assign(appTheme, scheme === 'dark' ? darkThemeTokens : lightThemeTokens)
  if (__DEV__) console.info('Colour scheme:', scheme, appTheme)
}

/** Answers for the applied scheme, not for a newer one of the system: pictures match the tokens. */
export const isDarkMode = (): boolean => mode === AppearanceMode.dark

/** For token names that come with data; code reads `appTheme.vhTextTitle`. */
export function tokenNamed(name: string): string | undefined {
  const value: unknown = Object.hasOwn(appTheme, name) ? appTheme[name as keyof Theme] : undefined
  return typeof value === 'string' ? value : undefined
}

/**
 * Keeps a style sheet that is built from tokens: on the first read, and again on the first read
 * after a change of scheme. Only its named styles can be read.
 */
export function amStyleProxy<Sheet extends object>(factory: () => Sheet): Readonly<Sheet> {
  let builtFor: AppearanceMode | undefined
  let sheet: Sheet | undefined
  const read = (_: object, name: string | symbol) => {
    if (builtFor !== mode) {
      builtFor = mode
      sheet = factory()
    }
    return sheet?.[name as keyof Sheet]
  }
  return new Proxy(Object.freeze({}), { get: read }) as Readonly<Sheet>
}
