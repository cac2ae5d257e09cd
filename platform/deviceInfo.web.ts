// The browser form goes as an Android phone: the service knows no third kind. A page does not learn
// who made its device, nor which version the system has.
export const osName: 'android' | 'ios' = 'android'
export const osVersion = ''
export const manufacturer = ''
