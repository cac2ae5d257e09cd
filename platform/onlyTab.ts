/** Whether the app may run here: in a browser, its storage belongs to one tab at a time. */
export type TabHold = 'asking' | 'here' | 'elsewhere'

export const useOnlyTab = (): TabHold => 'here'

export const goOnHere = (): void => {}
