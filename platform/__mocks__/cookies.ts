export const forgetCookies = (): void => {}
