import { createContext } from 'react'

/** Whether the user sees the page that a component lies in: pages of tabs stay built behind others. */
export const PageIsShown = createContext(true)
