import { Platform } from 'react-native'

/** An iPhone drops a modal that is to open while another one is open, or still leaving. */
export const opensOneModalOnly = Platform.OS === 'ios'
