/** The relay keeps none. */
export const forgetCookies = async (): Promise<void> => {}
