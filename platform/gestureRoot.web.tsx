import type { ComponentType } from 'react'
import { View, type ViewProps } from 'react-native'

// A page needs no root for gestures, and their code is large: it comes with the first swipe row.
export const GestureRoot: ComponentType<ViewProps> = View
