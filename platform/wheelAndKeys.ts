import type { RefObject } from 'react'
import type { View } from 'react-native'

export type WheelAndKeys = {
  /** The spot counts from the area's top left corner. */
  readonly onWheel: (factor: number, spot: { readonly x: number; readonly y: number }) => void
  readonly onArrow?: (step: 1 | -1) => void
}

/** What people at a desk use in place of fingers. A phone has neither. */
export function useWheelAndKeys(_area: RefObject<View | null>, _act: WheelAndKeys): void {}
