export const forgetCookies = async (): Promise<void> => {}
