/** The relay keeps none. */
export const forgetCookies = (): void => {}
