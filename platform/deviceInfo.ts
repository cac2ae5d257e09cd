import * as Device from 'expo-device'
import { Platform } from 'react-native'

/** The browser form goes as an Android phone: the service knows no third kind. */
export const osName: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android'

export const osVersion: string = String(Device.osVersion ?? Platform.Version ?? '')

export const manufacturer: string = Device.manufacturer ?? ''
